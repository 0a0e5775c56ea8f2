import { toDateText } from '@/kit';
import type { HydratedLoad } from '../hydrateLoad';
import type { LoadsPeriodMetrics } from '../records';
import { type HistoryPeriod, periodRange } from './periods';
import { addDays, type DateRange, dateOnly } from './weeks';

/** What the driver looks at: a period, and for weeks how many of them back. */
type HistoryView = { period: HistoryPeriod; offset: number };

/** The first and the last day of what is shown: the server's as soon as they are known. */
type HistoryDays = { from: string; to: string };

const ENDED: HistoryPeriod[] = ['lastMonth', 'lastQuarter'];

export function historyDays(
  { period, offset }: HistoryView,
  now: Date,
  weekStart: string | null | undefined,
  metrics: Partial<LoadsPeriodMetrics> | undefined,
): HistoryDays {
  const { start, end } = periodRange(period, now, offset, weekStart);
  return { from: metrics?.from ?? toDateText(start), to: metrics?.to ?? toDateText(addDays(end, -1)) };
}

export const rangeOf = ({ from, to }: HistoryDays): DateRange => ({
  start: dateOnly(from),
  end: addDays(dateOnly(to), 1),
});

/**
 * The loads of a week. One that doesn't say when its week began counts as one of the current week. No screen shows it
 * yet.
 */
export const loadsInWeek = (loads: readonly HydratedLoad[], { start, end }: DateRange, now = new Date()) =>
  loads.filter(({ weekStart }) => (weekStart ? weekStart === toDateText(start) : now >= start && now < end));

/** The finished loads that belong there. One that lacks the date which decides counts as a load of today. */
export function pickHistory(
  loads: readonly HydratedLoad[],
  { period, offset }: HistoryView,
  { from, to }: HistoryDays,
): HydratedLoad[] {
  if (period === 'week') return loads.filter(({ weekStart }) => (weekStart ? weekStart === from : offset === 0));
  return loads.filter(({ deliveredOn }) =>
    deliveredOn ? deliveredOn >= from && deliveredOn <= to : !ENDED.includes(period),
  );
}
