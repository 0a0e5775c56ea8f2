import { asStored, checkDate } from './typedDate';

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

test.each([
  ['02/28/2026', '2026-02-28'],
  ['2/3/2026 ', '2026-02-03'],
  // A day that doesn't exist is told as one.
  ['02/30/2026', '2026-02-30'],
  ['28/02/2026', '28/02/2026'],
  ['02/28/202', '02/28/202'],
  [' 2026-02-28\n', '2026-02-28'],
])('%j is read as %s', (typed, text) => {
  expect(asStored(typed)).toBe(text);
});
