import { type ApiRequestOptions, apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';

/** A record that comes without `data` around it. An answer that lacks the given member is none, and a failure. */
export async function fetchRecord<Answer>(member: keyof Answer, path: string, options: ApiRequestOptions) {
  const answer = await apiFetch<Answer | undefined>(path, options);
  if (!answer?.[member]) throw apiErrorFromResponse(500);
  return answer;
}
