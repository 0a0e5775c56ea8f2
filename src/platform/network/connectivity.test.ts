/*
 * Follows one listener through first answer, reports, a return to the front and its end. The
 * connection lives in the module, so the steps build on each other and their order matters.
 */
import type { NetworkState } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';
import { isOnline, onConnectivityChange } from './connectivity';

/**
 * Jest lifts `jest.mock` above these lines and lets its factory use outer variables only if their
 * names begin with 'mock'.
 */
let mockState: NetworkState = {};
let mockReport: (state: NetworkState) => void = () => {};
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => mockState,
  addNetworkStateListener: (listener: (state: NetworkState) => void) => {
    mockReport = listener;
  },
}));

test('the verdict follows the reports, and is asked for again when the app is back in front', async () => {
  let foreground: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    foreground = listener;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const heard: boolean[] = [];
  mockState = { isConnected: true };
  // Also starts the watching; the answer is still on its way, so the verdict is offline.
  expect(isOnline()).toBe(false);
  const stop = onConnectivityChange((online) => heard.push(online));
  // Lets the promised answer arrive.
  await Promise.resolve();
  await Promise.resolve();
  expect(heard).toEqual([true]);

  mockReport({ isConnected: true, isInternetReachable: true });
  mockReport({ isConnected: true, isInternetReachable: false });
  // Without `isConnected` this counts as offline, which it already was, so the listener hears
  // nothing.
  mockReport({ isInternetReachable: true });
  expect(heard).toEqual([true, false]);

  mockState = { isConnected: true, isInternetReachable: true };
  foreground('background');
  foreground('active');
  await Promise.resolve();
  await Promise.resolve();
  expect(heard).toEqual([true, false, true]);

  stop();
  mockReport({ isConnected: false });
  expect([isOnline(), heard.length]).toEqual([false, 3]);
});
