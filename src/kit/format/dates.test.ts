import '@/i18n/polyfills';
import { execFileSync } from 'node:child_process';
import { formatDate, formatDateLong, formatDateTimeWithTz, formatRelativeTime, parseDate } from './dates';

const now = new Date(2024, 2, 5, 12).getTime();
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** What a script prints in a process of its own, since a running one keeps its time zone. */
const printed = (script: string, TZ: string) =>
  execFileSync(process.execPath, [require.resolve('tsx/cli'), '-e', script], {
    cwd: __dirname,
    env: { ...process.env, TZ },
    encoding: 'utf8',
  })
    .trim()
    .replaceAll('\u202f', ' ');

test.each(['Pacific/Kiritimati', 'Pacific/Honolulu'])('a calendar date is the same day in %s', (TZ) => {
  const script = `
    import { formatDate, formatDateLong, formatRelativeTime, parseDate, toDateText } from './dates.ts';
    const day = '2024-03-05';
    console.log([formatDate(day, 'en'), formatDateLong(day, 'en'), formatRelativeTime(day, 'en'), toDateText(parseDate(day))]);`;
  expect(printed(script, TZ)).toBe("[ 'Mar 5, 2024', '5 March 2024', 'Mar 5, 2024', '2024-03-05' ]");
});

test('a long date puts the day first in English, whichever English it is', () => {
  expect(formatDateLong('2024-03-05', 'en-US')).toBe('5 March 2024');
  expect(formatDateLong('2024-03-05', 'uk')).toMatch(/^5 березня 2024/);
});

test('times with a zone are instants, times without one are local', () => {
  expect(parseDate('2024-03-05T10:00:30.123456Z')?.getTime()).toBe(Date.UTC(2024, 2, 5, 10, 0, 30, 123));
  expect(parseDate('2024-03-05T10:00-06:00')?.getTime()).toBe(Date.UTC(2024, 2, 5, 16));
  expect(parseDate('2024-03-05T10:00')).toEqual(new Date(2024, 2, 5, 10));
});

test.each(['2024-02-30', '2024-02-30T10:00:00Z', '2024-13-01', '2024-03-05T25:00', '5 March', 'soon'])(
  '%j is no date and comes back as it is',
  (text) => {
    expect([formatDate, formatDateLong, formatDateTimeWithTz, formatRelativeTime].map((f) => f(text, 'en'))).toEqual(
      Array(4).fill(text),
    );
  },
);

test('a missing date shows a dash', () => {
  expect([
    formatDate(null, 'en'),
    formatDateLong('', 'en'),
    formatDateTimeWithTz(undefined, 'en'),
    formatRelativeTime(null, 'en'),
  ]).toEqual(Array(4).fill('—'));
});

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

test.each([
  ['+02:00', '08:00'],
  ['+0200', '08:00'],
  ['+02', '08:00'],
  ['-0330', '13:30'],
])('ten o’clock at %s is %s in Greenwich', (offset, time) => {
  expect(parseDate(`2024-03-05T10:00:00${offset}`)?.toISOString()).toBe(`2024-03-05T${time}:00.000Z`);
});

test('a time names its zone as drivers do, in every language, and keeps it on its line', () => {
  const script = `
    import { formatDateTimeWithTz } from './dates.ts';
    const shown = ['en', 'es', 'ru', 'uk'].map((language) => formatDateTimeWithTz('2024-03-05T21:07:00Z', language));
    console.log(shown.join('; '));`;
  expect(printed(script, 'America/Chicago').replaceAll('\u00a0CST', '~CST')).toBe(
    'Mar 5, 3:07 PM~CST; 5 mar, 3:07 p.m.~CST; 5 мар., 15:07~CST; 5 бер., 15:07~CST',
  );
});
