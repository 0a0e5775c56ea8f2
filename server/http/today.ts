import { dateText } from '@/demo/dates';

/** The present day, for what is judged or entered now: `demo/dates` counts from the day on which the server was started. */
export const today = (): string => dateText(new Date());

export const presentYear = (): number => new Date().getFullYear();

/** Below zero for a day that is over. */
export const daysUntil = (date: string): number => Math.round((Date.parse(date) - Date.parse(today())) / 86_400_000);
