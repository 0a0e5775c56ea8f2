/*
 * Draws the post at the top of its thread, with a pill to follow or unfollow it. `PostBlock` reads
 * the post by its ulid and picks one of four outcomes in order: the post, a failure with a retry,
 * skeletons, or nothing. The pill gets the post that was read and chooses its look and its
 * mutation from `following`.
 */
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, Bell, BellOff, Card, colors, layout, radius, Skeleton, Touchable, TouchMargin } from '@/kit';
import { AuthorRow } from '../AuthorRow';
import { useFollowPost, useUnfollowPost } from '../mutations';
import { PostMeta } from '../PostMeta';
import { useForumPost } from '../queries';
import type { ForumPost } from '../records';

export function PostBlock({ ulid, onLongPress }: { ulid: string; onLongPress: (post: ForumPost) => void }) {
  const { data: post, error, isLoading, refetch } = useForumPost(ulid);
  // Comes before the check for an error, so a post that is already loaded stays on screen when a
  // later read of it fails.
  if (post) {
    return (
      // Not one element for a screen reader, which could then reach neither of the buttons in it.
      <Touchable accessible={false} pressedOpacity={1} onLongPress={() => onLongPress(post)} testID="forum-post">
        <Card elevation="feature" style={layout.stack}>
          <View style={layout.rowSm}>
            <AuthorRow author={post.author} createdAt={post.created_at} />
            <FollowPill post={post} />
          </View>
          <AppText variant="h2">{post.title}</AppText>
          {post.body ? <AppText>{post.body}</AppText> : null}
          <PostMeta post={post} />
        </Card>
      </Touchable>
    );
  }
  if (error) return <FailedCard error={error} onRetry={refetch} />;
  // With an empty ulid the query is disabled: there is no post, no error and no loading, and
  // nothing is drawn.
  return isLoading ? (
    <Card style={layout.stack}>
      <Skeleton width="45%" height={14} />
      <Skeleton width="90%" height={18} />
      <Skeleton height={12} />
      <Skeleton width="70%" height={12} />
    </Card>
  ) : null;
}

/**
 * `following` is optional in the record, and a post without it is drawn as not followed.
 */
function FollowPill({ post: { ulid, following = false } }: { post: ForumPost }) {
  const { t } = useTexts();
  const { mutate: follow } = useFollowPost(ulid);
  const { mutate: unfollow } = useUnfollowPost(ulid);
  // The icon shows what a tap would do, the colour and the label how things stand: a followed post
  // has the crossed-out bell beside "following".
  const [Icon, color] = following ? [BellOff, colors.accentPurple] : [Bell, colors.muted];
  return (
    <Touchable
      aria-pressed={following}
      aria-selected={following}
      onPress={() => (following ? unfollow() : follow())}
      testID="post-follow"
      style={[layout.rowXs, styles.pill, following && styles.following]}
    >
      <Icon size={14} color={color} />
      <AppText variant="caption" color={color}>
        {t(following ? 'forum.following' : 'forum.follow')}
      </AppText>
      <TouchMargin x={4} y={7} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 30,
    paddingHorizontal: 10,
    borderRadius: radius.full,
    backgroundColor: colors.chipBg,
  },
  following: { backgroundColor: colors.indigoTint },
});
