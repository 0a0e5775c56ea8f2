/*
 * Runs the whole app against a faked network, a faked foreground state and a mocked
 * expo-notifications, and checks what pushes do to it. The tests play the system's part: they hand
 * notifications and taps to the listeners that the app registered, or set the response that it
 * finds at its start. They then look at the path, the requests sent, the rows and the number on
 * the icon. The answers set before each test describe three unread notifications and one that is
 * read.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { router } from 'expo-router';
import { Modal } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startApp, startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { device } from '@/platform/device/device';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();
const goTo = fakeForeground();
const phone = jest.mocked(Notifications);
const setNumber = jest.fn(async (_number: number) => {});
// The app passes the icon's number to this native module, so the tests can read each number from
// the mock's calls.
Object.assign(globalThis.expo.modules, { IconNumber: { setNumber } });

type Data = Record<string, string>;
/**
 * Counts up, so each notification that is built gets a date of its own.
 */
let date = 0;
const notification = (data: Data) =>
  ({ date: ++date, request: { content: { data } } }) as unknown as Notifications.Notification;
const response = (data: Data) => ({ notification: notification(data) }) as Notifications.NotificationResponse;
/**
 * Calls the listener that was registered last, which after a second start is the new app's.
 * Without a registered listener nothing happens, so the app must have started first.
 */
const receive = (data: Data) =>
  act(async () => phone.addNotificationReceivedListener.mock.lastCall?.[0](notification(data)));
/**
 * Works like receive, but for a tap on the notification.
 */
const tap = (data: Data) =>
  act(async () => phone.addNotificationResponseReceivedListener.mock.lastCall?.[0](response(data)));

const at = '2026-03-01T10:00:00Z';
/**
 * Unread unless a time is given. The type is copied from the data, so the two agree.
 */
const notice = (ulid: string, data: Data, read_at: string | null = null) => ({
  ulid,
  data,
  read_at,
  type: data.type,
  title: `About ${ulid}`,
  body: '',
  created_at: at,
});
const badges = (app_badge: number) => ({
  body: { app_badge, notifications: {}, account: { attention: false, profile_missing: [] } },
});
const LIST = 'GET /api/v1/me/notifications';
const BADGES = 'GET /api/v1/me/badges';

beforeEach(() => {
  // Forgets the recorded calls but keeps the return values that were set, so a test that sets a
  // lasting one has to take it back.
  jest.clearAllMocks();
  network.answer(BADGES, badges(3));
  network.answer(LIST, {
    body: {
      data: [
        notice('N1', { type: 'load_assigned', ulid: 'L1' }),
        notice('N2', { type: 'load_updated', ulid: 'L1' }),
        notice('N3', { type: 'broadcast' }),
        notice('N4', { type: 'load_assigned', ulid: 'L1' }, at),
      ],
    },
  });
  // N4 is read from the start, so no answer is set up for marking it.
  for (const ulid of ['N1', 'N2', 'N3']) network.answer(`POST /api/v1/me/notifications/${ulid}/read`, { status: 204 });
});

test('the notification that opened the app leads to its screen once somebody is signed in, with a way back', async () => {
  // Set before the start, because this is the response that the app finds when it opens.
  phone.getLastNotificationResponse.mockReturnValueOnce(response({ type: 'statement_ready', ulid: 'S1' }));
  network.answer('POST /api/v1/auth/login', { body: { token: 'token-1' } });
  network.answer('GET /api/v1/me', { body: driver });
  const app = startApp();
  fireEvent.changeText(await screen.findByTestId('signin-email'), 'driver@tarvelo.test');
  // Nobody is signed in yet, so the tap has to wait and must not replace the sign-in screen.
  expect(app.getPathname()).toBe('/sign-in');
  fireEvent.changeText(screen.getByTestId('signin-password'), 'right');
  fireEvent.press(screen.getByTestId('signin-submit'));
  await waitFor(() => expect(app.getPathname()).toBe('/statements/S1'));
  // Going back reaches home, which shows that the statement was opened on top of it.
  act(() => router.back());
  expect(app.getPathname()).toBe('/home');
});

