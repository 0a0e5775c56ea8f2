/*
 * Checks what stays open, typed or asked when the session, the user or the company changes under a
 * running app. The tests open screens and dialogs, change what the fake server says, and make the
 * app ask again, by a notification or by a return from the background. Then they look at the path,
 * the typed text, the dialogs or the company header of the next request. The new answer has to be
 * set before the app returns, as the return is what fetches it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { type Href, router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { kv } from '@/platform/storage/kv';
import { askDialog, dropDialogs, showDialog } from '@/platform/ui/dialogs';
import { driver, startSignedIn } from './app.testing';
import { fakeForeground } from './foreground.testing';

const network = fakeNetwork();
const goTo = fakeForeground();
const phone = jest.mocked(Notifications);

const WORDS = 'Fuel cards change on Monday';
const BADGES = 'GET /api/v1/me/badges';

const member = (ulid: string) => ({ status: 'active', role: 'owner', company: { ulid, name: ulid } });
/**
 * The changes replace whole fields of `driver.data`: a `memberships` given here takes the place of
 * the old list and is not merged with it.
 */
const person = (changes: object) => ({ data: { ...driver.data, ...changes } }) as typeof driver;

const open = (address: string) => act(async () => router.push(address as Href));
const type = async (field: string, text: string) => fireEvent.changeText(await screen.findByTestId(field), text);
/**
 * Screens covered by others can stay mounted but hidden; without `includeHiddenElements` a text
 * that is merely covered would pass for lost.
 */
const isTyped = () => screen.queryByDisplayValue(WORDS, { includeHiddenElements: true }) !== null;

/** A phone tells each notification from the others by its date. */
let date = 0;
type Handler = (event: never) => void;
/**
 * One listener gets the notification itself, the other a response with the notification inside.
 * The object built here has both shapes, so it serves either handler.
 */
function tell(handler: Handler | undefined, data: object) {
  const notification = { date: ++date, request: { content: { data } } };
  return act(async () => handler?.({ ...notification, notification } as never));
}

/** The server no longer takes the token. */
async function endSession() {
  network.answer(BADGES, { status: 401 });
  // The arriving notification makes the app ask for the badges, and the 401 ends the session. The
  // answer goes back to 404 afterwards, or the next sign-in would meet the same 401.
  await tell(phone.addNotificationReceivedListener.mock.lastCall?.[0], {});
  network.answer(BADGES, { status: 404 });
}

async function signIn(me: object) {
  network.answer('POST /api/v1/auth/login', { body: { token: 'token-2' } });
  network.answer('GET /api/v1/me', { body: me });
  await type('signin-email', 'next@tarvelo.test');
  await type('signin-password', 'right');
  fireEvent.press(screen.getByTestId('signin-submit'));
  await screen.findByTestId('home-user-name');
}

beforeEach(() => {
  dropDialogs();
  kv.set('tarvelo.onboarding_seen', '1');
  network.answer(BADGES, { status: 404 });
});

test.each([
  ['another company', [member('two')], false, 'two'],
  ['no company', [], true, undefined],
  ['a second company, but still works for the first', [member('one'), member('two')], true, 'one'],
])('on another device the owner gets %s', async (_, memberships, stays, company) => {
  // Stays the same even where the membership of `one` is gone, so the memberships decide: in the
  // first row the header ends as `two`.
  const current_company = { ulid: 'one' };
  const app = await startSignedIn(network, { me: person({ memberships: [member('one')], current_company }) });
  await screen.findByTestId('tab-home');
  await open('/office/announce');
  await type('announce-title', 'Fuel');
  await type('announce-body', WORDS);
  fireEvent.press(screen.getByTestId('announce-send'));
  const isAsked = () => screen.queryByLabelText('Send to all drivers?') !== null;
  expect(isAsked()).toBe(true);
  network.answer('GET /api/v1/me', { body: person({ memberships, current_company }) });
  await goTo('background');
  // 301 seconds, just over five minutes, is long enough away for the return to read `me` again.
  await act(() => jest.advanceTimersByTimeAsync(301_000));
  await goTo('active');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([isTyped(), isAsked(), app.getPathname()]).toEqual([stays, stays, stays ? '/office/announce' : '/home']);
  const said = screen.queryByLabelText(`You now work for ${company}`);
  expect(said !== null).toBe(!stays);
  // Drops the earlier requests, so that index 0 below is the first one sent after the change.
  network.requests.length = 0;
  await goTo('background');
  await goTo('active');
  await waitFor(() => expect(network.sentTo(BADGES)[0]?.headers['x-company-id']).toBe(company));
});

