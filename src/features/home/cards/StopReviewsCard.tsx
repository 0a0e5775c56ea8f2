/*
 * Lists a few recent reviews of facilities on Home, under a head that leads to all facilities. The
 * card reads the list and hands each review to a row, which opens the reviewed facility or toggles
 * the driver's vote. A row keeps no copy of the vote or the score: both are drawn from the review
 * it is given, so a change shows once the list behind it changes.
 */
import { StyleSheet, View } from 'react-native';
import { useRecentStopReviews } from '@/features/community/forum/queries';
import type { StopReview } from '@/features/community/forum/records';
import { toggledVote, useVoteStopReview } from '@/features/community/forum/votes';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  joined,
  layout,
  MapPin,
  Stars,
  spacing,
  ThumbsUp,
  TitleRow,
  Touchable,
  TouchMargin,
} from '@/kit';
import { Opener } from '../Opener';
import { Slot } from '../Slot';

const MOST_REVIEWS = 3;

/** What drivers have lately said about the places where they load and unload. */
export function StopReviewsCard() {
  const { t } = useTexts();
  // The cut is made here, whatever number the server sends. No data and an empty list end alike,
  // in no card.
  const reviews = useRecentStopReviews().data?.data.slice(0, MOST_REVIEWS) ?? [];
  if (reviews.length === 0) return null;
  // The last row gets no divider, as the card's edge follows it: of three rows, those at 0 and 1
  // have one.
  return (
    <Slot step={5}>
      <Card padded={false} style={styles.card} testID="home-stop-reviews">
        <Opener opens="/facilities" style={styles.head} testID="home-stop-reviews-header">
          <TitleRow icon={<MapPin size={22} color={colors.accentPurple} />} title={t('forum.stopReviews.title')} />
        </Opener>
        {reviews.map((review, index) => (
          <StopReviewRow key={review.ulid} review={review} divider={index < reviews.length - 1} />
        ))}
      </Card>
    </Slot>
  );
}

/**
 * The review and the vote are two press targets side by side, not nested, so that a vote doesn't
 * open the facility as well.
 */
function StopReviewRow({ review, divider }: { review: StopReview; divider: boolean }) {
  const { t } = useTexts();
  const { ulid, facility_ulid, facility_name, rating, text, my_vote, score } = review;
  // The hook is bound to one review, which is why a row is a component of its own: hooks can't be
  // called in the card's loop.
  const vote = useVoteStopReview(ulid);
  // Any other value, a missing vote included, reads as not voted.
  const isVoted = my_vote === 1;
  const voteColor = isVoted ? colors.accentPurple : colors.muted;
  // Stars are rounded down, so 3.8 shows as three.
  return (
    <View style={[layout.row, divider && layout.ruleBelow]}>
      <Opener
        opens={{ pathname: '/facilities/[ulid]', params: { ulid: facility_ulid } }}
        style={styles.review}
        testID={`stop-review-${ulid}`}
      >
        <AppText variant="bodyStrong" numberOfLines={1}>
          {facility_name}
        </AppText>
        <Stars value={Math.floor(rating)} size={12} />
        <AppText variant="caption" numberOfLines={2}>
          {text}
        </AppText>
      </Opener>
      <Touchable
        aria-label={t('forum.stopReviews.helpful')}
        aria-valuetext={joined([facility_name, String(score)], ', ')}
        aria-pressed={isVoted}
        aria-selected={isVoted}
        onPress={() => vote.mutate(toggledVote(review))}
        style={styles.vote}
        testID={`review-helpful-${ulid}`}
      >
        <ThumbsUp size={18} color={voteColor} fill={isVoted ? voteColor : 'none'} />
        <AppText variant="label" color={voteColor}>
          {score}
        </AppText>
        <TouchMargin x={8} y={8} />
      </Touchable>
    </View>
  );
}

/**
 * The card is drawn without its own padding and gets it here. The head's padding lies on its press
 * target, so that the space around the title can be pressed too.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen, paddingBottom: spacing.xs },
  head: { paddingTop: spacing.screen, paddingBottom: 6 },
  review: { flex: 1, gap: spacing.xs, paddingVertical: spacing.md },
  vote: { minWidth: 32, alignItems: 'center', gap: 2 },
});
