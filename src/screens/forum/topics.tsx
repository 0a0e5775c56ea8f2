/*
 * Frames the directory of forum topics with a title and a back button. The sheet doesn't overlap
 * the header, and the spacing between the two comes from the paddings set here.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { TopicDirectory } from '@/features/community/forum/TopicDirectory';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function ForumTopicsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('forum.topicsTitle')} onBack={useCloseScreen()} style={{ paddingBottom: spacing.screen }} />
      <ContentSheet overlap={0} contentStyle={{ gap: spacing.lg, paddingTop: spacing.screen }}>
        <TopicDirectory />
      </ContentSheet>
    </Screen>
  );
}
