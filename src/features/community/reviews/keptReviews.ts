import { useSyncExternalStore } from 'react';
import { discardFiles } from '@/media/usePreparedFiles';
import { createListeners } from '@/platform/listeners';
import { readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import type { Review, ReviewSubject } from './records';

/** The user's own reviews that the server doesn't have yet, one for each subject. */
const KEY = 'tarvelo.local_reviews';

const listeners = createListeners();

export const subjectKey = ({ type, id }: ReviewSubject): string => `${type}:${id}`;

const keptReviews = () => readKept<Record<string, Review[]>>(KEY) ?? {};

export const keptReview = (subject: ReviewSubject): Review | undefined => keptReviews()[subjectKey(subject)]?.[0];

export function useKeptReview(subject: ReviewSubject): Review | undefined {
  // As text: each read makes a new record, which would count as a change.
  const review = useSyncExternalStore(listeners.subscribe, () => JSON.stringify(keptReview(subject) ?? null));
  return JSON.parse(review) ?? undefined;
}

function store(key: string, review: Review | undefined): void {
  const { [key]: _replaced, ...others } = keptReviews();
  kv.set(KEY, JSON.stringify(review ? { ...others, [key]: [review] } : others));
  listeners.notify();
}

/** Without a review the subject's entry goes. */
export const keepReview = (subject: ReviewSubject, review: Review | undefined) => store(subjectKey(subject), review);

const refusedKey = (subject: ReviewSubject) => `refused:${subjectKey(subject)}`;

/** Holds the stars and text of a review that was refused long after it was written, for the subject's form. */
export const keepRefusedReview = (subject: ReviewSubject, review: Review) =>
  store(refusedKey(subject), { ...review, photo_url: null });

/** Hands a refused review over once, now or when there is one. Returns the function that ends the listening. */
export function onRefusedReview(subject: ReviewSubject, take: (review: Review) => void): () => void {
  function handOver() {
    const review = keptReviews()[refusedKey(subject)]?.[0];
    if (!review) return;
    store(refusedKey(subject), undefined);
    take(review);
  }
  handOver();
  return listeners.subscribe(handOver);
}

export const photosOf = (...reviews: (Review | undefined)[]): string[] =>
  reviews.flatMap((review) => review?.photo_url ?? []);

export const discardPhotos = (photos: string[]) => discardFiles(photos.map((uri) => ({ uri })));
