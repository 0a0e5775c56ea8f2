/*
 * Translates between a saved review and what the form holds. The form has a value for each field,
 * with 0 for no rating yet, while the request body leaves out an unanswered parking, an unanswered
 * wait and a blank comment.
 */
import type { FacilityReviewBody, Parking } from './records';

export const WAIT_MINUTES = [0, 15, 30, 45, 60, 90, 120];

/** What the review form holds. */
export type ReviewEntries = {
  rating: number;
  parking: Parking | null;
  overnight: boolean;
  restroom: boolean;
  wait: number | null;
  text: string;
};

export const entriesOf = (review: FacilityReviewBody | null): ReviewEntries => ({
  rating: review?.rating ?? 0,
  parking: review?.parking ?? null,
  overnight: review?.overnight ?? false,
  restroom: review?.restroom ?? false,
  wait: review?.wait_minutes ?? null,
  text: review?.text ?? '',
});

/**
 * The wait is compared with null because 0 is an answer and must be sent. A text of ' Slow ' goes
 * out as 'Slow'.
 */
export const bodyOf = ({ rating, parking, overnight, restroom, wait, text }: ReviewEntries): FacilityReviewBody => ({
  rating,
  ...(parking && { parking }),
  overnight,
  restroom,
  ...(wait !== null && { wait_minutes: wait }),
  ...(text.trim() && { text: text.trim() }),
});
