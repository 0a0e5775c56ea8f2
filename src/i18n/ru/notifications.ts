/*
 * Gives the Russian wording for the list of notifications, including its empty and failed states.
 */
import type { SlavicSection } from '../keys';

export const notifications: SlavicSection<'notifications'> = {
  'notifications.empty': 'Новых уведомлений нет',
  'notifications.error': 'Не удалось загрузить уведомления.',
  'notifications.markAllRead': 'Отметить все прочитанными',
  'notifications.title': 'Уведомления',
};
