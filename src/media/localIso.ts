import { clockFormat } from '@/kit';

const MINUTE = 60_000;
const two = (value: number) => String(value).padStart(2, '0');

const CLOCK: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  hourCycle: 'h23',
};

/** How far the clocks here are ahead of UTC. `Date` may still answer for the time zone that the driver has left. */
export function aheadOfUtc(time: number): number {
  const shown = clockFormat('en', CLOCK).format(time).match(/\d+/g) ?? [];
  const [month = 1, day, year = 0, hour, minute] = shown.map(Number);
  return Date.UTC(year, month - 1, day, hour, minute) - Math.floor(time / MINUTE) * MINUTE;
}

/** A time as the clock shows it, with its distance from UTC: "2024-05-01T14:03:09-05:00". */
export function withOffset(clock: number, ahead: number): string {
  const minutes = Math.abs(ahead) / MINUTE;
  const distance = `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
  return new Date(clock).toISOString().slice(0, 'YYYY-MM-DDTHH:MM:SS'.length) + (ahead < 0 ? '-' : '+') + distance;
}

/** The phone's wall-clock time at an instant. */
export function localIso(time: Date): string {
  const ahead = aheadOfUtc(time.getTime());
  return withOffset(time.getTime() + ahead, ahead);
}
