import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createQueryClient } from './queryClient';
import { useRecordToEdit } from './useRecordToEdit';

test('a form starts from a fresh record, not from an old copy, and keeps it', async () => {
  const client = createQueryClient();
  const queryKey = ['truck'];
  client.setQueryData(queryKey, 'old copy', { updatedAt: Date.now() - 60_000 });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const seen: unknown[] = [];
  const { result, unmount } = renderHook(
    () => {
      const record = useRecordToEdit(useQuery({ queryKey, queryFn: async () => 'fresh' }));
      seen.push(record);
      return record;
    },
    { wrapper },
  );
  await waitFor(() => expect(result.current).toBe('fresh'));
  await act(async () => void client.setQueryData(queryKey, 'later answer'));
  expect(result.current).toBe('fresh');
  expect(seen).not.toContain('old copy');
  unmount();
  client.clear();
});
