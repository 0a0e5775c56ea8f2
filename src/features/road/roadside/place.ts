import {
  type Query,
  type QueryClient,
  type QueryFunctionContext,
  queryOptions,
  skipToken,
  useQuery,
} from '@tanstack/react-query';
import { useState } from 'react';
import { whileSignedIn } from '@/core/api/signIn';
import { placeAt, positionHere } from '@/core/position';
import { useNow } from '@/core/screen/useNow';
import { joined } from '@/kit';
import { onForegroundChange } from '@/platform/device/foreground';
import type { Place, Position } from '@/platform/places';
import { withTimeLimit } from '@/platform/timeLimit';

export type RoadsidePlace = { lat: number; lng: number; address: string | null };

const FRESH_MS = 60_000;
/** A truck that broke down may still stand where it was then. After that its old place would mislead whoever comes. */
const USABLE_MS = 600_000;
/** An open screen reads the position anew this often, before it is too old to use; not one that reads it `unasked`. */
const AGED_MS = 300_000;
const POSITION_MS = 20_000;
/** As long as an alert waits for a newer position. */
const MOMENT_MS = 4_000;

/** Some fifty metres. */
const SPOT_DEGREES = 0.0005;

const POSITION = ['roadside', 'place'] as const;

const addressRead = (position: Position | null | undefined) =>
  queryOptions({
    queryKey: ['roadside', 'address', position?.lat, position?.lng],
    queryFn: position ? async () => addressOf(await placeAt(position)) : skipToken,
    gcTime: FRESH_MS,
  });

/**
 * Where the phone is now: one answer for all screens that ask. Null when the user refuses the permission; a position
 * that can't be read is an error. A screen that can do without a position reads it `unasked`: the phone then offers to
 * switch the location on only when the user tries again.
 */
export function useRoadsidePlace({ unasked = false, enabled = true } = {}) {
  const isKnown = ({ state }: Query<Position | null>) => !unasked && state.status === 'success' && state.data !== null;
  const position = useQuery({
    queryKey: POSITION,
    queryFn: (read) => locate(read, { unasked: unasked && !read.client.getQueryState(POSITION)?.errorUpdateCount }),
    staleTime: FRESH_MS,
    gcTime: FRESH_MS,
    retry: false,
    // Opened again after a failure, a screen that reads `unasked` leaves the second try to its user, too.
    retryOnMount: !unasked,
    // A system dialog counts as another app: it must not come back each time that it is closed.
    refetchOnWindowFocus: isKnown,
    refetchInterval: (query) => isKnown(query) && AGED_MS,
    refetchOnReconnect: false,
    enabled,
  });
  const now = useNow();
  const [openedAt] = useState(now);
  // A form that reads the position `unasked` keeps it while open: it only had to be new when the form was opened.
  const isOld = (unasked ? openedAt : now) - position.dataUpdatedAt > USABLE_MS;
  const found = isOld ? undefined : position.data;
  const address = useQuery(addressRead(found));
  return {
    data: found && withAddress(found, address.data),
    isPending: position.isPending,
    isFetching: position.isFetching || address.isFetching,
    refetch: position.refetch,
  };
}

/** The last place, unless that is too old. */
export function lastPlace(client: QueryClient): RoadsidePlace | null {
  const { data: position, dataUpdatedAt = 0 } = client.getQueryState<Position | null>(POSITION) ?? {};
  if (!position || Date.now() - dataUpdatedAt > USABLE_MS) return null;
  return withAddress(position, client.getQueryData(addressRead(position).queryKey));
}

/** The place that an alert names: a newer one if it comes in a moment, else the last. */
export async function placeToSend(client: QueryClient): Promise<RoadsidePlace | null> {
  const reading = client.fetchQuery({
    queryKey: POSITION,
    queryFn: (read) => locate(read, { ask: false }),
    staleTime: 0,
    gcTime: FRESH_MS,
    retry: false,
  });
  let stopListening = () => {};
  // In the background a phone tells no position, and no timer runs.
  const pocketed = new Promise((resolve) => {
    stopListening = onForegroundChange(resolve);
  });
  await whileSignedIn(withTimeLimit(Promise.race([reading, pocketed]), MOMENT_MS));
  stopListening();
  return lastPlace(client);
}

async function locate(
  { client, queryKey }: QueryFunctionContext,
  { unasked = false, ask = true },
): Promise<Position | null> {
  const last = client.getQueryData<Position | null>(queryKey);
  const position = await positionHere({ accuracy: 'high', timeoutMs: POSITION_MS, unasked: unasked || !ask }, { ask });
  // Without `ask`, null says only that there is no permission now: the error leaves the last place in the cache.
  if (!position && !ask) throw new Error('The phone tells no position.');
  // A position wavers while the truck stands, and the last one has its address.
  return last && position && isSameSpot(last, position) ? last : position;
}

type Point = Pick<Position, 'lat' | 'lng'>;

export const isSameSpot = (one: Point, other: Point): boolean =>
  Math.abs(one.lat - other.lat) < SPOT_DEGREES && Math.abs(one.lng - other.lng) < SPOT_DEGREES;

const withAddress = ({ lat, lng }: Position, address: string | null = null): RoadsidePlace => ({ lat, lng, address });

function addressOf(found: Place | null): string | null {
  if (!found) return null;
  return joined([found.street || found.name, found.city, found.region], ', ') || null;
}

export const placeText = ({ lat, lng, address }: RoadsidePlace): string =>
  address ?? `${lat.toFixed(5)}, ${lng.toFixed(5)}`;
