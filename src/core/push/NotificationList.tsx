/*
 * Shows the notifications as rows and leads from a row to what it is about. The list and its
 * placeholder each read the same notifications hook, so the placeholder needs no props to tell
 * loading, failure and emptiness apart. A press first marks an unread notification and then opens
 * its target.
 */
import type { ReactElement } from 'react';
import { ActivityIndicator } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { List } from '@/core/screen/List';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useTexts } from '@/i18n/i18n';
import { BellOff, Card, colors, EmptyState, tabBarClearance } from '@/kit';
import { NotificationRow } from './NotificationRow';
import { useMarkNotificationRead, useNotifications } from './notifications';
import { type AppNotification, notificationLink } from './notificationsApi';
import { useOpenNotification } from './useOpenNotification';

/** The user's notifications, as a list that scrolls by itself. `header` scrolls with them, above the first. */
export function NotificationList({ header }: { header?: ReactElement }) {
  const open = useOpenNotification();
  const { data } = useNotifications();
  const markRead = useMarkNotificationRead();

  const press = (notification: AppNotification) => {
    // One that is read already needs no request. The mutation isn't awaited, so the screen opens
    // without waiting for the server.
    if (!notification.read_at) markRead.mutate(notification.ulid);
    // The type inside the data wins; the notification's own type is used when the data has none.
    open(notification.data?.type ?? notification.type, notificationLink(notification));
  };

  return (
    <List
      {...usePullRefresh()}
      data={data?.data ?? []}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => (
        <NotificationRow notification={item} onPress={() => press(item)} testID={`notification-${item.ulid}`} />
      )}
      ListHeaderComponent={header ?? null}
      ListEmptyComponent={Nothing}
      topInset={0}
      bottomInset={tabBarClearance}
      testID="notifications-list"
    />
  );
}

/** Stands in for the rows while they load, when they can't be loaded, and when there are none. */
function Nothing() {
  const { t } = useTexts();
  const { isPending, error, refetch } = useNotifications();
  // Pending comes first because there is neither an error nor a result to judge yet. The list
  // shows this component only without rows, so a failed refresh leaves rows that are already there
  // in place.
  if (isPending) {
    return (
      <Card>
        <ActivityIndicator color={colors.accentPurple} />
      </Card>
    );
  }
  return (
    <Card>
      {error ? (
        <FailedRead title={t('notifications.error')} error={error} onRetry={refetch} />
      ) : (
        <EmptyState icon={<BellOff size={24} color={colors.muted3} />} title={t('notifications.empty')} />
      )}
    </Card>
  );
}
