/*
 * Shows the steps of one onboarding, read by the ulid in the address. Until the data arrives, or
 * when the read fails, `NoRecord` stands in for the steps.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { NoRecord } from '@/features/careers/application/NoRecord';
import { OnboardingSteps } from '@/features/careers/application/onboarding/OnboardingSteps';
import { useOnboarding } from '@/features/careers/application/queries';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function OnboardingScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const read = useOnboarding(ulid);
  // The company's name becomes the title once it is known; before that, or when it is null, the
  // general title is used.
  return (
    <Screen>
      <AppHeader wrapsTitle title={read.data?.company ?? t('application.onboarding.title')} onBack={close} />
      {read.data ? <OnboardingSteps ulid={ulid} onboarding={read.data} /> : <NoRecord read={read} />}
    </Screen>
  );
}
