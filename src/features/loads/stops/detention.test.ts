/*
 * Tests the detention arithmetic and the claim text, with a fixed present wherever time is
 * counted. `clock` supplies a running detention within its free time, and each case overrides only
 * what it is about. The clock cases compare just the fields they name.
 */
import { setLanguage } from '@/i18n/i18n';
import type { Detention } from '../records';
import { detentionClaimText, hoursMinutes, minutesSince, readClock } from './detention';

const NOW = Date.parse('2026-05-03T14:00:00Z');
const clock = (more: Partial<Detention>): Detention => ({
  running: true,
  elapsed_minutes: 95,
  free_minutes: 120,
  billable_minutes: 0,
  ...more,
});

// Minutes are cut and not rounded, so 125.9 counts as 125, which is 2 hours and 5 minutes. Hours
// don't roll over into days.
test.each([
  [0, '0h 00m'],
  [125.9, '2h 05m'],
  [1500, '25h 00m'],
  [-3, '0h 00m'],
])('%s minutes read "%s"', (minutes, text) => expect(hoursMinutes(minutes)).toBe(text));

// From 13:58:01 to 14:00:00 are 119 seconds, which is one whole minute.
test.each([
  ['2026-05-03T13:58:01Z', 1],
  ['2026-05-03T15:00:00Z', 0],
  ['soon', 0],
  [null, 0],
])('minutes since %s', (time, minutes) => expect(minutesSince(time, NOW)).toBe(minutes));

/**
 * 180 minutes less the free 120 leave 60 to pay for, with an amount that belongs to exactly those
 * 60.
 */
const over = { elapsed_minutes: 180, billable_minutes: 60, amount_cents: 5000 };
// With an amount due, the clock waits until the answer is 3 minutes old. Read at 13:57:01 its age
// is 2, so 60 stays; read at 13:00:00 its age is 60, and 180 + 60 - 120 gives 120. A departure
// makes it count at once and takes off the time since: 180 + 1 - 30 is 151, which is 31 over.
test.each<[string, Partial<Detention>, string | null, Partial<ReturnType<typeof readClock>>]>([
  ['a while after the answer', { read_at: '13:50:30' }, null, { elapsed: 104, isOver: false, held: 0 }],
  ['free time ends without signal', { read_at: '13:00:00', amount_cents: 0 }, null, { held: 35, hasAmount: false }],
  ['just on time', { elapsed_minutes: 120 }, null, { elapsed: 120, isOver: false, held: 0 }],
  ['billable before the time is over', { billable_minutes: 15 }, null, { elapsed: 95, isOver: true, held: 0 }],
  ['the amount waits with its minutes', { ...over, read_at: '13:57:01' }, null, { held: 60, hasAmount: true }],
  ['no answer for an hour', { ...over, read_at: '13:00:00' }, null, { held: 120, hasAmount: false }],
  ['left before the answer', { ...over, read_at: '13:59:00' }, '13:30:00', { held: 31, hasAmount: false }],
  ['stopped', { ...over, running: false }, '11:00:00', { elapsed: 180, isOver: true, held: 60, hasAmount: true }],
])('the clock: %s', (_, { read_at, ...more }, left, expected) => {
  const at = (time: string) => `2026-05-03T${time}Z`;
  // `read_at` is added only where a case gives one; without it the age of the answer is 0.
  const detention = clock({ ...more, ...(read_at && { read_at: at(read_at) }) });
  expect(readClock(detention, left && at(left), NOW)).toMatchObject(expected);
});

test('the claim names what is known, in English whatever the driver reads', async () => {
  // With the app set to another language, English lines show that the claim doesn't follow the
  // driver's setting.
  await setLanguage('uk');
  const claim = {
    loadNumbers: ['L-1', 'L-2'],
    place: 'Dock 7, Reno, NV',
    scheduledAt: null,
    arrivedAt: '2026-05-03T10:00',
    departedAt: null,
  };
  // An amount of 0 is known and gets its line, while null leaves the line out.
  const text = (amount_cents: number | null) =>
    detentionClaimText({ ...claim, detention: clock({ running: false, billable_minutes: 45, amount_cents }) });
  // The appointment and check-out are null and have no line. The check-in is matched by a pattern
  // because the zone's abbreviation depends on where the test runs.
  expect(text(0).split('\n')).toEqual([
    'Detention claim',
    'Load: L-1, L-2',
    'Facility: Dock 7, Reno, NV',
    expect.stringMatching(/^Check-in: May 3, 10:00\sAM\s[A-Z]+$/),
    'Free time: 2h 00m',
    'Billable: 0h 45m',
    'Amount: $0.00',
  ]);
  expect(text(null)).not.toContain('Amount');
});
