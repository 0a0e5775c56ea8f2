import { getTokenSync } from '@/core/api/credentials';
import { ApiError } from '@/core/api/errors';
import { isRecord, parseJson } from '@/core/api/json';
import { fetchData } from '@/core/api/records';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';

const PREFIX = 'academy.cache.';

function readCopy(key: string): unknown {
  try {
    return parseJson(kv.get(key) ?? '');
  } catch {
    return undefined;
  }
}

/**
 * Asks the server and keeps its answer under the path. The kept copy serves only when no answer comes: an error that
 * the server sends is an answer.
 */
export async function cachedGet<Data>(path: string, signal?: AbortSignal, ask = fetchData<Data>): Promise<Data> {
  const token = getTokenSync();
  try {
    const data = await ask(path, { signal });
    // Somebody else may hold the phone by now.
    if (getTokenSync() === token) keepText(PREFIX + path, JSON.stringify(data));
    return data;
  } catch (error) {
    const isUnanswered = error instanceof ApiError && (error.kind === 'network' || error.kind === 'timeout');
    const copy = isUnanswered ? readCopy(PREFIX + path) : undefined;
    if (copy === undefined) throw error;
    return copy as Data;
  }
}

/** Changes members of the copies of one path, whatever their query. Never fails. */
export function amendCopies(path: string, changes: object): void {
  try {
    for (const key of kv.keys().filter((key) => key.startsWith(`${PREFIX}${path}?`))) {
      const copy = readCopy(key);
      if (isRecord(copy)) keepText(key, JSON.stringify({ ...copy, ...changes }));
    }
  } catch {
    // A store that can't be listed has no copy to serve either.
  }
}

export function forgetCopies(): void {
  for (const key of kv.keys()) if (key.startsWith(PREFIX)) kv.remove(key);
}
