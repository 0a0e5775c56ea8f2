import type { QueryKey } from '@tanstack/react-query';
import { forgetText, keep, readKept } from '@/platform/storage/kept';
import type { StoreKey } from '@/platform/storage/keys';
import { getActiveCompanyIdSync } from './credentials';
import { isUnanswered, isWithdrawn, OUTAGE_MS } from './errors';

const placeOf = (queryKey: readonly unknown[]): StoreKey => `tarvelo.answer ${JSON.stringify(queryKey)}`;
const companyPlace = (queryKey: readonly unknown[]) => placeOf([...queryKey, getActiveCompanyIdSync()]);

/** The keys of the records whose last read the server has refused. */
const refused = new Set<string>();

/** Whether the server has just refused this record. No copy of it is shown then; without signal it is. */
export const isRefused = (queryKey: QueryKey): boolean => refused.has(companyPlace(queryKey));

/**
 * The answer to a read of which the phone keeps a copy, in whatever form. `forget` is called when the server has taken
 * the record back: when it has refused it for a while, that is, with no other answer between.
 */
export async function keeping<Data>(queryKey: QueryKey, asked: Promise<Data>, forget: () => void): Promise<Data> {
  const place = companyPlace(queryKey);
  const refusal = companyPlace(['refused', ...queryKey]);
  try {
    const answer = await asked;
    refused.delete(place);
    forgetText(refusal);
    return answer;
  } catch (failure) {
    if (isWithdrawn(failure)) {
      refused.add(place);
      const since = readKept<{ at: number }>(refusal)?.at;
      if (since === undefined) keep(refusal, { at: Date.now() });
      // A clock that was put back must not keep it for ever.
      else if (Math.abs(Date.now() - since) >= OUTAGE_MS) forget();
    } else if (isUnanswered(failure)) refused.delete(place);
    throw failure;
  }
}

function keptAt<Data extends object>(
  queryKey: QueryKey,
  placeOfCopy: (queryKey: QueryKey) => StoreKey,
  ask: (signal: AbortSignal) => Promise<Data>,
  renew = (answer: Data) => answer,
) {
  return {
    queryKey,
    queryFn: async ({ signal }: { signal: AbortSignal }) => {
      // Another company may be the active one by the time of the answer.
      const place = placeOfCopy(queryKey);
      const answer = await keeping(queryKey, ask(signal), () => forgetText(place));
      keep(place, answer);
      return answer;
    },
    initialData: () => {
      const answer = isRefused(queryKey) ? null : readKept<Data>(placeOfCopy(queryKey));
      return answer ? renew(answer) : undefined;
    },
    initialDataUpdatedAt: 0,
  };
}

/**
 * For a query whose answer a driver needs without signal, also after the app was started anew: the phone keeps the last
 * answer and shows it until the server gives a newer one. `renew` brings a kept answer up to today.
 *
 *     useQuery({ ...keptAnswer(['contacts'], fetchContacts), staleTime: 30_000 })
 */
export const keptAnswer = <Data extends object>(
  queryKey: QueryKey,
  ask: (signal: AbortSignal) => Promise<Data>,
  renew?: (answer: Data) => Data,
) => keptAt(queryKey, placeOf, ask, renew);

/** The same for an answer that belongs to the active company: each company's is kept apart. */
export const keptCompanyAnswer = <Data extends object>(
  queryKey: QueryKey,
  ask: (signal: AbortSignal) => Promise<Data>,
) => keptAt(queryKey, companyPlace, ask);
