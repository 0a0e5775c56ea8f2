/*
 * Opens a series of screens while the fake network is offline and looks for the text "Retry" on
 * each. One signed-in app serves the whole run, so every screen is left again before the next is
 * pushed.
 */
import { act, screen } from '@testing-library/react-native';
import { type Href, router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from './app.testing';

const network = fakeNetwork();

/** One for each way in which screens wait for their records: cards, lists, forms, and what the phone may have kept. */
const SCREENS = [
  '/carriers',
  '/carriers/C9',
  '/chats/T1',
  '/company-truck',
  '/documents',
  '/dvir/D1',
  '/equipment',
  '/equipment/edit?ulid=U1&type=truck',
  '/expenses',
  '/facilities/F1',
  '/jobs/J1',
  '/loads/L1',
  '/loads/photos?loadUlid=L1&bucket=pickup',
  '/market/M1',
  '/notifications',
  '/ratecon',
  '/statements',
  '/wallet/emergency-contacts',
];

test('without signal every screen offers another try within two seconds', async () => {
  await startSignedIn(network, { address: '/queue' });
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(1000);
  network.setOnline(false);
  // Collects the addresses that show no "Retry" instead of stopping at the first, so one failure
  // names them all.
  const silent: string[] = [];
  for (const address of SCREENS) {
    act(() => router.push(address as Href));
    await wait(2000);
    if (screen.queryAllByText('Retry').length === 0) silent.push(address);
    act(() => router.back());
    await wait(100);
  }
  expect(silent).toEqual([]);
});
