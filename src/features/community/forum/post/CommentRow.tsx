/*
 * Draws one comment with its author, its vote control and its text. Two states narrow that: a
 * deleted comment shows a fixed text and has no vote control, and one on its way is faded and lets
 * votes pass without effect. Neither of them reacts to a long press.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, spacing, Touchable } from '@/kit';
import { AuthorRow } from '../AuthorRow';
import { isPlaceholder } from '../newComments';
import type { ForumComment } from '../records';
import { VoteControl } from '../VoteControl';
import { toggledVote, useVoteComment } from '../votes';

type CommentRowProps = { comment: ForumComment; postUlid: string; divider: boolean; onLongPress: () => void };

export function CommentRow({ comment, postUlid, divider, onLongPress }: CommentRowProps) {
  const { t } = useTexts();
  // Hooks can't depend on a condition, so this one also runs for a placeholder, with its "temp-"
  // ulid. The check in `onToggle` keeps that ulid from being sent.
  const { mutate: vote } = useVoteComment(postUlid, comment.ulid);
  const isDeleted = comment.status === 'deleted';
  // The server doesn't know it yet: there is nothing to vote for or to delete.
  const isOnItsWay = isPlaceholder(comment);
  // The row isn't one element for a screen reader, so that the vote control within it can be
  // reached.
  return (
    <Touchable
      accessible={false}
      delayLongPress={350}
      onLongPress={isDeleted || isOnItsWay ? null : onLongPress}
      testID={`comment-${comment.ulid}`}
      style={() => [styles.row, divider && layout.ruleBelow, isOnItsWay && styles.onItsWay]}
    >
      <View style={layout.row}>
        <AuthorRow author={comment.author} createdAt={comment.created_at} compact />
        {isDeleted ? null : (
          <VoteControl
            size="small"
            score={comment.score}
            active={comment.my_vote === 1}
            onToggle={() => isOnItsWay || vote(toggledVote(comment))}
            testID={`vote-${comment.ulid}`}
          />
        )}
      </View>
      {isDeleted ? (
        <AppText variant="caption" color={colors.muted3} style={styles.deleted}>
          {t('forum.deletedBody')}
        </AppText>
      ) : (
        <AppText>{comment.body}</AppText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.xs, paddingVertical: spacing.sm },
  onItsWay: { opacity: 0.6 },
  deleted: { fontStyle: 'italic' },
});
