/*
 * Starts the app signed in, with the phone's biometrics mocked and the lock switched on in
 * storage, and tells by the lock's test id whether it shows. Time and the app's state are moved by
 * hand: `pass` shifts the clock, `goTo` reports foreground or background. The order of the two
 * decides how long the app counts as away.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as LocalAuthentication from 'expo-local-authentication';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();
const goTo = fakeForeground();
const phone = jest.mocked(LocalAuthentication);

// A phone with a fingerprint reader and face recognition, both set up. `authenticateAsync` has no
// answer of its own, so a test sets one before the lock asks.
jest.mock('expo-local-authentication', () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2, IRIS: 3 },
  hasHardwareAsync: jest.fn(async () => true),
  isEnrolledAsync: jest.fn(async () => true),
  supportedAuthenticationTypesAsync: jest.fn(async () => [1, 2]),
  authenticateAsync: jest.fn(),
}));

const answer = (success: boolean) =>
  phone.authenticateAsync.mockResolvedValue(success ? { success } : { success, error: 'user_cancel' });

/** The app's tests run on a clock of their own. */
const pass = (ms: number) => jest.setSystemTime(Date.now() + ms);

// Must be stored before the app starts, so that it starts with the lock on.
beforeEach(() => kv.set('tarvelo.biometric_enabled', '1'));

const isLocked = () => screen.queryByTestId('biometric-lock') !== null;

test('nothing shows before the lock has looked at the phone, and then only the lock', async () => {
  let look = () => {};
  // Holds back the phone's answer about enrolment. Until `look` is called the app can't know
  // whether to lock, and the splash has to stay.
  phone.isEnrolledAsync.mockReturnValueOnce(
    new Promise((resolve) => {
      look = () => resolve(true);
    }),
  );
  answer(false);
  await startSignedIn(network);
  // The request for the badges shows that the signed-in app is already at work, so the splash
  // below isn't just an app that hasn't started.
  await waitFor(() => expect(network.sentTo('GET /api/v1/me/badges')).not.toEqual([]));
  expect(screen.getByTestId('brand-splash')).toBeTruthy();
  await act(async () => look());
  expect(screen.queryByTestId('brand-splash')).toBeNull();
  expect(isLocked()).toBe(true);
  // The phone offers both types, and the button names the face.
  expect(screen.getByText('Unlock with Face ID')).toBeTruthy();

  answer(true);
  fireEvent.press(screen.getByTestId('biometric-unlock'));
  await waitFor(() => expect(isLocked()).toBe(false));
});

test('it locks again after thirty seconds away, counted from the first sign of leaving', async () => {
  answer(true);
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  await waitFor(() => expect(isLocked()).toBe(false));
  // Set before the app leaves, so that the prompt of the next lock is refused and the lock stays
  // to be seen.
  answer(false);

  await goTo('background');
  // One millisecond short of the limit, so no lock.
  pass(29_999);
  await goTo('active');
  expect(isLocked()).toBe(false);

  // 20,000 ms inactive and 10,000 in the background make exactly 30,000, which locks. Counted from
  // the background alone it would be 10,000, and the app would stay open.
  await goTo('inactive');
  pass(20_000);
  await goTo('background');
  pass(10_000);
  await goTo('active');
  expect(isLocked()).toBe(true);

  // The system's own prompt can take the app to the background for long.
  let recognise = () => {};
  // Keeps the prompt open, so that the app can be in the background for a minute before the user
  // is recognised.
  phone.authenticateAsync.mockReturnValue(
    new Promise((resolve) => {
      recognise = () => resolve({ success: true });
    }),
  );
  fireEvent.press(screen.getByTestId('biometric-unlock'));
  await goTo('background');
  pass(60_000);
  await act(async () => recognise());
  expect(isLocked()).toBe(false);
  // The return comes after the unlocking and ends an absence of 60 seconds, twice the limit. It
  // must not lock again, or each long prompt would lead to the next.
  await goTo('active');
  expect(isLocked()).toBe(false);
});

test('signing out leads out of the lock; without biometrics on the phone there is none', async () => {
  answer(false);
  await startSignedIn(network);
  fireEvent.press(await screen.findByTestId('biometric-signout'));
  await screen.findByTestId('signin-email');
  expect(isLocked()).toBe(false);
  // The second half needs an app that starts anew, since the enrolment is looked at on the way in.
  screen.unmount();

  phone.isEnrolledAsync.mockResolvedValueOnce(false);
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  expect(isLocked()).toBe(false);
  // Missing enrolment only leaves the lock out; the user's setting stays as it was.
  expect(kv.get('tarvelo.biometric_enabled')).toBe('1');
});
