import { type QueueItem, wasDoubted } from './items';
import { isStopReport } from './kinds';

/**
 * A load's arrivals, its departures and its delivery, in the order of its stops. A step that comes late throws the load
 * back, and one that is passed over is never paid for.
 */
type Step = QueueItem<'status'>;

type StepName = Pick<Step, 'action' | 'stopSequence'>;

export type StopTimes = { sequence?: number; arrived_at?: string | null; departed_at?: string | null };

const placeOf = ({ action, stopSequence = 0 }: StepName): number =>
  action === 'delivered' ? Number.POSITIVE_INFINITY : stopSequence + (action === 'arrived' ? 0 : 0.5);

export const isBefore = (one: StepName, other: StepName): boolean => placeOf(one) < placeOf(other);

export const stepsOf = (loadUlid: string, entries: readonly QueueItem[]): Step[] =>
  entries.filter((item): item is Step => item.kind === 'status' && item.loadUlid === loadUlid);

/** The entries that may go: of what the driver reports of one load's stops, only the first. */
export function whatMayGo(entries: readonly QueueItem[]): QueueItem[] {
  const loads = new Set<string>();
  return entries.filter((item) => {
    if (item.state === 'refused') return false;
    if (!isStopReport(item)) return true;
    const isFirst = !loads.has(item.loadUlid);
    loads.add(item.loadUlid);
    return isFirst;
  });
}

/** The refused steps that go once more before the next one, unless a later one may have reached the server already. */
export function refusedBefore(next: StepName, steps: readonly Step[]): Step[] {
  const perhapsThere = steps.filter((item) => item.state === 'sending' || item.attempts > Number(wasDoubted(item)));
  return steps.filter(
    (item) => item.state === 'refused' && isBefore(item, next) && !perhapsThere.some((other) => isBefore(item, other)),
  );
}

/** The refused steps that an accepted one has left behind: nobody may send them any more. */
export const leftBehind = (accepted: QueueItem, entries: readonly QueueItem[]): Step[] =>
  accepted.kind === 'status'
    ? stepsOf(accepted.loadUlid, entries).filter((item) => item.state === 'refused' && isBefore(item, accepted))
    : [];

/** The refused steps, with those refused without a word, about which the server is asked once more. */
export const refusedOf = (steps: readonly Step[]): Step[] =>
  steps.filter((item) => item.state === 'refused' || (item.state === 'pending' && wasDoubted(item)));

/** The refused steps that the office has entered by hand: the server's own record of the load has their times. */
export const enteredByOffice = (steps: readonly Step[], stops: readonly (StopTimes | null | undefined)[]): Step[] =>
  refusedOf(steps).filter(
    ({ action, stopSequence }) =>
      action !== 'delivered' && stops.some((stop) => stop?.sequence === stopSequence && stop?.[`${action}_at`]),
  );
