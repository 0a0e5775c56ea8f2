import { useSyncExternalStore } from 'react';
import { type ApiRequestOptions, apiFetch } from '@/core/api/client';
import { getTokenSync } from '@/core/api/credentials';
import { hasRefused } from '@/core/api/errors';
import { whileSignedIn } from '@/core/api/signIn';
import { LEAVING_TIMEOUT_MS } from '@/core/api/timeLimit';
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
import { forgetText, keepText, readKeptText } from '@/platform/storage/kept';
import { registerAccountData } from './accountData';

/** Each is a channel of Android's and a switch of the user's push preferences. */
export const PUSH_CHANNELS = ['loads', 'trip_reminders', 'messages', 'statements', 'updates'] as const;

const VIBRATION = [0, 250, 250, 250];

/** Whether notifications of the server reach this device; null while nobody knows. */
let remotePushReady: boolean | null = null;
const listeners = createListeners();

/** The token that the server has for this account. It is kept: a start without signal can't get it anew. */
const TOKEN_KEY = 'tarvelo.push_token';
/** Whoever signs out while the token is on its way to the server takes it back all the same. */
let sentToken: string | null = null;
let hasFailed = false;

export const getRemotePushReady = (): boolean | null => remotePushReady;

export const subscribeRemotePushReady = listeners.subscribe;

export const useRemotePushReady = (): boolean | null =>
  useSyncExternalStore(subscribeRemotePushReady, getRemotePushReady);

function setRemotePushReady(ready: boolean): void {
  if (ready === remotePushReady) return;
  remotePushReady = ready;
  listeners.notify();
}

/** Asks the user where nobody has yet; their answer counts for nobody else. */
export async function mayNotify(): Promise<boolean> {
  const access = await readNotificationAccess();
  return access.granted || (access.canAsk && (await whileSignedIn(askNotificationAccess())).granted);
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
  hasFailed = false;
  if (isDemo()) return null;
  if (!device.isPhysical) {
    setRemotePushReady(false);
    return null;
  }
  if (!(await mayNotify().catch(() => false))) return null;
  await ensureAndroidChannels().catch(() => {});
  return handOverToken();
}

/** For the return of the connection or the foreground. */
export async function retryPushRegistration(): Promise<void> {
  if (hasFailed) await handOverToken();
}

/** For a registration that has been taken back although its user is still here. */
export async function renewPushToken(): Promise<void> {
  if (registeredPushToken()) await handOverToken();
}

/** Asks the user nothing. */
async function handOverToken(): Promise<string | null> {
  hasFailed = false;
  const session = getTokenSync();
  const token = await devicePushToken(settings.pushProjectId).catch(() => null);
  if (getTokenSync() !== session) return null;
  setRemotePushReady(token !== null || readKeptText(TOKEN_KEY) !== null);
  hasFailed = token === null;
  if (token === null) return null;
  sentToken = token;
  const isAccepted = await sendToServer(token);
  // It has been taken back meanwhile.
  if (sentToken !== token) return null;
  hasFailed = !isAccepted;
  if (isAccepted === false) sentToken = null;
  if (!isAccepted) return null;
  keepText(TOKEN_KEY, token);
  return token;
}

/** Null without an answer: the server may have the token, and has to forget it at a sign-out. */
const sendToServer = (token: string) =>
  apiFetch('/api/v1/device-tokens', { json: { token, platform: 'android' } }).then(
    () => true,
    (failure) => (hasRefused(failure) ? false : null),
  );

/** What the server has to forget again, if it has anything. */
export const registeredPushToken = (): string | null => sentToken ?? readKeptText(TOKEN_KEY);

export const deleteDeviceToken = (token: string, options: ApiRequestOptions) =>
  apiFetch('/api/v1/device-tokens', { method: 'DELETE', json: { token }, ...options });

/** Ends the registration, and tells whether there was one. Never fails. */
export async function deregisterPushToken(): Promise<boolean> {
  const token = registeredPushToken();
  forgetPushToken();
  if (token) await deleteDeviceToken(token, { timeoutMs: LEAVING_TIMEOUT_MS }).catch(() => {});
  return token !== null;
}

/** For every end of a session: the next account has yet to register. */
function forgetPushToken(): void {
  sentToken = null;
  hasFailed = false;
  forgetText(TOKEN_KEY);
}

registerAccountData('push token', forgetPushToken, 'sign-out');
