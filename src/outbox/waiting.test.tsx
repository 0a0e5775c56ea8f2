/*
 * Runs the waiting lists against a real query client, the outbox and a fake network. A test enters
 * submissions, lets the outbox send them, and compares what a list drew with what is expected.
 * `useList` lays placeholders over fetched rows as a screen would, and `openList` keeps the
 * changes in that drawing, so that a gap or a double fails even if it lasts for one render. The
 * outbox, the account and the record of sent entries outlive a test, so the hooks around it set
 * and empty them. `client` and `stop` can be swapped midway to act out a restart.
 */
import { type QueryClient, QueryClientProvider, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { apiFetch } from '@/core/api/client';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { fetchRows } from '@/core/api/records';
import { kv } from '@/platform/storage/kv';
import { entries } from './entries.testing';
import { offlineQueue } from './offlineQueue';
import { followSent, forgetSent } from './sent';
import { signedIn } from './signedIn';
import { isPlaceholder, placeholders, useWaiting } from './waiting';

const network = fakeNetwork();
const PATH = '/api/v1/personal/loads';
const KEY = ['personal', 'loads'] as const;
type ListKey = readonly ['personal', ...string[]];
/**
 * `list('old')` answers `{ data: [{ ulid: 'old' }] }`, but the cache ends up with the bare array.
 * Tests that seed the cache therefore write arrays.
 */
const list = (...ulids: string[]) => ({ body: { data: ulids.map((ulid) => ({ ulid })) } });

let client: QueryClient;
let stop: () => void;

beforeEach(async () => {
  client = createQueryClient();
  // Following starts before anything is sent, so that an entry which leaves the outbox goes on
  // showing until its list has been read again.
  stop = followSent(client);
  await setToken('token');
  signedIn.set({ account: '1', company: 'one' });
  // Entries have to wait until a test goes online, or their state before the sending could not be
  // drawn.
  offlineQueue.setOnline(false);
  network.answer(`POST ${PATH}`, { status: 201 });
});

afterEach(async () => {
  // Lists that the test opened may still be subscribed, so the redraws that this causes belong
  // inside `act`.
  act(() => {
    offlineQueue.removeAll();
    forgetSent();
  });
  // Ends the following that is current by now: the restart tests replace `stop` along with
  // `client`.
  stop();
  client.clear();
  await clearAuthStorage();
});

/**
 * Reads `client` while drawing, so a list that is opened after a swap gets the new client.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

function useList(queryKey: ListKey, drawn: string[]) {
  const queryFn = ({ signal }: { signal: AbortSignal }) => fetchRows<{ ulid: string }>(PATH, { signal });
  // Without retries an `offline` answer shows as `isError` at once and uses up just one of the
  // prepared answers.
  const { data = [], isError } = useQuery({ queryKey, queryFn, retry: false });
  const rows = [...placeholders(useWaiting(queryKey, 'personal_load'), ({ payload }) => payload), ...data];
  // A placeholder's ulid comes from the entry's key, which no test knows, so a word stands in for
  // it: one entry above the row `old` reads `waiting,old`. An empty list reads as an empty string.
  const text = rows.map(({ ulid }) => (isPlaceholder(ulid) ? 'waiting' : ulid)).join();
  // Noted while drawing, so that states between two checks of `waitFor` are caught, too. Only
  // neighbouring repeats are dropped: a list that falls back to an earlier state shows up again.
  if (drawn.at(-1) !== text) drawn.push(text);
  return { rows, isError };
}

/** `drawn` holds every state of the list that was drawn, without repeats. */
function openList(queryKey: ListKey = KEY) {
  const drawn: string[] = [];
  return { drawn, ...renderHook(() => useList(queryKey, drawn), { wrapper }) };
}

const enter = () => act(() => void entries.personal_load(offlineQueue));
/**
 * Going online only starts the run. Tests still have to wait for its result.
 */
const sendAll = () => act(async () => offlineQueue.setOnline(true));

test('a placeholder gives way to its row without a gap or a double, also when a read fails in between', async () => {
  // Used in this order: the first load, the read that follows the sending, and the refetch that
  // the test asks for.
  network.answer(`GET ${PATH}`, list('old'), 'offline', list('new', 'old'));
  const { drawn, result } = openList();
  await waitFor(() => expect(drawn).toContain('old'));
  enter();
  await sendAll();
  await waitFor(() => expect(result.current.isError).toBe(true));
  // The outbox is empty by now, so this placeholder comes from the record of sent entries.
  expect([offlineQueue.getItems(), drawn.at(-1)]).toEqual([[], 'waiting,old']);
  expect(client.getQueryData(KEY)).toEqual([{ ulid: 'old' }]);

  await act(() => client.refetchQueries());
  // The whole sequence counts: a second `old` before the last state would be the gap, and
  // `waiting,new,old` the double.
  await waitFor(() => expect(drawn).toEqual(['', 'old', 'waiting,old', 'new,old']));
});

test.each([
  ['lacks', list('old')],
  ['holds', list('new', 'old')],
])('a first load that began before the sending and %s the row makes no gap and no double', async (_, answer) => {
  // The first answer belongs to the load that began before the sending, the second to the read
  // that the sending sets off.
  const [first, second] = [lateAnswer(), lateAnswer()];
  network.answer(`GET ${PATH}`, first.answer, second.answer);
  const { drawn } = openList();
  enter();
  await sendAll();
  await waitFor(() => expect(network.sentTo(`GET ${PATH}`)).toHaveLength(2));
  // Neither variant may be drawn. Over the placeholder they would read `waiting,old` or
  // `waiting,new,old`, and the expected sequence has neither.
  await act(async () => first.give(answer));
  await act(async () => second.give(list('new', 'old')));
  await waitFor(() => expect(drawn).toEqual(['', 'waiting', 'new,old']));
});

test('a sent entry shows on every answer from before it, but makes up no list that was never read', async () => {
  network.answer(`GET ${PATH}`, list('new'), 'silent');
  // Seeded before the entry is sent, so this answer can't hold it. The reads of this key and of
  // `never` stay unanswered, which leaves the drawing to what the cache has.
  client.setQueryData([...KEY, 'older'], [{ ulid: 'old' }]);
  enter();
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  const read = openList();
  await waitFor(() => expect(read.drawn).toEqual(['', 'new']));
  expect(openList([...KEY, 'older']).drawn).toEqual(['waiting,old']);
  expect(openList([...KEY, 'never']).drawn).toEqual(['']);
});

test('an entry whose answer was lost is sent again after a read of its list, which may hold it, and of nothing else', async () => {
  const [entered, step] = [`POST ${PATH}`, 'POST /api/v1/driver/loads/CL1/status'];
  // `offline` leaves open whether the server got the entry, so the entry stays in the outbox with
  // one attempt.
  network.answer(entered, 'offline', { status: 201 });
  network.answer(step, 'offline');
  network.answer(`GET ${PATH}`, list('old'), list('new', 'old'));
  const { drawn } = openList();
  await waitFor(() => expect(drawn).toContain('old'));
  act(() => void entries.status(offlineQueue));
  enter();
  await sendAll();
  const tries = () => [entered, step].map((route) => network.sentTo(route).length);
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ attempts: 1 }, { attempts: 1 }]));
  const read = (queryKey: ListKey | readonly ['loads'], answer: unknown) =>
    client.fetchQuery({ queryKey, queryFn: async () => answer });
  // The same root as the list but another key: it says nothing about the entry, and so must not
  // set off a second try.
  await act(() => read(['personal', 'tax-package', '1'], { ulid: '1' }));
  await act(() => read(['loads'], { data: [] }));
  expect(tries()).toEqual([1, 1]);

  await act(() => client.refetchQueries({ queryKey: KEY }));
  await waitFor(() => expect(drawn.at(-1)).toBe('new,old'));
  expect(tries()[0]).toBe(2);
});

