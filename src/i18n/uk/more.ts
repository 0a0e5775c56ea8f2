/*
 * Ukrainian texts for the account screen: its group headings, its links and the messages around
 * deleting an account.
 */
import type { SlavicSection } from '../keys';

/**
 * deleteAccountBlocked speaks to a company's only active owner, who has to hand over the owner's
 * rights in the web version first. The group headings are stored in capitals, so a new one has to
 * be typed that way to match.
 */
export const more: SlavicSection<'more'> = {
  'more.blockedUsers': 'Заблоковані',
  'more.deleteAccount': 'Видалити акаунт',
  'more.deleteAccountBlocked':
    'Ви — єдиний активний власник компанії. Перш ніж видаляти акаунт, передайте права власника у вебверсії.',
  'more.deleteAccountConfirmBody': 'Ваші особисті дані буде видалено назавжди. Цю дію не можна скасувати.',
  'more.deleteAccountConfirmTitle': 'Видалити ваш акаунт?',
  'more.deleteAccountFailedTitle': 'Не вдалося видалити акаунт',
  'more.deleteAccountLearnMore': 'Докладніше',
  'more.group.account': 'АКАУНТ',
  'more.group.compliance': 'КОМПЛАЄНС',
  'more.group.earnings': 'ЗАРОБІТОК',
  'more.group.learning': 'НАВЧАННЯ',
  'more.group.myAccount': 'МІЙ АКАУНТ',
  'more.group.settings': 'НАЛАШТУВАННЯ',
  'more.group.tools': 'ІНСТРУМЕНТИ',
  'more.language': 'Мова',
  'more.logout': 'Вийти',
  'more.privacy': 'Політика конфіденційності',
  'more.profile': 'Профіль',
  'more.terms': 'Умови користування',
  'more.title': 'Акаунт',
  'more.version': 'Версія',
};
