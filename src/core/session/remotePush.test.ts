/*
 * Checks the life of a push token: permission, channels, the hand-over to the server, the
 * readiness flag and the taking back. The module keeps its state in variables, so each test loads
 * it anew through startApp and reaches it, the Expo mock, the device and the store through the
 * variables set there. The imports above are types only and load none of these modules early. What
 * should survive a restart has to be handed over as disk entries.
 */
import type * as Notifications from 'expo-notifications';
import { fakeNetwork } from '@/core/api/network.testing';
import type { StoreKey } from '@/platform/storage/keys';

const network = fakeNetwork();
const TOKENS = '/api/v1/device-tokens';

const permission = (granted: boolean, canAskAgain: boolean) =>
  ({ granted, canAskAgain }) as Notifications.NotificationPermissionsStatus;

let push: typeof import('./remotePush');
let phone: jest.Mocked<typeof Notifications>;
let device: typeof import('@/platform/device/device').device;
let kv: typeof import('@/platform/storage/kv').kv;

/** Loads the modules anew, as a start of the app does; of the last run only what is on disk stays. */
async function startApp(disk: [StoreKey, string][] = []) {
  // Loading the modules again replaces the global fetch, so the one in use before is put back for
  // the fake network to keep receiving the requests.
  const { fetch } = globalThis;
  jest.resetModules();
  push = require('./remotePush');
  phone = require('expo-notifications');
  ({ device } = require('@/platform/device/device'));
  ({ kv } = require('@/platform/storage/kv'));
  // Expo brings its own each time it is loaded.
  globalThis.fetch = fetch;
  for (const [key, text] of disk) kv.set(key, text);
  await require('@/core/api/credentials').setToken('session-1');
  // A device that isn't physical would end every registration before the permission is even read.
  device.isPhysical = true;
  phone.getExpoPushTokenAsync.mockResolvedValue({ type: 'expo', data: 'push-1' });
}

beforeEach(async () => {
  await startApp();
  network.answer(`POST ${TOKENS}`, { status: 201 });
  network.answer(`DELETE ${TOKENS}`, { status: 204 });
});

test('a refused permission asks nothing more and leaves it open whether remote push works', async () => {
  phone.getPermissionsAsync.mockResolvedValue(permission(false, false));
  expect(await push.registerPushToken()).toBeNull();
  expect(phone.requestPermissionsAsync).not.toHaveBeenCalled();
  // Still null and not false: without permission no token is asked for, so nothing has been
  // learned about the device.
  expect(push.getRemotePushReady()).toBeNull();

  phone.getPermissionsAsync.mockResolvedValue(permission(false, true));
  phone.requestPermissionsAsync.mockResolvedValue(permission(false, false));
  expect(await push.registerPushToken()).toBeNull();
  expect(phone.requestPermissionsAsync).toHaveBeenCalledTimes(1);
  expect(push.getRemotePushReady()).toBeNull();
  expect(network.requests).toEqual([]);
});

test('a device that gets no token counts as one without remote push, and listeners hear each change once', async () => {
  const listener = jest.fn();
  const stop = push.subscribeRemotePushReady(listener);
  phone.getExpoPushTokenAsync.mockRejectedValue(new Error('No services'));
  expect(await push.registerPushToken()).toBeNull();
  device.isPhysical = false;
  expect(await push.registerPushToken()).toBeNull();
  expect(push.getRemotePushReady()).toBe(false);
  // Both attempts end in false. The first changes the flag from null and notifies; the second
  // finds the same value and stays quiet.
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
});

test('the token goes to the server, with the channels in place, and is taken back once', async () => {
  // One channel that can't be saved must not keep the token from the server.
  phone.setNotificationChannelAsync.mockRejectedValueOnce(new Error('No channels'));
  expect(await push.registerPushToken()).toBe('push-1');
  expect(push.getRemotePushReady()).toBe(true);
  expect(network.sentTo(`POST ${TOKENS}`)[0]?.json).toEqual({ token: 'push-1', platform: 'android' });
  const vibration = expect.objectContaining({ name: 'Trip start reminders', vibrationPattern: [0, 250, 250, 250] });
  expect(phone.setNotificationChannelAsync).toHaveBeenCalledWith('trip_reminders', vibration);

  expect(phone.setNotificationChannelAsync.mock.calls.filter(([, channel]) => 'sound' in channel)).toEqual([]);

  await push.deregisterPushToken();
  // The first call forgets the token in memory and on disk before it sends the DELETE, so this one
  // finds nothing to send.
  await push.deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`).map(({ json }) => json)).toEqual([{ token: 'push-1' }]);
});

test('what the server has refused is not taken back, and what is on its way to it is', async () => {
  network.answer(`POST ${TOKENS}`, { status: 422 });
  expect(await push.registerPushToken()).toBeNull();
  // Readiness says that the device got a token, not that the server accepted it.
  expect(push.getRemotePushReady()).toBe(true);
  await push.deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`)).toEqual([]);
  network.answer(`POST ${TOKENS}`, 'offline');
  expect(await push.registerPushToken()).toBeNull();
  // Without an answer the server may hold the token all the same, so it stays noted as sent and
  // one DELETE goes out.
  await push.deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`)).toHaveLength(1);

  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.answer(`POST ${TOKENS}`, () => answered.then(() => ({ status: 201 })));
  const registering = push.registerPushToken();
  // The refused and the offline attempt count as requests too, so the third POST is the one that
  // is now held open.
  while (network.sentTo(`POST ${TOKENS}`).length < 3) await new Promise(setImmediate);
  await push.deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`)).toHaveLength(2);
  answer();
  await registering;
});

test('after a start without signal the token of the last run still counts, and is taken back', async () => {
  await push.registerPushToken();
  // The argument is read from the old store before startApp replaces the kv variable.
  await startApp(kv.keys().map((key) => [key, kv.get(key) ?? '']));
  phone.getExpoPushTokenAsync.mockRejectedValue(new Error('No connection'));
  await push.registerPushToken();
  expect(push.getRemotePushReady()).toBe(true);
  await push.deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`).map(({ json }) => json)).toEqual([{ token: 'push-1' }]);
});
