/*
 * Gives the Russian wording for the list and form of vehicle inspections.
 */
import type { SlavicSection } from '../keys';

export const pti: SlavicSection<'pti'> = {
  'pti.add': 'Добавить инспекцию',
  'pti.empty': 'Инспекций пока нет.',
  'pti.inspectedOn': 'Дата',
  'pti.odometer': 'Одометр (mi)',
  'pti.photos': 'Фото',
};
