/*
 * Checks that a form is filled from a record read after it opened or after an earlier save, and
 * then keeps that record. A variable or a fixed text plays the server, and the form shares one
 * cache with whatever else writes to it.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createQueryClient } from './queryClient';
import { useRecordToEdit } from './useRecordToEdit';
import { useWrite } from './useWrite';

const queryKey = ['equipment'] as const;

/** Gives a cache, and a form in it that edits the record under the key; `onServer` is what each read brings. */
function openForm(onServer: () => string) {
  const client = createQueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  // Holds the value of every render, so an old record shown for a single render is caught too;
  // `result.current` alone would miss it.
  const seen: unknown[] = [];
  const edit = () => {
    const record = useRecordToEdit(
      useQuery({ queryKey, queryFn: async () => onServer(), staleTime: 30_000 }),
      queryKey,
    );
    seen.push(record);
    return record;
  };
  return { client, wrapper, seen, edit };
}

test('a form starts from a fresh record, not from an old copy, and keeps it', async () => {
  const { client, wrapper, seen, edit } = openForm(() => 'fresh');
  // Dated 60 seconds back against a `staleTime` of 30, the copy is stale when the form mounts.
  client.setQueryData(queryKey, 'old copy', { updatedAt: Date.now() - 60_000 });
  const { result, unmount } = renderHook(edit, { wrapper });
  await waitFor(() => expect(result.current).toBe('fresh'));
  await act(async () => void client.setQueryData(queryKey, 'later answer'));
  expect(result.current).toBe('fresh');
  expect(seen).not.toContain('old copy');
  unmount();
  client.clear();
});

test('a form that opens while an earlier save is under way starts from what that one has made', async () => {
  let stored = 'before';
  let answer = () => {};
  const { client, wrapper, seen, edit } = openForm(() => stored);
  // Dated now, this copy still counts as fresh, so its age gives no reason to read again.
  client.setQueryData(queryKey, 'before');
  const save = () =>
    new Promise<void>((resolve) => {
      answer = () => {
        // Stored before the promise resolves, so a read that follows the save finds 'saved'.
        stored = 'saved';
        resolve();
      };
    });
  const earlier = renderHook(() => useWrite(save, queryKey), { wrapper });
  await act(async () => earlier.result.current.mutate());
  // The saving screen goes while its write is still unanswered; the form can learn of it only
  // through the shared client.
  earlier.unmount();
  const { result, unmount } = renderHook(edit, { wrapper });
  await act(async () => answer());
  await waitFor(() => expect(result.current).toBe('saved'));
  expect(seen).not.toContain('before');
  unmount();
  client.clear();
});
