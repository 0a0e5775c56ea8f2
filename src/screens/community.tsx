/*
 * Shows the forum feed, with its order chosen in the header and its topic in the list's own
 * header. Both choices are held here and feed the query, whose result goes down to the list. The
 * floating button and the list share one way to the compose screen.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { ComposeFab } from '@/features/community/forum/ComposeFab';
import { FeedHeader } from '@/features/community/forum/FeedHeader';
import { PostFeedList } from '@/features/community/forum/PostFeedList';
import { useForumFeed } from '@/features/community/forum/queries';
import type { FeedSort } from '@/features/community/forum/records';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, SegmentedControl, spacing } from '@/kit';

export default function CommunityScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const [sort, setSort] = useState<FeedSort>('latest');
  // Null means no topic is chosen, so the feed is asked for without one; PostFeedList gets
  // undefined in that case.
  const [topic, setTopic] = useState<string | null>(null);
  const feed = useForumFeed(sort, topic);
  const write = () => router.push('/forum/compose');
  // The list is keyed by sort alone: another order mounts it anew, while another topic keeps it
  // mounted, and with it the FeedHeader in which the topic was picked. The sheet's own scrolling
  // and padding are turned off and left to the list, which gets the bottom inset instead.
  return (
    <Screen>
      <AppHeader title={t('forum.title')} onBack={useCloseScreen()} style={{ paddingBottom: spacing.screen }}>
        <SegmentedControl<FeedSort>
          options={[
            { value: 'latest', label: t('forum.sort.latest') },
            { value: 'hot', label: t('forum.sort.top') },
          ]}
          value={sort}
          onChange={setSort}
          style={{ marginTop: spacing.sm, marginHorizontal: spacing.screen }}
        />
      </AppHeader>
      <ContentSheet scroll={false} overlap={0} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <PostFeedList
          // Another order starts at its top.
          key={sort}
          feed={feed}
          filter={topic ?? undefined}
          header={<FeedHeader topic={topic} onTopic={setTopic} />}
          bottomInset={spacing.xl}
          onWrite={write}
          testID="forum-feed"
        />
      </ContentSheet>
      <ComposeFab label={t('forum.write')} onPress={write} bottom={spacing.xl} testID="forum-compose-fab" />
    </Screen>
  );
}
