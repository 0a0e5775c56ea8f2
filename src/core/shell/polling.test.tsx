/*
 * Checks when the app asks the server again: at intervals while it is looked at, on return from
 * the background, and when a tab is opened. A fake network answers and records the requests, fake
 * timers stand in for the hours, and most checks compare how many requests a path got. Answers are
 * set before the app is started, since its first reads go out then. The last test looks at the
 * drawn times instead of the requests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { crossInto, startIn } from '@/kit/format/clock.testing';
import { startSignedIn } from './app.testing';
import { fakeForeground } from './foreground.testing';

const network = fakeNetwork();
const goTo = fakeForeground();

/**
 * Takes seconds, so `pass(120)` moves the fake clock by 120,000 ms. The wrapping `act` lets
 * answers that arrive meanwhile reach the screen before the next check.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** How often each count behind the tabs was asked for, since the last look. */
function asked() {
  const sent = (path: string) => network.sentTo(`GET /api/v1/${path}`).length;
  const counts = { badges: sent('me/badges'), chats: sent('driver/chats'), market: sent('marketplace/chats') };
  // Emptied in place, so a call counts only what was sent after the call before it.
  network.requests.length = 0;
  return counts;
}

test('the counts are asked for at their intervals, however many places show them, and never in the background', async () => {
  jest.useFakeTimers();
  network.answer('GET /api/v1/driver/chats', { body: { data: [] } });
  network.answer('GET /api/v1/marketplace/chats', { body: { data: [], unread: 0 } });
  const account = { attention: false, profile_missing: [], documents_missing: [], documents_expired: [] };
  network.answer('GET /api/v1/me/badges', { body: { app_badge: 0, notifications: {}, account } });

  await startSignedIn(network, { address: '/market' });
  await screen.findByTestId('tab-home');
  await pass(1);
  expect(asked()).toEqual({ badges: 1, chats: 1, market: 1 });
  await pass(120);
  // Six requests in 120 seconds make one every 20 seconds for either kind of chat, while the
  // badges come round just once. A second place with a timer of its own would raise these numbers.
  expect(asked()).toEqual({ badges: 1, chats: 6, market: 6 });

  await goTo('background');
  await pass(600);
  expect(asked()).toEqual({ badges: 0, chats: 0, market: 0 });

  await goTo('active');
  await pass(1);
  expect(asked().badges).toBe(1);
});

test('after hours in a pocket the open tab is read again at once, and a hidden one when it is opened', async () => {
  jest.useFakeTimers();
  const READS = ['driver/announcements', 'driver/drug-tests', 'marketplace/recommended'];
  for (const path of READS) network.answer(`GET /api/v1/${path}`, { body: { data: [] } });
  const sent = () => READS.map((path) => network.sentTo(`GET /api/v1/${path}`).length);
  const open = async (tab: string) => {
    fireEvent.press(await screen.findByTestId(`tab-${tab}`));
    await pass(1);
  };
  await startSignedIn(network);
  await open('market');
  await open('home');
  expect(sent()).toEqual([1, 1, 1]);

  await goTo('background');
  await pass(3 * 3600);
  await goTo('active');
  await pass(1);
  // In the order of `READS`: Home is open and reads its two paths again, while the third belongs
  // to the hidden Market and waits until that tab is pressed.
  expect(sent()).toEqual([2, 2, 1]);
  await open('market');
  await open('home');
  expect(sent()).toEqual([2, 2, 2]);
});

test('Home, left open overnight, reads its records again in the morning', async () => {
  jest.useFakeTimers();
  const WORK = ['driver/loads', 'driver/announcements', 'driver/drug-tests', 'driver/equipment', 'driver/dvirs'];
  const TALK = ['community/forum/topics', 'community/forum/posts', 'community/reviews/recent'];
  const READS = [...WORK, ...TALK].map((path) => `GET /api/v1/${path}`);
  for (const route of READS) network.answer(route, { body: { data: [] } });
  // Lists the routes that were not asked for, so a failure names them; an empty list means each
  // was asked for at least once.
  const unread = () => READS.filter((route) => network.sentTo(route).length === 0);
  await startSignedIn(network);
  await screen.findByTestId('tab-home');
  await pass(10);
  expect(unread()).toEqual([]);
  await goTo('background');
  await pass(9 * 3600);
  // Without this the requests of the evening would satisfy the check below.
  network.requests.length = 0;
  await goTo('active');
  await pass(10);
  expect(unread()).toEqual([]);
});

test('a tab that is opened again reads what has aged, and the week’s sum in any case', async () => {
  jest.useFakeTimers();
  network.answer('GET /api/v1/driver/loads', { body: { data: [] } });
  network.answer('GET /api/v1/personal/insights/current-week', { body: { gross_cents: 1 } });
  network.answer('GET /api/v1/driver/announcements', { body: { data: [] } });
  const sent = () =>
    ['personal/insights/current-week', 'driver/announcements'].map(
      (path) => network.sentTo(`GET /api/v1/${path}`).length,
    );
  const away = async (seconds: number) => {
    fireEvent.press(await screen.findByTestId('tab-market'));
    await pass(seconds);
    fireEvent.press(screen.getByTestId('tab-home'));
    await pass(1);
  };
  await startSignedIn(network);
  await screen.findByTestId('live-earnings');
  await pass(1);
  expect(sent()).toEqual([1, 1]);
  await away(5);
  // Five seconds away leave the announcements fresh, so only the week’s sum goes from 1 to 2;
  // after 600 seconds more both go up.
  expect(sent()).toEqual([2, 1]);
  await away(600);
  expect(sent()).toEqual([3, 2]);
});

test('beyond a time-zone border the open tab shows the times there, once the app is looked at', async () => {
  startIn('America/Chicago');
  const origin = { city: 'Gary', scheduled_at: '2026-03-02T08:00:00Z' };
  const load = { ulid: '1', status: 'in_transit', origin, destination: null };
  network.answer('GET /api/v1/driver/loads', { body: { data: [load] } });
  await startSignedIn(network);
  // 08:00 UTC is 2:00 in Chicago (UTC-6) and 1:00 in Denver (UTC-7). `\s` also takes the narrow
  // no-break space that some engines put before AM.
  await screen.findByText(/2:00\sAM\sCST/);
  crossInto('America/Denver');
  await goTo('background');
  await goTo('active');
  await screen.findByText(/1:00\sAM\sMST/);
});
