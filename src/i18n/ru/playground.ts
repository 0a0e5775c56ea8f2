/*
 * Gives the Russian wording for a showcase of interface components.
 */
import type { SlavicSection } from '../keys';

/**
 * The labels for primary and secondary are feminine to agree with «кнопка».
 */
export const playground: SlavicSection<'playground'> = {
  'playground.badges': 'Бейджи',
  'playground.buttons': 'Кнопки',
  'playground.listRows': 'Строки списка',
  'playground.primary': 'Основная',
  'playground.secondary': 'Второстепенная',
  'playground.segmented': 'Переключатель',
  'playground.title': 'Витрина компонентов',
};
