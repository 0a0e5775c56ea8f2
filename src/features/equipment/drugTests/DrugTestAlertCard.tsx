/*
 * Warns of the pending drug test and opens the tests screen when pressed; usePendingDrugTest
 * decides both whether the card is drawn and which caption it bears.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { colors, FlaskConical, LinkCard } from '@/kit';
import { usePendingDrugTest } from './drugTests';

/** For Home; draws nothing while no test is to be done. */
export function DrugTestAlertCard() {
  const { t } = useTexts();
  const router = useRouter();
  const test = usePendingDrugTest();
  // Null also covers the time before there is any data.
  if (!test) return null;
  return (
    <LinkCard
      icon={<FlaskConical size={24} color={colors.danger} />}
      title={t('drugTest.alertTitle')}
      caption={t(test.immediate ? 'drugTest.goNow' : 'drugTest.seeDetails')}
      elevation="card"
      style={{ borderLeftWidth: 4, borderLeftColor: colors.danger }}
      onPress={() => router.push('/drug-tests')}
      testID="home-drug-test"
    />
  );
}
