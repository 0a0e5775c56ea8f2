/*
 * Shows the latest posts of one forum topic, found by the `slug` in the route. The feed is read by
 * the slug itself, while the list of topics serves only to find the name for the title.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTextParams } from '@/core/screen/useTextParams';
import { ComposeFab } from '@/features/community/forum/ComposeFab';
import { PostFeedList } from '@/features/community/forum/PostFeedList';
import { useForumFeed, useForumTopics } from '@/features/community/forum/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function ForumTopicFeedScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const { slug } = useTextParams('slug');
  // Undefined while the topics are unread or when no slug matches; the title then falls back to a
  // general text and the feed still loads.
  const topic = useForumTopics().data?.data.find((one) => one.slug === slug);
  const feed = useForumFeed('latest', slug);
  // Shared by the feed and the floating button, so both open the compose screen with this topic
  // already set.
  const write = () => router.push({ pathname: '/forum/compose', params: { topic: slug } });
  return (
    <Screen>
      <AppHeader
        title={topic?.name ?? t('forum.topicTitle')}
        onBack={useCloseScreen()}
        style={{ paddingBottom: spacing.screen }}
      />
      <ContentSheet scroll={false} overlap={0} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <PostFeedList feed={feed} onWrite={write} testID="forum-topic-feed" />
      </ContentSheet>
      <ComposeFab label={t('forum.write')} onPress={write} bottom={spacing.xl} testID="forum-topic-compose-fab" />
    </Screen>
  );
}
