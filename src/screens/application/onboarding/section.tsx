/*
 * Edits one section of an application's onboarding, chosen by the route's ulid and key. The whole
 * onboarding is read and the section looked up in it; while there is none with values, the read
 * goes to NoRecord instead of the form. Saving and going back both close the screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { NoRecord } from '@/features/careers/application/NoRecord';
import { SectionForm } from '@/features/careers/application/onboarding/SectionForm';
import { sectionOf } from '@/features/careers/application/onboarding/steps';
import { useOnboarding } from '@/features/careers/application/queries';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function OnboardingSectionScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid, key } = useTextParams('ulid', 'key');
  const read = useOnboarding(ulid);
  // Stays undefined until the onboarding has data, so sectionOf is never called without it.
  const section = read.data && sectionOf(read.data, key);
  // An empty title falls back to the general one as well, hence || and not ??. The form's key
  // joins both params, so another section or another application mounts a new form instead of
  // carrying over what was typed.
  return (
    <Screen>
      <AppHeader wrapsTitle title={section?.title || t('application.onboarding.title')} onBack={close} />
      {section?.values ? (
        <SectionForm key={`${ulid} ${key}`} ulid={ulid} section={section} onSaved={close} />
      ) : (
        <NoRecord read={read} />
      )}
    </Screen>
  );
}
