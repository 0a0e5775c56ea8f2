import type { QueryKey } from '@tanstack/react-query';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import { getTokenSync } from './credentials';

const PREFIX = 'tarvelo.answer ';

/**
 * For a query whose answer a driver needs without signal, also after the app was started anew: the phone keeps the last
 * answer and shows it until the server gives a newer one. `renew` brings a kept answer up to today.
 *
 *     useQuery({ ...keptAnswer(['contacts'], fetchContacts), staleTime: 30_000 })
 */
export function keptAnswer<Data>(
  queryKey: QueryKey,
  ask: (signal: AbortSignal) => Promise<Data>,
  renew = (answer: Data) => answer,
) {
  const place = PREFIX + JSON.stringify(queryKey);
  return {
    queryKey,
    queryFn: async ({ signal }: { signal: AbortSignal }) => {
      const token = getTokenSync();
      const answer = await ask(signal);
      // Somebody else may hold the phone by now.
      if (getTokenSync() === token) keepText(place, JSON.stringify(answer));
      return answer;
    },
    initialData: () => {
      const answer = read<Data>(place);
      return answer && renew(answer);
    },
    initialDataUpdatedAt: 0,
  };
}

function read<Data>(place: string): Data | undefined {
  try {
    return JSON.parse(kv.get(place) ?? '');
  } catch {
    return undefined;
  }
}

export function forgetKeptAnswers(): void {
  for (const key of kv.keys()) if (key.startsWith(PREFIX)) kv.remove(key);
}
