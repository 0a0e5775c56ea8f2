/*
 * Draws CursoredList over a real infinite query and a fake network, and checks the rows, the signs
 * shown and how many requests go out. Things plays the screen: it joins the loaded pages into rows
 * and hands the query on, so an answer passes through the query's cache into the list. The tests
 * share one client and one query key, so the cache has to be cleared after each.
 */
import { focusManager, QueryClientProvider, useInfiniteQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { asFeed } from '@/core/api/feeds';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import type { Page } from '@/core/api/records';
import { AppText } from '@/kit';
import { CursoredList } from './CursoredList';

const network = fakeNetwork();
const LIST = 'GET /api/v1/things';
const page = (names: string[], next_cursor: string | null = null) => ({ body: { data: names, next_cursor } });

function Things() {
  const things = useInfiniteQuery({
    queryKey: ['reviews'],
    queryFn: ({ pageParam, signal }) =>
      apiFetch<Page<string>>(`/api/v1/things${query({ cursor: pageParam })}`, { signal }),
    initialPageParam: null as string | null,
    // A null cursor means that no page follows: hasNextPage turns false, and the end of the list
    // asks for nothing.
    getNextPageParam: ({ next_cursor }) => next_cursor,
    ...asFeed,
  });
  return (
    <CursoredList
      query={things}
      items={things.data?.pages.flatMap(({ data }) => data) ?? []}
      keyExtractor={(name) => name}
      renderItem={(name) => <AppText testID="row">{name}</AppText>}
      skeleton={<AppText>Loading</AppText>}
      empty={<AppText>Nothing</AppText>}
      errorTitle="Failed"
      testID="things"
    />
  );
}

const client = createQueryClient();
const open = () =>
  render(
    <QueryClientProvider client={client}>
      <Things />
    </QueryClientProvider>,
  );
const rows = () => screen.queryAllByTestId('row').map(({ props }) => props.children);
const pull = () => act(async () => screen.getByTestId('things').props.refreshControl.props.onRefresh());

afterEach(() => client.clear());

test('a first page that fails can be asked for again, and may then be empty', async () => {
  network.answer(LIST, { status: 429 }, page([]));
  open();
  expect(screen.getByText('Loading')).toBeTruthy();
  await screen.findByText('Failed');
  await act(async () => fireEvent.press(screen.getByLabelText('Retry')));
  await screen.findByText('Nothing');
});

test('the next pages follow by themselves; whatever fails leaves the rows in view', async () => {
  network.answer(LIST, page(['a', 'b'], 'two'), { status: 429 }, page(['c']));
  open();
  // The test's screen is taller than two rows, so the end is near at once.
  await screen.findByLabelText('Retry');
  // The failed page sets isFetchNextPageError, which keeps onEndReached from asking again, so it
  // stays at two requests until the button is pressed.
  expect(rows()).toEqual(['a', 'b']);
  expect(network.requests.map(({ query }) => query)).toEqual(['', '?cursor=two']);

  await act(async () => fireEvent.press(screen.getByLabelText('Retry')));
  await waitFor(() => expect(rows()).toEqual(['a', 'b', 'c']));
  expect(network.requests).toHaveLength(3);

  network.answer(LIST, { status: 429 });
  await pull();
  expect(network.requests).toHaveLength(4);
  expect(rows()).toEqual(['a', 'b', 'c']);
  expect(screen.queryByText('Failed')).toBeNull();
});

// The columns are the case, the pages loaded beforehand, what happens then, and the requests
// expected from that and the return to the app together.
test.each([
  ['is pulled', 5, pull, 1],
  ['was left, and is opened later', 5, () => screen.unmount() ?? open(), 3],
  ['is in view when the app returns', 5, () => {}, 0],
  ['is short, and in view when the app returns', 2, () => {}, 2],
])('of a list of many pages that %s, no more are read than need be', async (_, loaded, happens, reads) => {
  // One cursor more than there are pages, so the last page still names a next one: with two
  // loaded, the second page points to "three".
  const cursors = [null, 'two', 'three', 'four', 'five', 'six'].slice(0, loaded + 1);
  const pages = cursors.slice(0, loaded).map((cursor, place) => ({
    data: Array.from({ length: 50 }, (_row, row) => `${cursor} ${row}`),
    next_cursor: cursors[place + 1] ?? null,
  }));
  // "?cursor=two" gives place 1, the second page. An empty query has nothing after an equals sign,
  // becomes null and gives place 0.
  network.answer(LIST, ({ query }) => ({ body: pages[Math.max(0, cursors.indexOf(query.split('=')[1] ?? null))] }));
  client.setQueryData(['reviews'], { pages, pageParams: cursors.slice(0, loaded) });
  open();
  // setQueryData dates the pages now. They are made old only once the list is open, so that the
  // first mount doesn't meet old data.
  client
    .getQueryCache()
    .find({ queryKey: ['reviews'] })
    ?.setState({ dataUpdatedAt: 1 });
  await happens();
  await act(async () => {
    // Only a change of focus is passed on, so it must be false before true counts as a return.
    focusManager.setFocused(false);
    focusManager.setFocused(true);
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
  expect(network.requests).toHaveLength(reads);
});

test('a next page without signal can be asked for again while it is still being tried', async () => {
  network.answer(LIST, page(['a'], 'two'), 'offline');
  open();
  const retry = await screen.findByLabelText('Retry', {}, { timeout: 2500 });
  network.answer(LIST, page(['b']));
  // The press breaks off the attempt under way and starts anew, and this time the answer is the
  // page with "b".
  fireEvent.press(retry);
  await waitFor(() => expect(rows()).toEqual(['a', 'b']));
});

test('only a pull shows the refresh sign, not a list that is read again by itself', async () => {
  const isRefreshing = () => screen.getByTestId('things').props.refreshControl.props.refreshing;
  const [byItself, pulled] = [lateAnswer(), lateAnswer()];
  network.answer(LIST, page(['a']), byItself.answer, pulled.answer);
  open();
  await waitFor(() => expect(rows()).toEqual(['a']));
  // Not awaited, since it settles only with the answer, which is held back until the sign has been
  // checked.
  act(() => void client.refetchQueries());
  await waitFor(() => expect(network.requests).toHaveLength(2));
  expect(isRefreshing()).toBe(false);
  await act(async () => byItself.give(page(['b'])));
  await pull();
  expect(isRefreshing()).toBe(true);
  await act(async () => pulled.give(page(['c'])));
  await waitFor(() => expect(isRefreshing()).toBe(false));
  expect(rows()).toEqual(['c']);
});
