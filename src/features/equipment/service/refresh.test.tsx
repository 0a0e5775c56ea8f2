/*
 * Checks which cached queries go stale after each kind of write. Every case fills a fresh client
 * with the `CACHED` keys, runs one write from `useWrites` against the fake network, and collects
 * the names whose query is then marked invalidated. The keys are spelled out here instead of
 * imported, so a key that changes its shape elsewhere shows up as a failed case.
 */
import { QueryClientProvider, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { refreshAfter } from '@/outbox/refresh';
import { useCreateMaintenance } from '../maintenance/queries';
import { useFixOdometerReading, useRecordOdometer } from '../odometer/queries';
import { useCreatePti } from '../pti/queries';

const network = fakeNetwork();

/**
 * The order counts: the stale names are collected in this order and compared with `toEqual`, so
 * the lists in the table below have to follow it.
 */
const CACHED: Record<string, QueryKey> = {
  records: ['maintenance', 'list', 'T1'],
  totals: ['maintenance', 'summary', 2025],
  plan: ['service-schedule', 'unit', 'T1'],
  truck: ['equipment', 'trucks', 'T1'],
  inspections: ['pti', 'list', 'T1'],
  mileage: ['pti', 'mileage', 'T1'],
  fuel: ['fuel'],
};

const entry = { equipableType: 'truck', equipableUlid: 'T1', odometer: 9, notes: null } as const;
const repair = {
  serviceType: 'repair',
  performedOn: '2025-06-05',
  costCents: 1,
  vendor: null,
  nextDueOn: null,
} as const;

/**
 * Mounts the write hooks together, under one client. The names returned are also the ends of the
 * request paths, which is why one of them is "odometer/R1".
 */
function useWrites() {
  const [log, inspect, record] = [useCreateMaintenance('T1'), useCreatePti('T1'), useRecordOdometer('truck', 'T1')];
  const fix = useFixOdometerReading();
  const client = useQueryClient();
  return {
    maintenance: () => log.mutateAsync({ ...entry, ...repair, files: [] }),
    pti: () => inspect.mutateAsync({ ...entry, inspectedOn: '2025-06-05', photos: [] }),
    odometer: () => record.mutateAsync({ odometer: 9, recordedOn: '2025-06-05' }),
    'odometer/R1': () => fix.mutateAsync({ ulid: 'R1', odometer: 9 }),
    // The outbox has sent it.
    'fuel-logs': async () => refreshAfter(client, 'fuel_log'),
  };
}

// `as const` keeps the names literal, so that `result.current[write]` is known to be one of the
// functions above.
test.each([
  ['maintenance', ['records', 'totals', 'plan', 'truck', 'mileage']],
  ['pti', ['plan', 'truck', 'inspections', 'mileage']],
  ['odometer', ['plan', 'truck', 'inspections', 'mileage']],
  ['odometer/R1', ['records', 'totals', 'plan', 'truck', 'inspections', 'mileage', 'fuel']],
  ['fuel-logs', ['plan', 'truck', 'mileage', 'fuel']],
] as const)('what is written to %s refreshes %j', async (write, refreshed) => {
  // "odometer/R1" becomes "PUT /api/v1/personal/odometer/R1", and "pti" becomes "POST
  // /api/v1/personal/pti".
  network.answer(`${write === 'odometer/R1' ? 'PUT' : 'POST'} /api/v1/personal/${write}`, { status: 201, body: {} });
  const client = createQueryClient();
  // A finished write would leave a timer of five minutes behind.
  client.setDefaultOptions({ mutations: { gcTime: Number.POSITIVE_INFINITY } });
  // A key without an entry has no state to invalidate and could never be counted as refreshed, so
  // this has to come before the write.
  for (const key of Object.values(CACHED)) client.setQueryData(key, []);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result, unmount } = renderHook(useWrites, { wrapper });
  await act(async () => void (await result.current[write]()));
  // Has to be read before `client.clear()`, which drops the queries together with their flags.
  const stale = Object.entries(CACHED).filter(([, key]) => client.getQueryState(key)?.isInvalidated);
  unmount();
  client.clear();
  expect(stale.map(([name]) => name)).toEqual(refreshed);
});
