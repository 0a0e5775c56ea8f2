/**
 * Words the notification list in English, including its empty and failed states.
 */
export const notifications = {
  'notifications.empty': "You're all caught up",
  'notifications.error': 'Couldn’t load notifications.',
  'notifications.markAllRead': 'Mark all read',
  'notifications.title': 'Notifications',
};
