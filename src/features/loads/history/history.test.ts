/*
 * Checks the date rules behind the history without rendering anything: which days a period covers,
 * how they are labelled, and which loads fall into them. The present moment is fixed, so the
 * results don't depend on the day of the run. Most cases leave the server's days out to test the
 * calendar alone, and the last ones pass them in to see that they win.
 */
import { t } from '@/i18n/i18n';
import { hydrateLoad } from '../hydrateLoad';
import type { Load } from '../records';
import { historyDays, loadsInWeek, pickHistory, rangeOf } from './history';
import { periodLabel } from './periodLabel';
import type { HistoryPeriod } from './periods';
import { dateOnly, isoWeekNumber, weekRange } from './weeks';

/**
 * Late in the evening on purpose of the cases below: the time of day must not leak into the
 * computed days.
 */
const thursday = new Date(2026, 0, 15, 22, 30);

/** The days that the app works out by itself, and what it calls them. */
function shown(period: HistoryPeriod, offset = 0, weekStart?: string, now = thursday) {
  // Without metrics the days come from the calendar, and the null below makes the label number the
  // week itself.
  const days = historyDays({ period, offset }, now, weekStart, undefined);
  return `${days.from} to ${days.to}: ${periodLabel(period, rangeOf(days), null, t, 'en')}`;
}

// For 'last30' the end is January 16, the day after today, and 30 days before it is December 17;
// the offset of -3 changes nothing. With a week that starts on Monday, January 12, one step back
// gives January 5 to 11. The last quarter begins at month 0 - 3, which Date turns into October of
// the year before.
test.each<[string, string]>([
  [shown('week'), '2026-01-11 to 2026-01-17: Week 3 · Jan 11 – Jan 17'],
  [shown('week', -1), '2026-01-04 to 2026-01-10: Week 2 · Jan 4 – Jan 10'],
  [shown('week', -1, '2026-01-12'), '2026-01-05 to 2026-01-11: Week 2 · Jan 5 – Jan 11'],
  [shown('last30', -3), '2025-12-17 to 2026-01-15: Last 30 days · Dec 17 – Jan 15'],
  [shown('month'), '2026-01-01 to 2026-01-31: This month · January 2026'],
  [shown('lastMonth'), '2025-12-01 to 2025-12-31: Last month · December 2025'],
  [shown('quarter'), '2026-01-01 to 2026-03-31: This quarter · Q1 2026'],
  [shown('lastQuarter'), '2025-10-01 to 2025-12-31: Last quarter · Q4 2025'],
  [shown('ytd'), '2026-01-01 to 2026-01-15: Year to date · YTD 2026'],
  [shown('year'), '2026-01-01 to 2026-12-31: This year · 2026'],
])('%s', (label, expected) => {
  expect(label).toBe(expected);
});

test('a week has seven calendar days, whenever the clocks change', () => {
  // Sixty weeks cover more than a year, so they include each clock change of the zone in which the
  // test runs.
  for (let offset = 0; offset > -60; offset -= 1) {
    const { from, to } = historyDays({ period: 'week', offset }, thursday, null, undefined);
    const { start, end } = rangeOf({ from, to });
    // The end is the Sunday after the week, no longer part of it; the last day is the Saturday.
    expect([start.getDay(), end.getDay(), dateOnly(to).getDay()]).toEqual([0, 0, 6]);
    // Number drops the leading zero, since "2026-01-03" has to match a label that ends in 3.
    expect(periodLabel('week', { start, end }, 1, t, 'en')).toMatch(new RegExp(` ${Number(to.slice(8))}$`));
  }
});

// The Thursday decides the year: for January 3, 2027 it is December 31, 2026, day 365, and 365 / 7
// rounded up is 53. For December 29, 2025 it is January 1, so that week is the first of 2026.
test.each([
  ['2025-12-29', 1],
  ['2026-12-28', 53],
  ['2027-01-03', 53],
  ['2024-12-30', 1],
])('%s lies in week %i', (day, week) => {
  expect(isoWeekNumber(dateOnly(day))).toBe(week);
});

describe('the loads of a period', () => {
  // Goes through hydrateLoad so that an absent date becomes null, as it does in the app.
  const load = (ulid: string, dates: Partial<Load>) => hydrateLoad({ ulid, stops: [], documents: [], ...dates });
  const loads = [
    load('this week', { week_start: '2026-01-11', delivered_on: '2026-01-13' }),
    load('last week', { week_start: '2026-01-04', delivered_on: '2026-01-10' }),
    load('december', { week_start: '2025-12-07', delivered_on: '2025-12-31' }),
    load('undated', {}),
  ];
  // Works out the days and then picks by them, in the same order as the screen.
  const pick = (period: HistoryPeriod, offset = 0, server?: { from: string; to: string }) =>
    pickHistory(loads, { period, offset }, historyDays({ period, offset }, thursday, null, server)).map(
      ({ ulid }) => ulid,
    );

  test('are those of its days; one without a date counts as recent', () => {
    expect(pick('week')).toEqual(['this week', 'undated']);
    // An undated load counts as one of today, so it is missing from an earlier week and from the
    // periods that have ended.
    expect(pick('week', -1)).toEqual(['last week']);
    expect(pick('lastMonth')).toEqual(['december']);
    expect(pick('lastQuarter')).toEqual(['december']);
    for (const period of ['last30', 'month', 'quarter', 'ytd', 'year'] as const) {
      expect(pick(period)).toContain('undated');
    }
  });

  test.each([
    [0, ['this week', 'undated']],
    [-1, ['last week']],
  ])('%i weeks from the current one', (offset, expected) => {
    // The moment is passed in, because the undated load is placed by it and not by a date of its
    // own.
    expect(loadsInWeek(loads, weekRange(thursday, offset), thursday).map(({ ulid }) => ulid)).toEqual(expected);
  });

  test('follow the server’s days once they are known', () => {
    // The offset is still 0, so the undated load stays although the server's week is an earlier
    // one.
    expect(pick('week', 0, { from: '2026-01-04', to: '2026-01-10' })).toEqual(['last week', 'undated']);
    // Both ends belong to the period: 'december' was delivered on its first day and 'last week' on
    // its last.
    expect(pick('month', 0, { from: '2025-12-31', to: '2026-01-10' })).toEqual(['last week', 'december', 'undated']);
  });
});
