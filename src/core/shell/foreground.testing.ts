import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** Stands in for the system, which tells the app when it is left and come back to: `await goTo('background')`. */
export function fakeForeground(): (state: AppStateStatus) => Promise<void> {
  const listeners = new Set<(state: AppStateStatus) => void>();
  beforeEach(() => {
    jest.mocked(AppState.addEventListener).mockImplementation((_type, listener) => {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) } as ReturnType<typeof AppState.addEventListener>;
    });
  });
  return (state) =>
    act(async () => {
      for (const listener of [...listeners]) listener(state);
    });
}
