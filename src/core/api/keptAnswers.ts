import type { QueryKey } from '@tanstack/react-query';
import { kv } from '@/platform/kv';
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
      if (getTokenSync() === token) keep(place, answer);
      return answer;
    },
    initialData: () => {
      const answer = read<Data>(place);
      return answer && renew(answer);
    },
    initialDataUpdatedAt: 0,
  };
}

function keep(place: string, answer: unknown): void {
  try {
    kv.set(place, JSON.stringify(answer));
  } catch {
    // On a full phone the answer serves for as long as the app runs.
  }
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
