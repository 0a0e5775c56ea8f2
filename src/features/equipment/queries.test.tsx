/*
 * Tests that the unit lists outlive a restart without signal, and that a truck's update marks its
 * cab papers as out of date. A restart is played by closing one query client and making another,
 * so the second can't draw on the first one's memory.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { cabKeys } from '@/wallet/cab/cab';
import { useUpdateTruck } from './mutations';
import { useTrailers, useTrucks } from './queries';
import type { UnitInput } from './records';

const network = fakeNetwork();

afterEach(clearAuthStorage);

/** What the lists hold when the app starts. */
function start() {
  const client = createQueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  // The order is trucks, trailers, archived trucks, as in `units` below. An entry is undefined
  // until its list has data.
  const { result, unmount } = renderHook(
    () => [useTrucks(), useTrailers(), useTrucks(true)].map(({ data }) => data?.data.map(({ ulid }) => ulid)),
    { wrapper },
  );
  const close = () => {
    unmount();
    client.clear();
  };
  return { result, close };
}

test('the units are there after a restart without signal', async () => {
  await setToken('token-1');
  network.answer('GET /api/v1/personal/trailers', { body: { data: [{ ulid: 'ER1' }] } });
  // One answer serves both truck lists, told apart by the query: ET0 for the archived ones, ET1
  // otherwise.
  network.answer('GET /api/v1/personal/trucks', ({ query }) => ({
    body: { data: [{ ulid: query === '?archived=1' ? 'ET0' : 'ET1' }] },
  }));
  const units = [['ET1'], ['ER1'], ['ET0']];
  const first = start();
  // The first reads of a test load half of the app.
  await waitFor(() => expect(first.result.current).toEqual(units), { timeout: 10_000 });
  first.close();

  network.setOnline(false);
  const second = start();
  // Checked without `waitFor`, since the kept lists must be there as soon as the hook has
  // rendered.
  expect(second.result.current).toEqual(units);
  second.close();
});

test('the papers that a truck must carry are read again once its owner has changed', async () => {
  await setToken('token-1');
  network.answer('PUT /api/v1/personal/trucks/ET1', { body: { data: { ulid: 'ET1', ownership: 'lease' } } });
  const client = createQueryClient();
  // Invalidation marks only entries that exist, so an empty one is put in first. No component
  // watches it, so it isn't read again and the mark stays to be seen.
  client.setQueryData(cabKeys.unit('ET1'), {});
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result, unmount } = renderHook(() => useUpdateTruck('ET1'), { wrapper });
  await act(() => result.current.mutateAsync({ ownership: 'lease' } as UnitInput));
  expect(client.getQueryState(cabKeys.unit('ET1'))?.isInvalidated).toBe(true);
  unmount();
  client.clear();
});
