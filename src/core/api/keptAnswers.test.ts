/*
 * Checks that the phone's copy of an answer outlives a new start, and when it is hidden or lost:
 * after refusals, a sign-out or a change of company. Reading through `queryFn` stores a copy, and
 * `initialData` then gives what a screen would begin with. Copies and refusals outlast a single
 * call, so the user's data is cleared after each test.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { clearLocalUserData } from '@/core/session/localUserData';
import { apiFetch } from './client';
import { clearAuthStorage, getActiveCompanyIdSync, setActiveCompanyId, setToken } from './credentials';
import { keptAnswer, keptCompanyAnswer } from './keptAnswers';
import { fakeNetwork, type NetworkAnswer } from './network.testing';
import { createQueryClient } from './queryClient';

const network = fakeNetwork();

const { signal } = new AbortController();

beforeEach(() => setToken('token-1'));
afterEach(clearLocalUserData);

test('the last answer is there after a new start, until the account leaves the phone', async () => {
  const ask = jest.fn().mockResolvedValueOnce(['Ann']).mockRejectedValue(new Error('No signal'));
  // Fresh options on each call stand for a new start. `renew` touches only what `initialData`
  // gives, so ", as kept" tells a copy from an answer of the server.
  const start = () => keptAnswer<string[]>(['reviews'], ask, (names) => names.map((name) => `${name}, as kept`));
  expect(start().initialData()).toBeUndefined();
  expect(await start().queryFn({ signal })).toEqual(['Ann']);
  await expect(start().queryFn({ signal })).rejects.toThrow('No signal');
  expect(start().initialData()).toEqual(['Ann, as kept']);
  expect(keptAnswer(['blocks'], ask).initialData()).toBeUndefined();

  await clearLocalUserData();
  expect(start().initialData()).toBeUndefined();
});

const GONE = { status: 404 };
const LATER = 60_000;

// `shown` is what `initialData` gives right after the events, `keptForNextStart` what it gives
// after one more read without signal. Two refusals 60 seconds apart delete the copy, so both are
// false; with "Papers" between them the time is counted anew, and the copy is only hidden.
test.each<[string, (NetworkAnswer | typeof LATER)[], shown: boolean, keptForNextStart: boolean]>([
  ['is there', [], true, true],
  ['could not be asked for', ['offline'], true, true],
  ['is refused', [GONE, GONE], false, true],
  ['is refused, and then there is no signal', [GONE, GONE, LATER, 'offline'], true, true],
  ['is refused for a minute', [GONE, LATER, GONE], false, false],
  ['is refused before and after a time without signal', [GONE, 'offline', LATER, GONE], false, false],
  ['is refused now and then', [GONE, { body: ['Papers'] }, LATER, GONE], false, true],
])('the phone’s copy of a record that %s', async (_, events, shown, keptForNextStart) => {
  // The faked clock moves `Date.now()`, which times the refusals; the three left real let awaited
  // work go on.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const start = () => keptAnswer(['cab'], () => apiFetch<string[]>('/cab'));
  const ask = (answer: NetworkAnswer) => {
    network.answer('GET /cab', answer);
    return start().queryFn({ signal });
  };
  await ask({ body: ['Papers'] });
  for (const event of events) {
    if (event === LATER) jest.advanceTimersByTime(LATER);
    else await ask(event as NetworkAnswer).catch(() => {});
  }
  expect(start().initialData()).toEqual(shown ? ['Papers'] : undefined);
  // Which begins without signal.
  await ask('offline').catch(() => {});
  expect(start().initialData()).toEqual(keptForNextStart ? ['Papers'] : undefined);
  jest.useRealTimers();
});

test('a record that was refused leaves the screen, and is there again without signal', async () => {
  jest.useFakeTimers();
  network.answer('GET /cab', { body: ['Papers'] }, GONE, GONE, 'offline');
  const client = createQueryClient();
  const cab = keptAnswer(['cab'], () => apiFetch<string[]>('/cab'));
  const screen = new QueryObserver(client, cab);
  const leave = screen.subscribe(() => {});
  const shown: unknown[] = [];
  for (const _ of ['an answer', 'refusals', 'no signal']) {
    void screen.refetch();
    await jest.advanceTimersByTimeAsync(1000);
    // As with each drawing.
    screen.setOptions({ ...cab });
    shown.push(screen.getCurrentResult().data);
  }
  expect(shown).toEqual([['Papers'], undefined, ['Papers']]);
  leave();
  client.clear();
  jest.useRealTimers();
});

test('an answer that comes after the sign-out is not kept', async () => {
  network.answer('GET /people', { body: ['Ann'] });
  const people = keptAnswer(['reviews'], () => apiFetch<string[]>('/people'));
  void people.queryFn({ signal });
  await clearAuthStorage();
  // Lets the late answer arrive; checked sooner, the copy could be missing just because nothing
  // had come yet.
  await new Promise(setImmediate);
  expect(people.initialData()).toBeUndefined();
});

test('a company’s kept answer never shows under another one, also not when it comes late', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const truck = keptCompanyAnswer(['driver'], async () => [`Truck of ${getActiveCompanyIdSync()}`]);
  const shownUnder = async (company: string) => {
    await setActiveCompanyId(company);
    // The query key doesn't name the company, so the last one's record must leave the cache first.
    // The query function below gives undefined, which the library takes for a failure, so only the
    // kept copy can answer.
    client.removeQueries();
    return client.ensureQueryData({ ...truck, queryFn: async () => undefined }).catch(() => undefined);
  };
  await setActiveCompanyId('one');
  await truck.queryFn({ signal });
  expect(await client.ensureQueryData(truck)).toEqual(['Truck of one']);
  expect(await shownUnder('two')).toBeUndefined();
  expect(await shownUnder('one')).toEqual(['Truck of one']);

  // Starts under "one" and may end under "two": `queryFn` fixes the place of the copy before it
  // waits, or the truck of "one" could be stored for "two".
  const late = truck.queryFn({ signal });
  expect(await shownUnder('two')).toBeUndefined();
  await late;
  expect(await shownUnder('two')).toBeUndefined();
});

test.each([keptAnswer, keptCompanyAnswer])(
  'a kept answer is shown, and is old enough to be read again',
  async (kept) => {
    const ask = jest.fn().mockResolvedValueOnce(['as kept']).mockResolvedValueOnce(['new']);
    await kept<string[]>(['forum'], ask).queryFn({ signal });
    // `initialDataUpdatedAt: 0` dates the copy to 1970, so even with a `staleTime` of a minute it
    // is stale and `fetchQuery` asks again.
    const news = { ...kept<string[]>(['forum'], ask), staleTime: 60_000 };
    expect(news.initialData()).toEqual(['as kept']);
    expect(await new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } }).fetchQuery(news)).toEqual(['new']);
  },
);
