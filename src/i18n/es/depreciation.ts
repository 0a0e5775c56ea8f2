/*
 * Words a depreciation profile in Spanish: its input fields, the four methods to choose from and a
 * plain explanation of each method.
 */
import type { Section } from '../keys';

/**
 * The method and methodHelp entries share their endings, so a new method needs both. The help
 * texts describe the arithmetic: with a price of 120,000 and a residual of 20,000, straight_line
 * over 50 months gives 2,000 a month, and per_mile over 500,000 miles gives 0.20 a mile. They must
 * change if the calculation does.
 */
export const depreciation: Section<'depreciation'> = {
  'depreciation.add': 'Agregar',
  'depreciation.delete': 'Eliminar depreciación',
  'depreciation.empty': 'Aún no hay perfil de depreciación.',
  'depreciation.fields.lifetimeMiles': 'Millas de vida útil',
  'depreciation.fields.purchasePrice': 'Precio de compra ($)',
  'depreciation.fields.reserveCpm': 'Reserva (¢/mi)',
  'depreciation.fields.residual': 'Valor residual ($)',
  'depreciation.fields.usefulLifeMonths': 'Vida útil (meses)',
  'depreciation.method.hybrid': 'Híbrida',
  'depreciation.method.manual_reserve': 'Reserva manual',
  'depreciation.method.per_mile': 'Por milla',
  'depreciation.method.straight_line': 'Lineal',
  'depreciation.methodHelp.hybrid': 'Lineal según el tiempo, más una reserva de desgaste por milla.',
  'depreciation.methodHelp.manual_reserve':
    'Tú fijas una reserva por milla — la forma más simple de ver tu flujo de efectivo.',
  'depreciation.methodHelp.per_mile':
    'Reparte (precio − residual) entre las millas de vida útil y lo cuenta por milla recorrida.',
  'depreciation.methodHelp.straight_line':
    'Reparte (precio − residual) en partes iguales entre los meses de vida útil.',
  'depreciation.title': 'Depreciación',
};
