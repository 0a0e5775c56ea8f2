/*
 * Runs the drug tests screen and the alert card in a signed-in app against a fake network. Each
 * test first sets the answers for the read, then starts the app and looks at what the driver sees.
 * Where a route is given several answers, they stand for successive requests, which is how a
 * failure followed by a success is played.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openURL } from 'expo-linking';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { openScreen } from '@/features/loads/screens.testing';
import { kv } from '@/platform/storage/kv';
import { answerDialog, press } from '../service/screens.testing';
import { DrugTestAlertCard } from './DrugTestAlertCard';

// Only openURL is replaced, so the links can be checked without leaving the app; the rest of the
// module stays real.
jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn(async () => true) }));

const network = fakeNetwork();
const READ = 'GET /api/v1/driver/drug-tests';
const NONE = 'No tests ordered right now.';

/**
 * The blanks, the ampersand and the phone's punctuation are there to be converted: the links must
 * carry 1%20A%26B%20St and +13125550190.
 */
const site = { name: null, address: '1 A&B St', phone: '+1 (312) 555-0190' };
/**
 * A pending, immediate order unless more says otherwise; it is spread last, so its fields win.
 */
const order = (ulid: string, more: object = {}) => ({
  ulid,
  type: 'random',
  substance: 'drug',
  status: 'pending',
  ordered_at: '2025-04-01T15:00:00Z',
  immediate: true,
  acknowledged_at: null,
  site,
  ...more,
});
const open = (me = driver) => startSignedIn(network, { address: '/drug-tests', me });

afterEach(() => clearAccountData());

// A is completed, so B is opened as the first pending one. C is pending too but stands in the
// history, where rows have a testID by ulid; B must have no such row.
test('the first pending order is open, with the way there; a confirmation that fails says so', async () => {
  network.answer(READ, { body: { data: [order('A', { status: 'completed' }), order('B'), order('C')] } });
  network.answer('POST /api/v1/driver/drug-tests/B/acknowledge', 'offline', { status: 204 });
  await open();
  await screen.findByText('Collection site');
  expect(screen.getByTestId('drug-test-C')).toHaveTextContent(/To do/);
  expect(screen.queryByTestId('drug-test-B')).toBeNull();
  fireEvent.press(screen.getByText('Call'));
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('tel:+13125550190'));
  fireEvent.press(screen.getByText('Directions'));
  await waitFor(() => expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/api=1&query=1%20A%26B%20St$/)));

  // The first press meets the offline answer and brings the dialog, the second meets the 204.
  press('drug-test-acknowledge');
  await answerDialog('Not confirmed');
  press('drug-test-acknowledge');
  await screen.findByText('You confirmed the notice');
});

// The phone number is there, yet without an address no Call button may appear.
test('a site with nothing but a phone number is left to the office', async () => {
  network.answer(READ, { body: { data: [order('A', { site: { ...site, address: null } })] } });
  await open();
  await screen.findByText('The office will send you the clinic address.');
  expect(screen.queryByText('Call')).toBeNull();
});

// A body without data counts as an empty list, so the first start may say that there are none. The
// second start gets a 429 and must offer a retry instead.
test('"no tests" is never said on the word of an earlier day', async () => {
  network.answer(READ, { body: {} }, { status: 429, body: {} });
  const app = await open();
  await screen.findByText(NONE);
  app.unmount();
  await open();
  await screen.findByText('Retry');
  expect(screen.queryByText(NONE)).toBeNull();
});

// With no memberships the screen must show the empty state without sending the read at all.
test('without a company nothing is asked, and nothing is ordered', async () => {
  kv.set('tarvelo.onboarding_seen', '1');
  await open({ data: { ...driver.data, memberships: [] } });
  await screen.findByText(NONE);
  expect(network.sentTo(READ)).toEqual([]);
});

test.each([
  [true, 'Go to the collection site now'],
  [false, 'Open for the clinic and instructions'],
])('the alert card leads to the open order (immediate: %s)', async (immediate, advice) => {
  // The completed test carries the opposite flag, so the caption is right only if it comes from
  // the pending one.
  const done = order('A', { status: 'completed', immediate: !immediate });
  network.answer(READ, { body: { data: [done, order('B', { immediate })] } });
  const { app } = await openScreen(network, 'home', DrugTestAlertCard, '');
  expect(await screen.findByTestId('home-drug-test')).toHaveTextContent(`DOT test ordered${advice}`);
  press('home-drug-test');
  expect(app.getPathname()).toBe('/drug-tests');
});