test('a server that stores an entry and never says so gets it once more after a read of its list, not at every look', async () => {
  const stored = ['old'];
  // The row is stored before the 504, so each arrival of the entry adds another `new`.
  network.answer(`POST ${PATH}`, () => {
    stored.push('new');
    return { status: 504 };
  });
  network.answer(`GET ${PATH}`, () => list(...stored));
  enter();
  await sendAll();
  openList();
  for (let look = 0; look < 5; look += 1) {
    await act(() => client.refetchQueries({ queryKey: KEY }));
    // A sending too many would need a moment to arrive, so each look is given some time.
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  }
  // One `new` is from the first sending and one from the repeat after the read. The later looks
  // add none.
  expect(stored).toEqual(['old', 'new', 'new']);
});

test('when the list is read during a run in which it has failed, it is sent again after that run', async () => {
  const slow = lateAnswer();
  network.answer(`POST ${PATH}`, 'offline', { status: 201 });
  // Holds the run open behind the load entry that has failed, so that the list is read while the
  // run still goes on.
  network.answer('POST /api/v1/training/attempts', slow.answer);
  network.answer(`GET ${PATH}`, list('new', 'old'));
  enter();
  act(() => void entries.training_attempt(offlineQueue));
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ attempts: 1 }, { state: 'sending' }]));
  const { drawn } = openList();
  // The double is accepted here: the row has come, but the entry still waits in the outbox until
  // it is sent again.
  await waitFor(() => expect(drawn.at(-1)).toBe('waiting,new,old'));
  await act(async () => slow.give({ status: 201 }));
  await waitFor(() => expect(drawn.at(-1)).toBe('new,old'));
});

