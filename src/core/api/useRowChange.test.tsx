/*
 * Checks `useRowChange` and the row edits against a real query cache and a faked network. `begin`
 * starts a change and `read` starts a fetch; both hold the answer back and return a function that
 * delivers it, so that a test decides in which order overlapping requests end. The tests look at
 * the cache while a request is open and again after its answer. They share one client variable,
 * which is filled anew before each test.
 */
import {
  type InfiniteData,
  InfiniteQueryObserver,
  type QueryClient,
  QueryClientProvider,
  type QueryKey,
  QueryObserver,
} from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { apiFetch } from './client';
import { clearAuthStorage, setToken } from './credentials';
import { fakeNetwork, lateAnswer } from './network.testing';
import { createQueryClient } from './queryClient';
import { fetchRows } from './records';
import { patchRow, prependRow, type RowEdit, removeRow } from './rowEdits';
import { useRowChange } from './useRowChange';

type Row = { ulid: string; vote: number; title?: string };
type Page = { data: Row[]; next_cursor?: string };

const network = fakeNetwork();
const KEY: QueryKey = ['reviews'];
const [a, b, c] = [row('a'), row('b'), row('c')];
const [ACCEPTED, REFUSED] = [{ body: {} }, { status: 422 }];

function row(ulid: string, vote = 0): Row {
  return { ulid, vote };
}

let client: QueryClient;
// `wrapper`, `cached` and the helpers look the variable up when they run, so they meet the client
// of the current test.
beforeEach(() => {
  client = createQueryClient();
});
afterEach(() => client.clear());

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);
const cached = (key = KEY) => client.getQueryData(key);
const vote = (ulid: string, value: number) => patchRow<Row>([KEY], ulid, () => ({ vote: value }));

/** Makes a change, and returns the function that answers its request. */
async function begin(edit: RowEdit, answered?: (answer: Row) => RowEdit) {
  const late = lateAnswer();
  // Counted beforehand, because a test may begin several changes: the wait below is for one
  // request more than there were.
  const sent = network.sentTo('POST /change').length;
  network.answer('POST /change', late.answer);
  const send = () => apiFetch<Row>('/change', { method: 'POST' });
  const change = { send, atOnce: () => edit, ...(answered && { answered }) };
  const { result } = renderHook(() => useRowChange<void, Row>(change), { wrapper });
  act(() => result.current.mutate());
  await waitFor(() => expect(network.sentTo('POST /change')).toHaveLength(sent + 1));
  return async (reply: Parameters<typeof late.give>[0]) => {
    late.give(reply);
    // Success and failure both end the wait, so the caller sees the cache after the change was
    // accepted or taken back.
    await waitFor(() => expect(result.current.isSuccess || result.current.isError).toBe(true));
  };
}

/** Starts a read as a screen would, and returns the function that answers it. */
async function read() {
  const late = lateAnswer();
  const sent = network.sentTo('GET /rows').length;
  network.answer('GET /rows', late.answer, 'silent');
  const queryFn = ({ signal }: { signal: AbortSignal }) => fetchRows<Row>('/rows', { signal });
  // With a `staleTime` of 0, subscribing fetches even when rows are cached. The observer stays
  // subscribed, which keeps the query active, so that a later invalidation reads it again.
  new QueryObserver(client, { queryKey: KEY, queryFn, staleTime: 0 }).subscribe(() => {});
  await waitFor(() => expect(network.sentTo('GET /rows')).toHaveLength(sent + 1));
  return async (...data: Row[]) => {
    late.give({ body: { data } });
    await waitFor(() => expect(client.isFetching()).toBe(0));
  };
}

/**
 * The same rows in the three forms that a cache entry can take here. The endless pages carry a
 * second page with row z, which has to come through untouched.
 */
const shapes: [string, (rows: object[]) => unknown][] = [
  ['a list', (rows) => rows],
  ['a page', (data) => ({ data, next_cursor: 'x' })],
  ['endless pages', (data) => ({ pages: [{ data }, { data: [row('z')] }], pageParams: [null, 'x'] })],
];

