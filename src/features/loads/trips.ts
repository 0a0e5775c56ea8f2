import type { HydratedLoad } from './hydrateLoad';
import type { LoadStop, Trip, TripStop, TripStopRef } from './records';
import { isActiveLoad } from './selectLoads';

type Legs = [HydratedLoad, ...HydratedLoad[]];

/** The legs of a trip that are in a list. The figures are those of the whole trip. */
export type TripOfLoads = {
  ulid: string;
  number: string;
  /** Of the whole trip, in the list or not. */
  legsCount: number;
  legs: Legs;
  rateCents: number | null;
  totalMiles: number | null;
  deadheadMiles: number | null;
  rpmCents: number | null;
  active: boolean;
};

export type TripGroup = { kind: 'load'; load: HydratedLoad } | { kind: 'trip'; trip: TripOfLoads };

export type TripStopState = { state: 'done' | 'current' | 'upcoming'; arrived: boolean };

/** Loads on their own and trips, each trip in the place of its leg that comes first in the list. */
export function groupByTrip(loads: readonly HydratedLoad[]): TripGroup[] {
  const trips = new Map<string, Legs>();
  const places: (HydratedLoad | { trip: Trip; legs: Legs })[] = [];
  for (const load of loads) {
    const { trip } = load;
    const legs = trip && trips.get(trip.ulid);
    if (!trip || (trip.legs_count ?? 2) < 2) places.push(load);
    else if (legs) legs.push(load);
    else {
      const first: Legs = [load];
      trips.set(trip.ulid, first);
      places.push({ trip, legs: first });
    }
  }
  return places.map((place) =>
    'legs' in place ? { kind: 'trip', trip: joinLegs(place.trip, place.legs) } : { kind: 'load', load: place },
  );
}

function joinLegs({ ulid, number, legs_count }: Trip, legs: Legs): TripOfLoads {
  legs.sort((a, b) => (a.trip?.leg ?? 0) - (b.trip?.leg ?? 0));
  const figures = legs[0].trip;
  return {
    ulid,
    number,
    legsCount: legs_count ?? legs.length,
    legs,
    rateCents: figures?.price_cents ?? null,
    totalMiles: figures?.total_miles ?? null,
    deadheadMiles: figures?.deadhead_miles ?? null,
    rpmCents: figures?.rpm_cents ?? null,
    active: legs.some(isActiveLoad),
  };
}

/** One state for each stop: the first that the truck hasn't left is the current one. */
export function tripStopStates(stops: readonly LoadStop[]): TripStopState[] {
  const current = stops.findIndex((stop) => !stop.departed_at);
  return stops.map((stop, index) => {
    if (stop.departed_at) return { state: 'done', arrived: true };
    return index === current
      ? { state: 'current', arrived: Boolean(stop.arrived_at) }
      : { state: 'upcoming', arrived: false };
  });
}

/** Whether a leg ends with this delivery: it has nothing left to do at any later stop. */
export const isFinalDeliveryRef = (stops: readonly TripStop[], index: number, ref: TripStopRef): boolean =>
  ref.role === 'delivery' &&
  !stops.slice(index + 1).some(({ refs }) => refs.some(({ load_ulid }) => load_ulid === ref.load_ulid));
