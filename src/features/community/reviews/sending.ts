import { ApiError } from '@/core/api/errors';
import { whenOver, whileSignedIn } from '@/core/api/signIn';
import { prepareImageForUpload } from '@/media/prepare';
import { postReview } from './api';
import { discardPhotos, keepRefusedReview, keepReview, keptReview, photosOf, placeOf } from './keptReviews';
import type { Review, ReviewInput, ReviewSubject } from './records';
import { ownReview } from './rules';

/** By subject, the last request that is running or waiting for its turn. */
const turns = new Map<string, Promise<void>>();

/** One subject's reviews go out one after the other, or an older one could land on top of a newer. */
function inTurn<Result>(subject: ReviewSubject, work: () => Promise<Result>): Promise<Result> {
  const place = placeOf(subject);
  const running = whileSignedIn(turns.get(place) ?? Promise.resolve()).then(work);
  const turn = whenOver(running).then(() => {
    if (turns.get(place) === turn) turns.delete(place);
  });
  turns.set(place, turn);
  return running;
}

const mayPass = (failure: unknown) => failure instanceof ApiError && (failure.isRetriable || failure.isUnauthorized);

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
  let result = review;
  try {
    if (isStillKept()) result = await postReview(subject, review);
  } catch (failure) {
    if (!mayPass(failure)) {
      if (isStillKept()) onRefused?.();
      await replaceWith(earlier);
      throw failure;
    }
  }
  if (result !== review) await replaceWith(undefined);
  await discardPhotos(photosOf(earlier));
  return result;
}

/** The review is on the phone before it is sent, so it outlives a lost signal and the app's end. */
export async function submitReview(subject: ReviewSubject, input: ReviewInput): Promise<Review> {
  const photo = input.photo ? await whileSignedIn(prepareImageForUpload({ uri: input.photo })) : null;
  const now = Date.now();
  const review = { ...ownReview(`local-${now}`, input, now), photo_url: photo?.uri ?? null };
  const earlier = keptReview(subject);
  keepReview(subject, review);
  return inTurn(subject, () => deliver(subject, review, { earlier }));
}

/** Nothing when no review waits for this subject, or it is on its way already. */
export function sendKeptReview(subject: ReviewSubject): Promise<Review> | undefined {
  const review = keptReview(subject);
  if (!review || turns.has(placeOf(subject))) return undefined;
  return inTurn(subject, () => deliver(subject, review, { onRefused: () => keepRefusedReview(subject, review) }));
}
