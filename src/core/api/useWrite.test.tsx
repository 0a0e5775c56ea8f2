/*
 * Puts the three write hooks through the same two failures, a lost answer and a refusal. Each time
 * a mounted query reads the record first, the write then fails, and the query has to end up with
 * what the server holds.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { apiFetch } from './client';
import { fakeNetwork, type NetworkAnswer } from './network.testing';
import { createQueryClient } from './queryClient';
import { patchRow } from './rowEdits';
import { useRecordWrite } from './useRecordWrite';
import { useRowChange } from './useRowChange';
import { useWrite } from './useWrite';

const network = fakeNetwork();
const KEY = ['expenses', 'lumpers'] as const;
const [owed, paid] = [
  { ulid: 'E1', isPaid: false },
  { ulid: 'E1', isPaid: true },
];
const send = () => apiFetch<typeof paid>('/lumper', { method: 'PUT' });

/**
 * Wrapped in functions because hooks may run only while rendering; `useIt` is called inside
 * `renderHook`.
 */
const writes = {
  useWrite: () => useWrite<void, unknown>(send, KEY),
  useRecordWrite: () => useRecordWrite<void, typeof paid>(KEY, send),
  useRowChange: () =>
    useRowChange<void, unknown>({ send, atOnce: () => patchRow([KEY], 'E1', () => ({ isPaid: true })) }),
};

test.each(
  Object.entries(writes).flatMap(([name, useIt]): [string, string, NetworkAnswer, typeof useIt][] => [
    [name, 'lost', 'offline', useIt],
    [name, 'a refusal', { status: 422 }, useIt],
  ]),
)('%s: when the answer is %s, what the server holds shows all the same', async (_name, _, answer, useIt) => {
  const client = createQueryClient();
  // The second read says paid although the write failed, as when the server did its work and the
  // answer got lost.
  network.answer('GET /lumper', { body: owed }, { body: paid });
  network.answer('PUT /lumper', answer);
  const { result } = renderHook(
    () => ({ read: useQuery({ queryKey: KEY, queryFn: () => apiFetch('/lumper') }), write: useIt() }),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
  await waitFor(() => expect(result.current.read.data).toEqual(owed));
  act(() => result.current.write.mutate());
  await waitFor(() => expect(result.current.write.isError).toBe(true));
  // For `useRowChange` the failure first puts `isPaid` back to false, so true can come only from
  // the second read.
  await waitFor(() => expect(result.current.read.data).toEqual(paid));
  client.clear();
});
