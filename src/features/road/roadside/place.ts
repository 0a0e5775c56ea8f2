import { type QueryClient, type QueryFunctionContext, queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { whileSignedIn } from '@/core/api/signIn';
import { placeAt, positionHere } from '@/core/position';
import { joined } from '@/kit';
import type { Place, Position } from '@/platform/places';
import { withTimeLimit } from '@/platform/timeLimit';

export type RoadsidePlace = { lat: number; lng: number; address: string | null };

const FRESH_MS = 60_000;
/** A truck that broke down may still stand where it was then. After that its old place would mislead whoever comes. */
const USABLE_MS = 600_000;
const POSITION_MS = 20_000;
/** As long as an alert waits for a newer position. */
const MOMENT_MS = 4_000;

/** Some fifty metres. */
const SPOT_DEGREES = 0.0005;

const POSITION = ['roadside', 'place'];

const addressRead = (position: Position | null | undefined) =>
  queryOptions({
    queryKey: ['roadside', 'address', position?.lat, position?.lng],
    queryFn: position ? async () => addressOf(await placeAt(position)) : skipToken,
    gcTime: FRESH_MS,
  });

/**
 * Where the phone is now: one answer for all screens that ask. Null when the user refuses the permission; a position
 * that can't be read is an error. A screen that does without it looks for it `unasked`: only the user's own second try
 * then offers to switch the location on.
 */
export function useRoadsidePlace({ unasked = false, enabled = true } = {}) {
  const position = useQuery({
    queryKey: POSITION,
    queryFn: (read) => locate(read, { unasked: unasked && !read.client.getQueryState(POSITION)?.errorUpdateCount }),
    staleTime: FRESH_MS,
    gcTime: FRESH_MS,
    retry: false,
    // Opened again after a failure, such a screen leaves the second try to its user, too.
    retryOnMount: !unasked,
    // A system dialog counts as another app: it must not come back each time that it is closed.
    refetchOnWindowFocus: ({ state }) => !unasked && state.status === 'success' && state.data !== null,
    refetchOnReconnect: false,
    enabled,
  });
  const address = useQuery(addressRead(position.data));
  return {
    data: position.data && withAddress(position.data, address.data),
    isPending: position.isPending,
    isFetching: position.isFetching || address.isFetching,
    refetch: position.refetch,
  };
}

/**
 * The place that a message names: a newer one if it comes in a moment, else the last, unless that is too old. One that
 * was read less than `staleTime` ago does.
 */
export async function placeToSend(client: QueryClient, { staleTime = 0 } = {}): Promise<RoadsidePlace | null> {
  const reading = client.fetchQuery({
    queryKey: POSITION,
    queryFn: (read) => locate(read, { ask: false }),
    staleTime,
    gcTime: FRESH_MS,
    retry: false,
  });
  await whileSignedIn(withTimeLimit(reading, MOMENT_MS));
  const position = client.getQueryData<Position | null>(POSITION) ?? null;
  return position && withAddress(position, client.getQueryData(addressRead(position).queryKey));
}

async function locate(
  { client, queryKey }: QueryFunctionContext,
  { unasked = false, ask = true },
): Promise<Position | null> {
  const query = client.getQueryCache().find<Position | null>({ queryKey });
  if (query && Date.now() - query.state.dataUpdatedAt > USABLE_MS) {
    query.setState({ data: undefined, dataUpdatedAt: 0, status: 'pending' });
  }
  const last = query?.state.data;
  const position = await positionHere({ accuracy: 'high', timeoutMs: POSITION_MS, unasked: unasked || !ask }, { ask });
  // A position wavers while the truck stands. The last one has its address, and an alert that names it is the same alert.
  return last && position && isSameSpot(last, position) ? last : position;
}

const isSameSpot = (one: Position, other: Position): boolean =>
  Math.abs(one.lat - other.lat) < SPOT_DEGREES && Math.abs(one.lng - other.lng) < SPOT_DEGREES;

const withAddress = ({ lat, lng }: Position, address: string | null = null): RoadsidePlace => ({ lat, lng, address });

function addressOf(found: Place | null): string | null {
  if (!found) return null;
  return joined([found.street || found.name, found.city, found.region], ', ') || null;
}

export const placeText = ({ lat, lng, address }: RoadsidePlace): string =>
  address ?? `${lat.toFixed(5)}, ${lng.toFixed(5)}`;
