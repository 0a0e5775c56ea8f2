import type { SlavicSection } from '../keys';

export const calc: SlavicSection<'calc'> = {
  'calc.noEquipment':
    'Заполни «Экономику юнита» своего трака в «Технике» (платёж + топливо, $/mi) — калькулятор считает по ней',
  'calc.noTrailer': 'Без трейлера',
  'calc.trailerLabel': 'Трейлер',
  'calc.truckLabel': 'Трак',
  'calc.costsFailed': 'Не удалось загрузить расходы на твою технику. В этих цифрах они не учтены.',
  'calc.costsLoading': 'Загружаем расходы на твою технику. В этих цифрах они пока не учтены.',
};
