/*
 * Runs the app's query client against a faked network and clock, and checks how often a read is
 * tried, when its failure shows and when data leaves the screen. `read` looks at the bare query,
 * `openScreen` at what an observer would draw. The last answer set for a route serves all later
 * requests, so the number and order of answers decide the outcome.
 */
import { notifyManager, QueryObserver } from '@tanstack/react-query';
import { apiFetch } from './client';
import { fakeNetwork, type NetworkAnswer } from './network.testing';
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
  // The tries fall at 0, 1, 3 and 7 seconds, so three have gone out by 6.9 and the fourth, which
  // brings the data, by 7.1.
  await jest.advanceTimersByTimeAsync(6_900);
  expect(network.requests).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(200);
  expect(query.state.data).toBe('loads');
  client.clear();
});

// `retry` allows another try only for withdrawn and unanswered errors. The 20 seconds are well
// past the 7 that four tries would take.
test.each([401, 409, 422, 429])('a read answered with %i is not tried again', async (status) => {
  network.answer(ROUTE, { status });
  const { client, query } = read();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(query.state.status).toBe('error');
  expect(network.requests).toHaveLength(1);
  client.clear();
});

/** What a screen shows of the loads, as the library tells it. */
function openScreen(options = {}) {
  const client = createQueryClient();
  const observer = new QueryObserver<string>(client, {
    queryKey: ['loads'],
    queryFn: () => apiFetch('/api/v1/loads'),
    _optimisticResults: 'optimistic',
    ...options,
  });
  const leave = observer.subscribe(() => {});
  const shows = () => observer.getCurrentResult().data ?? observer.getCurrentResult().status;
  // A value equal to the last one is not added, so only changes are listed.
  const shown: string[] = [];
  // As React does.
  observer.subscribe(notifyManager.batchCalls(() => shows() === shown.at(-1) || shown.push(shows())));
  return {
    observer,
    shows,
    /** All that was seen so far, in order. */
    shown,
    close() {
      leave();
      client.clear();
    },
  };
}

const after = (ms: number) => jest.advanceTimersByTimeAsync(ms);

test('without signal a read has failed within two seconds, and "Retry" asks at once between two attempts', async () => {
  network.setOnline(false);
  const { observer, shows, close } = openScreen();
  await after(1400);
  expect(shows()).toBe('pending');
  await after(600);
  expect(shows()).toBe('error');

  await after(1500);
  expect(network.requests).toHaveLength(3);
  network.setOnline(true);
  network.answer(ROUTE, { body: 'loads' });
  // The next try would come at 7 seconds. Asking now, at 3.5, sends the fourth request at once and
  // takes the screen from its early error back to pending.
  void observer.refetch();
  expect(shows()).toBe('pending');
  await after(10);
  expect([shows(), network.requests.length]).toEqual(['loads', 4]);
  close();
});

// The second try goes out after 1 second, before the early failure would show, so the screen goes
// straight from pending to the data.
test('one lost answer shows nowhere', async () => {
  network.answer(ROUTE, 'offline', { body: 'loads' });
  const { shown, close } = openScreen();
  await after(20_000);
  expect(shown).toEqual(['pending', 'loads']);
  close();
});

test('a failed read that is asked again by itself has failed until an answer comes', async () => {
  network.setOnline(false);
  const { shown, close } = openScreen({ refetchInterval: 12_000 });
  await after(60_000);
  network.setOnline(true);
  network.answer(ROUTE, { body: 'loads' });
  await after(12_000);
  expect(shown).toEqual(['pending', 'error', 'loads']);
  close();
});

const LOADS = { body: 'loads' };
const GONE = { status: 404 };

// Each row begins with "loads" on the screen. Since `shows` prefers data to status, "error" means
// that the data was taken away, while "loads" may stand over a read that failed, as with the 422
// or with no signal at all.
test.each<[string, NetworkAnswer[], shown: string]>([
  ['is refused once', [{ status: 403 }, LOADS], 'loads'],
  ['is refused twice', [{ status: 403 }, GONE], 'error'],
  ['is refused after a lost answer, and again', ['offline', GONE, GONE], 'error'],
  ['is refused after a lost answer, and once only', ['offline', GONE, LOADS], 'loads'],
  ['is refused before and after a lost answer', [GONE, 'offline', GONE], 'error'],
  ['can’t be read', ['offline'], 'loads'],
  ['is answered badly', [{ status: 422 }], 'loads'],
])('a record that %s', async (_, answers, shown) => {
  network.answer(ROUTE, LOADS);
  const { observer, shows, close } = openScreen();
  await after(10);
  const [first = LOADS, ...others] = answers;
  network.answer(ROUTE, first, ...others);
  void observer.refetch();
  await after(20_000);
  expect(shows()).toBe(shown);
  close();
});

test('what a gateway has hidden comes back by itself', async () => {
  network.answer(ROUTE, LOADS);
  const { observer, shows, close } = openScreen();
  await after(10);
  network.answer(ROUTE, GONE);
  void observer.refetch();
  // Time enough for the second refusal, which takes the data away. Nothing in the test asks again
  // after it, so the return has to come from the client.
  await after(2000);
  expect(shows()).toBe('error');
  network.answer(ROUTE, LOADS);
  await after(60_000);
  expect(shows()).toBe('loads');
  close();
});
