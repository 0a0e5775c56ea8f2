import { useQuery } from '@tanstack/react-query';
import { joined } from '@/kit';
import { currentPosition, describePlace, positionAccess } from '@/platform/device/position';
import type { Place } from '@/platform/places';
import { withTimeLimit } from '@/platform/timeLimit';

export type RoadsidePlace = { lat: number; lng: number; address: string | null };

const FRESH_MS = 60_000;
const POSITION_MS = 20_000;
const ADDRESS_MS = 6_000;

/**
 * Where the phone is now: one answer for all screens that ask. Null when the user refuses the permission; a position
 * that can't be read is an error. A screen that does without it looks for it `unasked`: only the user's own second try
 * then offers to switch the location on.
 */
export const useRoadsidePlace = ({ unasked = false } = {}) =>
  useQuery({
    queryKey: ['roadside', 'place'],
    queryFn: ({ client, queryKey }) => locate(unasked && !client.getQueryState(queryKey)?.errorUpdateCount),
    staleTime: FRESH_MS,
    gcTime: FRESH_MS,
    retry: false,
    // Opened again after a failure, such a screen leaves the second try to its user, too.
    retryOnMount: !unasked,
    // An accident stays where it was, and the camera counts as another app.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

async function locate(unasked: boolean): Promise<RoadsidePlace | null> {
  if (!(await positionAccess({ ask: true }))) return null;
  const position = await currentPosition({ accuracy: 'high', timeoutMs: POSITION_MS, unasked });
  if (!position) throw new Error('The phone found no position in time.');
  const { lat, lng } = position;
  return { lat, lng, address: addressOf(await withTimeLimit(describePlace(lat, lng), ADDRESS_MS)) };
}

function addressOf(found: Place | null): string | null {
  if (!found) return null;
  return joined([found.street || found.name, found.city, found.region], ', ') || null;
}

export const placeText = ({ lat, lng, address }: RoadsidePlace): string =>
  address ?? `${lat.toFixed(5)}, ${lng.toFixed(5)}`;
