/*
 * Gives the Russian wording for reporting damage or a seal problem before the papers are signed.
 */
import type { SlavicSection } from '../keys';

/**
 * The number in the papers and the number found on the doors have separate labels, because a
 * mismatch is only clear with both. The hint says that the office is notified, so it depends on
 * the report really reaching it.
 */
export const exception: SlavicSection<'exception'> = {
  'exception.expectedSeal': 'Пломба по документам',
  'exception.foundSeal': 'Пломба на дверях',
  'exception.hint':
    'Зафиксируйте повреждение или проблему с пломбой, прежде чем подписывать документы, — офис получит уведомление, а фото защитят вас от chargeback.',
  'exception.kind.freight_damage': 'Груз повреждён',
  'exception.kind.other': 'Другое',
  'exception.kind.seal_broken': 'Пломба сорвана / её нет',
  'exception.kind.seal_mismatch': 'Пломба не совпадает',
  'exception.kind.trailer_damage': 'Трейлер повреждён',
  'exception.note': 'Подробности',
  'exception.notePlaceholder': 'например, пломба была сорвана ещё до постановки в док',
  'exception.send': 'Отправить и сделать фото',
  'exception.title': 'Сообщить о проблеме',
  'exception.trailer': 'Номер трейлера',
  'exception.what': 'Что не так',
};
