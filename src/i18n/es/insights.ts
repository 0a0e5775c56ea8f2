/*
 * Words the financial analysis in Spanish: gross against expenses, fixed against variable costs,
 * and per diem deductions.
 */
import type { Section } from '../keys';

/**
 * Full and partial days are passed as two numbers, so 18 and 4 give 'Días completos: 18 ·
 * parciales: 4'. CPM and RPM stay as abbreviations. The disclaimer calls the figures estimates and
 * sends the user to an accountant.
 */
export const insights: Section<'insights'> = {
  'insights.byUnit': 'Por unidad',
  'insights.cpm': 'CPM',
  'insights.disclaimer': 'Son solo estimaciones — no es asesoría fiscal. Confírmalo con tu contador.',
  'insights.error': 'No se pudo cargar el análisis.',
  'insights.expensesByCategory': 'Gastos por categoría',
  'insights.fixed': 'Fijos',
  'insights.fixedVariable': 'Fijos vs. variables',
  'insights.gross': 'Bruto',
  'insights.monthlyTrend': 'Bruto vs. gastos por mes',
  'insights.net': 'Neto',
  'insights.perDiemAccrued': 'Deducciones de per diem acumuladas',
  'insights.perDiemDays': 'Días completos: {{full}} · parciales: {{partial}}',
  'insights.rpm': 'RPM',
  'insights.segment': 'Análisis',
  'insights.taxPackage': 'Paquete de impuestos para tu contador',
  'insights.variable': 'Variables',
};
