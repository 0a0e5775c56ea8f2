/*
 * Checks reading stored dates and writing them in four languages, above all when the time zone
 * changes. The helpers from `clock.testing` either start a test in a zone, move the phone's zone
 * while `Date` stays behind, or let `Date` change zone between two questions. Texts with a zone
 * must follow the phone's clock, while bare days and times without a zone must stay as written.
 */
import '@/i18n/polyfills';
import { crossInto, crossWhileReading, startIn } from './clock.testing';
import {
  dayBefore,
  dayHere,
  formatDate,
  formatDateLong,
  formatDateTimeWithTz,
  formatRelativeTime,
  formatTime,
  parseDate,
  toDateText,
} from './dates';

const LANGUAGES = ['en', 'es', 'ru', 'uk'];
/**
 * Narrow no-break spaces become plain ones, and ordinary no-break spaces become "~", so that an
 * expected text can show where a line must not break.
 */
const inAll = (format: (language: string) => string | null) =>
  LANGUAGES.map(format).join('; ').replaceAll('\u202f', ' ').replaceAll('\u00a0', '~');

const now = new Date(2024, 2, 5, 12).getTime();
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

// These zones lie 14 hours ahead of Greenwich and 10 behind, so a day read as midnight in
// Greenwich would slip to the day before in Honolulu. The relative form gives a date because the
// day is over a week ago.
test.each(['Pacific/Kiritimati', 'Pacific/Honolulu'])('a calendar date is the same day in %s', (zone) => {
  startIn(zone);
  const day = '2024-03-05';
  const shown = [formatDate(day, 'en'), formatDateLong(day, 'en'), formatRelativeTime(day, 'en', Date.now())];
  expect(shown).toEqual(['Mar 5, 2024', '5 March 2024', 'Mar 5, 2024']);
  expect(toDateText(parseDate(day) ?? new Date())).toBe(day);
});

test('a long date puts the day first in English, whichever English it is', () => {
  expect(formatDateLong('2024-03-05', 'en-US')).toBe('5 March 2024');
  expect(formatDateLong('2024-03-05', 'uk')).toMatch(/^5 березня 2024/);
});

test('times with a zone are instants, times without one are local', () => {
  // Digits beyond the thousandths are cut off, not rounded.
  expect(parseDate('2024-03-05T10:00:30.123456Z')?.getTime()).toBe(Date.UTC(2024, 2, 5, 10, 0, 30, 123));
  expect(parseDate('2024-03-05T10:00-06:00')?.getTime()).toBe(Date.UTC(2024, 2, 5, 16));
  expect(parseDate('2024-03-05T10:00')).toEqual(new Date(2024, 2, 5, 10));
});

/** As the phone's engine reads a text: a month 13 is the next January. */
class RollingDate extends Date {
  /**
   * Takes no argument or one, and ignores seconds and zone. "2024-02-30" becomes 1 March, whose
   * day 1 differs from 30, and that is how `monthHas` finds it out.
   */
  constructor(...given: [] | [number | string]) {
    const [text = Date.now()] = given;
    const [year = 0, month = 0, day = 1, hour = 0, minute = 0] = String(text).split(/\D/).map(Number);
    super(typeof text === 'string' ? Date.UTC(year, month - 1, day, hour, minute) : text);
  }
}

// "2024-02-30" and "2024-03-00" fit the pattern of a stored date, so only the comparison of the
// day number rejects them.
test.each([
  ...['2024-02-30', '2024-02-30T10:00:00Z', '2024-13-01', '2026-31-12', '2024-00-10', '2024-03-00', '2024-03-32'],
  ...['2024-03-05T25:00', '2024-03-05T10:60', '5 March', 'soon'],
])('%j is no date and comes back as it is', (text) => {
  const { Date: Own } = globalThis;
  Object.assign(globalThis, { Date: RollingDate });
  const shown = [formatDate, formatDateLong, formatDateTimeWithTz, formatRelativeTime].map((f) => f(text, 'en', now));
  // The real `Date` is put back before the comparison, so an assertion that fails can't leave the
  // rolling one in place.
  Object.assign(globalThis, { Date: Own });
  expect(shown).toEqual(Array(4).fill(text));
});

test('a missing date shows a dash', () => {
  expect([
    formatDate(null, 'en'),
    formatDateLong('', 'en'),
    formatDateTimeWithTz(undefined, 'en'),
    formatRelativeTime(null, 'en', now),
  ]).toEqual(Array(4).fill('—'));
});

