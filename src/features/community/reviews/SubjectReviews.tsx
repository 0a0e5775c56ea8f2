/*
 * Shows the rating, count and list of one subject from `useReviews`, and a card for the failure
 * when the server's reviews can't be read. The two cards don't exclude each other.
 */
import { View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout, Skeleton, Stars } from '@/kit';
import { useReviews } from './queries';
import { ReviewList } from './ReviewList';
import type { ReviewSubject } from './records';

/** A subject's rating and its reviews. Without the server's, the user's own shows over the failure. */
export function SubjectReviews({ subject }: { subject: ReviewSubject }) {
  const { t } = useTexts();
  const { summary, error, refetch } = useReviews(subject);
  // Neither summary nor error means loading, with a placeholder in the card. An error alone shows
  // just the failure. Both together mean that the read failed but the user has a review of their
  // own.
  return (
    <>
      {summary || !error ? (
        <Card style={layout.stackWide}>
          <View style={layout.rowSm} testID="review-summary">
            <Stars value={summary?.rating ?? 0} size={18} />
            <AppText variant="cardTitle">{summary?.rating?.toFixed(1) ?? '—'}</AppText>
            {summary ? <AppText variant="caption">{t('reviews.count', { n: summary.count })}</AppText> : null}
          </View>
          {summary ? <ReviewList reviews={summary.reviews} /> : <Skeleton width="70%" height={12} />}
        </Card>
      ) : null}
      {error ? <FailedCard error={error} onRetry={refetch} /> : null}
    </>
  );
}
