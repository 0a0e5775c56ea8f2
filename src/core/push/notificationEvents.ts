import {
  onNotificationReceived,
  onNotificationTapped,
  setIconNumber,
  takeLaunchNotification,
} from '@/platform/notifications/notifications';
import { linkFromData, payloadOf } from './notificationRoutes';
import type { PushPayload } from './typeTable';

type Subscription = { remove: () => void };

/** A tapped notification that leads somewhere. */
export type PushTap = { route: string; type: string | undefined };

function tapOf(data: Record<string, unknown> | null): PushTap | null {
  // Most starts follow no tap, and needn't wait for the table of types.
  if (!data) return null;
  const payload = payloadOf(data);
  const route = linkFromData(payload);
  return route === null ? null : { route, type: payload.type };
}

/** Calls back with each tapped notification that has a route. */
export const addPushResponseListener = (listener: (tap: PushTap) => void): Subscription => ({
  remove: onNotificationTapped((data) => {
    const tap = tapOf(data);
    if (tap) listener(tap);
  }),
});

/** Calls back with what came with each notification that arrives while the app is open. */
export const addPushReceivedListener = (listener: (payload: PushPayload) => void): Subscription => ({
  remove: onNotificationReceived((data) => listener(payloadOf(data))),
});

/** The notification whose tap opened the app; handed out once. */
export const getInitialPushLink = async (): Promise<PushTap | null> => tapOf(await takeLaunchNotification());

/** Sets the number on the app's icon. Not every launcher shows one, so this never fails. */
export const setAppBadge = (count: number): Promise<void> => setIconNumber(Math.max(0, count)).catch(() => {});