// The unit is chosen before rounding, so 59.5 minutes read as 60 minutes and not as an hour. 30
// hours are 1.25 days, which round to 1 and read "yesterday". From seven days on a date is shown.
test.each([
  [-30_000, 'now'],
  [30_000, 'now'],
  [-1.5 * MINUTE, '2 minutes ago'],
  [1.5 * MINUTE, 'in 2 minutes'],
  [-59.5 * MINUTE, '60 minutes ago'],
  [3 * HOUR, 'in 3 hours'],
  [-30 * HOUR, 'yesterday'],
  [24 * HOUR, 'tomorrow'],
  [-8 * 24 * HOUR, 'Feb 26, 2024'],
])('%d ms from now reads %j', (offset, phrase) => {
  expect(formatRelativeTime(new Date(now + offset).toISOString(), 'en', now)).toBe(phrase);
});

// An offset is subtracted to reach Greenwich: 10:00 at -0330 is 13:30 there.
test.each([
  ['+02:00', '08:00'],
  ['+0200', '08:00'],
  ['+02', '08:00'],
  ['-0330', '13:30'],
])('ten o’clock at %s is %s in Greenwich', (offset, time) => {
  expect(parseDate(`2024-03-05T10:00:00${offset}`)?.toISOString()).toBe(`2024-03-05T${time}:00.000Z`);
});

test('a time names its zone as drivers do, in every language, and keeps it on its line', () => {
  expect(inAll((language) => formatDateTimeWithTz('2024-03-05T21:07:00Z', language))).toBe(
    'Mar 5, 3:07 PM~CST; 5 mar, 3:07 p.m.~CST; 5 мар., 15:07~CST; 5 бер., 15:07~CST',
  );
});

test('the day is that of the phone’s calendar in the evening, when it is tomorrow in Greenwich, and beyond a border', async () => {
  const time = '2026-03-08T06:30:00Z';
  // 06:30 in Greenwich is 00:30 on 8 March in the test's own zone, and 23:30 on 7 March in Denver.
  const days = (moment = new Date(time)) => [dayHere(moment), dayBefore(dayHere(moment)), formatDate(time, 'en')];
  expect(dayHere(new Date(2026, 2, 7, 18))).toBe('2026-03-07');
  expect(days()).toEqual(['2026-03-08', '2026-03-07', 'Mar 8, 2026']);
  crossInto('America/Denver');
  // The zone is remembered until the pending microtasks run; without this pause the old one would
  // still be used.
  await null;
  expect(days()).toEqual(['2026-03-07', '2026-03-06', 'Mar 7, 2026']);
  expect(dayBefore('2024-03-01')).toBe('2024-02-29');
});

test('beyond a border the clock is that of the new zone, and a time without a zone stays as it is written', async () => {
  const pickup = '2026-03-02T08:00:00Z';
  // The first two are instants and move back an hour with the border. The third keeps its 8:00 and
  // changes only the name of its zone.
  const shown = () => [
    formatDateTimeWithTz(pickup, 'en').replace(/\s/g, ' '),
    formatTime(pickup, 'en', { hour: 'numeric' })?.replace(/\s/g, ' '),
    formatDateTimeWithTz('2026-03-02T08:00', 'en').replace(/\s/g, ' '),
  ];
  expect(shown()).toEqual(['Mar 2, 2:00 AM CST', '2 AM', 'Mar 2, 8:00 AM CST']);
  crossInto('America/Denver');
  await null;
  expect(shown()).toEqual(['Mar 2, 1:00 AM MST', '1 AM', 'Mar 2, 8:00 AM MST']);
});

test('a day and a time without a zone stay as they are written while the engine takes over a zone in the west', () => {
  crossWhileReading('America/Los_Angeles');
  // Shows that the simulated change works: midnight of the 12th, asked for its day in the western
  // zone, answers 11. The texts below must therefore not come from the parts of a local `Date`.
  expect(parseDate('1988-04-12')?.getDate()).toBe(11);
  expect([
    formatDate('1988-04-12', 'en'),
    formatDateLong('1988-04-12', 'en'),
    formatTime('2026-03-02T01:30:15.123456', 'en', { day: 'numeric', hour: 'numeric', minute: 'numeric' }),
    formatRelativeTime('2024-01-01', 'en', now),
  ]).toEqual(['Apr 12, 1988', '12 April 1988', expect.stringMatching(/^2, 1:30\sAM$/), 'Jan 1, 2024']);
});

test('relative times and dates in every language', () => {
  // Each distance lands in a different branch: hours, days, and a plain date.
  const ago = (ms: number) => inAll((language) => formatRelativeTime(new Date(now - ms).toISOString(), language, now));
  expect(ago(3 * HOUR)).toBe('3 hours ago; hace 3 horas; 3 часа назад; 3 години тому');
  expect(ago(30 * HOUR)).toBe('yesterday; ayer; вчера; учора');
  expect(ago(8 * 24 * HOUR)).toBe('Feb 26, 2024; 26 feb 2024; 26 февр. 2024 г.; 26 лют. 2024 р.');
});
