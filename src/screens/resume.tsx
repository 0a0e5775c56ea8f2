/*
 * Puts the résumé editor in a sheet that makes room for the keyboard. The editor gets no props, so
 * the screen adds just the title and the way back.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ResumeEditor } from '@/features/careers/resume/editor/ResumeEditor';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function PublicProfileScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('resume.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <ResumeEditor />
      </ContentSheet>
    </Screen>
  );
}
