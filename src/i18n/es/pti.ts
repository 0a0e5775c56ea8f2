/*
 * Labels the Spanish inspection list and its fields, with the odometer in miles.
 */
import type { Section } from '../keys';

export const pti: Section<'pti'> = {
  'pti.add': 'Agregar inspección',
  'pti.empty': 'Aún no hay inspecciones.',
  'pti.inspectedOn': 'Fecha',
  'pti.odometer': 'Odómetro (mi)',
  'pti.photos': 'Fotos',
};
