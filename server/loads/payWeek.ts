import { demoWeekStart } from '@/demo/dates';
import { addDays, dateOnly, isoWeekNumber } from '@/features/loads/history/weeks';

/** Pay weeks begin on Sunday, and have the number of the Monday in them. */
export const weekNumber = (week_start: string) => isoWeekNumber(addDays(dateOnly(week_start), 1));

/** What was delivered this week is on no settlement yet; last week's waits for its payment. */
export function settlementStatus(week_start: string): 'approved' | 'paid' | null {
  if (week_start >= demoWeekStart()) return null;
  return week_start < demoWeekStart(-1) ? 'paid' : 'approved';
}
