/*
 * Draws the onboardings from one query as cards, under a heading and above the button that leads
 * to the join form. The heading and the button don't depend on the query, so a driver can apply to
 * a carrier while the list is loading or has failed. Each card has its own `FallsAlone` around it,
 * apart from its neighbours.
 */
import { StyleSheet } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Building2, Button, colors, IconTile, LinkCard, spacing } from '@/kit';
import { useOnboardings } from '../queries';
import type { CarrierOnboarding } from '../records';
import { progressText } from './steps';

/** The carriers that are onboarding the driver, and the way to one more. */
export function OnboardingList() {
  const { t } = useTexts();
  const router = useRouter();
  // `data` is missing until there is an answer, and then no card is drawn; `Unread` gets the whole
  // query to tell its state.
  const read = useOnboardings();
  return (
    <>
      <AppText variant="micro" role="heading" aria-level={2} style={styles.title}>
        {t('application.carriers').toUpperCase()}
      </AppText>
      <Unread read={read}>{null}</Unread>
      {read.data?.data.map((onboarding) => (
        <FallsAlone key={onboarding.ulid}>
          <OnboardingCard onboarding={onboarding} />
        </FallsAlone>
      ))}
      <Button
        variant="secondary"
        label={t('application.apply')}
        onPress={() => router.push('/application/join')}
        testID="application-join"
      />
    </>
  );
}

/**
 * A dash stands in for a carrier without a name. The card passes on only the ulid, and the screen
 * it opens is addressed by that.
 */
function OnboardingCard({ onboarding }: { onboarding: CarrierOnboarding }) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <LinkCard
      icon={<IconTile icon={Building2} color={colors.accentPurple} background={colors.indigoTint} />}
      title={onboarding.company ?? '—'}
      caption={progressText(onboarding, t)}
      elevation="list"
      onPress={() => router.push({ pathname: '/application/onboarding/[ulid]', params: { ulid: onboarding.ulid } })}
      testID={`onboarding-${onboarding.ulid}`}
    />
  );
}

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm },
});
