import { formatParts, formatTime } from '@/kit';

type Time = string | null | undefined;

const DAY = { month: 'short', day: 'numeric' } as const;

/** "May 3" */
export const formatDay = (date: Date, locale: string) => formatParts(date, locale, DAY);

/** "May 3", the day that goes with `formatStopTime`. Both are null for a time that is missing or can't be read. */
export const formatStopDay = (time: Time, locale: string): string | null => formatTime(time, locale, DAY);

/** "May 3, 2:30 PM" */
export const formatStopTime = (time: Time, locale: string): string | null =>
  formatTime(time, locale, { ...DAY, hour: 'numeric', minute: '2-digit' });
