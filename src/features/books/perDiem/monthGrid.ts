/** `month` runs from 0 to 11. The cells fill whole weeks, Sunday first; null is a day of another month. */
export type MonthGrid = { year: number; month: number; cells: (string | null)[] };

/** All days here are counted in UTC: in the phone's own time zone one could turn into the day before. */
export const isoDate = (year: number, month: number, day: number): string =>
  new Date(Date.UTC(year, month, day)).toISOString().slice(0, 10);

export function buildMonthGrid(year: number, month: number): MonthGrid {
  const blanks = new Date(Date.UTC(year, month, 1)).getUTCDay();
  const days = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  const cells = Array.from({ length: Math.ceil((blanks + days) / 7) * 7 }, (_, index) => {
    const day = index - blanks + 1;
    return day >= 1 && day <= days ? isoDate(year, month, day) : null;
  });
  return { year, month, cells };
}

/** Sunday to Saturday of the week that holds the date. */
export function weekDatesOf(date: string): string[] {
  const day = new Date(date);
  const sunday = day.getUTCDate() - day.getUTCDay();
  return Array.from({ length: 7 }, (_, index) => isoDate(day.getUTCFullYear(), day.getUTCMonth(), sunday + index));
}

/** The dates of each row of the grid, with those of the neighbouring months. */
export const weeksOf = ({ cells }: MonthGrid): string[][] =>
  cells.flatMap((date, index) => {
    const isFirstInRow = index % 7 === 0 || !cells[index - 1];
    return date && isFirstInRow ? [weekDatesOf(date)] : [];
  });

export const allMarked = (dates: string[], marked: { has(date: string): boolean }): boolean =>
  dates.length > 0 && dates.every((date) => marked.has(date));
