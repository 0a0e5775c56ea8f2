import { query } from '@/core/api/address';
import { fileParts, textParts } from '@/core/api/formParts';
import { fetchData, fetchRecordOrNone, wholeRecord } from '@/core/api/records';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { fileExists } from '@/platform/files/files';
import type { Review, ReviewSubject, ReviewSummary } from './records';

const REVIEWS = '/api/v1/community/reviews';

export async function fetchReviews({ type, id }: ReviewSubject, signal?: AbortSignal): Promise<ReviewSummary> {
  const answer = await fetchData(REVIEWS + query({ subject_type: type, subject_id: id }), { signal });
  const summary = wholeRecord<ReviewSummary>(answer, ({ count }) => typeof count === 'number');
  return { ...summary, reviews: summary.reviews ?? [] };
}

/**
 * Stars and text still count when the photo has vanished from the phone. Null where the answer doesn't hold the review:
 * the server has it all the same.
 */
export async function postReview({ type, id }: ReviewSubject, { ulid: repeatKey, rating, text, photo_url }: Review) {
  const fields = { subject_type: type, subject_id: id, rating, ...(text && { text }) };
  if (!photo_url || !(await fileExists(photo_url)))
    return fetchRecordOrNone<Review>(REVIEWS, { json: fields, repeatKey });
  const photo = { uri: photo_url, name: 'review.jpg', mimeType: 'image/jpeg' };
  const form = [...textParts(fields), ...fileParts('photo', [photo])];
  return fetchRecordOrNone<Review>(REVIEWS, { form, repeatKey, timeoutMs: FILES_TIMEOUT_MS });
}