test('a tap is followed once: not after the next sign-in, nor when Android brings back the app that it opened', async () => {
  // Unlike a value given once, this same response, with the same date, is returned at every later
  // start in this test.
  phone.getLastNotificationResponse.mockReturnValue(response({ type: 'statement_ready', ulid: 'S1' }));
  const app = await startSignedIn(network);
  await waitFor(() => expect(app.getPathname()).toBe('/statements/S1'));
  // The notification received next makes the app ask for its badges. The 401 ends the session, and
  // the second answer serves the sign-in that follows.
  network.answer(BADGES, { status: 401 }, badges(0));
  await receive({});
  fireEvent.changeText(await screen.findByTestId('signin-email'), 'driver@tarvelo.test');
  fireEvent.changeText(screen.getByTestId('signin-password'), 'right');
  network.answer('POST /api/v1/auth/login', { body: { token: 'token-2' } });
  fireEvent.press(screen.getByTestId('signin-submit'));
  await screen.findByTestId('home-user-name');
  // Gives a navigation that shouldn't happen the time to happen; checking at once could pass too
  // early.
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(app.getPathname()).toBe('/home');

  // What the app keeps outside its components survives the unmount, as when Android brings back an
  // app whose process still runs.
  app.unmount();
  const later = await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(later.getPathname()).toBe('/home');
  // The reset before each test doesn't undo this value, and later tests would start with a tap.
  phone.getLastNotificationResponse.mockReturnValue(null);
});

test('taps open their screen, several about one load only once, and what has none opens nothing', async () => {
  const app = await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await tap({ type: 'broadcast' });
  expect(app.getPathname()).toBe('/home');
  await tap({ type: 'load_updated', ulid: 'L1' });
  await waitFor(() => expect(app.getPathname()).toBe('/loads/L1'));
  // The load is already open, so neither tap may add another screen. A single step back to home
  // proves it; a second copy would leave the path at the load.
  for (const type of ['load_updated', 'trip_reminder']) {
    await tap({ type, ulid: 'L1' });
    await act(() => jest.advanceTimersByTimeAsync(100));
  }
  await act(async () => router.back());
  expect(app.getPathname()).toBe('/home');
});

test('a tap on what arrived in the background shows it on a tab that was open all along', async () => {
  const APPROVALS = 'GET /api/v1/office/approvals';
  // The approvals belong to the office, so the membership is turned into an owner's.
  const memberships = driver.data.memberships.map((member) => ({ ...member, role: 'owner' }));
  kv.set('tarvelo.onboarding_seen', '1');
  network.answer(APPROVALS, { body: { expenses: [], advances: [] } });
  await startSignedIn(network, { address: '/activity', me: { data: { ...driver.data, memberships } } });
  // The tab has loaded once. It stays open from here on, so no new screen can bring about the
  // second request expected below.
  await waitFor(() => expect(network.sentTo(APPROVALS)).toHaveLength(1));
  await goTo('background');
  await goTo('active');
  await tap({ type: 'approval_requested' });
  await waitFor(() => expect(network.sentTo(APPROVALS)).toHaveLength(2));
});

test('what concerns the office opens in the office view, from the tray as from the list', async () => {
  // With both roles the user has a driver's view and an office view, so the app has to pick the
  // right one for the notification.
  const memberships = driver.data.memberships.map((member) => ({ ...member, roles: ['driver', 'owner'] }));
  const office = { type: 'accident_reported' };
  network.answer(LIST, { body: { data: [notice('N1', office)] } });
  const app = await startSignedIn(network, {
    address: '/notifications',
    me: { data: { ...driver.data, memberships } },
  });
  await act(async () => fireEvent.press(await screen.findByTestId('notification-N1')));
  expect(app.getPathname()).toBe('/home');
  expect(kv.get('tarvelo.view')).toBe('office');
  // The chosen view is stored and would outlast the unmount; without this the second half would
  // start in the office view already.
  kv.remove('tarvelo.view');

  app.unmount();
  await startSignedIn(network, { me: { data: { ...driver.data, memberships } } });
  await screen.findByTestId('home-user-name');
  await tap({ type: 'approval_requested' });
  await waitFor(() => expect(screen.getByTestId('tab-activity')).toHaveTextContent('Approvals'));
  expect(screen.getByTestId('tab-activity')).toBeSelected();
  kv.remove('tarvelo.view');
});

