/*
 * Gives the Ukrainian wording for choosing equipment in the calculator and loading its costs.
 */
import type { SlavicSection } from '../keys';

/**
 * The text noEquipment sends the user to a section by name, and translations.test.ts expects it to
 * contain the stems of equipment.section.costs and equipment.title.
 */
export const calc: SlavicSection<'calc'> = {
  'calc.noEquipment':
    'Заповни «Витрати юніта» свого трака в розділі «Мій еквіпмент» (платіж + пальне $/mi) — калькулятор рахує за цими даними',
  'calc.noTrailer': 'Немає',
  'calc.trailerLabel': 'Трейлер',
  'calc.truckLabel': 'Трак',
  'calc.costsFailed': 'Не вдалося завантажити витрати на твій еквіпмент.',
  'calc.costsLoading': 'Завантажуємо витрати на твій еквіпмент…',
};
