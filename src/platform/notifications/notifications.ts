import { requireOptionalNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { fromOtherApp } from '../device/otherApp';
import { keep, readKept } from '../storage/kept';
import { withTimeLimit } from '../timeLimit';
import type { LocalNotification, NotificationAccess, NotificationChannel, NotificationData } from './notificationTypes';

export async function readNotificationAccess(): Promise<NotificationAccess> {
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  return { granted, canAsk: canAskAgain };
}

export async function askNotificationAccess(): Promise<NotificationAccess> {
  const { granted, canAskAgain } = await fromOtherApp(Notifications.requestPermissionsAsync);
  return { granted, canAsk: canAskAgain };
}

/** Creates a channel of high importance, or renames it. Without a sound file's name it has the system's sound. */
export async function saveChannel({ id, name, vibration }: NotificationChannel): Promise<void> {
  await Notifications.setNotificationChannelAsync(id, {
    name,
    importance: Notifications.AndroidImportance.HIGH,
    ...(vibration ? { vibrationPattern: vibration } : {}),
  });
}

/** The library itself waits for its relay without end, and a sign-out may have to wait for the token. */
const TOKEN_MS = 15_000;

/** This device's address at the push relay; rejects where remote notifications don't work. */
export async function devicePushToken(projectId: string): Promise<string> {
  const token = await withTimeLimit(Notifications.getExpoPushTokenAsync({ projectId }), TOKEN_MS);
  if (!token) throw new Error('The push relay gave no token in time.');
  return token.data;
}

/** Schedules a notification that fires once, with or without a connection; gives its identifier. */
export function scheduleNotification(notification: LocalNotification): Promise<string> {
  const { id, title, body, data, channel, when } = notification;
  const onChannel = channel ? { channelId: channel } : {};
  return Notifications.scheduleNotificationAsync({
    ...(id ? { identifier: id } : {}),
    content: { title, body, sound: 'default', ...(data ? { data } : {}) },
    trigger:
      'at' in when
        ? { type: Notifications.SchedulableTriggerInputTypes.DATE, date: when.at, ...onChannel }
        : {
            type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL,
            seconds: when.afterSeconds,
            repeats: false,
            ...onChannel,
          },
  });
}

export function cancelNotification(id: string): Promise<void> {
  return Notifications.cancelScheduledNotificationAsync(id);
}

/** The identifiers of the notifications that have yet to fire. */
export async function scheduledNotifications(): Promise<string[]> {
  return (await Notifications.getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier);
}

/** Empties the phone's tray. What is scheduled still comes. */
export const dismissNotifications = (): Promise<void> => Notifications.dismissAllNotificationsAsync();

/** Does nothing on a launcher that shows no numbers. */
export async function setIconNumber(count: number): Promise<void> {
  await requireOptionalNativeModule<{ setNumber(number: number): Promise<void> }>('IconNumber')?.setNumber(count);
}

const dataOf = (notification: Notifications.Notification): NotificationData | null =>
  notification.request.content.data ?? null;

/** Decides whether a notification that arrives while the app is open is shown and heard. */
export function setForegroundRule(isShown: (data: NotificationData | null) => boolean): void {
  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const shown = isShown(dataOf(notification));
      return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: true };
    },
  });
}

/** Calls back with the data of everything that arrives while the app runs. */
export function onNotificationReceived(listener: (data: NotificationData | null) => void): () => void {
  const subscription = Notifications.addNotificationReceivedListener((notification) => listener(dataOf(notification)));
  return () => subscription.remove();
}

const MOST_TAPS = 20;

/**
 * Android keeps the tap that opened the app, and hands it over again when it brings back an app that it has ended, hours
 * later.
 */
function noteIfNew({ notification: { date, request } }: Notifications.NotificationResponse): boolean {
  const tap = `${request.identifier} ${date}`;
  const earlier = readKept<string[]>('tarvelo.followed_taps') ?? [];
  if (earlier.includes(tap)) return false;
  keep('tarvelo.followed_taps', [tap, ...earlier].slice(0, MOST_TAPS));
  return true;
}

export function onNotificationTapped(listener: (data: NotificationData | null) => void): () => void {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    if (noteIfNew(response)) listener(dataOf(response.notification));
  });
  return () => subscription.remove();
}

/** The data of the notification whose tap opened the app; handed out once. */
export async function takeLaunchNotification(): Promise<NotificationData | null> {
  const response = Notifications.getLastNotificationResponse();
  return response && noteIfNew(response) ? dataOf(response.notification) : null;
}
