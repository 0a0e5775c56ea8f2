/*
 * Ukrainian texts for the notification list: its title, empty state, load error and mark-all-read
 * action.
 */
import type { SlavicSection } from '../keys';

export const notifications: SlavicSection<'notifications'> = {
  'notifications.empty': 'Нових сповіщень немає',
  'notifications.error': 'Не вдалося завантажити сповіщення.',
  'notifications.markAllRead': 'Позначити всі прочитаними',
  'notifications.title': 'Сповіщення',
};
