/*
 * Runs the app against a fake network and walks through whole journeys: signing in and up,
 * verifying, recovering a password, choosing a company and waiting for approval. A test queues the
 * answers of a route, presses and types by test ID, and then checks the path, the texts and the
 * bodies that were sent. Where a route has several answers, they are used in the order of the
 * requests, so the order of the steps in a test matters.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { fakeNetwork } from '@/core/api/network.testing';
import { getPendingInviteCode, savePendingInviteCode } from '@/core/session/signIn/inviteCode';
import { driver, startApp, startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';

jest.mock('expo-web-browser');

const network = fakeNetwork();
const LOGIN = 'POST /api/v1/auth/login';
const REGISTER = 'POST /api/v1/auth/register';
const FORGOT = 'POST /api/v1/auth/forgot-password';
const SWITCH = 'POST /api/v1/company/switch';

const member = (ulid: string, role: string) => ({ status: 'active', role, company: { ulid, name: ulid } });
/**
 * The usual driver with some fields replaced, in the shape in which `/me` answers.
 */
const me = (changes: object) => ({ data: { ...driver.data, ...changes } });

const field = (id: string) => screen.getByTestId(id);
const type = (id: string, text: string) => fireEvent.changeText(field(id), text);
const press = (id: string) => fireEvent.press(field(id));
/**
 * Reads the state that assistive technology is told, so a button must report itself as disabled to
 * pass.
 */
const isOff = (id: string) => field(id).props.accessibilityState.disabled;

// Stored values would carry over from one test to the next, so the storage is emptied first. The
// mark for the onboarding is then set again.
beforeEach(() => {
  for (const key of kv.keys()) kv.remove(key);
  kv.set('tarvelo.onboarding_seen', '1');
  network.answer('GET /api/v1/me', { body: driver });
});

test('a second factor is asked for, and a recovery code will do', async () => {
  const refusal = (code: string) => ({ status: 422, body: { code } });
  // Three requests are expected: one without a code, one with a wrong code and one with a recovery
  // code.
  network.answer(LOGIN, refusal('two_factor_required'), refusal('two_factor_invalid'), { body: { token: 'token-1' } });
  const app = startApp();
  await screen.findByTestId('signin-email');
  // A blank e-mail address keeps the button off, but a blank password is a password: it is sent
  // below as the single space that was typed.
  type('signin-email', ' ');
  type('signin-password', ' ');
  expect(isOff('signin-submit')).toBe(true);
  type('signin-email', ' dana@tarvelo.test');
  press('signin-submit');

  await screen.findByTestId('signin-2fa-code');
  // Five characters are one too few; six are enough to send.
  type('signin-2fa-code', '12345');
  expect(isOff('signin-submit')).toBe(true);
  type('signin-2fa-code', '123456');
  press('signin-submit');
  await screen.findByText('That code didn’t work. Try the current code from your app.');
  // Spaces and the exclamation mark are dropped while typing, the hyphen and the capitals stay:
  // `wren7421-Alder`. This time the keyboard's submit sends it instead of the button.
  type('signin-2fa-code', ' wren 7421-Alder!');
  fireEvent(field('signin-2fa-code'), 'submitEditing');
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  expect(network.sentTo(LOGIN).map(({ json }) => json)).toEqual([
    expect.not.objectContaining({ code: expect.anything() }),
    expect.objectContaining({ code: '123456' }),
    expect.objectContaining({ email: 'dana@tarvelo.test', password: ' ', code: 'wren7421-Alder' }),
  ]);
});

test('an invited driver signs up at the second try, with everything typed once', async () => {
  // Saved with spaces and in small letters, the code turns up in the field trimmed and in
  // capitals.
  await savePendingInviteCode(' road66 ');
  network.answer(REGISTER, { status: 422, body: { errors: { email: ['Taken.'] } } }, { body: { token: 'token-1' } });
  const app = startApp('/sign-up');
  await waitFor(() => expect(field('signup-invite-code').props.value).toBe('ROAD66'));
  type('signup-first-name', 'Dana ');
  type('signup-last-name', 'Rivers');
  type('signup-email', 'dana@tarvelo.test');
  type('signup-password', '7 chars');
  // The terms aren't accepted yet, so the press starts nothing and shows why. Ticking the box
  // takes the text away without another press.
  press('google-signup');
  await screen.findByText('Accept the Terms of Service and Privacy Policy first.');
  press('signup-terms');
  expect(screen.queryByText('Accept the Terms of Service and Privacy Policy first.')).toBeNull();
  expect(isOff('signup-submit')).toBe(true);
  // Two spaces make this eight characters long, one more than before. They must reach the server
  // as typed.
  type('signup-password', '8  chars');
  // Both presses come before the answer, and just one request may result.
  press('signup-submit');
  press('signup-submit');

  await screen.findByText('That email is already registered.');
  expect(network.sentTo(REGISTER)).toHaveLength(1);
  type('signup-email', 'rivers@tarvelo.test');
  // Something that can't be an invite code is left out of the request instead of blocking the
  // sign-up. The saved code must be gone afterwards too.
  type('signup-invite-code', 'no-code');
  press('signup-submit');
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  const [first, second] = network.sentTo(REGISTER).map(({ json }) => json);
  expect(first).toMatchObject({ name: 'Dana Rivers', password: '8  chars', invite_code: 'ROAD66' });
  expect(second).toMatchObject({ name: 'Dana Rivers', password: '8  chars', email: 'rivers@tarvelo.test' });
  expect(second).not.toHaveProperty('invite_code');
  expect(await getPendingInviteCode()).toBeUndefined();
});

