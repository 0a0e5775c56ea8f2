/**
 * Words the English view of days away from home, with its month and whole-week controls.
 */
export const perDiem = {
  'perDiem.disclaimer': 'Per diem is an estimate using the IRS rate — not tax advice.',
  'perDiem.nextMonth': 'Next month',
  'perDiem.prevMonth': 'Previous month',
  'perDiem.title': 'Days away from home',
  'perDiem.wholeWeek': 'Toggle whole week',
  'perDiem.wk': 'wk',
};