test('a refused step that the app tries again by itself shows as done only once the driver reports it again', async () => {
  jest.useFakeTimers();
  const step = { loadUlid: 'CL1', action: 'departed', stopSequence: 1 } as const;
  network.answer('GET /api/v1/driver/loads/CL1', 'silent');
  network.answer('POST /api/v1/driver/loads/CL1/status', { status: 404, text: '' });
  offlineQueue.setOnline(true);
  offlineQueue.enqueueStatus(step);
  offlineQueue.enqueueStatus({ ...step, action: 'arrived', stopSequence: 2 });
  await act(() => jest.advanceTimersByTimeAsync(61_000));
  const { result } = renderHook(() => useWaiting(['loads'], 'status').map(({ action }) => action), { wrapper });
  await act(async () => offlineQueue.tryAgain());
  expect(offlineQueue.getItems()).toMatchObject([{ state: 'sending' }, { state: 'pending' }]);
  // The first step is on its way again but marked as told, so `useWaiting` leaves it out.
  expect(result.current).toEqual(['arrived']);
  // Entering the same step again brings it back in its old place, ahead of the later one.
  act(() => void offlineQueue.enqueueStatus(step));
  expect(result.current).toEqual(['departed', 'arrived']);
  jest.useRealTimers();
});

test('a dozen entries that are sent in one run have the lists read again once', async () => {
  network.answer('GET /loads', { body: [] });
  network.answer('POST /api/v1/driver/loads/CL1/exceptions', { status: 201 });
  renderHook(() => useQuery({ queryKey: ['loads'], queryFn: ({ signal }) => apiFetch('/loads', { signal }) }), {
    wrapper,
  });
  await waitFor(() => expect(network.requests).toHaveLength(1));
  for (let entry = 0; entry < 12; entry += 1) entries.load_exception(offlineQueue);
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  await waitFor(() => expect(network.sentTo('GET /loads')).toHaveLength(2));
  // Gives a further read time to show up: the count of two, the first load and one refresh, has to
  // hold.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(network.sentTo('GET /loads')).toHaveLength(2);
});

test('placeholders stand newest first, and one that is removed or refused goes at once', async () => {
  network.answer(`GET ${PATH}`, 'silent');
  network.answer(`POST ${PATH}`, { status: 422 });
  const { drawn, result } = openList();
  enter();
  const [older] = result.current.rows;
  enter();
  expect(result.current.rows.map(({ ulid }) => ulid === older?.ulid)).toEqual([false, true]);
  // The outbox lists the oldest first, so this removes the older entry. The newer one is then
  // refused with the 422.
  act(() => offlineQueue.remove(offlineQueue.getItems()[0]?.id ?? ''));
  await sendAll();
  await waitFor(() => expect(drawn).toEqual(['', 'waiting', 'waiting,waiting', 'waiting', '']));
});

test('entries show to their account only, and a company’s under that company only', () => {
  const own = ['personal_load', 'personal_expense', 'personal_statement', 'fuel_log'] as const;
  const all = ['status', 'stop_checklist', 'dvir', 'expense', ...own] as const;
  for (const kind of all) entries[kind](offlineQueue);
  const { result } = renderHook(() => useWaiting(KEY, ...all), { wrapper });
  const shownTo = (account: string, company: string) => {
    act(() => signedIn.set({ account, company }));
    return result.current.map(({ kind }) => kind);
  };
  // Going back to the first account and company brings the full list again: entries were hidden by
  // the switch, not dropped.
  expect([shownTo('2', 'one'), shownTo('1', 'two'), shownTo('1', 'one')]).toEqual([[], own, all]);
});

