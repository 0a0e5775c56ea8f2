import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import { getActiveCompanyIdSync, getTokenSync } from './credentials';

const PREFIX = 'tarvelo.answer ';

const placeOf = (queryKey: QueryKey) => PREFIX + JSON.stringify(queryKey);
const companyPlace = (queryKey: QueryKey, company = getActiveCompanyIdSync()) => placeOf([...queryKey, company]);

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
  const place = placeOf(queryKey);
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

/** The same for an answer that belongs to the active company: each company's is kept apart. */
export function keptCompanyAnswer<Data>(queryKey: QueryKey, ask: (signal: AbortSignal) => Promise<Data>) {
  return {
    queryKey,
    queryFn: async ({ signal }: { signal: AbortSignal }) => {
      const [token, company] = [getTokenSync(), getActiveCompanyIdSync()];
      const answer = await ask(signal);
      // The first screen after a sign-in asks before the company is known, and is answered for that one.
      const place = companyPlace(queryKey, company ?? getActiveCompanyIdSync());
      if (getTokenSync() === token) keepText(place, JSON.stringify(answer));
      return answer;
    },
    initialData: () => read<Data>(companyPlace(queryKey)),
    initialDataUpdatedAt: 0,
    meta: { keptByCompany: true },
  };
}

/** A query that is reset goes back to the kept answer that it began with, which may be another company's. */
export function showKeptOfActiveCompany(client: QueryClient): void {
  for (const query of client.getQueryCache().getAll()) {
    if (!query.meta?.keptByCompany) continue;
    const data = read(companyPlace(query.queryKey));
    query.setState({ data, status: data === undefined ? 'pending' : 'success' });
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
