/*
 * Shows the notification list under its own header, with a button to mark everything read. The
 * unread count decides whether that button exists at all, while the list is drawn either way.
 */
import { NotificationList } from '@/core/push/NotificationList';
import { useMarkAllNotificationsRead, useUnreadCount } from '@/core/push/notifications';
import { AppHeader } from '@/core/screen/AppHeader';
import { useTexts } from '@/i18n/i18n';
import { CheckCheck, ContentSheet, colors, Screen, Touchable, TouchMargin } from '@/kit';

export default function NotificationsScreen() {
  const { t } = useTexts();
  const hasUnread = useUnreadCount() > 0;
  return (
    <Screen>
      <AppHeader title={t('notifications.title')} right={hasUnread ? <MarkAllRead /> : null} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
        <NotificationList />
      </ContentSheet>
    </Screen>
  );
}

/**
 * Mounted only while something is unread, so the mutation belongs to the button and not to the
 * screen. The icon has no text, hence the label for screen readers.
 */
function MarkAllRead() {
  const { t } = useTexts();
  const markAllRead = useMarkAllNotificationsRead();
  return (
    <Touchable aria-label={t('notifications.markAllRead')} onPress={() => markAllRead.mutate()} testID="mark-all-read">
      <CheckCheck size={22} color={colors.onDark} />
      <TouchMargin x={11} y={11} />
    </Touchable>
  );
}
