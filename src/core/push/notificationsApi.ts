import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchList } from '@/core/api/records';
import { linkFromData, payloadOf } from './notificationRoutes';
import type { PushPayload } from './typeTable';

export type AppNotification = {
  ulid: string;
  type: string;
  title: string;
  body: string;
  created_at: string;
  /** Null while it is unread. */
  read_at: string | null;
  data: PushPayload | null;
  link?: string | null;
};

export type NotificationsAnswer = { data: AppNotification[] };

/** One record as servers of different age send it. */
type NotificationRecord = Partial<AppNotification> & { id?: string; read?: boolean };

export function normaliseNotification(record: NotificationRecord): AppNotification {
  const { type = '', title = '', body = '', created_at = '' } = record;
  const readAt = record.read_at === undefined ? record.read && record.created_at : record.read_at;
  return {
    ...record,
    type,
    title,
    body,
    created_at,
    ulid: record.ulid ?? record.id ?? '',
    read_at: readAt || null,
    data: record.data ?? (record.type ? { type: record.type } : null),
  };
}

export async function fetchNotifications(signal?: AbortSignal): Promise<NotificationsAnswer> {
  const answer = await fetchList<{ data: NotificationRecord[] }>('/api/v1/me/notifications', { signal });
  return { ...answer, data: answer.data.map(normaliseNotification) };
}

export const markNotificationRead = (ulid: string) =>
  apiFetch(apiPath`/api/v1/me/notifications/${ulid}/read`, { method: 'POST' });

export const markAllNotificationsRead = () => apiFetch('/api/v1/me/notifications/read-all', { method: 'POST' });

/** Sends the given channels only; the others stay as they are. */
export const updatePushPreferences = (push: Record<string, boolean>) =>
  apiFetch('/api/v1/me/notification-preferences', { method: 'PATCH', json: { push } });

/** The screen behind an entry of the list. Its own `ulid` names the notification, not what it is about. */
export function notificationLink({ type, link, data }: AppNotification): string | null {
  const about = payloadOf(data);
  return linkFromData({ ...about, type: about.type ?? type, link: link ?? about.link });
}
