import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { hasRefused } from '@/core/api/errors';
import { sendWish } from '@/core/api/wishes';
import { keep, keepText, readKept, readKeptText } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { MARKET } from '../api';
import { marketKeys } from '../keys';
import { type MarketLocation, NATIONWIDE, readLocation } from './location';

const LOCATION_KEY = 'tarvelo.market_location';
/** There while the server has yet to hear of the place. */
const UNSENT_KEY = 'tarvelo.market_location_unsent';

const PATH = `${MARKET}/location`;

/** Null when the server has none or can't be asked. */
async function fetchServerLocation(): Promise<MarketLocation | null> {
  const answer = await apiFetch<{ data?: unknown } | undefined>(PATH).catch(() => undefined);
  return answer?.data ? readLocation(answer.data) : null;
}

const placeOnPhone = (): MarketLocation => readLocation(readKept(LOCATION_KEY));

const isUnsent = () => readKeptText(UNSENT_KEY) !== null;

/** Without signal the place is sent with the next read. The recommendations follow the server's copy. */
async function tellServer(client: QueryClient, location: MarketLocation): Promise<void> {
  try {
    // Of places that are chosen quickly one after the other, the last must be the server's too.
    await sendWish(PATH, JSON.stringify(location), () => apiFetch(PATH, { method: 'PUT', json: location }));
    void client.invalidateQueries({ queryKey: marketKeys.recommended });
  } catch (failure) {
    if (!hasRefused(failure)) return;
  }
  // The phone may have another place by now, of this account or the next: that may still be unsent.
  if (JSON.stringify(placeOnPhone()) === JSON.stringify(location)) kv.remove(UNSENT_KEY);
}

function choose(client: QueryClient, location: MarketLocation): void {
  client.setQueryData(marketKeys.location, location);
  keepText(UNSENT_KEY, '1');
  keep(LOCATION_KEY, location);
  void tellServer(client, location);
}

/** Brings the phone's and the server's place together: the server's holds, unless the phone has one that it lacks. */
async function reconcile(client: QueryClient): Promise<MarketLocation> {
  const onServer = await fetchServerLocation();
  const chosenMeanwhile = client.getQueryData<MarketLocation>(marketKeys.location);
  if (chosenMeanwhile) return chosenMeanwhile;

  const onPhone = placeOnPhone();
  if (!onServer) return onPhone;
  if (isUnsent() || (onServer.mode === 'nationwide' && onPhone.mode !== 'nationwide')) {
    void tellServer(client, onPhone);
    return onPhone;
  }
  keep(LOCATION_KEY, onServer);
  return onServer;
}

/** Once known, the place isn't read again: a pull only sends the server a choice that it has missed. */
function readAgain(client: QueryClient): MarketLocation | undefined {
  const known = client.getQueryData<MarketLocation>(marketKeys.location);
  if (known && isUnsent()) void tellServer(client, known);
  return known;
}

/** The place that all feeds follow, and how to choose another. */
export function useMarketLocation(): [MarketLocation, (location: MarketLocation) => void] {
  const client = useQueryClient();
  const { data = NATIONWIDE } = useQuery({
    queryKey: marketKeys.location,
    queryFn: () => readAgain(client) ?? reconcile(client),
    // Until the server has answered.
    placeholderData: placeOnPhone,
    // What the server has missed is sent as soon as the connection is back, which reads again whatever is old.
    staleTime: () => (isUnsent() ? 0 : Number.POSITIVE_INFINITY),
    retry: false,
  });
  return [data, (location) => choose(client, location)];
}
