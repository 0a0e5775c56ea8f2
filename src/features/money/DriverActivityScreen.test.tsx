/*
 * Opens the Money tab once with the driver's memberships and once with none, then presses the same
 * button for a new expense. The memberships decide which form appears, and going back from either
 * one must land on /activity again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();

test.each([
  ['a company’s driver', driver.data.memberships, '/expenses/new', 'Submit expense'],
  ['somebody on their own', [], '/personal/expense-new', 'Save expense'],
])('%s enters an expense from the Money tab, and comes back to it', async (_, memberships, path, save) => {
  kv.set('tarvelo.onboarding_seen', '1');
  const me = { data: { ...driver.data, memberships } };
  const app = await startSignedIn(network, { address: '/activity', me });
  fireEvent.press(await screen.findByLabelText('New expense'));
  await screen.findByText(save);
  expect(app.getPathname()).toBe(path);
  act(() => router.back());
  expect(app.getPathname()).toBe('/activity');
});
