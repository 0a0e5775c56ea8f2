import { apiFetch } from './client';
import { fakeNetwork } from './network.testing';
import { createQueryClient } from './queryClient';

const network = fakeNetwork();
const ROUTE = 'GET /api/v1/loads';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Observes a query as a screen does; `fetchQuery` would not retry. */
function read() {
  const client = createQueryClient();
  const query = client.getQueryCache().build(client, client.defaultQueryOptions({ queryKey: ['loads'] }));
  query.fetch({ ...query.options, queryFn: () => apiFetch('/api/v1/loads') }).catch(() => {});
  return { client, query };
}

test('a read without signal is tried four times, after 1, 2 and 4 seconds', async () => {
  network.answer(ROUTE, 'offline', { status: 500 }, 'offline', { body: 'loads' });
  const { client, query } = read();
  await jest.advanceTimersByTimeAsync(6_900);
  expect(network.requests).toHaveLength(3);
  expect(query.state.status).toBe('pending');
  await jest.advanceTimersByTimeAsync(200);
  expect(query.state.data).toBe('loads');
  client.clear();
});

test.each([401, 403, 404, 409, 422, 429])('a read answered with %i is not tried again', async (status) => {
  network.answer(ROUTE, { status });
  const { client, query } = read();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(query.state.status).toBe('error');
  expect(network.requests).toHaveLength(1);
  client.clear();
});

test.each([
  ['offline' as const, 'a copy'],
  [{ status: 500 }, 'a copy'],
  [{ status: 422 }, 'a copy'],
  [{ status: 403 }, undefined],
  [{ status: 404 }, undefined],
])('after a read that ends in %j the phone shows %s', async (answer, shown) => {
  network.answer(ROUTE, answer);
  const client = createQueryClient();
  client.setQueryData(['loads'], 'a copy');
  const read = client.fetchQuery({ queryKey: ['loads'], queryFn: () => apiFetch('/api/v1/loads'), staleTime: 0 });
  await Promise.all([expect(read).rejects.toThrow(), jest.advanceTimersByTimeAsync(20_000)]);
  expect(client.getQueryData(['loads'])).toBe(shown);
  client.clear();
});
