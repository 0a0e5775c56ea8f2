/*
 * Ukrainian texts for inspections with a date, odometer reading and photos.
 */
import type { SlavicSection } from '../keys';

export const pti: SlavicSection<'pti'> = {
  'pti.add': 'Додати інспекцію',
  'pti.empty': 'Інспекцій ще немає.',
  'pti.inspectedOn': 'Дата',
  'pti.odometer': 'Одометр (mi)',
  'pti.photos': 'Фото',
};
