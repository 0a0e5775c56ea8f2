/*
 * Frames the form for joining a carrier. The sheet is keyboard aware because the form takes input,
 * and the title may wrap.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { JoinForm } from '@/features/careers/application/onboarding/JoinForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function JoinCarrierScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader wrapsTitle title={t('application.join.title')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <JoinForm />
      </ContentSheet>
    </Screen>
  );
}
