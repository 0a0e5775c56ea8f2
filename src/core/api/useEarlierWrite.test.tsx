/*
 * Follows a form's waiting flag through two writes under the same key: one already running when
 * the form mounts, and one begun afterwards. The test passes `isFetching` in by hand, so the end
 * of the write and the end of the read can be told apart.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createQueryClient } from './queryClient';
import { useEarlierWrite } from './useEarlierWrite';
import { useWrite } from './useWrite';

const COSTS = ['equipment'] as const;

test('a form waits for a write that began before it and for the read that follows, but not for its own', async () => {
  const client = createQueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  let answer = () => {};
  const save = () =>
    new Promise<void>((resolve) => {
      answer = resolve;
    });
  const { result: write } = renderHook(() => useWrite(save, COSTS), { wrapper });
  await act(async () => write.current.mutate());
  const { result: isWaiting, rerender } = renderHook(
    (isFetching: boolean) => useEarlierWrite([...COSTS], { isFetching }),
    { wrapper, initialProps: true },
  );
  expect(isWaiting.current).toBe(true);
  await act(async () => answer());
  // The write is over, but `isFetching` is still true from the initial props.
  expect(isWaiting.current).toBe(true);
  rerender(false);
  expect(isWaiting.current).toBe(false);

  // The flag takes its value from the first render and is never raised again.
  await act(async () => write.current.mutate());
  expect(isWaiting.current).toBe(false);
  await act(async () => answer());
  client.clear();
});
