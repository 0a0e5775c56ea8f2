import { parseDate, toDateText } from '@/kit';

/** `month` runs from 0 to 11. The cells fill whole weeks, Sunday first; null is a day of another month. */
export type MonthGrid = { year: number; month: number; cells: (string | null)[] };

export const isoDate = (year: number, month: number, day: number): string => toDateText(new Date(year, month, day));

export function buildMonthGrid(year: number, month: number): MonthGrid {
  const blanks = new Date(year, month, 1).getDay();
  const days = new Date(year, month + 1, 0).getDate();
  const cells = Array.from({ length: Math.ceil((blanks + days) / 7) * 7 }, (_, index) => {
    const day = index - blanks + 1;
    return day >= 1 && day <= days ? isoDate(year, month, day) : null;
  });
  return { year, month, cells };
}

/** Sunday to Saturday of the week that holds the date. */
export function weekDatesOf(date: string): string[] {
  const day = parseDate(date);
  if (!day) return [];
  const sunday = day.getDate() - day.getDay();
  return Array.from({ length: 7 }, (_, index) => isoDate(day.getFullYear(), day.getMonth(), sunday + index));
}

/** The dates of each row of the grid, with those of the neighbouring months. */
export const weeksOf = ({ cells }: MonthGrid): string[][] =>
  cells.flatMap((date, index) => (date && (index % 7 === 0 || !cells[index - 1]) ? [weekDatesOf(date)] : []));

export const allMarked = (dates: string[], marked: { has(date: string): boolean }): boolean =>
  dates.length > 0 && dates.every((date) => marked.has(date));
