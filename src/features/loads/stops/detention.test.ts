import { setLanguage } from '@/i18n/i18n';
import type { Detention } from '../records';
import { detentionClaimText, hoursMinutes, minutesSince, readClock } from './detention';

const NOW = Date.parse('2026-05-03T14:00:00Z');
const clock = (more: Partial<Detention>): Detention => ({
  ...{ running: true, elapsed_minutes: 95, free_minutes: 120, billable_minutes: 0 },
  ...more,
});

test.each([
  [0, '0h 00m'],
  [125.9, '2h 05m'],
  [1500, '25h 00m'],
  [-3, '0h 00m'],
])('%s minutes read "%s"', (minutes, text) => expect(hoursMinutes(minutes)).toBe(text));

test.each([
  ['2026-05-03T13:58:01Z', 1],
  ['2026-05-03T15:00:00Z', 0],
  ['soon', 0],
  [null, 0],
])('minutes since %s', (time, minutes) => expect(minutesSince(time, NOW)).toBe(minutes));

test.each<[string, Partial<Detention>, ReturnType<typeof readClock>]>([
  ['the server is ahead', { clock_start: '2026-05-03T13:50:00Z' }, { elapsed: 95, isOver: false, held: 0 }],
  ['the phone is ahead', { clock_start: '2026-05-03T11:15:00Z' }, { elapsed: 165, isOver: true, held: 45 }],
  ['just on time', { elapsed_minutes: 120 }, { elapsed: 120, isOver: false, held: 0 }],
  ['billable before the phone knows', { billable_minutes: 15 }, { elapsed: 95, isOver: true, held: 0 }],
  [
    'stopped',
    { running: false, clock_start: '2026-05-01T11:15:00Z', elapsed_minutes: 170, billable_minutes: 45 },
    { elapsed: 170, isOver: true, held: 45 },
  ],
])('the clock: %s', (_, more, expected) => expect(readClock(clock(more), NOW)).toEqual(expected));

test('the claim names what is known, in English whatever the driver reads', async () => {
  await setLanguage('uk');
  const claim = {
    loadNumbers: ['L-1', 'L-2'],
    place: 'Dock 7, Reno, NV',
    scheduledAt: null,
    arrivedAt: '2026-05-03T10:00',
    departedAt: null,
  };
  const text = (amount_cents: number | null) =>
    detentionClaimText({ ...claim, detention: clock({ running: false, billable_minutes: 45, amount_cents }) });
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
