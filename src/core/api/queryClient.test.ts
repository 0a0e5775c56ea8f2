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
