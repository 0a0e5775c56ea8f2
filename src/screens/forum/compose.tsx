/*
 * Shows the form for writing a forum post, with the topic taken from the route. The back button
 * and a published post both close the screen, which returns the writer to where they came from.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { ComposeForm } from '@/features/community/forum/ComposeForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function ForumComposeScreen() {
  const { t } = useTexts();
  const { topic } = useTextParams('topic');
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('forum.compose.title')} onBack={close} />
      <ContentSheet keyboardAware>
        <ComposeForm topic={topic} onPublished={close} />
      </ContentSheet>
    </Screen>
  );
}
