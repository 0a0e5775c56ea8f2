/*
 * Takes the upload for one onboarding step, named by the route's ulid and step. Both the upload
 * and the title come out of the same onboarding read, and NoRecord takes the form's place while no
 * upload is found. Sending closes the screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { NoRecord } from '@/features/careers/application/NoRecord';
import { uploadOf } from '@/features/careers/application/onboarding/steps';
import { UploadForm } from '@/features/careers/application/onboarding/UploadForm';
import { useOnboarding } from '@/features/careers/application/queries';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function OnboardingUploadScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid, step } = useTextParams('ulid', 'step');
  const read = useOnboarding(ulid);
  const upload = read.data && uploadOf(read.data, step);
  // Looked up apart from the upload, so a step that has a label but no upload still gets its own
  // title above NoRecord. Before the data is there, or for an unknown step, the general title is
  // used.
  const label = read.data?.steps.find(({ key }) => key === step)?.label;
  return (
    <Screen>
      <AppHeader wrapsTitle title={label ?? t('application.upload.title')} onBack={close} />
      {upload ? (
        <UploadForm key={`${ulid} ${step}`} ulid={ulid} step={step} upload={upload} onSent={close} />
      ) : (
        <NoRecord read={read} height={320} />
      )}
    </Screen>
  );
}
