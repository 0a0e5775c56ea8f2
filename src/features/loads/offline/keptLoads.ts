import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { kv } from '@/platform/kv';
import { inDrivingOrder } from '../places';
import type { Load, Trip } from '../records';

const KEY = 'tarvelo.opened_loads';
/** A driver works on one or two at a time. */
const MOST = 10;

type Kept = { company: string | null; loads: Load[] };

/**
 * The loads that were opened last, as their screens showed them: a phone that is started again without signal still
 * has them.
 */
export function keptLoads(): Load[] {
  try {
    const { company, loads }: Kept = JSON.parse(kv.get(KEY) ?? '');
    return company === getActiveCompanyIdSync() ? loads : [];
  } catch {
    return [];
  }
}

/** The same loads as rows of a list, which names the ends of the way apart. */
export const keptRows = (): Load[] =>
  keptLoads().map((load) => {
    const stops = inDrivingOrder(load.stops);
    return { ...load, origin: stops[0] ?? null, destination: stops.at(-1) ?? null };
  });

/** A leg of a trip needn't have been opened itself: another leg tells nearly all of it. */
export function keptLoad(ulid: string): Load | undefined {
  const loads = keptLoads();
  const known = loads.find((load) => load.ulid === ulid);
  return known ?? loads.flatMap(({ trip }) => (trip && legOf(trip, ulid)) || [])[0];
}

function legOf(trip: Trip, ulid: string): Load | null {
  const leg = trip.loads.find((candidate) => candidate.ulid === ulid);
  if (!leg) return null;
  const stops = trip.stops.flatMap(({ refs, ...stop }) =>
    refs
      .filter(({ load_ulid }) => load_ulid === ulid)
      .map(({ stop_sequence, role }) => ({ ...stop, sequence: stop_sequence, type: role })),
  );
  const documents = trip.documents?.filter(({ load_ulid }) => load_ulid === ulid) ?? [];
  const { load_number = null, status = null } = leg;
  return { ulid, load_number, status, stops, documents, trip: { ...trip, leg: leg.leg } };
}

const without = (ulid: string) => keptLoads().filter((load) => load.ulid !== ulid);

function keep(loads: Load[]): void {
  const kept: Kept = { company: getActiveCompanyIdSync(), loads: loads.slice(0, MOST) };
  try {
    kv.set(KEY, JSON.stringify(kept));
  } catch {
    // On a full phone the screens still work with what is in memory.
  }
}

export const keepLoad = (load: Load): void => keep([load, ...without(load.ulid)]);
/** What is entered on one leg's screen holds for its trip, which the other legs' copies show as well. */
export const changeKeptLoads = (change: (load: Load) => Load): void => keep(keptLoads().map(change));
export const forgetLoad = (ulid: string): void => keep(without(ulid));
export const forgetLoads = (): void => kv.remove(KEY);
