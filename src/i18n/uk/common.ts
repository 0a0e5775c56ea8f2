/*
 * Gives the Ukrainian wording that is not tied to one screen: button labels, general errors and
 * complaints about a wrong input.
 */
import type { SlavicSection } from '../keys';

/**
 * The advice in unconfirmedBody is limited to the next few minutes: it promises that a repeat
 * within that time sends nothing twice, and says nothing about a later one. The text noSuchDay is
 * for a day that the month lacks, such as 31 April.
 */
export const common: SlavicSection<'common'> = {
  'common.add': 'Додати',
  'common.appName': 'Tarvelo',
  'common.back': 'Назад',
  'common.cancel': 'Скасувати',
  'common.close': 'Закрити',
  'common.copied': 'Скопійовано',
  'common.copyAddress': 'Копіювати адресу',
  'common.done': 'Готово',
  'common.edit': 'Змінити',
  'common.error': 'Щось пішло не так',
  'common.errorHint': 'Потягни, щоб оновити, або спробуй ще раз.',
  'common.fixMarked': 'Виправте позначене поле, щоб побачити результат.',
  'common.loading': 'Завантаження…',
  'common.networkError': 'Помилка мережі. Перевірте зʼєднання.',
  'common.next': 'Далі',
  'common.noChoices': 'Немає з чого вибрати.',
  'common.notFound': 'Сторінку не знайдено',
  'common.noSuchDay': 'У цьому місяці немає такого числа.',
  'common.notNumber': 'Введіть число.',
  'common.notWhole': 'Введіть ціле число.',
  'common.retry': 'Повторити',
  'common.save': 'Зберегти',
  'common.unconfirmed': 'Немає підтвердження',
  'common.unconfirmedBody':
    'Можливо, усе вже дійшло. Перевірте зʼєднання й повторіть найближчими хвилинами — тоді двічі нічого не надішлеться.',
};
