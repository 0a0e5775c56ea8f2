import {
  onNotificationReceived,
  onNotificationTapped,
  setIconNumber,
  takeLaunchNotification,
} from '@/platform/notifications/notifications';
import { linkFromData, type PushPayload, payloadOf } from './notificationRoutes';

type Subscription = { remove: () => void };

/** Calls back with the route of each tapped notification that has one. */
export const addPushResponseListener = (listener: (route: string, payload: PushPayload) => void): Subscription => ({
  remove: onNotificationTapped((data) => {
    const payload = payloadOf(data);
    const route = linkFromData(payload);
    if (route) listener(route, payload);
  }),
});

/** Calls back with what came with each notification that arrives while the app is open. */
export const addPushReceivedListener = (listener: (payload: PushPayload) => void): Subscription => ({
  remove: onNotificationReceived((data) => listener(payloadOf(data))),
});

/** The route of the notification whose tap opened the app; handed out once. */
export const getInitialPushLink = async (): Promise<string | null> =>
  linkFromData(payloadOf(await takeLaunchNotification()));

/** Sets the number on the app's icon. Not every launcher shows one, so this never fails. */
export const setAppBadge = (count: number): Promise<void> => setIconNumber(Math.max(0, count)).catch(() => {});
