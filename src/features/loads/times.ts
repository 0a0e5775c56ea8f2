import { formatParts, parseDate } from '@/kit';

type Time = string | null | undefined;

const DAY = { month: 'short', day: 'numeric' } as const;

/** "May 3" */
export const formatDay = (date: Date, locale: string) => formatParts(date, locale, DAY);

/** "May 3"; null for a time that is missing or can't be read. */
export function formatStopDay(time: Time, locale: string): string | null {
  const date = parseDate(time ?? '');
  return date && formatDay(date, locale);
}

/** "May 3, 2:30 PM" */
export function formatStopTime(time: Time, locale: string): string | null {
  const date = parseDate(time ?? '');
  return date && formatParts(date, locale, { ...DAY, hour: 'numeric', minute: '2-digit' });
}
