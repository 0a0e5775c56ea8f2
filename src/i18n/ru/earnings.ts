/*
 * Gives the Russian wording for the weekly earnings goal, its progress and its reminders.
 */
import type { SlavicSection } from '../keys';

/**
 * Russian picks the form of daysLeft by the number: 1 and 21 take one, 3 and 22 take few, 5 and 11
 * take many, and a fraction such as 1.5 takes other. That is why few and other share their wording
 * yet are both needed.
 */
export const earnings: SlavicSection<'earnings'> = {
  'earnings.clearGoal': 'Убрать цель ({{amount}})',
  'earnings.daysLeft_one': 'остался {{count}} день',
  'earnings.daysLeft_few': 'осталось {{count}} дня',
  'earnings.daysLeft_many': 'осталось {{count}} дней',
  'earnings.daysLeft_other': 'осталось {{count}} дня',
  'earnings.goalAmount': 'Цель на неделю ($)',
  'earnings.goalHint': 'В целых долларах, например 2500.',
  'earnings.goalInvalid': 'Введи правильную сумму.',
  'earnings.goalProgress': '{{pct}}% от цели {{goal}}',
  'earnings.goalPush': 'Напоминания о цели',
  'earnings.goalPushHint': 'Push, когда цель уже близко.',
  'earnings.setGoal': 'Поставить цель на неделю',
  'earnings.thisWeek': 'ЭТА НЕДЕЛЯ',
  'earnings.weeklyGoal': 'Цель на неделю',
};