test('behind an invite that outlives the session nothing of the last driver’s is left', async () => {
  const app = await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await open('/office/announce');
  await type('announce-body', WORDS);
  await open('/i/abcd');
  await endSession();
  await screen.findByTestId('landing-sign-in');
  // The invite itself stays open, but the screens under it are gone, the half-written announcement
  // with them, so there is nothing to go back to.
  expect([isTyped(), app.getPathname(), router.canGoBack()]).toEqual([false, '/i/abcd', false]);
  fireEvent.press(screen.getByTestId('landing-sign-in'));
  await signIn(person({ id: 2 }));
  expect([isTyped(), app.getPathname(), router.canGoBack()]).toEqual([false, '/home', false]);
});

test.each([
  ['the same driver', 1, '/loads/L1'],
  ['nobody else', 2, '/home'],
])('a notification that is tapped while nobody is signed in opens for %s', async (_, id, path) => {
  const app = await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await endSession();
  await screen.findByTestId('signin-email');
  // The tap comes with nobody signed in, so its target has to wait for the sign-in. It is then
  // opened for id 1, while id 2 lands on Home.
  await tell(phone.addNotificationResponseReceivedListener.mock.lastCall?.[0], { type: 'load_updated', ulid: 'L1' });
  await signIn(person({ id }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(app.getPathname()).toBe(path);
});

test('a company driver who has never seen the first questions keeps a half-typed post when the company is lost', async () => {
  kv.remove('tarvelo.onboarding_seen');
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await open('/forum/compose');
  await type('compose-body', WORDS);
  network.answer('GET /api/v1/me', { body: person({ memberships: [] }) });
  await goTo('background');
  await act(() => jest.advanceTimersByTimeAsync(301_000));
  await goTo('active');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isTyped()).toBe(true);
});

test('under another company questions are over, and what was said stays until it is read', async () => {
  await startSignedIn(network, { me: person({ memberships: [member('one')] }) });
  await screen.findByTestId('tab-home');
  const answer = askDialog({ title: 'Send?', buttons: [{ text: 'No', style: 'cancel' }, { text: 'Send' }] });
  const buttons = [{ text: 'Done' }, { text: 'Revoke' }];
  showDialog({ title: 'Your link works for 15 minutes.', buttons, onLeave: () => {} });
  network.answer('GET /api/v1/me', { body: person({ memberships: [member('two')] }) });
  await goTo('background');
  await act(() => jest.advanceTimersByTimeAsync(301_000));
  await goTo('active');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // The question closes with the change of company and its promise gives `null`. Were it left
  // open, this `await` would hang until the test times out.
  expect(await answer).toBeNull();
  expect(screen.getByText('Your link works for 15 minutes.')).toBeOnTheScreen();
});

test('the question about a pickup of the last company is not answered under the next one', async () => {
  // Arrived but not departed, and with no documents on the load: the step to depart then asks
  // about the missing BOL.
  const stop = { sequence: 1, type: 'pickup', city: 'Reno', state: 'NV', arrived_at: '2026-01-01T10:00:00Z' };
  const load = { ulid: 'L', load_number: 'N-L', status: 'dispatched', next_action: 'depart_stop_1', documents: [] };
  network.answer('GET /api/v1/driver/loads/L', { body: { ...load, stops: [stop] } });
  await startSignedIn(network, { address: '/loads/L' });
  const swipe = await screen.findByTestId('next-action');
  // The accessibility action takes the place of the swipe, so no gesture has to be imitated.
  fireEvent(swipe, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  await screen.findByText('Leave without BOL');
  network.answer('GET /api/v1/me', { body: person({ memberships: [member('company-2')] }) });
  await goTo('background');
  await act(() => jest.advanceTimersByTimeAsync(301_000));
  await goTo('active');
  await waitFor(() => expect(screen.queryByText('Leave without BOL')).toBeNull());
});
