/*
 * Shows one post of a feed as a card that can be pressed as a whole, and a grey placeholder for
 * it. The vote in the foot is a touchable inside the touchable card, so a press on it votes and
 * doesn't open the post.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, MessageCircle, Skeleton, Touchable } from '@/kit';
import { AuthorRow } from './AuthorRow';
import { PostMeta } from './PostMeta';
import type { ForumPost } from './records';

type PostCardProps = { post: ForumPost; onPress: () => void; onLongPress?: () => void; testID?: string };

export function PostCard({ post, ...press }: PostCardProps) {
  const { t } = useTexts();
  // A post without a body gets no text element, so no gap is left for it. The comment count has a
  // spoken phrase, since a bare number doesn't tell what it counts.
  return (
    <Touchable role="link" {...press} pressedOpacity={0.9}>
      <Card elevation="list" style={layout.stackSm}>
        <AuthorRow author={post.author} createdAt={post.created_at} />
        <AppText variant="cardTitle" numberOfLines={2}>
          {post.title}
        </AppText>
        {post.body ? (
          <AppText variant="caption" numberOfLines={3}>
            {post.body}
          </AppText>
        ) : null}
        <PostMeta post={post}>
          <View accessible aria-label={t('forum.commentsLabel', { count: post.comments_count })} style={layout.rowXs}>
            <MessageCircle size={16} color={colors.muted3} />
            <AppText variant="caption">{post.comments_count}</AppText>
          </View>
        </PostMeta>
      </Card>
    </Touchable>
  );
}

/**
 * Follows the card's layout. The 32 by 32 block with radius 16 has the size of the picture in a
 * regular `AuthorRow`, so the two change together.
 */
export const PostCardSkeleton = () => (
  <Card elevation="list" style={layout.stackSm}>
    <View style={layout.rowSm}>
      <Skeleton width={32} height={32} radius={16} />
      <Skeleton width="40%" height={14} />
    </View>
    <Skeleton width="90%" height={16} />
    <Skeleton height={12} />
    <Skeleton width="65%" height={12} />
  </Card>
);
