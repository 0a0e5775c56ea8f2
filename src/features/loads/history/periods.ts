import { addDays, type DateRange, weekRange } from './weeks';

/** In the order in which the driver chooses from them. */
export const HISTORY_PERIODS = [
  'week',
  'last30',
  'month',
  'lastMonth',
  'quarter',
  'lastQuarter',
  'ytd',
  'year',
] as const;

export type HistoryPeriod = (typeof HISTORY_PERIODS)[number];

export const isHistoryPeriod = (text: unknown): text is HistoryPeriod =>
  HISTORY_PERIODS.some((period) => period === text);

/** Whether the driver can step back from one such period to the one before. */
export const isSteppable = (period: HistoryPeriod): boolean => period === 'week';

/** The days of a period by the calendar here. The offset moves weeks only. */
export function periodRange(period: HistoryPeriod, now: Date, offset = 0, weekStart?: string | null): DateRange {
  const year = now.getFullYear();
  const month = now.getMonth();
  const quarter = month - (month % 3);
  const tomorrow = addDays(now, 1);
  const months = (first: number, count: number) => ({
    start: new Date(year, first),
    end: new Date(year, first + count),
  });
  switch (period) {
    case 'week':
      return weekRange(now, offset, weekStart);
    case 'last30':
      return { start: addDays(tomorrow, -30), end: tomorrow };
    case 'month':
      return months(month, 1);
    case 'lastMonth':
      return months(month - 1, 1);
    case 'quarter':
      return months(quarter, 3);
    case 'lastQuarter':
      return months(quarter - 3, 3);
    case 'ytd':
      return { start: new Date(year, 0), end: tomorrow };
    case 'year':
      return months(0, 12);
  }
}
