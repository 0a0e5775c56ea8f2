import { dayHere, parseDate } from '@/kit';

/** Today, for a form that is opened now. */
export const isoDay = (): string => dayHere(Date.now());

/** Whether a text is written YYYY-MM-DD and names a day that exists. */
export const isValidDate = (text: string): boolean => text.length === 10 && parseDate(text) !== null;

export const yearOf = (date: string): number => Number(date.slice(0, 4));

/** January is 0. */
export const monthOf = (date: string): number => Number(date.slice(5, 7)) - 1;
