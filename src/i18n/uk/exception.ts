/*
 * Ukrainian texts for reporting damage or a seal problem before the driver signs, with a note and
 * photos.
 */
import type { SlavicSection } from '../keys';

/**
 * The expected seal is the one in the papers, the found seal the one on the doors; seal_mismatch
 * is for when the two differ.
 */
export const exception: SlavicSection<'exception'> = {
  'exception.expectedSeal': 'Пломба в документах',
  'exception.foundSeal': 'Пломба на дверях',
  'exception.hint':
    'Зафіксуйте пошкодження чи проблему з пломбою, перш ніж підписувати: офіс отримає сповіщення, а фото захистять вас від утримань.',
  'exception.kind.freight_damage': 'Пошкоджено вантаж',
  'exception.kind.other': 'Інше',
  'exception.kind.seal_broken': 'Пломбу зірвано / немає',
  'exception.kind.seal_mismatch': 'Пломба не збігається',
  'exception.kind.trailer_damage': 'Пошкоджено трейлер',
  'exception.note': 'Подробиці',
  'exception.notePlaceholder': 'Напр., пломбу вже було зірвано, коли я став у док',
  'exception.send': 'Надіслати й зробити фото',
  'exception.title': 'Повідомити про проблему',
  'exception.trailer': 'Номер трейлера',
  'exception.what': 'Що не так',
};
