/*
 * Gives the Russian wording that is not tied to one screen: button labels, loading and network
 * messages, and complaints about a badly filled field.
 */
import type { SlavicSection } from '../keys';

/**
 * The text unconfirmedBody promises that a repeat within the next few minutes sends nothing twice,
 * so it holds only as long as sending works that way. The number complaints differ on purpose: 2.5
 * is a number but not a whole one, so it fits notWhole and not notNumber.
 */
export const common: SlavicSection<'common'> = {
  'common.add': 'Добавить',
  'common.appName': 'Tarvelo',
  'common.back': 'Назад',
  'common.cancel': 'Отмена',
  'common.close': 'Закрыть',
  'common.copied': 'Скопировано',
  'common.copyAddress': 'Скопировать адрес',
  'common.done': 'Готово',
  'common.edit': 'Изменить',
  'common.error': 'Что-то пошло не так',
  'common.errorHint': 'Потяни, чтобы обновить, или попробуй ещё раз.',
  'common.fixMarked': 'Исправьте отмеченное поле, чтобы увидеть результат.',
  'common.loading': 'Загрузка…',
  'common.networkError': 'Ошибка сети. Проверьте подключение.',
  'common.next': 'Далее',
  'common.noChoices': 'Выбирать не из чего.',
  'common.notFound': 'Страница не найдена',
  'common.noSuchDay': 'В этом месяце нет такого числа.',
  'common.notNumber': 'Нужно число.',
  'common.notWhole': 'Нужно целое число.',
  'common.retry': 'Повторить',
  'common.save': 'Сохранить',
  'common.unconfirmed': 'Нет подтверждения',
  'common.unconfirmedBody':
    'Возможно, всё уже дошло. Проверьте подключение и повторите в ближайшие минуты — тогда дважды ничего не отправится.',
};
