/*
 * Ukrainian texts for recording equipment handed to a driver, with its condition, cost and photos.
 */
import type { SlavicSection } from '../keys';

/**
 * The condition labels are neuter and so agree with «обладнання», whatever the item's own name.
 */
export const handover: SlavicSection<'handover'> = {
  'handover.add': 'Додати передачу',
  'handover.addItem': 'Додати предмет',
  'handover.condition.damaged': 'Пошкоджене',
  'handover.condition.new': 'Нове',
  'handover.condition.used': 'Вживане',
  'handover.cost': 'Вартість',
  'handover.driverName': 'Водій',
  'handover.handedOn': 'Дата передачі',
  'handover.inventory': 'Інвентарний №',
  'handover.items': 'Видане обладнання',
  'handover.name': 'Назва',
  'handover.odometer': 'Одометр (mi)',
  'handover.photos': 'Фото стану',
  'handover.save': 'Зберегти передачу',
  'handover.serial': 'Серійний №',
};
