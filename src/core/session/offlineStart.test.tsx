/*
 * Starts the app a second time on what a good first start has kept, with a network that fails in
 * various ways, and checks where the session ends up. `app.statuses` holds the statuses of the
 * latest app in order, so a list such as loading, ready also proves that the sign-in didn't flash
 * up between them. Time is fake, so waits of seconds or minutes cost nothing.
 */
import { focusManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';
import { getTokenSync, setToken } from '@/core/api/credentials';
import { fakeNetwork, type NetworkAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { kv } from '@/platform/storage/kv';
import { company, meAnswer, openApp, resetPhone } from './session.testing';
import { openSession } from './start';
import type { SessionStatus } from './status';

const network = fakeNetwork();
const ME = 'GET /api/v1/me';

let app: ReturnType<typeof openApp>;

/** The driver was signed in when the app was last closed. */
async function startAgain(answer: NetworkAnswer, status: SessionStatus = 'ready') {
  app = openApp();
  await app.reaches(status);
  // The record is written after a digest has been worked out, which may be later than the status.
  // Closed too early, the app would leave nothing for the second start.
  await waitFor(() => expect(kv.get('tarvelo.kept_user')).not.toBeNull());
  app.close();
  network.requests.length = 0;
  network.answer(ME, answer);
  app = openApp();
}

beforeEach(async () => {
  jest.useFakeTimers();
  await resetPhone();
  await setToken('token-1');
  network.answer(ME, meAnswer());
});

afterEach(() => {
  app.close();
  jest.useRealTimers();
});

// The last two have the status of a refusal but bring a web page, so they must count as a server
// out of reach, unlike the plain 403 and 401 in the tests below.
test.each<[string, NetworkAnswer]>([
  ['no signal', 'offline'],
  ['a server that never answers', 'silent'],
  ['a broken server', { status: 502 }],
  ['the sign-in page of a truck stop', { text: '<html>Welcome</html>' }],
  ['a filter that refuses every address', { status: 403, text: '<html>Blocked</html>' }],
  ['a filter that asks who it is', { status: 401, text: '<html>Sign in</html>' }],
])('with %s the app starts with the record kept from last time', async (_, answer) => {
  await startAgain(answer);
  const start = Date.now();
  await app.reaches('ready');
  expect(Date.now() - start).toBeLessThan(10_000);
  expect(app.session()).toMatchObject({ user: { name: 'Dana Reed' }, activeCompany: { ulid: 'one' } });
  expect(app.statuses).toEqual(['loading', 'ready']);
});

test('the record is asked for again when the app is back in front', async () => {
  await startAgain('offline');
  await app.reaches('ready');
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 10_000)));
  // The first attempt and two retries; after that nothing is asked until something sets it off.
  expect(network.requests).toHaveLength(3);
  network.answer(ME, meAnswer({ name: 'Dana Miller' }));
  // A refetch follows a change of focus, so the app has to go to the back first.
  for (const isInFront of [false, true]) act(() => focusManager.setFocused(isInFront));
  await waitFor(() => expect(app.session().user?.name).toBe('Dana Miller'));
  expect(app.statuses).toEqual(['loading', 'ready']);
});

test('who waits for approval is asked about every minute, also when the start could not ask', async () => {
  network.answer(ME, meAnswer({ pending_approval: true }));
  await startAgain({ status: 502 }, 'pending-approval');
  await app.reaches('pending-approval');
  // The start's own attempts are over by then. With no data from the server, the next read comes
  // from `refetchInterval`, which finds `pending_approval` in the kept record.
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 10_000)));
  network.answer(ME, meAnswer());
  await app.reaches('ready');
});

test('a refused user does not get in with the kept record, now or without signal later', async () => {
  await startAgain({ status: 403 });
  await app.reaches('signed-out');
  // A refusal is not retried.
  expect(network.requests).toHaveLength(1);
  // A 403 turns away the user, not the token, which stays for a later start.
  expect(getTokenSync()).toBe('token-1');

  app.close();
  network.setOnline(false);
  app = openApp();
  // The refusal has removed the kept record, so being offline no longer opens the app.
  await app.reaches('signed-out');
  expect(app.statuses).toEqual(['loading', 'signed-out']);
});

test.each<[string, NetworkAnswer]>([
  ['with signal', meAnswer()],
  ['without signal', 'offline'],
])('whoever is at work after a start %s is forgotten by no refusal', async (_, answer) => {
  await startAgain(answer);
  await app.reaches('ready');
  // Without signal this lets the start's attempts fail for good. From then on `errorUpdateCount`
  // is above zero and the user counts as at work; a 403 before that would still be the start's own
  // answer and remove the record.
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 10_000)));
  network.answer(ME, { status: 403 });
  await app.run(() => app.queryClient.invalidateQueries({ queryKey: ['me'] }));
  expect(app.statuses).toEqual(['loading', 'ready']);

  app.close();
  network.setOnline(false);
  app = openApp();
  await app.reaches('ready');
});

test('a token that is no longer good ends the session', async () => {
  await startAgain({ status: 401 });
  await app.reaches('signed-out');
  await waitFor(() => expect(getTokenSync()).toBeNull());
});

test('without a kept record, or with that of another token, an offline start ends at the sign-in', async () => {
  await startAgain('offline');
  await app.reaches('ready');
  app.close();
  // The kept record carries the digest of token-1, so it doesn't serve under token-2.
  await setToken('token-2');
  app = openApp();
  await app.reaches('signed-out');
  expect(app.statuses).toEqual(['loading', 'signed-out']);
  // Nobody has refused this token, so it is kept although the start ends at the sign-in.
  expect(getTokenSync()).toBe('token-2');
});

describe('an answer that comes before anything is drawn', () => {
  const COMPANY_RECORD = ['loads'] as const;

  /** Lets the answer come first; a record of the company that was active last time is there as well. */
  async function startSlowly(answer: NetworkAnswer) {
    await startAgain(meAnswer());
    await app.reaches('ready');
    app.close();
    network.requests.length = 0;
    network.answer(ME, answer);
    // Opening the session sends the request before any component is mounted. The 100 ms bring the
    // answer in, and the app is then drawn on this same core.
    const core = openSession(createQueryClient());
    core.queryClient.setQueryData(COMPANY_RECORD, 'of company one');
    await act(() => jest.advanceTimersByTimeAsync(100));
    app = openApp(core);
  }

  // The cached record of company one goes when the answer names company two, and when the token is
  // refused. A refused user loses neither the token nor the cache.
  test.each<[string, NetworkAnswer, SessionStatus, token: string | null, record: string | undefined]>([
    ['the record', meAnswer(), 'ready', 'token-1', 'of company one'],
    ['another company', meAnswer({ memberships: [company('two')] }), 'ready', 'token-1', undefined],
    ['a refused user', { status: 403 }, 'signed-out', 'token-1', 'of company one'],
    ['a refused token', { status: 401 }, 'signed-out', null, undefined],
  ])('%s counts at once, and is not asked for again', async (_, answer, status, token, record) => {
    await startSlowly(answer);
    // No 'loading' comes first, because the answer was there before the first drawing.
    expect(app.statuses).toEqual([status]);
    expect(getTokenSync()).toBe(token);
    expect(app.queryClient.getQueryData(COMPANY_RECORD)).toBe(record);
    await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
    expect(app.statuses).toEqual([status]);
    expect(network.requests).toHaveLength(1);
  });
});
