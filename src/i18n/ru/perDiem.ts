/*
 * Gives the Russian wording for the calendar of days on the road.
 */
import type { SlavicSection } from '../keys';

/**
 * The text wholeWeek covers both marking and clearing, so one label serves either state of the
 * week.
 */
export const perDiem: SlavicSection<'perDiem'> = {
  'perDiem.disclaimer': 'Per diem — оценка по ставке IRS, а не налоговая консультация.',
  'perDiem.nextMonth': 'Следующий месяц',
  'perDiem.prevMonth': 'Предыдущий месяц',
  'perDiem.title': 'Дни в дороге',
  'perDiem.wholeWeek': 'Отметить или снять всю неделю',
  'perDiem.wk': 'нед',
};