test('the list, its dots and the icon follow what is read, received and come back to', async () => {
  const app = await startSignedIn(network, { address: '/notifications' });
  await screen.findByTestId('notification-N1-unread');
  expect(setNumber).toHaveBeenLastCalledWith(3);

  // A tap marks one; the screen that it opens has been read about altogether.
  network.answer(BADGES, badges(-1));
  await act(async () => fireEvent.press(screen.getByTestId('notification-N1')));
  // The server's count of -1 must reach the icon as 0.
  await waitFor(() => expect(setNumber).toHaveBeenLastCalledWith(0));
  expect(app.getPathname()).toBe('/loads/L1');
  // The paths end in the ulid and "read", so the ulid is the second part from the end.
  const sent = network.requests.filter(({ method }) => method === 'POST').map(({ path }) => path.split('/').at(-2));
  // N1 was pressed, and N2 is about the same load, whose screen is now open. N3 is about something
  // else, and N4 was read before.
  expect(sent).toEqual(['N1', 'N2']);

  act(() => router.back());
  expect(screen.queryByTestId('notification-N2-unread')).toBeNull();
  expect(screen.getByTestId('notification-N3-unread')).toBeTruthy();

  // Empties the record, so the counts below start from zero. They add up: one request each for the
  // notification received, and a second one for coming back to the app.
  network.requests.length = 0;
  const asked = () => [BADGES, LIST].map((route) => network.sentTo(route).length);
  await receive({ type: 'load_updated' });
  await waitFor(() => expect(asked()).toEqual([1, 1]));
  await goTo('background');
  await goTo('active');
  await waitFor(() => expect(asked()).toEqual([2, 2]));
});

test('"mark all read" takes back what the server refuses, and clears the badges with what it takes', async () => {
  await startSignedIn(network, { address: '/notifications' });
  await screen.findByTestId('notification-N1-unread');
  let refuse = () => {};
  // The promise runs its function at once, so refuse is already the real one when it is called
  // below. Holding the answer back leaves time to see the list as it looks before the server has
  // replied.
  const refused = new Promise<void>((resolve) => {
    refuse = resolve;
  });
  network.answer('POST /api/v1/me/notifications/read-all', () => refused.then(() => ({ status: 422 })));
  fireEvent.press(await screen.findByTestId('mark-all-read'));
  await waitFor(() => expect(screen.queryByTestId('mark-all-read')).toBeNull());
  // The dots go before the server has answered, so these lines check the optimistic state.
  expect(screen.queryAllByTestId(/-unread$/)).toEqual([]);
  refuse();
  await screen.findByTestId('mark-all-read');
  // N1, N2 and N3 are unread again, while N4, which was read before, stays read.
  expect(screen.queryAllByTestId(/-unread$/)).toHaveLength(3);

  network.answer('POST /api/v1/me/notifications/read-all', { status: 204 });
  network.answer(BADGES, badges(0));
  fireEvent.press(screen.getByTestId('mark-all-read'));
  await waitFor(() => expect(setNumber).toHaveBeenLastCalledWith(0));
});

test('where the server can’t reach a company driver, the phone reminds of the trips by itself', async () => {
  // Five hours ahead, 18,000,000 ms, so that the trip still lies in the future when its reminder
  // is planned.
  const scheduled_at = new Date(Date.now() + 5 * 3_600_000).toISOString();
  const load = { ulid: 'L1', load_number: '77', status: 'dispatched', origin: { city: 'Dallas', scheduled_at } };
  network.answer('GET /api/v1/driver/loads', { body: { data: [load], next_cursor: null } });
  await startSignedIn(network);
  // The identifier carries the load's ulid, which ties the reminder to this load.
  const reminder = expect.objectContaining({ identifier: 'trip-reminder-L1' });
  await waitFor(() => expect(phone.scheduleNotificationAsync).toHaveBeenCalledWith(reminder));
});

