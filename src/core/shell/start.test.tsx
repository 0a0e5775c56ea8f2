/*
 * Checks the start of the whole app: signing in and out, links that arrive at various moments, and
 * data left on the phone by an earlier run. The tests prepare the stored values and the server’s
 * answers first, then start the app and check the screen, the path or the requests. Several hold
 * back an answer or a link to fix the order of events, because what happens before the server has
 * named the user is the point.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import * as Linking from 'expo-linking';
import { router } from 'expo-router';
import * as patterns from 'expo-router/build/fork/getStateFromPath-forks';
import * as linking from 'expo-router/build/link/linking';
import { renderRouter } from 'expo-router/testing-library';
import { setActiveCompanyId, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { kv } from '@/platform/storage/kv';
import { deleteSecret, writeSecret } from '@/platform/storage/secrets';
import { driver, startApp, startSignedIn } from './app.testing';

const network = fakeNetwork();

// Stored values outlive a rendered app and would otherwise shape the start of the next test. The
// secret is not among the keys of `kv`, so it needs its own call.
afterEach(() => {
  for (const key of kv.keys()) kv.remove(key);
  deleteSecret('tarvelo.leavers');
});

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(field), text);
const press = (button: string) => fireEvent.press(screen.getByTestId(button));

test('a driver mistypes the password, signs in, sees Home and signs out', async () => {
  // Answers are used in turn: the first attempt gets the 401, the second the token.
  network.answer('POST /api/v1/auth/login', { status: 401 }, { body: { token: 'token-1' } });
  network.answer('GET /api/v1/me', { body: driver });

  startApp();
  await screen.findByTestId('signin-email');
  type('signin-email', 'driver@tarvelo.test');
  type('signin-password', 'wrong');
  press('signin-submit');
  await screen.findByText('Incorrect email or password.');

  type('signin-password', 'right');
  press('signin-submit');
  expect(await screen.findByTestId('home-user-name')).toHaveTextContent('Hello, Dana');

  press('header-account');
  press('log-out');
  const question = await screen.findByLabelText('Log out?');
  // Searched inside the dialog, since the menu’s own entry reads `Log out` too.
  fireEvent.press(within(question).getByRole('button', { name: 'Log out' }));
  await screen.findByTestId('signin-email');
  expect(screen.queryByTestId('home-user-name')).toBeNull();
  expect(network.sentTo('POST /api/v1/auth/logout')[0]?.headers.authorization).toBe('Bearer token-1');
});

test('a signed-in driver starts where the link leads, and goes back to Home from there', async () => {
  const app = await startSignedIn(network, { address: '/old-page/1' });
  await screen.findByText('Page not found');
  expect(app.getPathname()).toBe('/old-page/1');
  fireEvent.press(screen.getByTestId('not-found-back'));
  await screen.findByTestId('home-user-name');
});

// Each value is valid JSON of an unexpected shape, so parsing succeeds and trouble would come only
// when a field is read.
test.each<[string, () => void]>([
  ['a user’s record without companies', () => kv.set('tarvelo.kept_user', '{"owner":"x","user":{"id":1}}')],
  ['a last list of loads without its lists', () => kv.set('tarvelo.last_load_list', '{"active":null}')],
  ['an empty leaver', () => writeSecret('tarvelo.leavers', '[null]')],
])('what the phone has stored may hold %s: Home opens all the same', async (_, store) => {
  store();
  // Or it would go with what another account has left.
  kv.set('tarvelo.last_account', '1');
  network.answer('GET /api/v1/driver/loads', 'silent');
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

test('a driver’s loads are asked for before the server has said who is signed in, and only once', async () => {
  const LOADS = 'GET /api/v1/driver/loads';
  network.answer(LOADS, { body: { data: [] } });
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  screen.unmount();

  network.requests.length = 0;
  let tellWho = () => {};
  const who = new Promise<void>((resolve) => {
    tellWho = resolve;
  });
  network.answer('GET /api/v1/me', () => who.then(() => ({ body: driver })));
  startApp();
  // No `await` stands between the start and this check, so the request must go out during the
  // start itself, on the strength of what the first run has stored. `me` is still unanswered here.
  expect(network.sentTo(LOADS)).toHaveLength(1);
  tellWho();
  await screen.findByTestId('home-schedule');
  // Lets pending work finish, so that a second request would have shown itself by now.
  await act(async () => {});
  expect(network.sentTo(LOADS)).toHaveLength(1);
});

test.each([
  ['somebody signed out', '/i/abcd', false],
  ['a driver', '/old-page/1', true],
])('a link that the phone names late opens its screen for %s', async (_, link, isSignedIn) => {
  jest.spyOn(linking, 'getInitialURL').mockImplementation(() => Promise.resolve(link) as never);
  network.answer('GET /api/v1/me', { body: driver });
  if (isSignedIn) await setToken('token-1');
  // `null` leaves the address to the phone.
  const app = renderRouter('./src/screens', { initialUrl: null as never });
  // One second in ten steps; each `act` lets the app draw before the next timers run.
  for (let turn = 0; turn < 10; turn += 1) await act(() => jest.advanceTimersByTimeAsync(100));
  expect(app.getPathname()).toBe(link);
});

test('a link is opened that comes before the server has said who is signed in', async () => {
  const heard = jest.spyOn(Linking, 'addEventListener');
  const me = lateAnswer();
  network.answer('GET /api/v1/me', me.answer);
  await setToken('token-1');
  const app = startApp();
  act(() => {
    // The spy was set before the start, so it holds the listeners added since. The event goes to
    // all of them, as the test doesn’t know which one opens links.
    for (const [, hear] of heard.mock.calls) hear({ url: 'tarvelo://parking' } as never);
  });
  me.give({ body: driver });
  await screen.findByTestId('parking-drop');
  expect(app.getPathname()).toBe('/parking');
});

test('signed out, no link draws the work that the last driver has left on the phone', async () => {
  const read = jest.spyOn(kv, 'get');
  // Looks through all reads since the spy was set, so a screen that was drawn for a moment and
  // then replaced still counts.
  const hasReadPin = () => read.mock.calls.some(([key]) => key === 'tarvelo.parking');
  const app = startApp('/parking');
  await screen.findByTestId('signin-email');
  expect(hasReadPin()).toBe(false);

  act(() => router.push('/parking'));
  await screen.findByTestId('signin-email');
  expect(app.getPathname()).toBe('/sign-in');
  expect(hasReadPin()).toBe(false);
});

test('the patterns of all screens are made once, not at every tap', async () => {
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  const open = (address: '/parking' | '/queue') => act(() => router.push(address));
  open('/parking');
  act(() => router.back());
  // Set only after `/parking` has been opened once, so the first making of the patterns isn’t
  // counted.
  const make = jest.spyOn(patterns, 'createConfig');
  open('/queue');
  open('/parking');
  expect(make).not.toHaveBeenCalled();
});

test.each([
  ['gained a company', null, driver.data.memberships, 'company-1'],
  ['lost the company', 'company-1', [], undefined],
])('at the start after the driver has %s, the loads are those of now', async (_, before, memberships, now) => {
  network.answer('GET /api/v1/me', { body: { data: { ...driver.data, memberships } } });
  network.answer('GET /api/v1/driver/loads', async ({ headers }) => {
    const company = headers['x-company-id'];
    // The delay keeps an answer for the old company on its way while `me` already names the new
    // one; that late answer must not end up on the screen.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    const load = { ulid: 'L', load_number: `N-${company}`, status: 'in_transit', stops: [], documents: [] };
    return { body: { data: [load], meta: { current_page: 1, last_page: 1 } } };
  });
  setToken('token-1');
  setActiveCompanyId(before);
  startApp();
  await screen.findByTestId('home-user-name');
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(screen.queryAllByText(new RegExp(`N-${now}`))).not.toEqual([]);
  // A request without a company gets the load `N-undefined`, hence `null` is turned into
  // `undefined`. In the first row `N-company-1` must show and `N-undefined` must not; in the
  // second it is the other way round.
  expect(screen.queryByText(new RegExp(`N-${before ?? undefined}`))).toBeNull();
});
