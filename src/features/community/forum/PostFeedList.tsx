/*
 * Shows a feed of posts with its loading, empty and failed states. It doesn't read the feed
 * itself: the caller hands in the whole query, whose pages become rows for `CursoredList`. A press
 * on a card opens that post's screen, while the empty state's button goes back to the caller
 * through `onWrite`.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CursoredList } from '@/core/screen/CursoredList';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, EmptyState, layout, MessagesSquare } from '@/kit';
import { PostCard, PostCardSkeleton } from './PostCard';
import type { useForumFeed } from './queries';
import { rowsOf } from './rules';

type PostFeedListProps = {
  /**
   * The type is derived from the hook, so it follows any change there.
   */
  feed: ReturnType<typeof useForumFeed>;
  header?: ReactElement;
  filter?: string | undefined;
  bottomInset?: number;
  onWrite: () => void;
  testID?: string;
};

/** The floating button would otherwise lie on the last post's vote. */
const BUTTON_ROOM = 64;

/**
 * What is left in `list` is `header`, `filter` and `testID`, handed on untouched.
 */
export function PostFeedList({ feed, onWrite, bottomInset = 0, ...list }: PostFeedListProps) {
  const { t } = useTexts();
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  // The room at the end is a sum of three parts: with a `bottomInset` of 50 and a system bar of 34
  // it is 50 + 64 + 34 = 148. A caller that adds the bar itself counts it twice.
  return (
    <CursoredList
      {...list}
      query={feed}
      items={rowsOf(feed.data?.pages)}
      keyExtractor={(post) => post.ulid}
      renderItem={(post) => (
        <PostCard
          post={post}
          onPress={() => router.push({ pathname: '/forum/post/[ulid]', params: { ulid: post.ulid } })}
          testID={`post-${post.ulid}`}
        />
      )}
      skeleton={
        <View style={layout.stack}>
          <PostCardSkeleton />
          <PostCardSkeleton />
          <PostCardSkeleton />
        </View>
      }
      empty={
        <EmptyState
          icon={<MessagesSquare size={24} color={colors.muted3} />}
          title={t('forum.empty.title')}
          message={t('forum.empty.body')}
          action={<Button variant="secondary" label={t('forum.empty.cta')} onPress={onWrite} />}
        />
      }
      errorTitle={t('forum.error')}
      bottomInset={bottomInset + BUTTON_ROOM + bottom}
    />
  );
}