test.each(shapes)('in %s a row is changed, removed or added, and a failure undoes that', async (_, shape) => {
  const wrapped = (...rows: Row[]) => rows.map((listing) => ({ listing }));
  // Where 'listing' is given, the row sits in that field of each entry instead of being the entry
  // itself. The last case adds a row that is there already, so [a, b] must stay [a, b] and not
  // gain a second b.
  const cases: [RowEdit, before: object[], after: object[]][] = [
    [vote('b', 1), [a, b, c], [a, row('b', 1), c]],
    [removeRow([KEY], 'b'), [a, b, c], [a, c]],
    [removeRow([KEY], 'b', 'listing'), wrapped(a, b), wrapped(a)],
    [prependRow([KEY], 'b', { listing: b }, 'listing'), wrapped(a), wrapped(b, a)],
    [prependRow([KEY], 'b', b), [a, b], [a, b]],
  ];
  for (const [edit, before, after] of cases) {
    client.setQueryData(KEY, shape(before));
    const answer = await begin(edit);
    expect(cached()).toEqual(shape(after));
    await answer(REFUSED);
    expect(cached()).toEqual(shape(before));
  }
});

test('every copy under the key follows the change and the answer; other keys and mere references don’t', async () => {
  const keys: QueryKey[] = [[...KEY, 'a'], [...KEY, 'queue'], ['blocks']];
  // Under the first key the record itself, under the second a list within an object, under the
  // third a list that the edit's key doesn't cover. The `parent` of b merely refers to a, so it
  // keeps its vote of 0 while `mine` goes to 1 and then 5.
  const copies = (mine: Row) => [mine, { expenses: [{ ...b, parent: a }], advances: [mine] }, [a]];
  for (const [index, key] of keys.entries()) client.setQueryData(key, copies(a)[index]);
  // The server's count of 5 differs from the guessed 1, which shows that the answer is written
  // over the guess.
  const answer = await begin(vote('a', 1), (told) => vote('a', told.vote));
  expect(keys.map(cached)).toEqual(copies(row('a', 1)));
  await answer({ body: row('a', 5) });
  expect(keys.map(cached)).toEqual(copies(row('a', 5)));
});

test('a failure puts back its own fields only', async () => {
  client.setQueryData(KEY, [a, b]);
  const answer = await begin(vote('a', 1));
  // Stands for other news that arrives while the request is open: b is gone, c is new and a has a
  // title. Putting back the whole old list would lose all that; only the vote may return from 1 to
  // 0.
  client.setQueryData(KEY, [c, { ...row('a', 1), title: 'New' }]);
  await answer(REFUSED);
  expect(cached()).toEqual([c, { ...a, title: 'New' }]);
});

test.each([
  ['two removals, both refused', removeRow([KEY], 'a'), removeRow([KEY], 'b'), REFUSED, [a, b, c]],
  ['two removals, the second accepted', removeRow([KEY], 'b'), removeRow([KEY], 'a'), ACCEPTED, [b, c]],
  ['a vote and its withdrawal, both refused', vote('a', 1), vote('a', 0), REFUSED, [a, b, c]],
])('changes that overlap end right in either order: %s', async (_, refused, other, reply, rows) => {
  // Both changes are under way before either is answered. Restoring what each one found would go
  // wrong: the withdrawal found a vote of 1, so when it is refused last, that 1 would come back
  // instead of the original 0.
  for (const isInOrder of [true, false]) {
    client.setQueryData(KEY, [a, b, c]);
    const [first, second] = [await begin(refused), await begin(other)];
    if (isInOrder) await first(REFUSED);
    await second(reply);
    if (!isInOrder) await first(REFUSED);
    expect(cached()).toEqual(rows);
  }
});

test('a read of the row is cancelled, and made again at the end', async () => {
  client.setQueryData(KEY, [a, b]);
  const land = await read();
  const answer = await begin(removeRow([KEY], 'a'));
  expect(client.isFetching()).toBe(0);
  // The cancelled read is answered after all, with a still in it, and must not bring the row back.
  await land(a, b);
  expect(cached()).toEqual([b]);
  // Row c occurs in this answer alone, so seeing it proves that a new read was made; undoing the
  // removal would give just [a, b].
  network.answer('GET /rows', { body: { data: [a, b, c] } });
  await answer(REFUSED);
  await waitFor(() => expect(cached()).toEqual([a, b, c]));
});

test.each([
  ['before', false],
  ['after', true],
])('a first load goes on, and brings no removed row when it lands %s the answer', async (_, isLate) => {
  // Nothing is cached yet, so cancelling this read would leave the screen without any rows. It
  // runs on, and the removal is applied to what it brings, even if the change has been accepted by
  // then.
  const land = await read();
  const answer = await begin(removeRow([KEY], 'a'));
  if (isLate) await answer(ACCEPTED);
  await land(a, b);
  expect(cached()).toEqual([b]);
  if (!isLate) await answer(ACCEPTED);

  // A read that begins afterwards has the last word.
  await (await read())(a, b);
  expect(cached()).toEqual([a, b]);
});

