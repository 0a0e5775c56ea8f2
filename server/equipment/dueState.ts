/*
 * Measures how much of a service interval has been used up and ranks services by it. Miles and
 * days each give a share where their figures are known, the larger share becomes the progress, and
 * the progress decides the status by which the list is sorted.
 */
import { demoDateShift } from '@/demo/dates';
import type { PlanEntry } from './records';

export type Point = { on: string | null; odometer: number | null };

/** From this share of the interval on a service is due soon. */
const SOON = 0.9;

const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000);

/**
 * Exactly 1 is the last point that is still `due_soon`; a service is overdue once the interval has
 * been passed.
 */
function statusAt(progress: number | null) {
  if (progress === null) return 'unknown';
  if (progress > 1) return 'overdue';
  return progress >= SOON ? 'due_soon' : 'ok';
}

/** How soon a service is due again after the `last` time. Of miles and days, whichever runs out first decides. */
export function dueState(
  entry: Pick<PlanEntry, 'interval_miles' | 'interval_days'>,
  last: Point | undefined,
  now: Point & { on: string },
) {
  const { interval_miles: miles, interval_days: days } = entry;
  // Compared with null because an odometer of 0 is a real reading.
  const next_due_odometer = miles && last?.odometer != null ? last.odometer + miles : null;
  const next_due_on = days && last?.on ? demoDateShift(last.on, days) : null;
  const miles_left = next_due_odometer === null || now.odometer === null ? null : next_due_odometer - now.odometer;
  const days_left = next_due_on === null ? null : daysBetween(now.on, next_due_on);
  // With 25,000 miles or 180 days, last done at 259,900 and 130 days ago, an odometer of 281,900
  // leaves 3,000 miles and 50 days. The shares are 0.88 and about 0.72, so miles decide and the
  // status is `ok`.
  const shares = [
    ...(miles && miles_left !== null ? [1 - miles_left / miles] : []),
    ...(days && days_left !== null ? [1 - days_left / days] : []),
  ];
  // An odometer below the last one would give a negative share, hence the 0. With nothing to
  // measure by, progress is null and not 0, which would pass for a service just done.
  const progress = shares.length > 0 ? Math.max(0, ...shares) : null;
  return {
    last_done_on: last?.on ?? null,
    last_done_odometer: last?.odometer ?? null,
    next_due_odometer,
    next_due_on,
    miles_left,
    days_left,
    progress,
    status: statusAt(progress),
  };
}

/**
 * The position is the rank, so a service of unknown state comes before those known to be fine.
 */
const URGENCY = ['overdue', 'due_soon', 'unknown', 'ok'];

type Ranked = { status: string; progress: number | null };

export const mostUrgentFirst = (a: Ranked, b: Ranked) =>
  URGENCY.indexOf(a.status) - URGENCY.indexOf(b.status) || (b.progress ?? 0) - (a.progress ?? 0);
