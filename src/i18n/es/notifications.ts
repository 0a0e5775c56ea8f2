/*
 * Words the notification list in Spanish, keeping an empty list distinct from a failed load.
 */
import type { Section } from '../keys';

export const notifications: Section<'notifications'> = {
  'notifications.empty': 'Estás al día',
  'notifications.error': 'No se pudieron cargar las notificaciones.',
  'notifications.markAllRead': 'Marcar todo leído',
  'notifications.title': 'Notificaciones',
};
