/*
 * Lists the steps of one onboarding and sends each tap to its place. `stepTarget` turns a step's
 * key into a target: three of them are screens that get the ulid, and the fourth, signing, is a
 * web page that `useSigning` fetches and opens. After that page the onboarding is refreshed, so
 * the state of the steps comes from the server and isn't set here. The carrier's own steps stand
 * in a group below and can't be tapped.
 */
import { useNavigation } from 'expo-router';
import { StyleSheet } from 'react-native';
import { refusalIn } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ContentSheet, Group, layout, useBusy } from '@/kit';
import { openPage } from '@/platform/sharing/browser';
import { showDialog } from '@/platform/ui/dialogs';
import { fetchSignLink } from '../api';
import { useRefreshOnboarding } from '../queries';
import type { CarrierOnboarding } from '../records';
import { StepRow } from '../StepRow';
import { progressText, stepTarget } from './steps';

/**
 * Returns what `useBusy` gives: whether signing is under way, and the function that starts it. The
 * link is fetched anew for each tap and not kept.
 */
function useSigning(ulid: string) {
  const { t } = useTexts();
  const navigation = useNavigation();
  const { mutate: refresh } = useRefreshOnboarding(ulid);
  // Serves two cases: a failed fetch passes its failure, whose refusal becomes the message, and a
  // page that didn't open passes nothing, which leaves the title alone.
  const sayFailed = (failure?: unknown) =>
    showDialog({ title: t('application.onboarding.signFailed'), message: refusalIn(failure) ?? '' });
  return useBusy(() =>
    fetchSignLink(ulid).then(async (answer) => {
      // Over another carrier's steps, a late page would pass for that carrier's.
      if (!navigation.isFocused()) return;
      // Resolves when the driver is back in the app: before that nothing has been signed.
      if (await openPage(answer?.url ?? '')) refresh();
      else sayFailed();
    }, sayFailed),
  );
}

/** The driver's steps, each leading to where it is done, and the carrier's own. */
export function OnboardingSteps({ ulid, onboarding }: { ulid: string; onboarding: CarrierOnboarding }) {
  const { t } = useTexts();
  const router = useRouter();
  const [isSigning, sign] = useSigning(ulid);
  const { steps, carrier_steps } = onboarding;

  // A target that matches none of the four does nothing. The key travels on as `key` to a section
  // and as `step` to an upload, while submitting needs only the ulid.
  const open = (key: string) => {
    const target = stepTarget(onboarding, key);
    if (target === 'section') router.push({ pathname: '/application/onboarding/section', params: { ulid, key } });
    if (target === 'submit') router.push({ pathname: '/application/onboarding/submit', params: { ulid } });
    if (target === 'upload') router.push({ pathname: '/application/onboarding/upload', params: { ulid, step: key } });
    if (target === 'sign') sign();
  };

  // `done` outweighs `state`: a finished step is drawn as done even while its state is 'review'. A
  // carrier's step that isn't done is 'waiting' and not 'open', as the driver has nothing to do
  // there.
  return (
    <ContentSheet contentStyle={layout.stackWide}>
      <Card style={layout.stackXs}>
        <AppText variant="cardTitle">{onboarding.applicant_label}</AppText>
        <AppText variant="caption">{progressText(onboarding, t)}</AppText>
      </Card>
      <Card style={styles.steps} testID="onboarding-steps">
        {steps.map(({ key, label, note, done, state }, index) => {
          // Signing is possible only while a signature is awaited. Until then, and again
          // afterwards, the row is dimmed and gets no press handler; other steps are never
          // inactive.
          const isInactive = key === 'sign' && !onboarding.awaiting_signature;
          return (
            <StepRow
              key={key}
              label={label}
              note={note}
              state={done ? 'done' : state === 'review' ? 'review' : 'open'}
              isFirst={index === 0}
              isDimmed={isInactive}
              isBusy={key === 'sign' && isSigning}
              onPress={isInactive ? undefined : () => open(key)}
              testID={`onboarding-step-${key}`}
            />
          );
        })}
      </Card>
      {carrier_steps.length > 0 && (
        <Group title={t('application.onboarding.carrierSteps')}>
          {carrier_steps.map(({ key, label, done }, index) => (
            <StepRow key={key} label={label} state={done ? 'done' : 'waiting'} isFirst={index === 0} />
          ))}
        </Group>
      )}
    </ContentSheet>
  );
}

/**
 * The rows bring their own spacing, so the card adds none above and below.
 */
const styles = StyleSheet.create({
  steps: { paddingVertical: 0 },
});
