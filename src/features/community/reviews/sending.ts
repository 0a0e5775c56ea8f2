import { hasRefused } from '@/core/api/errors';
import { inTurn, isUnderWay } from '@/core/api/turns';
import { prepareImageForUpload } from '@/media/prepare';
import { postReview } from './api';
import { discardPhotos, keepRefusedReview, keepReview, keptReview, photosOf, subjectKey } from './keptReviews';
import type { Review, ReviewInput, ReviewSubject } from './records';
import { ownReview } from './rules';

/** One subject's reviews go out one after the other, or an older one could land on top of a newer. */
const turnOf = (subject: ReviewSubject) => `review ${subjectKey(subject)}`;

type Delivery = { earlier?: Review | undefined; onRefused?: () => void };

/**
 * Sends a kept review, and answers with the server's copy, or with the kept one after a failure that may pass.
 * A refusal is thrown, and the `earlier` review is the kept one again.
 */
async function deliver(subject: ReviewSubject, review: Review, { earlier, onRefused }: Delivery): Promise<Review> {
  // Not so once a newer review has replaced it, or another account has signed in.
  const isStillKept = () => keptReview(subject)?.ulid === review.ulid;
  const replaceWith = async (next: Review | undefined) => {
    if (!isStillKept()) return;
    keepReview(subject, next);
    await discardPhotos(photosOf(review));
  };
  let sent: Review | undefined;
  try {
    if (isStillKept()) sent = (await postReview(subject, review)) ?? { ...review, ulid: 'sent', photo_url: null };
  } catch (failure) {
    if (hasRefused(failure)) {
      if (isStillKept()) onRefused?.();
      await replaceWith(earlier);
      throw failure;
    }
  }
  if (sent) await replaceWith(undefined);
  await discardPhotos(photosOf(earlier));
  return sent ?? review;
}

/** The review is on the phone before it is sent, so it outlives a lost signal and the app's end. */
export async function submitReview(subject: ReviewSubject, input: ReviewInput): Promise<Review> {
  const photo = input.photo ? await prepareImageForUpload({ uri: input.photo }) : null;
  const now = Date.now();
  const review = { ...ownReview(`local-${now}`, input, now), photo_url: photo?.uri ?? null };
  const earlier = keptReview(subject);
  keepReview(subject, review);
  return inTurn(turnOf(subject), () => deliver(subject, review, { earlier }));
}

/** Nothing when no review waits for this subject, or it is on its way already. */
export function sendKeptReview(subject: ReviewSubject): Promise<Review> | undefined {
  const review = keptReview(subject);
  if (!review || isUnderWay(turnOf(subject))) return undefined;
  return inTurn(turnOf(subject), () =>
    deliver(subject, review, { onRefused: () => keepRefusedReview(subject, review) }),
  );
}
