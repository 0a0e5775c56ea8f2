import type { Broker, Review, ReviewInput, ReviewSummary } from './records';

/** The broker of a load that only names one. */
export const fallbackBroker = (name: string): Broker => ({ company: name.trim() });

export const isKept = ({ ulid }: Review): boolean => ulid.startsWith('local-');

export const ownReview = (ulid: string, { rating, text }: ReviewInput, at: number): Review => ({
  ulid,
  author: 'You',
  rating,
  text: text ?? null,
  created_at: new Date(at).toISOString(),
  mine: true,
});

/** The user's new review in place of an earlier one. The figures are those of the listed reviews. */
export function withOwnReview(summary: ReviewSummary | undefined, own: Review): ReviewSummary {
  const reviews = [own, ...(summary?.reviews ?? []).filter(({ mine }) => !mine)];
  const total = reviews.reduce((sum, { rating }) => sum + rating, 0);
  return { rating: total / reviews.length, count: reviews.length, reviews, my_rating: own.rating };
}
