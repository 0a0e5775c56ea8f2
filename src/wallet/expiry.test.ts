/*
 * Checks status and tone on both sides of today and of the 30-day limit, seen late in the evening.
 */
import { dayHere } from '@/kit';
import { expiryStatus, expiryTone } from './expiry';

test.each([
  ['2026-03-06', 'expired', 'danger'],
  ['2026-03-07', 'soon', 'warning'],
  // The clocks go forward on the way there.
  ['2026-04-06', 'soon', 'warning'],
  ['2026-04-07', 'ok', 'success'],
  ['2026-03-08T00:00:00.000000Z', 'soon', 'warning'],
  ['next week', 'none', 'success'],
  [null, 'none', 'success'],
])('late on 7 March a paper that is good until %s is %s', (expiresAt, status, tone) => {
  // Months count from 0, so 2 is March. From here 6 April is 30 days away and still "soon", 7
  // April is 31 and "ok".
  const today = dayHere(new Date(2026, 2, 7, 23, 30));
  expect(expiryStatus(expiresAt, today)).toBe(status);
  expect(expiryTone(expiryStatus(expiresAt, today))).toBe(tone);
});
