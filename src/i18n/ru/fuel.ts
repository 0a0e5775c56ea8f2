/*
 * Gives the Russian wording for the fuel log, its totals and the form for a new fill-up.
 */
import type { SlavicSection } from '../keys';

/**
 * The odometer hint promises MPG from the second fill-up, since one reading gives no distance. The
 * capitals of the total captions are typed into the texts themselves.
 */
export const fuel: SlavicSection<'fuel'> = {
  'fuel.add': 'Добавить заправку',
  'fuel.amount': 'Сумма',
  'fuel.costMile': 'ЗАТРАТЫ / MI',
  'fuel.empty': 'Заправок пока нет',
  'fuel.emptyHint': 'Записывайте заправки, чтобы видеть MPG и стоимость мили.',
  'fuel.gal': 'gal',
  'fuel.gallons': 'ГАЛЛОНОВ',
  'fuel.gallonsInvalid': 'Введите число галлонов.',
  'fuel.gallonsLabel': 'Галлоны',
  'fuel.location': 'Место',
  'fuel.mpg': 'СРЕДН. MPG',
  'fuel.mpgShort': 'mpg',
  'fuel.newFuel': 'Новая заправка',
  'fuel.odometer': 'Одометр',
  'fuel.odometerHint': 'Необязательно — со 2-й заправки покажем MPG.',
  'fuel.save': 'Сохранить заправку',
  'fuel.title': 'Журнал топлива',
};
