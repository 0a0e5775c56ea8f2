import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';

/** A record that comes without a `data` envelope. An answer that lacks the list it always holds is not that record. */
export async function fetchWithList<Answer>(path: string, list: keyof Answer, signal?: AbortSignal): Promise<Answer> {
  const answer = await apiFetch<Answer | undefined>(path, { signal });
  if (!answer || !Array.isArray(answer[list])) throw apiErrorFromResponse(500);
  return answer;
}
