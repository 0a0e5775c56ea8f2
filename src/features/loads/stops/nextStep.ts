import type { Translate } from '@/i18n/i18n';
import type { StopAction } from '@/outbox/payloads';
import type { Load, Trip } from '../records';
import { isActiveLoad, isVisibleToDriver } from '../selectLoads';
import { isFinalDeliveryRef, tripStopStates } from '../trips';
import { isTaken, parseNextAction, readStep } from './nextAction';

type LoadName = { ulid: string; load_number?: string | null };

/** What the driver reports next with one swipe. */
export type NextStep = {
  verb: 'arrive' | 'depart' | 'deliver';
  /** The stop's number as the driver knows it. */
  stop: string;
  /** In the order in which the server is to hear them. */
  reports: { load: LoadName; action: StopAction; stopSequence: number }[];
  /** The load that has been picked up here and leaves now. */
  leaving: LoadName | null;
  /** The load that ends here. */
  ending: LoadName | null;
  /** The place of the stop in the trip; null for a load on its own. */
  tripStop: number | null;
};

/** Null when there is nothing to report now. */
export function nextStep(load: Load): NextStep | null {
  if (!isActiveLoad(load)) return null;
  return load.trip && load.trip.stops.length > 0 ? stepOfTrip(load.trip) : stepOfLoad(load);
}

export const hasNextAction = (load: Load): boolean => nextStep(load) !== null;

/** Where the trip of a load that has ended goes on: the leg that takes its steps from now on, and the stop. */
export function nextLeg(load: Load): { ulid: string; stop: string } | null {
  const { ulid, trip } = load;
  if (!trip || isActiveLoad(load)) return null;
  const leg = trip.loads.find((other) => other.ulid !== ulid && isVisibleToDriver(other) && isActiveLoad(other));
  const step = stepOfTrip(trip);
  return leg && step ? { ulid: leg.ulid, stop: step.stop } : null;
}

/** A load on its own follows what the server asks for. */
function stepOfLoad(load: Load): NextStep | null {
  const [text, next] = [readStep(load.next_action), parseNextAction(load.next_action)];
  if (!text || !next || !load.ulid) return null;
  const { action, stopSequence } = next;
  const stop = load.stops.find(({ sequence }) => sequence === stopSequence);
  if (isTaken(action, stop)) return null;
  return {
    verb: text.verb,
    // The text of a delivery has the server's own digits, as in `nextActionLabel`: "007".
    stop: action === 'delivered' ? text.digits : String(stopSequence),
    reports: [{ load, action, stopSequence }],
    leaving: action === 'departed' && stop?.type === 'pickup' ? load : null,
    ending: action === 'delivered' ? load : null,
    tripStop: null,
  };
}

/** A trip follows its own stops, and every leg that has business at the current one hears of it. */
function stepOfTrip({ stops }: Trip): NextStep | null {
  const states = tripStopStates(stops);
  const index = states.findIndex(({ state }) => state === 'current');
  const stop = stops[index];
  if (!stop) return null;
  const isLeaving = states[index]?.arrived ?? false;
  const legs = stop.refs.map((ref) => ({
    load: { ulid: ref.load_ulid, load_number: ref.load_number ?? null },
    stopSequence: ref.stop_sequence,
    isPickup: ref.role === 'pickup',
    ends: isLeaving && isFinalDeliveryRef(stops, index, ref),
  }));
  return {
    verb: isLeaving ? 'depart' : 'arrive',
    stop: String(stop.sequence ?? index + 1),
    reports: legs.flatMap(({ load, stopSequence, ends }) => [
      { load, action: isLeaving ? 'departed' : 'arrived', stopSequence },
      ...(ends ? [{ load, action: 'delivered' as const, stopSequence }] : []),
    ]),
    leaving: (isLeaving && legs.find(({ isPickup }) => isPickup)?.load) || null,
    ending: legs.filter(({ ends }) => ends).at(-1)?.load ?? null,
    tripStop: index,
  };
}

/** "Depart · Stop 2" */
export function stepLabel({ verb, stop }: NextStep, t: Translate): string {
  if (verb === 'deliver') return t('loads.next.deliver', { n: stop });
  return `${t(`loads.trip.${verb}`)} · ${t('loads.stop.stop')} ${stop}`;
}
