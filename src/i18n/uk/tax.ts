/*
 * Ukrainian texts for making a yearly tax package for an accountant and listing earlier ones.
 */
import type { SlavicSection } from '../keys';

/**
 * The status labels follow a package from the queue through processing to either ready or failed.
 */
export const tax: SlavicSection<'tax'> = {
  'tax.disclaimer': 'Для вашого бухгалтера — це не податкова консультація.',
  'tax.generate': 'Сформувати пакет',
  'tax.generateBody': 'Зберемо ваші вантажі, витрати, Per diem і чеки в CSV + PDF + zip.',
  'tax.generateTitle': 'Річний звіт для вашого бухгалтера',
  'tax.generating': 'Формуємо… це може тривати хвилину.',
  'tax.history': 'Ваші пакети',
  'tax.share': 'Поділитися',
  'tax.status.failed': 'Помилка',
  'tax.status.pending': 'У черзі',
  'tax.status.processing': 'Формується',
  'tax.status.ready': 'Готово',
  'tax.title': 'Податковий пакет',
};
