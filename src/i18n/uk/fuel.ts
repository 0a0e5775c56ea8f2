/*
 * Ukrainian texts for the fuel log: its averages, its empty state and the form for a new fill-up.
 */
import type { SlavicSection } from '../keys';

/**
 * The odometer hint promises MPG from the second fill-up on, since a distance takes two readings.
 */
export const fuel: SlavicSection<'fuel'> = {
  'fuel.add': 'Додати заправку',
  'fuel.amount': 'Сума',
  'fuel.costMile': 'ВАРТІСТЬ / MI',
  'fuel.empty': 'Заправок ще немає',
  'fuel.emptyHint': 'Записуйте заправки, щоб бачити MPG і вартість милі.',
  'fuel.gal': 'гал',
  'fuel.gallons': 'ГАЛОНИ',
  'fuel.gallonsInvalid': 'Введіть кількість галонів.',
  'fuel.gallonsLabel': 'Галони',
  'fuel.location': 'Місце',
  'fuel.mpg': 'СЕР. MPG',
  'fuel.mpgShort': 'mpg',
  'fuel.newFuel': 'Нова заправка',
  'fuel.odometer': 'Одометр',
  'fuel.odometerHint': 'Необовʼязково — з ним MPG зʼявиться від 2-ї заправки.',
  'fuel.save': 'Зберегти заправку',
  'fuel.title': 'Журнал палива',
};
