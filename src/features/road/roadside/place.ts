import { useQuery } from '@tanstack/react-query';
import { placeAt, positionHere } from '@/core/position';
import { joined } from '@/kit';
import type { Place } from '@/platform/places';

export type RoadsidePlace = { lat: number; lng: number; address: string | null };

const FRESH_MS = 60_000;
const POSITION_MS = 20_000;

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
  const position = await positionHere({ accuracy: 'high', timeoutMs: POSITION_MS, unasked });
  return position && { lat: position.lat, lng: position.lng, address: addressOf(await placeAt(position)) };
}

function addressOf(found: Place | null): string | null {
  if (!found) return null;
  return joined([found.street || found.name, found.city, found.region], ', ') || null;
}

export const placeText = ({ lat, lng, address }: RoadsidePlace): string =>
  address ?? `${lat.toFixed(5)}, ${lng.toFixed(5)}`;
