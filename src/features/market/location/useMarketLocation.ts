import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { keep, readKept } from '@/platform/storage/kept';
import { MARKET } from '../api';
import { marketKeys } from '../keys';
import { LOCATION_KEY } from './accountData';
import { type MarketLocation, NATIONWIDE, readLocation } from './location';

const PATH = `${MARKET}/location`;

/** Null when the server has none or can't be asked. */
async function fetchServerLocation(): Promise<MarketLocation | null> {
  const answer = await apiFetch<{ data?: unknown } | undefined>(PATH).catch(() => undefined);
  return answer?.data ? readLocation(answer.data) : null;
}

const keepOnPhone = (location: MarketLocation) => keep(LOCATION_KEY, location);

/** A failure costs only the server's copy. The recommendations follow that one. */
const tellServer = (client: QueryClient, location: MarketLocation) =>
  apiFetch(PATH, { method: 'PUT', json: location }).then(
    () => client.invalidateQueries({ queryKey: marketKeys.recommended }),
    () => {},
  );

/** Brings the phone's and the server's place together: the server's holds, unless only the phone has one. */
async function reconcile(client: QueryClient): Promise<MarketLocation> {
  const onServer = await fetchServerLocation();
  const chosenMeanwhile = client.getQueryData<MarketLocation>(marketKeys.location);
  if (chosenMeanwhile) return chosenMeanwhile;

  const onPhone = readLocation(readKept(LOCATION_KEY));
  if (!onServer) return onPhone;
  if (onServer.mode === 'nationwide' && onPhone.mode !== 'nationwide') {
    void tellServer(client, onPhone);
    return onPhone;
  }
  keepOnPhone(onServer);
  return onServer;
}

/** The place that all feeds follow, and how to choose another. */
export function useMarketLocation(): [MarketLocation, (location: MarketLocation) => void] {
  const client = useQueryClient();
  const { data = NATIONWIDE } = useQuery({
    queryKey: marketKeys.location,
    // A pull reads every query again, which must not undo a choice that the server has missed.
    queryFn: () => client.getQueryData<MarketLocation>(marketKeys.location) ?? reconcile(client),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  const choose = (location: MarketLocation) => {
    client.setQueryData(marketKeys.location, location);
    keepOnPhone(location);
    void tellServer(client, location);
  };
  return [data, choose];
}
