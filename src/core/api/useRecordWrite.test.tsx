import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { clearAuthStorage, setToken } from './credentials';
import { useRecordWrite } from './useRecordWrite';

afterEach(clearAuthStorage);

test.each([
  ['takes the place of the record, and a read that began earlier does not undo it', 'mine', 'saved'],
  ['is not kept for somebody who has signed in since', 'theirs', 'read'],
])('the answer %s', async (_, tokenAtAnswer, cached) => {
  const forever = { gcTime: Number.POSITIVE_INFINITY };
  const client = new QueryClient({ defaultOptions: { queries: forever, mutations: forever } });
  const send = () => setToken(tokenAtAnswer).then(() => 'saved');
  const { result } = renderHook(() => useRecordWrite<void, string>(['record'], send), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await setToken('mine');
  let endRead = () => {};
  const reading = client.prefetchQuery({
    queryKey: ['record'],
    queryFn: () =>
      new Promise((resolve) => {
        endRead = () => resolve('read');
      }),
  });
  act(() => result.current.mutate());
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  expect(client.getQueryData(['record'])).toBe(tokenAtAnswer === 'mine' ? 'saved' : undefined);
  endRead();
  await reading;
  expect(client.getQueryData(['record'])).toBe(cached);
});
