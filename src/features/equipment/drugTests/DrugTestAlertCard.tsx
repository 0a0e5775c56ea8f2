import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ChevronRight, colors, FlaskConical, layout, spacing, Touchable } from '@/kit';
import { usePendingDrugTest } from './drugTests';

/** For Home; draws nothing while no test is to be done. */
export function DrugTestAlertCard() {
  const { t } = useTexts();
  const router = useRouter();
  const test = usePendingDrugTest();
  if (!test) return null;
  return (
    <Touchable onPress={() => router.push('/drug-tests')} testID="home-drug-test">
      <Card style={styles.card}>
        <FlaskConical size={24} color={colors.danger} />
        <View style={layout.texts}>
          <AppText variant="cardTitle">{t('drugTest.alertTitle')}</AppText>
          <AppText variant="caption">{t(test.immediate ? 'drugTest.goNow' : 'drugTest.seeDetails')}</AppText>
        </View>
        <ChevronRight size={18} color={colors.faint} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    borderLeftWidth: 4,
    borderLeftColor: colors.danger,
  },
});
