/*
 * Checks how lists and records are read from one faked route: paging to the end, dropping rows
 * that come twice, and failing on an answer of the wrong shape rather than passing it off as
 * empty. A route's answers are used up in order, so each one stands for the next request.
 */
import { fakeNetwork } from './network.testing';
import { fetchAllPages, fetchBare, fetchData, fetchList } from './records';

const network = fakeNetwork();
const ROUTE = 'GET /api/v1/trucks';

test('a list is read to its last page, with its filters', async () => {
  network.answer(
    ROUTE,
    { body: { data: [1, 2], next_cursor: 'a&b' } },
    { body: { data: [3], next_cursor: 'c' } },
    { body: { data: [], next_cursor: null } },
  );
  const page = await fetchAllPages('/api/v1/trucks', { archived: 1 });
  expect(page).toEqual({ data: [1, 2, 3], next_cursor: null, prev_cursor: null });
  expect(network.requests.map(({ query }) => query)).toEqual([
    '?archived=1',
    '?archived=1&cursor=a%26b',
    '?archived=1&cursor=c',
  ]);
});

// The first page is read with no cursor and the second with "again"; that one names "again" once
// more, which ends the loop after two requests. T1 is kept once, and the rows without a ulid both
// stay.
test('a server that names a next page but ignores the cursor is not asked for ever, and no row comes twice', async () => {
  const page = (unit_number: string) => ({ body: { data: [{ ulid: 'T1' }, { unit_number }], next_cursor: 'again' } });
  network.answer(ROUTE, page('7'), page('8'));
  const { data } = await fetchAllPages('/api/v1/trucks');
  expect(data).toEqual([{ ulid: 'T1' }, { unit_number: '7' }, { unit_number: '8' }]);
  expect(network.requests).toHaveLength(2);
});

test.each([{ text: '' }, { body: { ok: true } }])('%j is neither a list nor a record', async (answer) => {
  network.answer(ROUTE, answer);
  await expect(fetchAllPages('/api/v1/trucks')).rejects.toMatchObject({ kind: 'server' });
  await expect(fetchData('/api/v1/trucks')).rejects.toMatchObject({ kind: 'server' });
});

// Null becomes an empty list, and `stats` stays beside it. With no `next_cursor` either, paging
// ends after one page.
test('an empty list may come as null', async () => {
  network.answer(ROUTE, { body: { data: null, stats: 1 } });
  expect(await fetchList('/api/v1/trucks')).toEqual({ data: [], stats: 1 });
  expect(await fetchAllPages('/api/v1/trucks')).toMatchObject({ data: [] });
});

test('a record without `data` around it counts only when it is whole', async () => {
  const read = () => fetchBare<{ units: number[] }>('/api/v1/trucks', ({ units }) => Array.isArray(units));
  network.answer(ROUTE, { text: '' }, { body: { units: 'none' } }, { body: { units: [] } });
  await expect(read()).rejects.toMatchObject({ kind: 'server' });
  await expect(read()).rejects.toMatchObject({ kind: 'server' });
  await expect(read()).resolves.toEqual({ units: [] });
});
