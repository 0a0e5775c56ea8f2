import type { QueryKey } from '@tanstack/react-query';
import { forgetText, keep, readKept } from '@/platform/storage/kept';
import type { StoreKey } from '@/platform/storage/keys';
import { getActiveCompanyIdSync } from './credentials';
import { isWithdrawn } from './errors';

const placeOf = (queryKey: QueryKey): StoreKey => `tarvelo.answer ${JSON.stringify(queryKey)}`;
const companyPlace = (queryKey: QueryKey) => placeOf([...queryKey, getActiveCompanyIdSync()]);

/** The answer, of which the phone keeps a copy: none any more when the server has taken the record back. */
async function keeping<Data extends object>(asked: Promise<Data>, place: StoreKey): Promise<Data> {
  try {
    const answer = await asked;
    keep(place, answer);
    return answer;
  } catch (failure) {
    if (isWithdrawn(failure)) forgetText(place);
    throw failure;
  }
}

/**
 * For a query whose answer a driver needs without signal, also after the app was started anew: the phone keeps the last
 * answer and shows it until the server gives a newer one. `renew` brings a kept answer up to today.
 *
 *     useQuery({ ...keptAnswer(['contacts'], fetchContacts), staleTime: 30_000 })
 */
export function keptAnswer<Data extends object>(
  queryKey: QueryKey,
  ask: (signal: AbortSignal) => Promise<Data>,
  renew = (answer: Data) => answer,
) {
  const place = placeOf(queryKey);
  return {
    queryKey,
    queryFn: ({ signal }: { signal: AbortSignal }) => keeping(ask(signal), place),
    initialData: () => {
      const answer = readKept<Data>(place);
      return answer ? renew(answer) : undefined;
    },
    initialDataUpdatedAt: 0,
  };
}

/** The same for an answer that belongs to the active company: each company's is kept apart. */
export function keptCompanyAnswer<Data extends object>(
  queryKey: QueryKey,
  ask: (signal: AbortSignal) => Promise<Data>,
) {
  return {
    queryKey,
    queryFn: ({ signal }: { signal: AbortSignal }) => keeping(ask(signal), companyPlace(queryKey)),
    initialData: () => readKept<Data>(companyPlace(queryKey)) ?? undefined,
    initialDataUpdatedAt: 0,
  };
}
