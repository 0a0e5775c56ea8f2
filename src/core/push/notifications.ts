import { type QueryClient, queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { badgesKeys } from '@/core/session/badges';
import { ME_KEY } from '@/core/session/me';
import {
  type AppNotification,
  fetchNotifications,
  markAllNotificationsRead,
  markNotificationRead,
  type NotificationsAnswer,
  notificationLink,
  updatePushPreferences,
} from './notificationsApi';

export const notificationsKeys = { all: ['notifications'] as const };

const notificationsQuery = queryOptions({
  queryKey: notificationsKeys.all,
  queryFn: ({ signal }) => fetchNotifications(signal),
  staleTime: 30_000,
  refetchOnWindowFocus: 'always',
});

export const useNotifications = () => useQuery(notificationsQuery);

const isUnread = (notification: AppNotification) => !notification.read_at;

export const useUnreadCount = (): number =>
  useQuery({ ...notificationsQuery, select: ({ data }) => data.filter(isUnread).length }).data ?? 0;

type Choice = (notification: AppNotification) => boolean;

/** Every row that is not meant stays the same object. */
function stamp(client: QueryClient, readAt: string | null, isMeant: Choice): void {
  client.setQueryData<NotificationsAnswer>(
    notificationsKeys.all,
    (answer) =>
      answer && { ...answer, data: answer.data.map((row) => (isMeant(row) ? { ...row, read_at: readAt } : row)) },
  );
}

/** Shows those of the unread notifications that are meant as read, before the server knows. */
function showAsRead(client: QueryClient, isMeant: Choice) {
  const rows = client.getQueryData<NotificationsAnswer>(notificationsKeys.all)?.data ?? [];
  const ulids = rows.filter((row) => isUnread(row) && isMeant(row)).map(({ ulid }) => ulid);
  const isPicked = ({ ulid }: AppNotification) => ulids.includes(ulid);
  if (ulids.length > 0) stamp(client, new Date().toISOString(), isPicked);
  return { ulids, undo: () => stamp(client, null, isPicked) };
}

function useMarkRead<Which>(send: (which: Which) => Promise<unknown>, choose: (which: Which) => Choice) {
  const client = useQueryClient();
  const filter = { queryKey: notificationsKeys.all };
  return useMutation({
    mutationFn: send,
    onMutate: async (which) => {
      // An answer that is on its way would bring the dots back.
      const wasFetching = client.isFetching(filter) > 0;
      await client.cancelQueries(filter);
      return { ...showAsRead(client, choose(which)), wasFetching };
    },
    onError: (_error, _which, before) => before?.undo(),
    onSettled: (_answer, error, _which, before) => {
      void client.invalidateQueries({ queryKey: badgesKeys.all });
      if (error || before?.wasFetching) void client.invalidateQueries(filter);
    },
  });
}

/** Takes the notification's ulid. */
export const useMarkNotificationRead = () =>
  useMarkRead(markNotificationRead, (ulid: string) => (notification) => notification.ulid === ulid);

export const useMarkAllNotificationsRead = () => useMarkRead<void>(markAllNotificationsRead, () => () => true);

const RECORD_SCREEN = /^\/(loads|statements)\/[^/]+$/;

async function markRead(client: QueryClient, path: string): Promise<void> {
  const { ulids } = showAsRead(client, (notification) => notificationLink(notification) === path);
  if (ulids.length === 0) return;
  await Promise.allSettled(ulids.map(async (ulid) => markNotificationRead(ulid)));
  await client.invalidateQueries({ queryKey: badgesKeys.all });
}

/** Whoever opens a load or a statement has read what the notifications had to say about it. */
export function useMarkReadForRoute(path: string): void {
  const client = useQueryClient();
  useEffect(() => {
    if (!RECORD_SCREEN.test(path)) return;
    // A tap in the list that led here marks its own row first.
    const timer = setTimeout(() => void markRead(client, path), 0);
    return () => clearTimeout(timer);
  }, [client, path]);
}

/** Takes the channels that change. The user's record holds all of them, so it is read again. */
export function useUpdatePushPreferences() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: updatePushPreferences,
    onSettled: () => client.invalidateQueries({ queryKey: ME_KEY }),
  });
}
