import { parseDate, toDateText } from '@/kit';

/** Today on the phone's calendar, moved by so many days. */
export function isoDay(days = 0): string {
  const today = new Date();
  return toDateText(new Date(today.getFullYear(), today.getMonth(), today.getDate() + days));
}

/** Whether a text is written YYYY-MM-DD and names a day that exists. */
export const isValidDate = (text: string): boolean => text.length === 10 && parseDate(text) !== null;

export const yearOf = (date: string): number => Number(date.slice(0, 4));

/** January is 0. */
export const monthOf = (date: string): number => Number(date.slice(5, 7)) - 1;
