import { uncached } from '@/platform/network/uncached';
import { API_BASE_URL, authHeaders } from './address';
import { ApiError, apiErrorFromResponse, networkError } from './errors';
import { contentOf } from './json';
import { startTimeLimit } from './timeLimit';

const TIMEOUT_MS = 60_000;

/**
 * An answer with its ETag, or null when it is the one that the given ETag stands for. It goes past `apiFetch`, which
 * knows no such answer; and a refused token must not sign out a driver who is only about to show a paper.
 */
export async function fetchIfChanged(path: string, etag: string | null, signal: AbortSignal) {
  const limit = startTimeLimit(TIMEOUT_MS, signal);
  try {
    const headers = {
      Accept: 'application/json',
      ...uncached,
      ...authHeaders(),
      ...(etag && { 'If-None-Match': etag }),
    };
    const answer = await limit.watch(fetch(API_BASE_URL + path, { headers, signal: limit.signal }));
    if (answer.status === 304) return null;
    const text = await limit.watch(answer.text());
    const contentLength = answer.headers.get('Content-Length');
    const content = contentOf({ status: answer.status, text, contentLength }, false);
    if (!content) throw networkError();
    if (!answer.ok) throw apiErrorFromResponse(answer.status);
    return { etag: answer.headers.get('ETag'), body: content.body };
  } catch (failure) {
    if (failure instanceof ApiError) throw failure;
    throw networkError();
  } finally {
    limit.stop();
  }
}
