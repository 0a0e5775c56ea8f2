/*
 * Checks the order of the onboarding steps, first through the plain step functions and then in the
 * running app on a fake network. The helper start signs in a user who hasn't seen the onboarding
 * and waits for the type step, from where the tests press their way on by test ID. Where a request
 * is given several answers, they are used in turn.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { timeZoneName } from '@/platform/device/device';
import { kv } from '@/platform/storage/kv';
import { afterTruck, afterType, stepBefore } from './steps';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  // The top inset must not be zero: the keyboard test looks for top padding and would pass with
  // any layout if there were no inset to pad for.
  useSafeAreaInsets: () => ({ top: 40, left: 0, right: 0, bottom: 0 }),
}));

const network = fakeNetwork();
const TRUCKS = '/api/v1/personal/trucks';
const press = (button: string) => fireEvent.press(screen.getByTestId(button));

// The columns are: has a truck, has a trailer, the owner-operator's step after the type, the step
// after the truck, and the step back from the trailer. In the second row the truck is there
// already, so its step is left out both ways: type leads to trailer, and trailer back to type.
test.each([
  [false, false, 'truck', 'trailer', 'truck'],
  [true, false, 'trailer', 'trailer', 'type'],
  [false, true, 'truck', 'slides', 'truck'],
  [true, true, 'slides', 'slides', 'type'],
])('with a truck: %s, with a trailer: %s', (truck, trailer, next, nextAfterTruck, beforeTrailer) => {
  const owned = { truck, trailer };
  expect(afterType('owner_operator', owned)).toBe(next);
  expect(afterType('driver', owned)).toBe('slides');
  expect(afterTruck(owned)).toBe(nextAfterTruck);
  expect(stepBefore('trailer', owned)).toBe(beforeTrailer);
  expect(stepBefore('truck', owned)).toBe('type');
});

/**
 * The changes are spread last and so win over the defaults. The record has the device's own time
 * zone; the last test compares the full list of PATCH requests, where an additional one would
 * fail.
 */
async function start(changes: object = {}) {
  // The first test ends with this flag set to '1', so it is removed before each start.
  kv.remove('tarvelo.onboarding_seen');
  const me = { data: { ...driver.data, timezone: timeZoneName(), memberships: [], ...changes } };
  network.answer('PATCH /api/v1/me', { body: me });
  network.answer(`GET ${TRUCKS}`, { body: { data: [] } });
  network.answer('GET /api/v1/personal/trailers', { body: { data: [] } });
  const app = await startSignedIn(network, { me });
  await screen.findByTestId('onboarding-step-type');
  return app;
}

const choose = (userType: string) => {
  press(`onboarding-type-${userType}`);
  press('onboarding-continue');
};

test('an owner-operator adds a truck, has no trailer and reads on to Home', async () => {
  // The first save gets no answer and the second succeeds. The number is typed only once, so it
  // has to survive the failure.
  network.answer(`POST ${TRUCKS}`, 'offline', { status: 201, body: { data: { ulid: 'ET1', unit_number: '77' } } });
  const app = await start();
  expect(screen.getByTestId('onboarding-continue')).toBeDisabled();
  choose('owner_operator');
  fireEvent.changeText(screen.getByTestId('unit-number'), '77');
  press('unit-submit');
  await screen.findByText(/^No answer came/);
  press('unit-submit');
  await screen.findByTestId('onboarding-step-trailer');
  // Both forms use the same test ID, so the empty value shows that 77 wasn't carried over from the
  // truck.
  expect(screen.getByTestId('unit-number').props.value).toBe('');

  // The truck exists by now, so the way back skips its form and leads to the type, and choosing
  // again goes straight to the trailer.
  press('onboarding-back');
  choose('owner_operator');
  press('onboarding-trailer-skip');
  const pager = screen.getByTestId('onboarding-pager');
  const { width } = jest.requireActual('react-native').Dimensions.get('window');
  // An offset of 2 * width makes index 2, the last slide, where the button's label changes to the
  // one pressed next.
  fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: 2 * width, y: 0 } } });
  fireEvent.press(screen.getByText('Get started'));
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  expect(kv.get('tarvelo.onboarding_seen')).toBe('1');
  // The type was chosen twice, so this asks only that the change is among the requests, not how
  // many there were.
  expect(network.sentTo('PATCH /api/v1/me').map(({ json }) => json)).toContainEqual({ user_type: 'owner_operator' });
});

test('the keyboard leaves the whole form in view', async () => {
  await start();
  choose('owner_operator');
  // What gives way to the keyboard measures itself in its parent, which therefore has to begin at the screen's edge.
  const room = [];
  // Climbs from the keyboard view's parent to the root and collects each top padding, 0 where none
  // is set. A single padded ancestor raises the maximum and fails the test.
  for (let view = screen.UNSAFE_getByType(KeyboardAvoidingView).parent; view; view = view.parent) {
    room.push(StyleSheet.flatten(view.props.style)?.paddingTop ?? 0);
  }
  expect(Math.max(...room)).toBe(0);
});

test('a truck whose saving ends late moves nobody who has gone on', async () => {
  // Takes over the promise's resolve, so that the test decides when the server's reply arrives.
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.answer(`POST ${TRUCKS}`, () => late.then(() => ({ status: 201, body: { data: { ulid: 'ET1' } } })));
  await start();
  choose('owner_operator');
  fireEvent.changeText(screen.getByTestId('unit-number'), '77');
  press('unit-submit');
  // The request has to be under way before the user goes back, or there would be no late reply to
  // test.
  await waitFor(() => expect(network.sentTo(`POST ${TRUCKS}`)).toHaveLength(1));
  press('onboarding-back');
  choose('driver');
  // Runs the updates that the late reply causes before the step is checked; without the wait, a
  // wrong move would go unnoticed.
  await act(async () => answer());
  screen.getByTestId('onboarding-step-slides');
});

test('a choice that didn’t reach the server is sent again at the end', async () => {
  await start({ user_type: 'owner_operator' });
  // Comes after start, which registers a PATCH answer of its own. The first choice now fails, and
  // the repeat succeeds.
  network.answer('PATCH /api/v1/me', 'offline', { body: driver });
  choose('driver');
  // The record goes back to what the server has.
  await waitFor(() => expect(network.sentTo('GET /api/v1/me')).toHaveLength(2));
  press('onboarding-skip');
  const choice = { user_type: 'driver' };
  // Comparing the whole list proves that there were exactly two requests: the failed one and its
  // repeat after the skip.
  await waitFor(() => expect(network.sentTo('PATCH /api/v1/me').map(({ json }) => json)).toEqual([choice, choice]));
});
