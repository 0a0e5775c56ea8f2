/*
 * Gives the Russian wording for the analysis of income, expenses and per diem deductions, with a
 * reminder that the figures are estimates.
 */
import type { SlavicSection } from '../keys';

/**
 * In perDiemDays the numbers follow their labels, so no plural forms are needed: 12 full and 3
 * partial days read «Полных дней: 12 · неполных: 3».
 */
export const insights: SlavicSection<'insights'> = {
  'insights.byUnit': 'По юнитам',
  'insights.cpm': 'CPM',
  'insights.disclaimer': 'Это только оценка, а не налоговая консультация. Уточните у своего бухгалтера.',
  'insights.error': 'Не удалось загрузить аналитику.',
  'insights.expensesByCategory': 'Расходы по категориям',
  'insights.fixed': 'Постоянные',
  'insights.fixedVariable': 'Постоянные и переменные',
  'insights.gross': 'Доход',
  'insights.monthlyTrend': 'Доход и расходы по месяцам',
  'insights.net': 'Net',
  'insights.perDiemAccrued': 'Накоплено вычетов per diem',
  'insights.perDiemDays': 'Полных дней: {{full}} · неполных: {{partial}}',
  'insights.rpm': 'RPM',
  'insights.segment': 'Аналитика',
  'insights.taxPackage': 'Налоговый пакет для бухгалтера',
  'insights.variable': 'Переменные',
};
