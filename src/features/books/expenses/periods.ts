import { parseDate, toDateText } from '@/kit';

export const PERIODS = ['all', 'month', 'recent'] as const;
export type Period = (typeof PERIODS)[number];

const RECENT_MS = 30 * 24 * 3_600_000;

/** A date that can't be read hides its expense under no period. */
export function isInPeriod(date: string, period: Period, today: string): boolean {
  const parsed = parseDate(date);
  if (period === 'all' || !parsed) return true;
  const day = toDateText(parsed);
  return period === 'recent' ? Date.parse(today) - Date.parse(day) < RECENT_MS : day.slice(0, 7) === today.slice(0, 7);
}
