import { checkDate } from './typedDate';

test.each([
  ['2024-02-29', false],
  ['2026-12-31', false],
  ['2026-02-29', 'common.noSuchDay'],
  ['2026-04-31', 'common.noSuchDay'],
  // Perhaps the day and the month have changed places.
  ['2026-13-01', 'expenses.dateInvalid'],
  ['2026-3-5', 'expenses.dateInvalid'],
  ['2026-03-05T10:00', 'expenses.dateInvalid'],
  ['', 'expenses.dateInvalid'],
])('%j is told %s', (text, mistake) => {
  expect(checkDate(text)).toBe(mistake);
});
