import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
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

test.each([
  ['without a position takes the first one that comes', null, { lat: 41.5, lng: -87, address: null }],
  ['with a position keeps it, wherever it is finished', scene, scene],
])('a report that was begun %s', async (_, place, expected) => {
  const client = createQueryClient();
  // Another screen still holds it while the report looks for a newer one.
  client.setQueryData(['roadside', 'place'], old, { updatedAt: Date.now() - 120_000 });
  accidentDraft.change({ description: 'Hit a deer', place });
  const { result, unmount } = renderHook(useAccidentReport, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.isLocating).toBe(false));
  expect([result.current.place, accidentDraft.get().place]).toEqual([expected, expected]);
  unmount();
  client.clear();
  accidentDraft.release();
});