test('two quick taps on "Resend code" send one code: a second one would undo the first', async () => {
  const RESEND = 'POST /api/v1/auth/resend-code';
  network.answer(RESEND, { status: 204 });
  await startSignedIn(network, { me: me({ email_verified: false }) });
  await screen.findByTestId('verify-resend');
  // Nothing is awaited between the presses, so the second one comes while the first request is
  // still under way.
  press('verify-resend');
  press('verify-resend');
  await screen.findByText('A new code is on its way.');
  expect(network.sentTo(RESEND)).toHaveLength(1);
});

test('a forgotten password ends in an e-mail, on the web page, or in words', async () => {
  // In turn: a failure that is told in words, a missing route that leads to the web page, a
  // success without JSON, for which 60 minutes are assumed, and a success that names its own time.
  network.answer(FORGOT, { status: 500 }, { status: 404 }, { text: 'Accepted' }, { body: { expires_in_minutes: 30 } });
  startApp('/recovery');
  await screen.findByTestId('recovery-email');
  for (const odd of ['dana', 'da na@tarvelo.test', 'dana@@tarvelo.test', 'dana@tarvelo.']) {
    type('recovery-email', odd);
    expect(isOff('recovery-submit')).toBe(true);
  }
  type('recovery-email', ' dana@tarvelo.test ');
  press('recovery-submit');
  await screen.findByText('Couldn’t send the link. Please try again.');

  press('recovery-submit');
  await waitFor(() => expect(openBrowserAsync).toHaveBeenCalledWith('https://api.tarvelo.test/forgot-password'));
  // The button has to be on again first, or the next press would be lost.
  await waitFor(() => expect(isOff('recovery-submit')).toBe(false));

  press('recovery-submit');
  await screen.findByText(/^If dana@tarvelo.test has an account.* expires in 60 minutes\.$/);
  press('recovery-submit');
  await screen.findByText(/expires in 30 minutes/);
  screen.getByText('Send again');
  // Another address than the one just written to makes it a first sending again, and the label
  // follows.
  type('recovery-email', 'dana@tarvelo.tes');
  screen.getByText('Send reset link');
});

test('a company that could not be chosen can be chosen again', async () => {
  const companies = [member('north', 'driver'), member('blue', 'dispatcher')];
  network.answer(SWITCH, { status: 500 }, { body: me({ memberships: companies, current_company: { ulid: 'blue' } }) });
  const app = await startSignedIn(network, { me: me({ memberships: companies }) as typeof driver });
  await screen.findByTestId('company-north');
  press('company-north');
  // Pressed while the switch to `north` is under way, so it sends nothing. The requests at the end
  // show `north` and then `blue` once, from the press after the failure.
  press('company-blue');
  await screen.findByText('Something went wrong');
  expect(isOff('company-blue')).toBe(false);
  press('company-blue');
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  expect(network.sentTo(SWITCH).map(({ json }) => json)).toEqual([{ company: 'north' }, { company: 'blue' }]);
});

test('a check for the approval that does not get through says so', async () => {
  await startSignedIn(network, { me: me({ pending_approval: true }) as typeof driver });
  await screen.findByTestId('pending-check');
  // Set after the waiting screen has appeared, so that the refusal meets the first press and not
  // the start of the app.
  network.answer('GET /api/v1/me', { status: 403 }, { body: driver });
  press('pending-check');
  await screen.findByText('Something went wrong');
  press('pending-check');
  await screen.findByTestId('home-user-name');
});

test('the way back from the sign-up leads to the sign-in that was left, or to a new one', async () => {
  const app = startApp();
  await screen.findByTestId('signin-email');
  type('signin-email', 'dana@tarvelo.test');
  press('go-signup');
  await screen.findByTestId('signup-email');
  press('auth-back');
  await waitFor(() => expect(app.getPathname()).toBe('/sign-in'));
  // Going back must return to the screen that was left, with its text, and not put a second
  // sign-in on top.
  expect(screen.getAllByTestId('signin-email')).toHaveLength(1);
  expect(field('signin-email').props.value).toBe('dana@tarvelo.test');
  app.unmount();

  // Opened directly, the sign-up has no screen behind it, and the same button must still lead to
  // the sign-in.
  const direct = startApp('/sign-up');
  await screen.findByTestId('signup-email');
  press('auth-back');
  await waitFor(() => expect(direct.getPathname()).toBe('/sign-in'));
});
