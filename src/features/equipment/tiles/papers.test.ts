/*
 * Checks the day count of a paper's date, the tone for that count and the papers a unit needs.
 */
import { daysUntil, expiryTone, requiredDocTypes } from './papers';

/**
 * Months count from 0, so 2 is March. At 23:30 an hour more is already 8 March, yet a full
 * timestamp gives floor(1/24) = 0, and an hour less gives -1.
 */
const now = new Date(2026, 2, 7, 23, 30).getTime();
const HOUR = 3_600_000;

test.each([
  ['2026-03-08', 1],
  ['2026-03-07', 0],
  ['2026-03-06', -1],
  [new Date(now + HOUR).toISOString(), 0],
  [new Date(now - HOUR).toISOString(), -1],
  ['soon', null],
  [null, null],
])('late on 7 March, %s is %s days away', (date, days) => {
  expect(daysUntil(date, now)).toBe(days);
});

test('a paper is a danger once its last day has passed', () => {
  expect([null, -1, 0, 30, 31].map(expiryTone)).toEqual(['neutral', 'danger', 'warning', 'warning', 'success']);
});

test.each([
  ['loan', true, 'registration annual_inspection insurance hut_2290 title'],
  ['rent', true, 'registration annual_inspection insurance lease_agreement'],
  [null, false, 'registration annual_inspection insurance'],
] as const)('%s, a truck: %s', (ownership, isTruck, papers) => {
  expect(requiredDocTypes(ownership, isTruck).join(' ')).toBe(papers);
});