test('a refused change is undone although a further page has come meanwhile', async () => {
  // The first page names a next cursor and the second doesn't, so exactly one further page can be
  // fetched.
  network.answer('GET /pages', { body: { data: [a, b], next_cursor: 'x' } }, { body: { data: [c] } }, 'silent');
  const pages = new InfiniteQueryObserver(client, {
    queryKey: KEY,
    queryFn: () => apiFetch<Page>('/pages'),
    initialPageParam: '',
    getNextPageParam: ({ next_cursor }: Page) => next_cursor,
  });
  pages.subscribe(() => {});
  await waitFor(() => expect(rows()).toEqual([a, b]));
  const answer = await begin(vote('a', 1));
  // The cached value is now another object with two pages, so the undo has to find the row in it
  // and can't rely on the value that it changed.
  await pages.fetchNextPage();
  expect(rows()).toEqual([row('a', 1), b, c]);
  await answer(REFUSED);
  expect(rows()).toEqual([a, b, c]);

  function rows() {
    return client.getQueryData<InfiniteData<Page>>(KEY)?.pages.flatMap(({ data }) => data);
  }
});

test('a row that a read brought meanwhile returns to its place in that answer', async () => {
  client.setQueryData(KEY, [a, b]);
  const answer = await begin(removeRow([KEY], 'a'));
  // This answer puts c in front. After the refusal a belongs between c and b, not at the head of
  // the list where it was when it was removed.
  await (await read())(c, a, b);
  expect(cached()).toEqual([c, b]);
  await answer(REFUSED);
  expect(cached()).toEqual([c, a, b]);
});

// Each case gives the taps, the answer to the first request and the values that must be sent. For
// 1, 0, 1 the middle wish is overtaken, and the last equals what the server has just accepted, so
// one request is enough. After a refusal it isn't known what the server holds, so the final 0 is
// sent.
test.each<[string, number[], { status?: number; body?: object }, number[]]>([
  ['on and off', [1, 0], ACCEPTED, [1, 0]],
  ['on, off and on again', [1, 0, 1], ACCEPTED, [1]],
  ['many taps', [1, 0, 1, 0], ACCEPTED, [1, 0]],
  ['the first is refused', [1, 0], REFUSED, [1, 0]],
])('of taps on a slow line only the last counts: %s', async (_, taps, first, sent) => {
  client.setQueryData(KEY, [a, b]);
  const late = lateAnswer();
  network.answer('POST /vote', late.answer, ACCEPTED);
  const failed = jest.fn();
  const { result } = renderHook(
    () =>
      useRowChange({
        send: (value: number) => apiFetch('/vote', { json: { value } }),
        wish: (value) => ['vote a', value],
        atOnce: (value) => vote('a', value),
        onError: failed,
      }),
    { wrapper },
  );
  const [tapped = 0, ...later] = taps;
  act(() => result.current.mutate(tapped));
  await waitFor(() => expect(network.sentTo('POST /vote')).toHaveLength(1));
  // These taps all fall while the first request is unanswered: the row follows them at once, but
  // no second request may go out yet.
  for (const tap of later) act(() => result.current.mutate(tap));
  await waitFor(() => expect(cached()).toEqual([row('a', taps.at(-1)), b]));
  expect(network.sentTo('POST /vote')).toHaveLength(1);
  late.give(first);
  // Overtaken wishes are mutations too, so this waits until they have been given up as well as for
  // the requests.
  await waitFor(() => expect(client.isMutating()).toBe(0));
  expect(network.sentTo('POST /vote').map(({ json }) => json)).toEqual(sent.map((value) => ({ value })));
  expect(cached()).toEqual([row('a', taps.at(-1)), b]);
  // Overtaken wishes end in a `SupersededError`, which is kept from `onError`; so is the refusal
  // of a first tap that a later one has replaced.
  expect(failed).not.toHaveBeenCalled();
});

test('a change that is on its way when its user signs out doesn’t touch what the next one reads', async () => {
  await setToken('token-1');
  client.setQueryData(KEY, [a, b]);
  const late = lateAnswer();
  network.answer('POST /change', late.answer);
  const send = () => apiFetch('/change', { method: 'POST' });
  const { result } = renderHook(() => useRowChange({ send, atOnce: () => removeRow([KEY], 'a') }), { wrapper });
  act(() => result.current.mutate());
  await waitFor(() => expect(cached()).toEqual([b]));
  // The removal's request is still open here and isn't answered in this test. An empty cache and
  // another token stand for the next user, whose list must show a although the earlier user's
  // change took it away.
  client.clear();
  await setToken('token-2');
  await (await read())(a, b);
  expect(cached()).toEqual([a, b]);
  await clearAuthStorage();
});
