import type { StopAction } from '@/outbox/payloads';
import { inDrivingOrder } from '../places';
import type { Load, LoadStop, TripLeg } from '../records';
import { isTaken, parseNextAction } from '../stops/nextAction';

/** A stop by the number that its load gives it. */
export type StopOfLoad = { loadUlid: string; stopSequence: number };

type StopStep = StopOfLoad & { action: StopAction };

/** Changes a stop wherever a load's record shows it: among its own stops, and in the trip that the load is a leg of. */
export function changeStop(
  load: Load,
  { loadUlid, stopSequence }: StopOfLoad,
  change: <Stop extends LoadStop>(stop: Stop) => Stop,
): Load {
  const isMeant = (ulid: string, sequence: number | undefined) => loadUlid === ulid && stopSequence === sequence;
  const { trip } = load;
  return {
    ...load,
    stops: load.stops.map((stop) => (isMeant(load.ulid, stop.sequence) ? change(stop) : stop)),
    ...(trip && {
      trip: {
        ...trip,
        stops: trip.stops.map((stop) =>
          stop.refs.some((ref) => isMeant(ref.load_ulid, ref.stop_sequence)) ? change(stop) : stop,
        ),
      },
    }),
  };
}

/** The load as it stands after a step of its driver. A time that is known already stays. */
export function takeStep(load: Load, step: StopStep, at: string): Load {
  const { action } = step;
  const isOwn = load.ulid === step.loadUlid;
  if (action === 'delivered') {
    const { trip } = load;
    return {
      ...load,
      ...(isOwn && { status: 'delivered', next_action: null }),
      ...(trip && { trip: { ...trip, loads: trip.loads.map((leg) => endLeg(leg, step.loadUlid)) } }),
    };
  }
  const stamped = changeStop(load, step, (stop) => stampStop(stop, action, at));
  return isOwn ? { ...stamped, next_action: firstOpenAction(stamped) } : stamped;
}

const endLeg = (leg: TripLeg, ulid: string): TripLeg => (leg.ulid === ulid ? { ...leg, status: 'delivered' } : leg);

export const stampStop = <Stop extends LoadStop>(stop: Stop, action: 'arrived' | 'departed', at: string): Stop => ({
  ...stop,
  [`${action}_at`]: stop[`${action}_at`] || at,
});

/** The server names the step that follows, but a driver without signal can't wait for it. */
function firstOpenAction(load: Load): string | null {
  const asked = parseNextAction(load.next_action);
  const inOrder = inDrivingOrder(load.stops);
  const index = inOrder.findIndex(({ sequence }) => sequence === asked?.stopSequence);
  if (!asked || !isTaken(asked.action, inOrder[index])) return load.next_action ?? null;
  const next = inOrder[index + 1];
  if (!next) return `deliver_stop_${asked.stopSequence}`;
  const following = asked.action === 'arrived' ? `depart_stop_${asked.stopSequence}` : `arrive_stop_${next.sequence}`;
  // The following step may be done already, when the driver removed an earlier one from the outbox and made it again.
  // Where two stops have the same number, looking further would never end.
  return next.sequence === asked.stopSequence ? following : firstOpenAction({ ...load, next_action: following });
}
