/*
 * Supplies the Spanish per diem texts, which take no values and so are shown exactly as written
 * here.
 */
import type { Section } from '../keys';

export const perDiem: Section<'perDiem'> = {
  'perDiem.disclaimer': 'El per diem es una estimación con la tarifa del IRS — no es asesoría fiscal.',
  'perDiem.nextMonth': 'Mes siguiente',
  'perDiem.prevMonth': 'Mes anterior',
  'perDiem.title': 'Días fuera de casa',
  'perDiem.wholeWeek': 'Marcar o desmarcar toda la semana',
  'perDiem.wk': 'sem',
};
