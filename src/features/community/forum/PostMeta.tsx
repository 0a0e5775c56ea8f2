/*
 * Ties a post's vote control to the request that changes it. The score and the user's vote are
 * read from the `post` prop and no copy is kept, so a vote shows once the caller passes a changed
 * post.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout, radius, spacing } from '@/kit';
import type { ForumPost } from './records';
import { VoteControl } from './VoteControl';
import { toggledVote, useVotePost } from './votes';

/** The foot of a post: its topic, whatever the card adds, and the vote. */
export function PostMeta({ post, children }: { post: ForumPost; children?: ReactNode }) {
  const { mutate: vote } = useVotePost(post.ulid);
  // `toggledVote` is given the post as it was last drawn, so a press reverses what the user saw.
  return (
    <View style={[layout.ruleAbove, styles.foot]}>
      <View style={styles.topic}>
        <AppText variant="micro" numberOfLines={1}>
          {post.topic_name}
        </AppText>
      </View>
      {children}
      <VoteControl
        score={post.score}
        active={post.my_vote === 1}
        onToggle={() => vote(toggledVote(post))}
        testID={`vote-${post.ulid}`}
      />
    </View>
  );
}

/**
 * The topic's auto margin takes the free width and keeps the rest together at the right. A long
 * topic name shrinks.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: spacing.screen, paddingTop: spacing.sm },
  topic: {
    flexShrink: 1,
    marginRight: 'auto',
    paddingHorizontal: 10,
    paddingVertical: spacing.xs,
    borderRadius: radius.full,
    backgroundColor: colors.chipBg,
  },
});
