import { inDrivingOrder, townOf } from '../places';
import type { Load, LoadStop, TripStop, TripStopRef } from '../records';
import { type TripStopState, tripStopStates } from '../trips';
import { type ChecklistTarget, isLoadingStop } from './checklist';

/** A stop as one row of the timeline shows it. */
export type TimelineStop = TripStopState & {
  stop: LoadStop;
  index: number;
  /** The number that the driver knows it by. */
  sequence: number;
  type: string;
  /** "Chicago, IL" */
  address: string;
  /** Of a trip: the loads that have business here. */
  loadNumbers: string[];
  /** The load that the stop belongs to first of all; null outside a trip. */
  leg: LegName | null;
  /** The load whose papers are taken here, which may be another than the one that ends here; null outside a trip. */
  paperLeg: LegName | null;
  targets: ChecklistTarget[];
  /** The seal that the trailer came with. */
  expectedSeal: string | null;
};

type LegName = { ulid: string; loadNumber: string | null };

/** The stops of the whole trip, or only the load's own. */
export function timelineStops(load: Load, ownStops = false): TimelineStop[] {
  const trip = ownStops ? null : load.trip;
  const rows = trip
    ? trip.stops.map(ofTrip)
    : inDrivingOrder(load.stops).map((stop, index) => ofLoad(load, stop, index));
  const stops = rows.map(({ stop }) => stop);
  const states = tripStopStates(stops);
  return rows.map((row, index) => ({
    ...row,
    index,
    ...(states[index] ?? { state: 'upcoming', arrived: false }),
    address: townOf(row.stop),
    expectedSeal: lastSeal(stops.slice(0, index)),
  }));
}

function ofTrip(stop: TripStop, index: number) {
  const { type, refs } = stop;
  const first = (role: TripStopRef['role']) => refs.find((ref) => ref.role === role);
  const ref = type === 'pickup' ? (first('pickup') ?? first('delivery')) : (first('delivery') ?? first('pickup'));
  return {
    stop,
    sequence: stop.sequence ?? index + 1,
    type: type ?? '',
    loadNumbers: refs.flatMap(({ load_number }) => load_number ?? []),
    leg: legOf(ref),
    paperLeg: legOf((isLoadingStop(type) && first('pickup')) || ref),
    targets: refs.map(({ load_ulid, load_number, stop_sequence }) => ({
      loadUlid: load_ulid,
      loadNumber: load_number ?? null,
      stopSequence: stop_sequence,
    })),
  };
}

const legOf = (ref: TripStopRef | undefined): LegName | null =>
  ref ? { ulid: ref.load_ulid, loadNumber: ref.load_number ?? null } : null;

function ofLoad({ ulid, load_number }: Load, stop: LoadStop, index: number) {
  const sequence = stop.sequence ?? index + 1;
  return {
    stop,
    sequence,
    type: stop.type ?? 'pickup',
    loadNumbers: [],
    leg: null,
    paperLeg: null,
    targets: ulid ? [{ loadUlid: ulid, loadNumber: load_number ?? null, stopSequence: sequence }] : [],
  };
}

const lastSeal = (earlier: readonly LoadStop[]) =>
  earlier.flatMap(({ seal_number }) => seal_number || []).at(-1) ?? null;
