/*
 * Checks that devicePushToken gives up on a relay that stays silent.
 */
import { getExpoPushTokenAsync } from 'expo-notifications';
import { devicePushToken } from './notifications';

afterEach(() => jest.useRealTimers());

test('a push relay that never answers counts as failed, so that the registration can be tried again', async () => {
  jest.useFakeTimers();
  jest.mocked(getExpoPushTokenAsync).mockReturnValueOnce(new Promise(() => {}));
  const failure = expect(devicePushToken('project')).rejects.toThrow('in time');
  // 20 seconds go past the 15 that the token may take.
  await jest.advanceTimersByTimeAsync(20_000);
  await failure;
});
