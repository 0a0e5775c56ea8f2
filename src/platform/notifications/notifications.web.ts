/*
 * Stands in for the phone's notifications in a browser, with the simulator object holding access,
 * channels, token, and the scheduled and shown notifications. A scheduled one is listed there and
 * gets a page timer under the same identifier; when it fires, it leaves the list and goes to the
 * simulator as received. Listeners subscribe to the simulator's events and pick out those received
 * or tapped.
 */
import { randomUuid } from '../security/random.web';
import { onSimulatedNotification, simulator } from '../simulator.web';
import type { LocalNotification, NotificationAccess, NotificationChannel, NotificationData } from './notificationTypes';

export async function readNotificationAccess(): Promise<NotificationAccess> {
  const access = simulator.notificationAccess;
  return { granted: access === 'granted', canAsk: access !== 'refused' };
}

export async function askNotificationAccess(): Promise<NotificationAccess> {
  // Only an undecided access turns into a granted one; a refusal stays, as on a phone that no
  // longer asks.
  if (simulator.notificationAccess === 'undecided') simulator.notificationAccess = 'granted';
  return readNotificationAccess();
}

export async function saveChannel({ id, name }: NotificationChannel): Promise<void> {
  simulator.channels[id] = name;
}

export async function devicePushToken(_projectId: string): Promise<string> {
  if (!simulator.pushToken) throw new Error('A browser gets no remote notifications');
  return simulator.pushToken;
}

const timers = new Map<string, ReturnType<typeof setTimeout>>();
// A longer wait would overflow the browser's timer and fire at once.
const LONGEST_WAIT = 2 ** 31 - 1;

/**
 * Waits in stretches when the time is too far off. For 30 days, 2,592,000,000 ms, the first timer
 * runs 2,147,483,647 ms and the next one the remaining 444,516,353.
 */
function fireAt(time: number, id: string, fire: () => void) {
  const wait = time - Date.now();
  const next = wait > LONGEST_WAIT ? () => fireAt(time, id, fire) : fire;
  // Each stretch is stored under the same identifier, so a cancel reaches the timer now running. A
  // time already past gives a wait of 0.
  timers.set(id, setTimeout(next, Math.min(Math.max(wait, 0), LONGEST_WAIT)));
}

/** Scheduled for as long as the page is open. */
export async function scheduleNotification(notification: LocalNotification): Promise<string> {
  const { id = randomUuid(), title, body, data, channel = null, when } = notification;
  const at = 'at' in when ? when.at : new Date(Date.now() + when.afterSeconds * 1000);
  // Clears the timer and the entry of an earlier notification with this identifier; otherwise both
  // would fire.
  await cancelNotification(id);
  const content = { title, body, ...(data ? { data } : {}) };
  simulator.scheduledNotifications.push({ id, at: at.toISOString(), channel, ...content });
  fireAt(at.getTime(), id, () => {
    // The cancel does its work before it returns, so the entry is gone from the list by the time
    // the notification is received.
    void cancelNotification(id);
    simulator.receiveNotification(content);
  });
  return id;
}

export async function cancelNotification(id: string): Promise<void> {
  // An unknown identifier does no harm: clearTimeout ignores undefined, and the filter removes
  // nothing.
  clearTimeout(timers.get(id));
  timers.delete(id);
  simulator.scheduledNotifications = simulator.scheduledNotifications.filter((scheduled) => scheduled.id !== id);
}

export async function scheduledNotifications(): Promise<string[]> {
  return simulator.scheduledNotifications.map(({ id }) => id);
}

export async function dismissNotifications(): Promise<void> {
  simulator.shownNotifications = [];
}

export async function setIconNumber(count: number): Promise<void> {
  simulator.iconNumber = count;
}

/**
 * Ends the rule in force. Without it, a second rule would add to the first and a notification
 * could be shown twice.
 */
let stopShowing = () => {};

export function setForegroundRule(isShown: (data: NotificationData | null) => boolean): void {
  stopShowing();
  stopShowing = onSimulatedNotification((kind, notification) => {
    if (kind === 'received' && isShown(notification.data ?? null)) simulator.shownNotifications.push(notification);
  });
}

export function onNotificationReceived(listener: (data: NotificationData | null) => void): () => void {
  return onSimulatedNotification((kind, { data }) => {
    if (kind === 'received') listener(data ?? null);
  });
}

export function onNotificationTapped(listener: (data: NotificationData | null) => void): () => void {
  return onSimulatedNotification((kind, { data }) => {
    if (kind === 'tapped') listener(data ?? null);
  });
}

export async function takeLaunchNotification(): Promise<NotificationData | null> {
  // Read and cleared in one go, so a second call gives null.
  const notification = simulator.launchNotification;
  simulator.launchNotification = null;
  return notification?.data ?? null;
}
