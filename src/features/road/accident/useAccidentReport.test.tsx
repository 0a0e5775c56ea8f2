/*
 * Tests the hook behind the form without its screens: which position a report takes, and when the
 * form tells the driver that the report was begun some time ago. Both depend on the age of the
 * draft, so the tests move the clock between the entry and the check.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createQueryClient } from '@/core/api/queryClient';
import { accidentDraft } from './draft';
import { useAccidentReport } from './useAccidentReport';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getCurrentPositionAsync: async () => ({ coords: { latitude: 41.5, longitude: -87 }, timestamp: 1 }),
  reverseGeocodeAsync: async () => [],
}));

/**
 * A position that is already in the query cache, set two minutes old below. No case expects it in
 * the report.
 */
const old = { lat: 32.7, lng: -96.8, accuracy: null, at: 1 };
const scene = { lat: 40, lng: -86, address: 'I-65 N' };

/**
 * What the mocked location gives; the address is null because the mocked lookup finds none.
 */
const here = { lat: 41.5, lng: -87, address: null };

afterEach(() => act(accidentDraft.release));

test.each([
  ['without a position takes the first one that comes', null, 0, here],
  ['without a position hours ago takes none by itself', null, 9, null],
  ['with a position keeps it, wherever it is finished', scene, 9, scene],
])('a report that was begun %s', async (_, place, hours, expected) => {
  const client = createQueryClient();
  // Another screen still holds it while the report looks for a newer one.
  client.setQueryData(['roadside', 'place'], old, { updatedAt: Date.now() - 120_000 });
  accidentDraft.change({ description: 'Hit a deer', place });
  // Set after the entry, so that begun has the real time and the hook sees a draft that is 0 or 9
  // hours old.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  const { result, unmount } = renderHook(useAccidentReport, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.isLocating).toBe(false));
  expect([result.current.place, accidentDraft.get().place]).toEqual([expected, expected]);
  // Whoever is still there can ask for it.
  act(() => result.current.locate?.());
  // Asking for it fills the place that was left empty; a place that is already there stays.
  await waitFor(() => expect(accidentDraft.get().place).toEqual(expected ?? here));
  jest.restoreAllMocks();
  unmount();
  client.clear();
});

const HOUR_MS = 3_600_000;

// The columns are the time that passes, the step taken afterwards and whether the form tells.
// HOUR_MS / 12 is five minutes.
test.each([
  ['with the next step hours later', 8 * HOUR_MS, 1, true],
  ['with a step back hours later', 8 * HOUR_MS, -1, true],
  ['by a clock that was put back', -8 * HOUR_MS, 1, true],
  ['but not within ten minutes', HOUR_MS / 12, 1, false],
] as const)('a form that stayed open tells when its report was begun, %s', (_, later, by, isTold) => {
  jest.useFakeTimers();
  const client = createQueryClient();
  const { result, unmount } = renderHook(useAccidentReport, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // Jumps the clock first and then runs a minute of timers, so that the hook can notice. Five
  // minutes thus become six, still within the ten.
  const pass = (ms: number) => {
    jest.setSystemTime(Date.now() + ms);
    act(() => jest.advanceTimersByTime(60_000));
  };
  const move = (steps: 1 | -1) => act(() => result.current.move(steps));
  const describe = () => act(() => result.current.change({ description: 'Hit a deer' }));

  move(1);
  describe();
  pass(later);
  // Nothing moves while somebody types.
  expect(result.current.isResumed).toBe(false);
  move(by);
  expect(result.current.isResumed).toBe(isTold);

  // The second half starts with a new report and the notice dismissed.
  act(accidentDraft.release);
  act(result.current.goOn);
  while (result.current.step !== 'review') move(1);
  describe();
  expect(result.current.isResumed).toBe(false);
  pass(later);
  // On the review nobody is typing, so the time alone is enough and no move is needed.
  expect(result.current.isResumed).toBe(isTold);
  unmount();
  client.clear();
});
