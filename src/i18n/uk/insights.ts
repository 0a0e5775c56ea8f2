/*
 * Ukrainian texts for an analytics view of income, costs, per diem and a tax package.
 */
import type { SlavicSection } from '../keys';

/**
 * In perDiemDays the numbers follow a colon, so no plural forms are needed: 12 and 3 give «Повних
 * днів: 12 · неповних: 3».
 */
export const insights: SlavicSection<'insights'> = {
  'insights.byUnit': 'За юнітами',
  'insights.cpm': 'CPM',
  'insights.disclaimer': 'Це лише оцінка, а не податкова консультація. Уточніть у свого бухгалтера.',
  'insights.error': 'Не вдалося завантажити аналітику.',
  'insights.expensesByCategory': 'Витрати за категоріями',
  'insights.fixed': 'Фіксовані',
  'insights.fixedVariable': 'Fixed vs variable',
  'insights.gross': 'Дохід',
  'insights.monthlyTrend': 'Дохід і витрати за місяцями',
  'insights.net': 'Net',
  'insights.perDiemAccrued': 'Податкові вирахування per diem',
  'insights.perDiemDays': 'Повних днів: {{full}} · неповних: {{partial}}',
  'insights.rpm': 'RPM',
  'insights.segment': 'Аналітика',
  'insights.taxPackage': 'Податковий пакет для бухгалтера',
  'insights.variable': 'Змінні',
};
