/*
 * Ukrainian texts for marking days away from home month by month, with one action for a whole
 * week.
 */
import type { SlavicSection } from '../keys';

export const perDiem: SlavicSection<'perDiem'> = {
  'perDiem.disclaimer': 'Per diem — це оцінка за ставкою IRS, а не податкова консультація.',
  'perDiem.nextMonth': 'Наступний місяць',
  'perDiem.prevMonth': 'Попередній місяць',
  'perDiem.title': 'Дні поза домом',
  'perDiem.wholeWeek': 'Позначити чи зняти весь тиждень',
  'perDiem.wk': 'тжд',
};
