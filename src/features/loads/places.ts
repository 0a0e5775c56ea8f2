import { joined } from '@/kit';
import type { LoadStop } from './records';

const FACILITY_CODE = /^[A-Z0-9]{3,6}$/;

type MaybeStop = LoadStop | null | undefined;

const trimmed = (text: string | null | undefined) => text?.trim() ?? '';

/** "Chicago, IL"; empty where neither is known. */
export const townOf = (stop: MaybeStop): string => joined([trimmed(stop?.city), trimmed(stop?.state)], ', ');

/** Where a stop is: its town, or else its name. */
export const stopPlace = (stop: MaybeStop): string | null => townOf(stop) || trimmed(stop?.location_name) || null;

/** The title of a stop: drivers know a facility by its code where it has one, and by its town otherwise. */
export function stopLabel(stop: MaybeStop): string | null {
  const name = trimmed(stop?.location_name);
  return FACILITY_CODE.test(name) ? name : stopPlace(stop);
}

export const inDrivingOrder = <Stop extends LoadStop>(stops: readonly Stop[]): Stop[] =>
  [...stops].sort((a, b) => (a.sequence ?? 0) - (b.sequence ?? 0));

/** "Chicago, IL → Reno, NV", from the first stop to the last. */
export function loadRoute(stops: readonly LoadStop[] | null | undefined): string | null {
  const inOrder = inDrivingOrder(stops ?? []);
  const ends = new Set([stopPlace(inOrder[0]), stopPlace(inOrder.at(-1))].filter((place) => place !== null));
  return [...ends].join(' → ') || null;
}
