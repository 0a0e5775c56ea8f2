const DAY_MS = 86_400_000;

/**
 * From midnight to midnight; the end is no longer part of it. A day is its midnight in Greenwich, where each is as long
 * as the next, and which no border moves to the day before.
 */
export type DateRange = { start: Date; end: Date };

/** Midnight on the day "2024-03-05". */
export function dateOnly(text: string): Date {
  const [year, month, day] = text.split('-').map(Number);
  return new Date(Date.UTC(year || 1970, (month || 1) - 1, day || 1));
}

export const addDays = (date: Date, days: number): Date => new Date(date.getTime() + days * DAY_MS);

export const startOfWeek = (date: Date): Date => addDays(date, -date.getUTCDay());

/** The week so many weeks from the current one, which begins on the day that the server names, or else on Sunday. */
export function weekRange(now: Date, offset: number, weekStart?: string | null): DateRange {
  const current = weekStart ? dateOnly(weekStart) : startOfWeek(now);
  const start = addDays(current, 7 * offset);
  return { start, end: addDays(start, 7) };
}

/** The number of the week from Monday to Sunday, in the year that has its Thursday. */
export function isoWeekNumber(date: Date): number {
  const thursday = addDays(date, 4 - (date.getUTCDay() || 7));
  return Math.ceil(((thursday.getTime() - Date.UTC(thursday.getUTCFullYear(), 0)) / DAY_MS + 1) / 7);
}
