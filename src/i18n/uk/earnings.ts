/*
 * Ukrainian texts for a weekly earnings goal: setting and clearing it, the progress towards it and
 * the days left.
 */
import type { SlavicSection } from '../keys';

/**
 * The suffixes of daysLeft are plural categories: 1 and 21 take _one, 2 to 4 _few, 5 to 20 _many,
 * and fractions _other.
 */
export const earnings: SlavicSection<'earnings'> = {
  'earnings.clearGoal': 'Прибрати ціль ({{amount}})',
  'earnings.daysLeft_one': 'Ще {{count}} день',
  'earnings.daysLeft_few': 'Ще {{count}} дні',
  'earnings.daysLeft_many': 'Ще {{count}} днів',
  'earnings.daysLeft_other': 'Ще {{count}} днів',
  'earnings.goalAmount': 'Ціль тижня ($)',
  'earnings.goalHint': 'Ціла сума в доларах, напр. 2500.',
  'earnings.goalInvalid': 'Введіть правильну суму.',
  'earnings.goalProgress': '{{pct}}% від цілі {{goal}}',
  'earnings.goalPush': 'Нагадування про ціль',
  'earnings.goalPushHint': 'Push, коли до цілі залишиться небагато.',
  'earnings.setGoal': 'Поставити ціль тижня',
  'earnings.thisWeek': 'ЦЕЙ ТИЖДЕНЬ',
  'earnings.weeklyGoal': 'Ціль тижня',
};
