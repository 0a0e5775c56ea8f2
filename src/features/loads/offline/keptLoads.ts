import { useSyncExternalStore } from 'react';
import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { createListeners } from '@/platform/listeners';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { inDrivingOrder, loadRoute } from '../places';
import type { Load, Trip, TripLeg } from '../records';

const KEY = 'tarvelo.opened_loads';
/** A driver works on one or two at a time. */
const MOST = 10;

type Kept = { company: string | null; loads: Load[] };

const NONE: Load[] = [];
const changes = createListeners();
let lastRead: { text: string | null; kept: Kept | null } = { text: null, kept: null };

/**
 * The loads that were opened last, as the server last gave them: a phone that is started again without signal still
 * has them. The same array until one of them changes.
 */
export function keptLoads(): Load[] {
  const text = kv.get(KEY);
  if (text !== lastRead.text) lastRead = { text, kept: readKept(KEY) };
  const { kept } = lastRead;
  return kept?.company === getActiveCompanyIdSync() ? kept.loads : NONE;
}

/** The same loads, drawn again whoever changes them. */
export const useKeptLoads = (): Load[] => useSyncExternalStore(changes.subscribe, keptLoads);

/** The loads as the server lists them: with `origin` and `destination`, and every leg of a trip, opened or not. */
export const asRows = (loads: readonly Load[]): Load[] =>
  withAllLegs(loads).map((load) => {
    const stops = inDrivingOrder(load.stops);
    return { ...load, origin: stops[0] ?? null, destination: stops.at(-1) ?? null };
  });

export const keptLoad = (ulid: string): Load | undefined => withAllLegs(keptLoads()).find((load) => load.ulid === ulid);

/** What a driver knows a load by, for a form that was opened from it. */
export function keptLoadName(ulid: string) {
  const load = keptLoad(ulid);
  return load && { ulid, load_number: load.load_number ?? null, route: loadRoute(load.stops) };
}

/** A leg of a trip needn't have been opened itself: another leg tells nearly all of it. */
function withAllLegs(loads: readonly Load[]): Load[] {
  const all = [...loads, ...loads.flatMap(({ trip }) => trip?.loads.map((leg) => legOf(trip, leg)) ?? [])];
  return all.filter((load, index) => all.findIndex(({ ulid }) => ulid === load.ulid) === index);
}

function legOf(trip: Trip, leg: TripLeg): Load {
  const { ulid } = leg;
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

function keepLoads(loads: Load[]): void {
  keep(KEY, { company: getActiveCompanyIdSync(), loads: loads.slice(0, MOST) } satisfies Kept);
  changes.notify();
}

export const keepLoad = (load: Load): void => keepLoads([load, ...without(load.ulid)]);
export const forgetLoad = (ulid: string): void => keepLoads(without(ulid));
