/*
 * Opens the app signed in and checks whether a refused list reads as empty or as a failure with
 * "Retry". That depends on whether the user has a company, and on what the server answered before
 * the refusal. The tests change the answers while the app is open, then move the clock, the screen
 * or the foreground so that the lists are asked for again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();
const goTo = fakeForeground();

const membership = { ...driver.data.memberships[0], role: 'dispatcher' };
const people = { 'drives for no company': [], 'is a dispatcher': [membership] };

test.each<[keyof typeof people, path: string, record: string, button: string | null, none: string]>([
  ['drives for no company', '/chats', 'chats', null, 'No conversations yet'],
  ['drives for no company', '/chats', 'chat-contacts', 'chats-new', 'No contacts yet'],
  ['drives for no company', '/loads', 'loads', null, 'No completed or canceled trips this week'],
  ['is a dispatcher', '/chats', 'chats', null, 'No conversations yet'],
  ['is a dispatcher', '/chats', 'chat-contacts', 'chats-new', 'No contacts yet'],
])('somebody who %s opens %s while the server refuses the %s', async (who, address, record, button, none) => {
  // Only the list under test is refused. The others answer with nothing in them, so a "Retry"
  // can't come from them.
  for (const path of ['chats', 'chat-contacts', 'loads'])
    network.answer(`GET /api/v1/driver/${path}`, path === record ? { status: 403 } : { body: { data: [] } });
  kv.set('tarvelo.onboarding_seen', '1');
  const memberships = people[who] as never[];
  await startSignedIn(network, { address, me: { data: { ...driver.data, memberships } } });
  if (button) fireEvent.press(await screen.findByTestId(button));
  // A dispatcher has a company, so the refusal is a failure to them; for somebody without one it
  // means that there is nothing to show. The other text must stay away in both cases.
  const [shown, hidden] = who === 'is a dispatcher' ? ['Retry', none] : [none, 'Retry'];
  await screen.findByText(shown);
  // The next reads are refused, too.
  await act(() => jest.advanceTimersByTimeAsync(90_000));
  screen.getByText(shown);
  expect(screen.queryByText(hidden)).toBeNull();
});

test('a refusal after an answer is a gateway’s, and hides no loads of somebody who drives for no company', async () => {
  const load = { ulid: 'L1', load_number: 'L1', status: 'delivered', rate_cents: 142_000 };
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  network.answer('GET /api/v1/driver/loads', { body: { data: [load], next_cursor: null } });
  kv.set('tarvelo.onboarding_seen', '1');
  await startSignedIn(network, { address: '/loads', me: { data: { ...driver.data, memberships: [] as never[] } } });
  await screen.findByTestId('load-L1');

  // The server has already given this user loads without a company, so a refusal can no longer
  // mean that there are none.
  network.answer('GET /api/v1/driver/loads', { status: 404 });
  // Leaving the screen for a minute and coming back makes the list be asked for again while the
  // 404 stands.
  act(() => router.navigate('/home'));
  await wait(61_000);
  act(() => router.navigate('/loads'));
  await wait(180_000);
  network.answer('GET /api/v1/driver/loads', { body: { data: [load], next_cursor: null } });
  // Also the check that the failure is shown: getByText throws when there is no "Retry".
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByTestId('load-L1');
});

test('whoever loses the company is refused its chats for good, and reads no failure', async () => {
  network.answer('GET /api/v1/driver/chats', { body: { data: [] } });
  kv.set('tarvelo.onboarding_seen', '1');
  await startSignedIn(network, { address: '/chats' });
  await screen.findByText('No conversations yet');
  // Membership and access go together here. The empty answer from before was given to a member, so
  // it doesn't turn the later 403 into a failure.
  network.answer('GET /api/v1/me', { body: { data: { ...driver.data, memberships: [] } } });
  network.answer('GET /api/v1/driver/chats', { status: 403, body: { message: 'You need a company.' } });
  await act(() => jest.advanceTimersByTimeAsync(400_000));
  await goTo('background');
  await goTo('active');
  await act(() => jest.advanceTimersByTimeAsync(400_000));
  screen.getByText('No conversations yet');
  expect(screen.queryByText('Retry')).toBeNull();
});

test('a gateway hides no loads either of somebody who has left the company and still gets them', async () => {
  const loads = { body: { data: [{ ulid: 'L1', load_number: 'L1', status: 'delivered', rate_cents: 142_000 }] } };
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  network.answer('GET /api/v1/driver/loads', loads);
  kv.set('tarvelo.onboarding_seen', '1');
  await startSignedIn(network, { address: '/loads' });
  await screen.findByTestId('load-L1');
  network.answer('GET /api/v1/me', { body: { data: { ...driver.data, memberships: [] } } });
  // The loads still answer during this wait and the return to the foreground, so the app gets them
  // after the company is gone.
  await wait(400_000);
  await goTo('background');
  await goTo('active');
  await wait(10_000);
  // The refusal starts only now. Set earlier, together with the lost membership, it would be the
  // case of the chats above.
  network.answer('GET /api/v1/driver/loads', { status: 404 });
  act(() => router.navigate('/home'));
  await wait(61_000);
  act(() => router.navigate('/loads'));
  await wait(180_000);
  // Throws unless the failure is shown, which is the whole check.
  screen.getByText('Retry');
});