test('signing out takes the trip reminders, the number on the icon and what the tray shows along', async () => {
  // Only the first is a trip reminder. The sign-out must tell them apart by identifier and leave
  // the parking one scheduled.
  const reminders = ['trip-reminder-T1', 'parking-1'].map((identifier) => ({ identifier }));
  phone.getAllScheduledNotificationsAsync.mockResolvedValue(reminders as Notifications.NotificationRequest[]);
  await startSignedIn(network);
  await waitFor(() => expect(setNumber).toHaveBeenLastCalledWith(3));
  // Makes sure that the dismissal found at the end comes from the sign-out and not from the start.
  expect(phone.dismissAllNotificationsAsync).not.toHaveBeenCalled();
  // The server no longer takes the token.
  network.answer(BADGES, { status: 401 });
  await receive({});
  await screen.findByTestId('signin-email');
  expect(phone.cancelScheduledNotificationAsync.mock.calls).toEqual([['trip-reminder-T1']]);
  expect(setNumber).toHaveBeenLastCalledWith(0);
  expect(phone.dismissAllNotificationsAsync).toHaveBeenCalled();
});

test('a start with nothing unread takes away the number that the last run left on the icon', async () => {
  network.answer(BADGES, badges(0));
  await startSignedIn(network);
  // Compares all calls, so the 0 must be sent exactly once, and no other number before or after
  // it.
  await waitFor(() => expect(setNumber.mock.calls).toEqual([[0]]));
});

test('a token that the start could not get is registered later, in place of the phone’s reminders, until the sign-out', async () => {
  const [REGISTER, WITHDRAW] = ['POST /api/v1/device-tokens', 'DELETE /api/v1/device-tokens'];
  for (const route of [REGISTER, WITHDRAW, 'POST /api/v1/auth/logout']) network.answer(route, { status: 204 });
  // The app must take itself to be on a real phone here, so that it asks for a push token.
  const physical = jest.replaceProperty(device, 'isPhysical', true);
  await startSignedIn(network, { address: '/more' });
  await waitFor(() => expect(phone.getExpoPushTokenAsync).toHaveBeenCalledTimes(1));

  const reminder = { identifier: 'trip-reminder-T2' } as Notifications.NotificationRequest;
  phone.getAllScheduledNotificationsAsync.mockResolvedValue([reminder]);
  // Applies to the next request for a token only; the one at the start has already been counted
  // above.
  phone.getExpoPushTokenAsync.mockResolvedValueOnce({ type: 'expo', data: 'push-1' });
  // Comes back twice, yet only one registration may be sent: once the token is registered, the
  // second return must not repeat it.
  for (const state of ['background', 'active', 'background', 'active'] as const) await goTo(state);
  await waitFor(() => expect(phone.cancelScheduledNotificationAsync).toHaveBeenCalledWith(reminder.identifier));
  expect(network.sentTo(REGISTER)).toHaveLength(1);

  fireEvent.press(screen.getByText('Log out'));
  // The menu's row and the dialog's button have the same text, so the second press is looked up
  // inside the modal.
  fireEvent.press(within(screen.UNSAFE_getByType(Modal)).getByText('Log out'));
  await screen.findByTestId('signin-email');
  // The withdrawal must carry the session's own token, so it has to be sent before the sign-out
  // drops that token.
  expect(network.sentTo(WITHDRAW)).toMatchObject([
    { json: { token: 'push-1' }, headers: { authorization: 'Bearer token-1' } },
  ]);
  // Clearing the mocks doesn't bring a replaced property back, so it is restored by hand.
  physical.restore();
});
