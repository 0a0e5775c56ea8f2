import type { SlavicSection } from '../keys';

export const pti: SlavicSection<'pti'> = {
  'pti.add': 'Додати інспекцію',
  'pti.empty': 'Інспекцій ще немає.',
  'pti.inspectedOn': 'Дата',
  'pti.odometer': 'Одометр (mi)',
  'pti.photoCount': '{{count}} фото',
  'pti.photoCount_one': '{{count}} фото',
  'pti.photoCount_few': '{{count}} фото',
  'pti.photoCount_many': '{{count}} фото',
  'pti.photoCount_other': '{{count}} фото',
  'pti.photos': 'Фото',
};
