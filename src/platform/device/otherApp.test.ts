/*
 * Tests visitOtherApp with fake timers and a captured app state listener, so that a test can send
 * the user away and back by calling `change`.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { visitOtherApp } from './otherApp';

let change: (state: AppStateStatus) => void = () => {};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    change = listener;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
});
afterEach(() => jest.useRealTimers());

test('it ends when the user is back, however long that takes', async () => {
  const done = jest.fn();
  const visit = visitOtherApp(async () => change('background')).then(done);
  // Ten minutes is far beyond the one second limit, which no longer ends the visit once the app
  // has left the front.
  await jest.advanceTimersByTimeAsync(600_000);
  expect(done).not.toHaveBeenCalled();
  change('active');
  await visit;
});

test('it ends soon when no other app came, and at once when opening fails', async () => {
  const visit = visitOtherApp(async () => {});
  await jest.advanceTimersByTimeAsync(1000);
  await visit;
  // No time is advanced here: the error must pass straight through.
  await expect(visitOtherApp(() => Promise.reject(new Error('no browser')))).rejects.toThrow('no browser');
});
