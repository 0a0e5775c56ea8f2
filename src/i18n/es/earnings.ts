/*
 * Words the weekly earnings goal in Spanish, from setting it to progress and reminders.
 */
import type { Section } from '../keys';

/**
 * The verb changes with the number as well as the noun: 1 gives 'Queda 1 día', 3 gives 'Quedan 3
 * días'. That is why whole sentences are stored per plural form; _many covers counts such as
 * 1,000,000.
 */
export const earnings: Section<'earnings'> = {
  'earnings.clearGoal': 'Quitar meta ({{amount}})',
  'earnings.daysLeft_one': 'Queda {{count}} día',
  'earnings.daysLeft_many': 'Quedan {{count}} días',
  'earnings.daysLeft_other': 'Quedan {{count}} días',
  'earnings.goalAmount': 'Meta semanal ($)',
  'earnings.goalHint': 'Dólares sin centavos, p. ej. 2500.',
  'earnings.goalInvalid': 'Ingresa un monto válido.',
  'earnings.goalProgress': '{{pct}}% de la meta de {{goal}}',
  'earnings.goalPush': 'Recordatorios de la meta',
  'earnings.goalPushHint': 'Te avisamos cuando estés cerca de tu meta.',
  'earnings.setGoal': 'Fijar una meta semanal',
  'earnings.thisWeek': 'ESTA SEMANA',
  'earnings.weeklyGoal': 'Meta semanal',
};
