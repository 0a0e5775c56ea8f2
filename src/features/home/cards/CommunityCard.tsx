/*
 * Shows up to four forum posts on Home, or a line of introduction when there are none. Followed
 * posts come first with their unread comments, and hot posts fill the tiles that are left. The
 * card opens the community, while a tile inside it opens its own post.
 */
import { StyleSheet, View } from 'react-native';
import { Place } from '@/core/screen/Place';
import { useForumFollowing, useForumTopics, useHotPosts } from '@/features/community/forum/queries';
import type { ForumPost } from '@/features/community/forum/records';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, layout, MessagesSquare, radius, spacing, TitleRow, TouchMargin } from '@/kit';
import { Opener } from '../Opener';
import { Slot } from '../Slot';

const MOST_TILES = 4;

/** The posts that the user follows, filled up with what others talk about. */
export function CommunityCard() {
  const { t } = useTexts();
  // The topics lend the tiles their icons and nothing more, so the Place below doesn't list them
  // among its reads; until they arrive a tile shows the topic's name alone.
  const topics = useForumTopics().data?.data;
  const following = useForumFollowing();
  const feed = useHotPosts();
  // A list that is still loading or has failed without data counts as empty, so the other one can
  // fill the tiles.
  const followed = following.data?.data ?? [];
  const hot = feed.data?.data ?? [];
  // A post in both lists is kept as the followed one, with its unread count. With 3 followed and 5
  // hot posts, one of them shared, 3 + 4 = 7 remain, and the cut leaves the 3 followed and 1 hot.
  // The cut must come last, or duplicates would take up tiles.
  const tiles = [
    ...followed.map((post) => ({ post, unread: post.unread_comments ?? 0 })),
    ...hot.filter((post) => !followed.some(({ ulid }) => ulid === post.ulid)).map((post) => ({ post, unread: 0 })),
  ].slice(0, MOST_TILES);
  return (
    <Place name="community" reads={[following, feed]}>
      <Slot step={4}>
        {/* A button can't hold buttons: for a screen reader or a keyboard the head stands for the whole card. */}
        <Opener opens="/community" accessible={false} tabIndex={-1} pressedOpacity={1} testID="home-community">
          <Card style={layout.stack}>
            <Opener opens="/community">
              <TitleRow icon={<MessagesSquare size={22} color={colors.accentPurple} />} title={t('forum.title')} />
              <TouchMargin y={spacing.md} />
            </Opener>
            {tiles.length === 0 ? (
              <AppText variant="caption">{t('forum.homeSubtitle')}</AppText>
            ) : (
              <View style={styles.grid}>
                {tiles.map(({ post, unread }) => (
                  <Tile
                    key={post.ulid}
                    post={post}
                    unread={unread}
                    icon={topics?.find(({ slug }) => slug === post.topic_slug)?.icon}
                  />
                ))}
              </View>
            )}
          </Card>
        </Opener>
      </Slot>
    </Place>
  );
}

/**
 * Unread is 0 for a hot post that isn't followed, which hides its badge.
 */
type TileProps = { post: ForumPost; unread: number; icon: string | undefined };

function Tile({ post: { ulid, topic_name, title }, unread, icon }: TileProps) {
  const { t } = useTexts();
  return (
    <Opener
      opens={{ pathname: '/forum/post/[ulid]', params: { ulid } }}
      style={styles.tile}
      testID={`community-tile-${ulid}`}
    >
      <View style={styles.topic}>
        <AppText variant="micro" numberOfLines={1} style={layout.fill}>
          {icon ? `${icon} ${topic_name}` : topic_name}
        </AppText>
        {unread > 0 ? (
          <View role="img" aria-label={t('forum.newComments', { count: unread })}>
            <Badge tone="success">{`+${unread}`}</Badge>
          </View>
        ) : null}
      </View>
      <AppText variant="label" numberOfLines={2}>
        {title}
      </AppText>
    </Opener>
  );
}

/**
 * Two tiles of 47% fit side by side with the gap between them, and a third wraps. As tiles grow, a
 * last one alone in its line fills the whole width.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexBasis: '47%',
    flexGrow: 1,
    minHeight: 86,
    gap: 6,
    padding: spacing.md,
    borderRadius: radius.cardSm,
    backgroundColor: colors.bgAlt,
  },
  topic: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
