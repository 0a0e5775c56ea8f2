import type { Translate } from '@/i18n/i18n';
import { formatCents, parseDate } from '@/kit';
import type { Cost } from './costRecords';

type Period = { [Field in 'amount' | 'measure' | 'frequency' | 'starts_on' | 'ends_on']?: Cost[Field] | undefined };

const DAY_MS = 86_400_000;
const DAYS = { weekly: 7, monthly: 30, quarterly: 91, annual: 365 };

/** Both ends count. Null unless there are two dates in the right order. */
function validityDays({ starts_on, ends_on }: Period): number | null {
  const [start, end] = [starts_on, ends_on].map((day) => parseDate(day?.slice(0, 10) ?? ''));
  if (!start || !end || end < start) return null;
  // Rounded, because the day on which the clocks change has 23 or 25 hours.
  return Math.round((end.getTime() - start.getTime()) / DAY_MS) + 1;
}

const frequencyDays = ({ frequency }: Period) => DAYS[frequency ?? 'annual'] ?? DAYS.annual;
const daysOf = (row: Period) => validityDays(row) ?? frequencyDays(row);

/** Not rounded. */
export const fixedPerDayCents = (row: Period): number => (row.amount ?? 0) / daysOf(row);

/** "≈ $1.00/day over 365 days"; nothing without an amount, or for one that doesn't pay for a period. */
export function dailyLine(row: Period, t: Translate, language: string): string | undefined {
  const perDay = fixedPerDayCents(row);
  if (perDay <= 0 || (row.measure ?? 'fixed_cents') !== 'fixed_cents') return undefined;
  return t('equipment.costs.rowPerDay', { amount: formatCents(perDay, 'USD', language), days: daysOf(row) });
}
