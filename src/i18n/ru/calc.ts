/*
 * Words the calculator's equipment choice in Russian, with its loading and failure messages.
 */
import type { SlavicSection } from '../keys';

/**
 * `noEquipment` quotes interface names, which have to match what the user sees there.
 */
export const calc: SlavicSection<'calc'> = {
  'calc.noEquipment':
    'Заполни «Расходы юнита» своего трака в «Моей технике» (платёж + топливо, $/mi) — калькулятор считает по ним',
  'calc.noTrailer': 'Без трейлера',
  'calc.trailerLabel': 'Трейлер',
  'calc.truckLabel': 'Трак',
  'calc.costsFailed': 'Не удалось загрузить расходы на твою технику.',
  'calc.costsLoading': 'Загружаем расходы на твою технику…',
};
