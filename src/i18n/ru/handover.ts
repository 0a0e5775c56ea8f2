/*
 * Gives the Russian wording for the record of equipment handed over to a driver.
 */
import type { SlavicSection } from '../keys';

/**
 * The condition labels are neuter, so they do not agree with the gender of any particular item.
 * The odometer label fixes the unit as miles.
 */
export const handover: SlavicSection<'handover'> = {
  'handover.add': 'Добавить передачу',
  'handover.addItem': 'Добавить позицию',
  'handover.condition.damaged': 'Повреждено',
  'handover.condition.new': 'Новое',
  'handover.condition.used': 'Б/у',
  'handover.cost': 'Стоимость',
  'handover.driverName': 'Водитель',
  'handover.handedOn': 'Дата передачи',
  'handover.inventory': 'Инвентарный №',
  'handover.items': 'Выданное оборудование',
  'handover.name': 'Название',
  'handover.odometer': 'Одометр (mi)',
  'handover.photos': 'Фото состояния',
  'handover.save': 'Сохранить акт',
  'handover.serial': 'Серийный №',
};
