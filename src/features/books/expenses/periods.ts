import { parseDate } from '@/kit';

export const PERIODS = ['all', 'month', 'recent'] as const;
export type Period = (typeof PERIODS)[number];

const RECENT_MS = 30 * 24 * 3_600_000;

/** A date that can't be read hides its expense under no period. */
export function isInPeriod(date: string, period: Period, now: Date): boolean {
  const day = parseDate(date);
  if (period === 'all' || !day) return true;
  if (period === 'recent') return now.getTime() - day.getTime() <= RECENT_MS;
  return day.getFullYear() === now.getFullYear() && day.getMonth() === now.getMonth();
}