test('neither attempts nor other kinds of entries draw a list again', async () => {
  network.answer(`POST ${PATH}`, { status: 500 });
  entries.personal_load(offlineQueue);
  const useOwnLoads = jest.fn(() => useWaiting(KEY, 'personal_load'));
  renderHook(useOwnLoads, { wrapper });
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()[0]?.attempts).toBe(1));
  await act(async () => void entries.status(offlineQueue));
  // The failed attempt and the entry of another kind both notify the hook, but its description
  // stays the same, so React keeps the first drawing.
  expect(useOwnLoads).toHaveBeenCalledTimes(1);
});

test('what was sent before the app’s start isn’t shown beside a list that was read before the outbox listened', async () => {
  offlineQueue.setOnline(true);
  entries.personal_load(offlineQueue);
  await waitFor(() => expect(offlineQueue.getItems()).toHaveLength(0));
  stop();
  // A new client that nothing follows yet acts out the start of the app. The list opens before
  // `followSent` on purpose.
  client = createQueryClient();
  network.answer(`GET ${PATH}`, list('A'));
  const { drawn } = openList();
  stop = followSent(client);
  await waitFor(() => expect(drawn.at(-1)).toBe('A'));
});

test('what a restart finds on the phone are copies: a sent entry shows beside them until the server has answered', async () => {
  network.answer(`GET ${PATH}`, 'offline', list('new', 'old'));
  enter();
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  stop();
  client = createQueryClient();
  // With this age the copy is stale, so opening the list reads it at once. That read fails, and
  // the placeholder has to stay.
  client.setQueryData(KEY, [{ ulid: 'old' }], { updatedAt: 0 });
  stop = followSent(client);
  const { drawn } = openList();
  await waitFor(() => expect(network.sentTo(`GET ${PATH}`)).toHaveLength(1));
  expect(drawn).toEqual(['waiting,old']);
  await act(() => client.refetchQueries());
  await waitFor(() => expect(drawn).toEqual(['waiting,old', 'new,old']));
});

const usePages = () => ({
  list: useInfiniteQuery({
    queryKey: KEY,
    queryFn: () => fetchRows<{ ulid: string }>(PATH),
    initialPageParam: 1,
    // There is a further page after any answer, so `fetchNextPage` has something to read.
    getNextPageParam: () => 2,
    retry: false,
  }),
  waiting: useWaiting(KEY, 'personal_load'),
});

test('a further page doesn’t hold what was sent since the first', async () => {
  network.answer(`GET ${PATH}`, list('new'), 'offline', list('old'));
  const { result } = renderHook(usePages, { wrapper });
  await waitFor(() => expect(result.current.list.data?.pages).toHaveLength(1));
  enter();
  await sendAll();
  await waitFor(() => expect(result.current.list.isError).toBe(true));
  await act(() => result.current.list.fetchNextPage());
  await waitFor(() => expect(result.current.list.data?.pages).toHaveLength(2));
  // Only the second page was read after the sending. The first is older than the entry and can't
  // rule it out.
  expect(result.current.waiting).toHaveLength(1);
});

test('opening hundreds of loads leaves the list of what was sent small, and a step known to the load it is about', async () => {
  network.answer('POST /api/v1/driver/loads/CL1/status', { body: {} });
  const open = (ulid: string) => client.fetchQuery({ queryKey: ['loads', ulid], queryFn: async () => ({ ulid }) });
  entries.status(offlineQueue);
  await sendAll();
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  for (let load = 0; load < 400; load += 1) await open(`L${load}`);
  await open('CL1');
  // Counts what the storage holds under all its keys. If each of the 400 loads left 25 characters,
  // that alone would reach the limit.
  const size = kv.keys().reduce((sum, key) => sum + (kv.get(key)?.length ?? 0), 0);
  expect(size).toBeLessThan(10_000);
  // `CL1` was read after its step was sent, so its answer counts as holding the step.
  expect(renderHook(() => useWaiting(['loads', 'CL1'], 'status'), { wrapper }).result.current).toEqual([]);
});
