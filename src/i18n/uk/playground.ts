/*
 * Ukrainian texts for a sandbox of interface components: badges, buttons, list rows and a
 * segmented control.
 */
import type { SlavicSection } from '../keys';

export const playground: SlavicSection<'playground'> = {
  'playground.badges': 'Бейджі',
  'playground.buttons': 'Кнопки',
  'playground.listRows': 'Рядки списку',
  'playground.primary': 'Основна',
  'playground.secondary': 'Другорядна',
  'playground.segmented': 'Перемикач сегментів',
  'playground.title': 'Пісочниця компонентів',
};
