/*
 * Signs people in and out against a fake network under fake timers, and compares what the server
 * heard, in order and with the token it came under. A test begins signed in under token-1 with
 * push-1 registered and an empty request log, so `heard()` lists what the test itself sets off. A
 * later sign-in gets token-2, which tells the two accounts apart. `restart()` closes the app and
 * opens it again on what the phone has kept, with the log emptied first.
 */
import { File, type UploadTask } from 'expo-file-system';
import * as Notifications from 'expo-notifications';
import { fakeNetwork } from '@/core/api/network.testing';
import { entries } from '@/outbox/entries.testing';
import { filesOf } from '@/outbox/kinds';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { device } from '@/platform/device/device';
import { writeBytes } from '@/platform/files/files';
import { readSecret } from '@/platform/storage/secrets';
import { registerPushToken } from './remotePush';
import { meAnswer, openApp, resetPhone } from './session.testing';

const network = fakeNetwork();
const LOGIN = 'POST /api/v1/auth/login';
const [REGISTER, WITHDRAW, LOGOUT] = [
  'POST /api/v1/device-tokens',
  'DELETE /api/v1/device-tokens',
  'POST /api/v1/auth/logout',
];

let app: ReturnType<typeof openApp>;
const signIn = () => app.run(({ signIn }) => signIn('dana@tarvelo.example', 'pass'));
const signOut = () => app.run(({ signOut }) => signOut());
/** What the server has heard of the phone, and from whom. */
const heard = () =>
  network.requests.flatMap(({ method, path, headers }) =>
    [REGISTER, WITHDRAW, LOGOUT].includes(`${method} ${path}`) ? `${method} ${path} ${headers.authorization}` : [],
  );

/**
 * The phone's storage stays as it is, so leavers kept before are reported by the new start. The
 * second of fake time lets those requests finish before the test looks.
 */
async function restart() {
  app.close();
  network.requests.length = 0;
  app = openApp();
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
}

beforeEach(async () => {
  jest.useFakeTimers();
  await resetPhone();
  device.isPhysical = true;
  jest.mocked(Notifications.getExpoPushTokenAsync).mockResolvedValue({ type: 'expo', data: 'push-1' });
  for (const route of [REGISTER, WITHDRAW, LOGOUT]) network.answer(route, { status: 204 });
  // Used in turn: the sign-in below takes token-1, the next one inside a test token-2.
  network.answer(LOGIN, { body: { token: 'token-1' } }, { body: { token: 'token-2' } });
  network.answer('GET /api/v1/me', meAnswer());
  app = openApp();
  await app.reaches('signed-out');
  await signIn();
  await registerPushToken();
  network.requests.length = 0;
});

afterEach(() => {
  app.close();
  // The device object is shared between tests, so the flag must not stay set.
  device.isPhysical = false;
  jest.useRealTimers();
});

test('a sign-out takes the push registration back and ends the token', async () => {
  await signOut();
  expect(heard()).toEqual([`${WITHDRAW} Bearer token-1`, `${LOGOUT} Bearer token-1`]);
  // Once the logout is settled the leaver is forgotten, so a new start has nothing to report.
  await restart();
  expect(heard()).toEqual([]);
});

// The columns are how long the upload needs, how long the token is held for it, and what stays in
// the outbox. An upload of 5 s ends first and the token follows it. One of 90 s outlasts the limit
// of 60 s, so the token ends before the answer comes.
test.each([
  ['until it has arrived', 5_000, 5_000, []],
  ['for a minute', 90_000, 60_000, [{ state: 'pending' }]],
])('a photo on its way at a sign-out keeps its token %s, and nobody waits for it', async (_, needed, given, left) => {
  const pass = (time: number) => app.run(() => jest.advanceTimersByTimeAsync(time));
  const hasEnded = () => heard().includes(`${LOGOUT} Bearer token-1`);
  jest.spyOn(File.prototype, 'createUploadTask').mockImplementation((_address, { onProgress } = {}) => {
    setTimeout(() => onProgress?.({ bytesSent: 1, totalBytes: 2 }), needed / 2);
    // Worked out when the upload ends, not when it begins: after 90 s the token has been ended at
    // 60 s, so the answer is 401 and the item stays pending.
    const answer = () => ({ status: hasEnded() ? 401 : 201, body: '{}', headers: {} });
    const uploadAsync = () => new Promise((resolve) => setTimeout(() => resolve(answer()), needed));
    return { uploadAsync, cancel: () => {} } as Partial<UploadTask> as UploadTask;
  });
  signedIn.set({ account: '1', company: 'one' });
  // Offline while the entry is made, so that its file is there before the queue begins to send.
  offlineQueue.setOnline(false);
  const [uri = ''] = filesOf(entries.document(offlineQueue));
  await writeBytes(uri, new Uint8Array([1]));
  offlineQueue.setOnline(true);
  // Starts the upload while token-1 is in force, since `keepingToken` notes a request under the
  // token of that moment.
  await pass(0);

  await signOut();
  await signIn();
  await signOut();
  await pass(given - 1_000);
  // One second before the end of the wait, token-2 has been ended without waiting for the photo of
  // token-1. There is one withdrawal because the waiting leaver is kept again with `pushToken:
  // null`.
  expect(heard()).toEqual([`${WITHDRAW} Bearer token-1`, `${LOGOUT} Bearer token-2`]);
  // Stored during the wait, so that an app that ends now still reports token-1 at a later start.
  expect(readSecret('tarvelo.leavers')).toContain('token-1');
  await pass(2_000);
  expect(heard().slice(2)).toEqual([`${LOGOUT} Bearer token-1`]);
  expect(readSecret('tarvelo.leavers')).toBeNull();
  await pass(needed);
  expect(offlineQueue.getEveryonesItems()).toMatchObject(left);
  offlineQueue.setOnline(false);
});

