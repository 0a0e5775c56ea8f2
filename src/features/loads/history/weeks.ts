/** From midnight to midnight here; the end is no longer part of it. */
export type DateRange = { start: Date; end: Date };

/** Midnight on the day "2024-03-05". */
export function dateOnly(text: string): Date {
  const [year, month, day] = text.split('-').map(Number);
  return new Date(year || 1970, (month || 1) - 1, day || 1);
}

/** Midnight so many calendar days later, also when the clocks change in between. */
export const addDays = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export const startOfWeek = (date: Date): Date => addDays(date, -date.getDay());

/** The week so many weeks from the current one, which begins on the day that the server names, or else on Sunday. */
export function weekRange(now: Date, offset: number, weekStart?: string | null): DateRange {
  const current = weekStart ? dateOnly(weekStart) : startOfWeek(now);
  const start = addDays(current, 7 * offset);
  return { start, end: addDays(start, 7) };
}

const DAY_MS = 86_400_000;

/** The number of the week from Monday to Sunday, in the year that has its Thursday. */
export function isoWeekNumber(date: Date): number {
  const weekday = date.getDay() || 7;
  // In UTC, where every day is as long as the next.
  const thursday = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate() + 4 - weekday));
  return Math.ceil(((thursday.getTime() - Date.UTC(thursday.getUTCFullYear(), 0)) / DAY_MS + 1) / 7);
}
