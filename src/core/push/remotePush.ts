import { useSyncExternalStore } from 'react';
import { isDemo } from '@/demo/switches';
import { t } from '@/i18n/i18n';
import { device } from '@/platform/device/device';
import { createListeners } from '@/platform/listeners';
import {
  askNotificationAccess,
  devicePushToken,
  readNotificationAccess,
  saveChannel,
} from '@/platform/notifications/notifications';
import { settings } from '@/platform/settings';
import { deleteDeviceToken, registerDeviceToken } from './notificationsApi';

/** Each is a channel of Android's and a switch of the user's push preferences. */
export const PUSH_CHANNELS = ['loads', 'trip_reminders', 'messages', 'statements', 'updates'] as const;

const VIBRATION = [0, 250, 250, 250];

/** Whether notifications of the server reach this device; null while nobody knows. */
let remotePushReady: boolean | null = null;
const listeners = createListeners();

/** The device's token, as long as the server has it or is being given it. */
let registeredToken: string | null = null;

export const getRemotePushReady = (): boolean | null => remotePushReady;

export const subscribeRemotePushReady = listeners.subscribe;

export const useRemotePushReady = (): boolean | null =>
  useSyncExternalStore(subscribeRemotePushReady, getRemotePushReady);

function setRemotePushReady(ready: boolean): void {
  if (ready === remotePushReady) return;
  remotePushReady = ready;
  listeners.notify();
}

/** Asks the user where nobody has yet. */
export async function mayNotify(): Promise<boolean> {
  const access = await readNotificationAccess();
  return access.granted || (access.canAsk && (await askNotificationAccess()).granted);
}

/** In the language of the moment; channels that exist are renamed. */
async function ensureAndroidChannels(): Promise<void> {
  await Promise.all(
    PUSH_CHANNELS.map((id) => saveChannel({ id, name: t(`pushChannels.${id}`), vibration: VIBRATION })),
  );
  await saveChannel({ id: 'default', name: t('pushChannels.default') });
}

/** Has the server send notifications to this device; gives its token, or null when it can't. Never fails. */
export async function registerPushToken(): Promise<string | null> {
  if (isDemo()) return null;
  if (!device.isPhysical) {
    setRemotePushReady(false);
    return null;
  }
  if (!(await mayNotify().catch(() => false))) return null;
  await ensureAndroidChannels().catch(() => {});
  const token = await devicePushToken(settings.pushProjectId).catch(() => null);
  setRemotePushReady(token !== null);
  return token && handOver(token);
}

async function handOver(token: string): Promise<string | null> {
  const before = registeredToken;
  // Already now: whoever signs out while the request is on its way takes the token back all the same.
  registeredToken = token;
  try {
    await registerDeviceToken({ token, platform: 'android' });
    registeredToken = token;
    return token;
  } catch {
    if (registeredToken === token) registeredToken = before;
    return null;
  }
}

/** Ends that again. Never fails. */
export async function deregisterPushToken(): Promise<void> {
  const token = registeredToken;
  registeredToken = null;
  if (token) await deleteDeviceToken(token).catch(() => {});
}
