import type { Section } from '../keys';

export const pti: Section<'pti'> = {
  'pti.add': 'Agregar inspección',
  'pti.empty': 'Aún no hay inspecciones.',
  'pti.inspectedOn': 'Fecha',
  'pti.odometer': 'Odómetro (mi)',
  'pti.photoCount': '{{count}} foto',
  'pti.photoCount_one': '{{count}} foto',
  'pti.photoCount_many': '{{count}} fotos',
  'pti.photoCount_other': '{{count}} fotos',
  'pti.photos': 'Fotos',
};
