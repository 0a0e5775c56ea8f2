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

const old = { lat: 32.7, lng: -96.8, accuracy: null, at: 1 };
const scene = { lat: 40, lng: -86, address: 'I-65 N' };

const here = { lat: 41.5, lng: -87, address: null };

test.each([
  ['without a position takes the first one that comes', null, 0, here],
  ['without a position hours ago takes none by itself', null, 9, null],
  ['with a position keeps it, wherever it is finished', scene, 9, scene],
])('a report that was begun %s', async (_, place, hours, expected) => {
  const client = createQueryClient();
  // Another screen still holds it while the report looks for a newer one.
  client.setQueryData(['roadside', 'place'], old, { updatedAt: Date.now() - 120_000 });
  accidentDraft.change({ description: 'Hit a deer', place });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  const { result, unmount } = renderHook(useAccidentReport, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.isLocating).toBe(false));
  expect([result.current.place, accidentDraft.get().place]).toEqual([expected, expected]);
  // Whoever is still there can ask for it.
  act(() => result.current.locate?.());
  await waitFor(() => expect(accidentDraft.get().place).toEqual(expected ?? here));
  jest.restoreAllMocks();
  unmount();
  client.clear();
  accidentDraft.release();
});
