import { clockFormat, dateFormat, relativeTimeFormat } from './formats';

type DateText = string | null | undefined;

const MISSING = '—';
/** With every number within its bounds: the phone's engine takes a month 13 for the next January. */
const STORED =
  /^(\d{4}-(?:0[1-9]|1[0-2])-(?:[0-2]\d|3[01]))(?:(T(?:[01]\d|2[0-3]):[0-5]\d(?::[0-5]\d)?)(\.\d+)?(Z|[+-]\d\d(?::?\d\d)?)?)?$/;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** An engine may read 30 February as 1 March. It is asked only about the days that some months lack. */
function monthHas(day: string): boolean {
  const number = Number(day.slice(8));
  return (number >= 1 && number <= 28) || new Date(`${day}T00:00Z`).getUTCDate() === number;
}

/**
 * Reads a stored date. Ten characters are midnight here on that day, not in Greenwich, and a time without a zone is
 * local. Null for any other text, and for a day that does not exist.
 */
export function parseDate(text: string): Date | null {
  const [, day, time = 'T00:00', fraction = '', zone = ''] = STORED.exec(text) ?? [];
  if (!day || !monthHas(day)) return null;
  const thousandths = fraction ? fraction.padEnd(4, '0').slice(0, 4) : '';
  // An engine need only read an offset written "+02:00", not "+0200" or "+02".
  const offset = zone.length > 1 ? `${zone.slice(0, 3)}:${zone.length > 3 ? zone.slice(-2) : '00'}` : zone;
  const date = new Date(day + time + thousandths + offset);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** The calendar day of a date, here, as it is stored: "2024-03-05". */
export function toDateText(date: Date): string {
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return `${String(year).padStart(4, '0')}-${String(month).padStart(2, '0')}-${String(day).padStart(2, '0')}`;
}

/**
 * The day of an instant on the phone's calendar, as it is stored. `toDateText` goes by `Date`, which may still be in
 * the time zone that the driver has left.
 */
export const dayHere = (time: Date | number): string =>
  clockFormat('en', { year: 'numeric', month: '2-digit', day: '2-digit' })
    .format(time)
    .replace(/(\d+)\/(\d+)\/(\d+)/, '$3-$1-$2');

/** "2024-02-29" for "2024-03-01". */
export const dayBefore = (day: string): string => new Date(Date.parse(day) - DAY).toISOString().slice(0, 10);

/** "—" for a missing date; a text that is no date comes back as it is. */
function show(text: DateText, format: (date: Date, text: string) => string): string {
  if (!text) return MISSING;
  const date = parseDate(text);
  return date ? format(date, text) : text;
}

/** The named parts of a day. Times are for `formatTime`. */
export const formatParts = (date: Date, language: string, parts: Intl.DateTimeFormatOptions): string =>
  dateFormat(language, parts).format(
    Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes()),
  );

/**
 * An instant as the phone's clock shows it, and a day or a time without a zone as it is written. A local `Date` can't
 * tell: on the phone it takes over a new time zone late, and between any two questions.
 */
function onClock(date: Date, text: string, language: string, parts: Intl.DateTimeFormatOptions): string {
  if (/T.*(Z|[+-])/.test(text)) return clockFormat(language, parts).format(date);
  // `dateFormat` writes in UTC, so a time without a zone is read as UTC too. A bare day always is.
  return dateFormat(language, parts).format(Date.parse(text.length > 10 ? `${text.slice(0, 19)}Z` : text));
}

/** The named parts of a stored time; null for a text that is none. */
export function formatTime(text: DateText, language: string, parts: Intl.DateTimeFormatOptions): string | null {
  const date = parseDate(text ?? '');
  return date && onClock(date, text ?? '', language, parts);
}

export const formatDate = (text: DateText, language: string): string =>
  show(text, (date, stored) => onClock(date, stored, language, { year: 'numeric', month: 'short', day: 'numeric' }));

/** English writes the day first here: "5 March 2024". */
export const formatDateLong = (text: DateText, language: string): string =>
  show(text, (date, stored) => {
    const locale = language.startsWith('en') ? 'en-GB' : language;
    return onClock(date, stored, locale, { year: 'numeric', month: 'long', day: 'numeric' });
  });

const DATE_TIME = {
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
  timeZoneName: 'short',
} as const;

/** "CST" */
const englishZone = (date: Date) =>
  /\S+$/.exec(clockFormat('en', { hour: 'numeric', timeZoneName: 'short' }).format(date))?.[0] ?? '';

/** "Mar 5, 3:07 PM CST", whose zone stays on the line of its time. */
export const formatDateTimeWithTz = (text: DateText, language: string): string =>
  show(text, (date, stored) =>
    onClock(date, stored, language, DATE_TIME).replace(/\s(\S+)$/, (_end, zone: string) => {
      // Russian and Ukrainian have no names for American zones, and a time without a zone is written in UTC.
      return `\u00a0${/^(GMT|UTC)/.test(zone) ? englishZone(date) : zone}`;
    }),
  );

export function formatRelativeTime(text: DateText, language: string, now: number): string {
  return show(text, (date) => {
    const difference = date.getTime() - now;
    const distance = Math.abs(difference);
    const phrases = relativeTimeFormat(language, { numeric: 'auto' });
    // Rounded before the sign is put on: a minute and a half ago is 2 minutes ago.
    const count = (unit: number) => Math.sign(difference) * Math.round(distance / unit);
    if (distance < MINUTE) return phrases.format(0, 'second');
    if (distance < HOUR) return phrases.format(count(MINUTE), 'minute');
    if (distance < DAY) return phrases.format(count(HOUR), 'hour');
    if (distance < 7 * DAY) return phrases.format(count(DAY), 'day');
    return formatDate(text, language);
  });
}
