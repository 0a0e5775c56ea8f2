import { ApiError } from '@/core/api/errors';
import { fetchData } from '@/core/api/records';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';

const PREFIX = 'academy.cache.';

/**
 * Asks the server and keeps its answer under the path. The kept copy serves only when no answer comes: an error that
 * the server sends is an answer.
 */
export async function cachedGet<Data extends object>(
  path: string,
  signal?: AbortSignal,
  ask = fetchData<Data>,
): Promise<Data> {
  try {
    const data = await ask(path, { signal });
    keep(`${PREFIX}${path}`, data);
    return data;
  } catch (error) {
    const hasNoAnswer = error instanceof ApiError && (error.kind === 'network' || error.kind === 'timeout');
    const copy = hasNoAnswer && readKept<Data>(`${PREFIX}${path}`);
    if (!copy) throw error;
    return copy;
  }
}

/** Changes members of the copies of one path, whatever their query. Never fails. */
export function amendCopies(path: string, changes: object): void {
  try {
    for (const key of kv.keys().filter((key) => key.startsWith(`${PREFIX}${path}?`))) {
      const copy = readKept(key);
      if (copy) keep(key, { ...copy, ...changes });
    }
  } catch {
    // A store that can't be listed has no copy to serve either.
  }
}
