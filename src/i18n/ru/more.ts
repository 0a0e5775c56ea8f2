/*
 * Gives the Russian wording for the account screen: its groups of entries, the legal links,
 * signing out and deleting the account.
 */
import type { SlavicSection } from '../keys';

/**
 * Deletion has three separate outcomes in words: a question that warns it cannot be undone, a
 * failure title, and a refusal for the sole active owner, who must first pass on the ownership.
 * The title is the same word as tabs.more, so the two should change together.
 */
export const more: SlavicSection<'more'> = {
  'more.blockedUsers': 'Заблокированные',
  'more.deleteAccount': 'Удалить аккаунт',
  'more.deleteAccountBlocked':
    'Вы единственный действующий владелец компании. Прежде чем удалить аккаунт, передайте права владельца в веб-версии.',
  'more.deleteAccountConfirmBody': 'Ваши личные данные будут удалены навсегда. Это нельзя отменить.',
  'more.deleteAccountConfirmTitle': 'Удалить аккаунт?',
  'more.deleteAccountFailedTitle': 'Не удалось удалить аккаунт',
  'more.deleteAccountLearnMore': 'Подробнее',
  'more.group.account': 'АККАУНТ',
  'more.group.compliance': 'КОМПЛАЕНС',
  'more.group.earnings': 'ЗАРАБОТОК',
  'more.group.learning': 'ОБУЧЕНИЕ',
  'more.group.myAccount': 'МОЙ АККАУНТ',
  'more.group.settings': 'НАСТРОЙКИ',
  'more.group.tools': 'ИНСТРУМЕНТЫ',
  'more.language': 'Язык',
  'more.logout': 'Выйти',
  'more.privacy': 'Политика конфиденциальности',
  'more.profile': 'Профиль',
  'more.terms': 'Условия использования',
  'more.title': 'Аккаунт',
  'more.version': 'Версия',
};
