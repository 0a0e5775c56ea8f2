/*
 * Runs the whole app as a signed-in driver without any company membership and checks that the
 * phone's trip reminder is cancelled while a notification of another kind stays.
 */
import { screen, waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();

test('who no longer drives for the company is not reminded of its trips', async () => {
  const phone = jest.mocked(Notifications);
  // Both mocks work on this list, so it shows what the phone still has scheduled.
  let scheduled = ['parking', 'trip-reminder-L1'];
  phone.getAllScheduledNotificationsAsync.mockImplementation(async () =>
    scheduled.map((identifier) => ({ identifier }) as never),
  );
  phone.cancelScheduledNotificationAsync.mockImplementation(async (id) => {
    scheduled = scheduled.filter((other) => other !== id);
  });
  kv.set('tarvelo.onboarding_seen', '1');
  // The same driver as before: for another one the phone forgets them anyway.
  kv.set('tarvelo.last_account', String(driver.data.id));
  await startSignedIn(network, { me: { data: { ...driver.data, memberships: [] } } });
  await screen.findByTestId('home-user-name');
  // Nothing awaits the cancelling, which an effect starts, so the list is polled.
  await waitFor(() => expect(scheduled).toEqual(['parking']));
});
