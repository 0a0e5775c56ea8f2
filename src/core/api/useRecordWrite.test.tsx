/*
 * Runs `useRecordWrite` against a real query client while a read of the same key hangs, to show
 * that the write's answer outlives the older read's.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useRecordWrite } from './useRecordWrite';

test('the answer takes the place of the record, and a read that began earlier does not undo it', async () => {
  const forever = { gcTime: Number.POSITIVE_INFINITY };
  const client = new QueryClient({ defaultOptions: { queries: forever, mutations: forever } });
  // The write resolves at once, whereas the read stays open until `endRead` is called.
  const { result } = renderHook(() => useRecordWrite<void, string>(['resume'], async () => 'saved'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  let endRead = () => {};
  const reading = client.prefetchQuery({
    queryKey: ['resume'],
    queryFn: () =>
      new Promise((resolve) => {
        endRead = () => resolve('read');
      }),
  });
  act(() => result.current.mutate());
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  endRead();
  // `prefetchQuery` swallows errors, so this wait doesn't throw though the read was cancelled.
  await reading;
  expect(client.getQueryData(['resume'])).toBe('saved');
});
