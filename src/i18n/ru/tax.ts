/*
 * Gives the Russian wording for the yearly tax package and the state it is in.
 */
import type { SlavicSection } from '../keys';

/**
 * The status endings belong to the keys and tell waiting in the queue (pending) from being put
 * together (processing). The body names the contents and file formats, so it must follow what the
 * package really holds.
 */
export const tax: SlavicSection<'tax'> = {
  'tax.disclaimer': 'Для вашего бухгалтера — это не налоговая консультация.',
  'tax.generate': 'Собрать пакет',
  'tax.generateBody': 'Мы соберём ваши грузы, расходы, per diem и чеки в CSV + PDF + zip.',
  'tax.generateTitle': 'Годовой отчёт для вашего бухгалтера',
  'tax.generating': 'Собираем… это может занять минуту.',
  'tax.history': 'Ваши пакеты',
  'tax.share': 'Поделиться',
  'tax.status.failed': 'Ошибка',
  'tax.status.pending': 'В очереди',
  'tax.status.processing': 'Собираем',
  'tax.status.ready': 'Готов',
  'tax.title': 'Налоговый пакет',
};