test('without signal the server hears of a sign-out at a later start, and then no more', async () => {
  network.setOnline(false);
  await signOut();
  expect(app.session().status).toBe('signed-out');
  await restart();
  network.setOnline(true);
  // The token may have run out meanwhile.
  network.answer(LOGOUT, { status: 401 });
  // Emptied here, so that the count below covers this start alone.
  const emptyTray = jest.mocked(Notifications.dismissAllNotificationsAsync).mockClear();
  await restart();
  // The 401 counts as settled: a token that has run out needs no more ending, and the leaver is
  // forgotten.
  expect(heard()).toEqual([`${WITHDRAW} Bearer token-1`, `${LOGOUT} Bearer token-1`]);
  // With nobody signed in, the tray is emptied once the withdrawal has gone through.
  expect(emptyTray).toHaveBeenCalledTimes(1);
  expect(network.sentTo(WITHDRAW)[0]?.json).toEqual({ token: 'push-1' });
  await restart();
  expect(heard()).toEqual([]);
});

test('of two drivers who sign out without signal, the server hears of both', async () => {
  // A failed withdrawal stops the round at token-1, so at the second sign-out token-2 has to wait
  // behind it.
  network.answer(WITHDRAW, 'offline');
  await signOut();
  await signIn();
  await signOut();
  network.answer(WITHDRAW, { status: 204 });
  // The first logout succeeds and the second one fails, which leaves token-2 alone in the store
  // for the start after this.
  network.answer(LOGOUT, { status: 204 }, 'offline');
  await restart();
  expect(heard().slice(0, 3)).toEqual([
    `${WITHDRAW} Bearer token-1`,
    `${LOGOUT} Bearer token-1`,
    `${LOGOUT} Bearer token-2`,
  ]);
  network.answer(LOGOUT, { status: 204 });
  await restart();
  expect(heard()).toEqual([`${LOGOUT} Bearer token-2`]);
});

test('who signs in again before that keeps the new registration, and stays signed in', async () => {
  // The first two withdrawals fail, so token-1 is still kept when token-2 registers the same
  // push-1.
  network.answer(WITHDRAW, 'offline', 'offline', { status: 204 });
  network.answer(LOGOUT, { status: 401 });
  await signOut();
  await signIn();
  await registerPushToken();
  await restart();
  // Withdrawing push-1 for token-1 also hits the new registration, so it is renewed under token-2
  // before token-1 is ended. The 401 that follows belongs to token-1 and leaves the session of
  // token-2 alone.
  expect(heard()).toEqual([`${WITHDRAW} Bearer token-1`, `${REGISTER} Bearer token-2`, `${LOGOUT} Bearer token-1`]);
  expect(app.session().status).toBe('ready');
});

test('a token that the server refuses meanwhile keeps nobody from signing out later', async () => {
  network.answer(WITHDRAW, 'offline', 'offline', { status: 204 });
  await signOut();
  await signIn();
  await registerPushToken();
  // Hits the renewal for token-2 in the middle of the report about token-1, and ends the session
  // there. The sign-out further down has to complete all the same.
  network.answer(REGISTER, { status: 401 });
  await restart();
  await app.reaches('signed-out');
  await signIn();
  await signOut();
  expect(app.session().status).toBe('signed-out');
});

test('an account that could not be deleted gets its notifications again', async () => {
  network.answer('DELETE /api/v1/account', { status: 422 });
  await expect(app.run(({ deleteAccount }) => deleteAccount())).rejects.toMatchObject({ kind: 'validation' });
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  // Both carry token-1 and no logout is heard: the refused deletion leaves the user signed in.
  expect(heard()).toEqual([`${WITHDRAW} Bearer token-1`, `${REGISTER} Bearer token-1`]);
});

test('a sign-in that has failed opens nothing at the next start', async () => {
  await signOut();
  // The record can be read again from the second request on, so what keeps the next start signed
  // out is the missing token, not the network.
  network.answer('GET /api/v1/me', 'offline', meAnswer());
  await expect(signIn()).rejects.toMatchObject({ kind: 'network' });
  expect(readSecret('tarvelo.auth_token')).toBeNull();
  await restart();
  expect(app.statuses).toEqual(['signed-out']);
});
