/*
 * Runs the registering and deregistering of the push token against a mocked expo-notifications and
 * a fake network, and checks the token returned, the readiness that listeners see and the requests
 * sent. Before each test the device and server are set to answer well, and a test changes what it
 * needs. The readiness lives on in the module and goes from null to false to true down the tests,
 * while the token is taken back after each.
 */
import * as Notifications from 'expo-notifications';
import { setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { device } from '@/platform/device/device';
import { deregisterPushToken, getRemotePushReady, registerPushToken, subscribeRemotePushReady } from './remotePush';

const network = fakeNetwork();
const TOKENS = '/api/v1/device-tokens';

const phone = jest.mocked(Notifications);
const permission = (granted: boolean, canAskAgain: boolean) =>
  ({ granted, canAskAgain }) as Notifications.NotificationPermissionsStatus;

beforeEach(async () => {
  await setToken('session-1');
  device.isPhysical = true;
  phone.getPermissionsAsync.mockResolvedValue(permission(true, true));
  phone.getExpoPushTokenAsync.mockResolvedValue({ type: 'expo', data: 'push-1' });
  network.answer(`POST ${TOKENS}`, { status: 201 });
  network.answer(`DELETE ${TOKENS}`, { status: 204 });
});
afterEach(async () => {
  await deregisterPushToken();
  jest.clearAllMocks();
});

// The order matters: what is known about remote push stays for the whole run.
test('a refused permission asks nothing more and leaves it open whether remote push works', async () => {
  phone.getPermissionsAsync.mockResolvedValue(permission(false, false));
  expect(await registerPushToken()).toBeNull();
  expect(phone.requestPermissionsAsync).not.toHaveBeenCalled();
  expect(getRemotePushReady()).toBeNull();

  // The user can still be asked here, so the question is put once and refused. Registering ends
  // before a token is fetched, so readiness stays null.
  phone.getPermissionsAsync.mockResolvedValue(permission(false, true));
  phone.requestPermissionsAsync.mockResolvedValue(permission(false, false));
  expect(await registerPushToken()).toBeNull();
  expect(phone.requestPermissionsAsync).toHaveBeenCalledTimes(1);
  expect(getRemotePushReady()).toBeNull();
  expect(network.requests).toEqual([]);
});

test('a device that gets no token counts as one without remote push, and listeners hear each change once', async () => {
  const listener = jest.fn();
  const stop = subscribeRemotePushReady(listener);
  phone.getExpoPushTokenAsync.mockRejectedValue(new Error('No services'));
  expect(await registerPushToken()).toBeNull();
  // The failed token has already set readiness to false. This second reason gives false again,
  // which setRemotePushReady drops, hence one call of the listener.
  device.isPhysical = false;
  expect(await registerPushToken()).toBeNull();
  expect(getRemotePushReady()).toBe(false);
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
});

test('the token goes to the server, with the channels in place, and is taken back once', async () => {
  // The calls for all five channels start together and their failure is swallowed, so
  // trip_reminders is still saved and the token still sent.
  phone.setNotificationChannelAsync.mockRejectedValueOnce(new Error('No channels'));
  expect(await registerPushToken()).toBe('push-1');
  expect(getRemotePushReady()).toBe(true);
  expect(network.sentTo(`POST ${TOKENS}`)[0]?.json).toEqual({ token: 'push-1', platform: 'android' });
  const vibration = expect.objectContaining({ name: 'Trip start reminders', vibrationPattern: [0, 250, 250, 250] });
  expect(phone.setNotificationChannelAsync).toHaveBeenCalledWith('trip_reminders', vibration);

  await deregisterPushToken();
  await deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`).map(({ json }) => json)).toEqual([{ token: 'push-1' }]);
});

test('what the server has refused is not taken back, and what is on its way to it is', async () => {
  network.answer(`POST ${TOKENS}`, { status: 500 });
  expect(await registerPushToken()).toBeNull();
  // Readiness says only that the device got a token. The server's refusal makes handOver put back
  // the earlier one, here null, so there is nothing to delete.
  expect(getRemotePushReady()).toBe(true);
  await deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`)).toEqual([]);

  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.answer(`POST ${TOKENS}`, () => answered.then(() => ({ status: 201 })));
  const registering = registerPushToken();
  // The POST goes out only after the permission, channel and token steps. Deregistering before it,
  // the second one here, would find no token to take back.
  while (network.sentTo(`POST ${TOKENS}`).length < 2) await new Promise(setImmediate);
  await deregisterPushToken();
  expect(network.sentTo(`DELETE ${TOKENS}`)).toHaveLength(1);
  // The late 201 makes handOver store the token again, and afterEach then takes it back.
  answer();
  await registering;
});
