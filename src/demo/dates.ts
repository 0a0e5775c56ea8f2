/** Calendar dates and times of the sample records. Dates are the phone's own calendar days, in every time zone. */

const two = (n: number) => String(n).padStart(2, '0');

export function dateText(date: Date): string {
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** The Sunday that begins the current week, moved by whole weeks. */
export function demoWeekStart(weeks = 0): string {
  const today = new Date();
  return dateText(new Date(today.getFullYear(), today.getMonth(), today.getDate() - today.getDay() + 7 * weeks));
}

export function demoDateShift(date: string, days: number): string {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number);
  return dateText(new Date(year, month - 1, day + days));
}

// The records are built once; all of them count from this moment.
const loadTime = new Date();

export const now = loadTime.toISOString();
export const thisYear = loadTime.getFullYear();

const daysOn = (days: number, hour = 0) =>
  new Date(loadTime.getFullYear(), loadTime.getMonth(), loadTime.getDate() + days, hour);

/** The date so many days from today. */
export const day = (days: number): string => dateText(daysOn(days));

/** The moment when the clock here shows a full hour on that day. */
export const dayAt = (days: number, hour: number): string => daysOn(days, hour).toISOString();

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** "Sep 28 – Oct 4, 2026"; the first year stands only where it differs. */
export function periodLabel(from: string, to: string): string {
  const [fromYear, fromMonth, fromDay] = from.split('-').map(Number);
  const [toYear, toMonth, toDay] = to.split('-').map(Number);
  const short = (month = 1, dayOfMonth = 1) => `${MONTHS[month - 1]} ${dayOfMonth}`;
  const start = fromYear === toYear ? short(fromMonth, fromDay) : `${short(fromMonth, fromDay)}, ${fromYear}`;
  return `${start} – ${short(toMonth, toDay)}, ${toYear}`;
}

export const hoursAgo = (hours: number): string => new Date(Date.now() - hours * 3_600_000).toISOString();
