/*
 * Checks apiFetch against a fake network: what a request carries, how each answer or failure
 * reaches the caller, and when a refusal ends the session. Each test lines up answers for a method
 * and path, sends, and then looks at the result or at the requests that the network noted. The
 * last group follows the idempotency key, which has to stay the same for a repeat and change for
 * anything new. Token, company and the handler for a lost session are shared by the whole module,
 * so they are set before and cleared after each test.
 */
import { inTheNameOf } from '@/core/session/account';
import { cacheFolder, downloadFile } from '@/platform/files/files';
import { API_BASE_URL, authHeaders } from './address';
import { type ApiRequestOptions, apiFetch, setUnauthorizedHandler } from './client';
import { clearAuthStorage, setActiveCompanyId, setToken } from './credentials';
import type { ApiError } from './errors';
import { fetchIfChanged } from './fetchIfChanged';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from './network.testing';
import { beginAnew } from './repeatKeys';

const network = fakeNetwork();
const PATH = '/api/v1/loads';
/**
 * Turns the expected rejection into a value to look at. A request that succeeds rejects here
 * instead, with nothing, so the test fails.
 */
const failure = (request: Promise<unknown>): Promise<ApiError> =>
  request.then(
    () => Promise.reject(),
    (error) => error,
  );

beforeEach(async () => {
  await setToken('token-1');
  await setActiveCompanyId('company-1');
});

afterEach(async () => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  // The handler would otherwise outlive its test and be called by the next one.
  setUnauthorizedHandler(null);
  await clearAuthStorage();
});

test('a request carries the token and the company, unless the caller names a company or wants neither', async () => {
  network.answer(`GET ${PATH}`, { body: { data: [] } });
  network.answer(`POST ${PATH}`, { status: 204 });
  expect(await apiFetch(PATH)).toEqual({ data: [] });
  // A null is still a body, so this becomes a POST. The caller's headers win over the usual ones
  // however their names are written.
  await apiFetch(PATH, { json: null, headers: { 'x-company-id': 'company-2', accept: 'text/plain' } });
  await apiFetch(PATH, { auth: false, headers: { 'Accept-Language': 'es' } });

  const [plain, named, open] = network.requests;
  expect(plain).toMatchObject({
    method: 'GET',
    headers: { accept: 'application/json', authorization: 'Bearer token-1', 'x-company-id': 'company-1' },
  });
  expect(named).toMatchObject({
    method: 'POST',
    json: null,
    headers: { accept: 'text/plain', 'content-type': 'application/json', 'x-company-id': 'company-2' },
  });
  // Compares all the headers, which proves that neither token nor company went along.
  expect(open?.headers).toEqual({ accept: 'application/json', 'accept-language': 'es' });
});

// Four ways to send a request with a token, each to a path named after it, so that a missing
// header shows which way forgot it.
test('Android is told to keep no answer to a signed-in person, for whoever has the phone next', async () => {
  const asked: Record<string, (path: string) => Promise<unknown>> = {
    read: (path) => apiFetch(path),
    beforeTheSignIn: (path) => apiFetch(path, inTheNameOf('token-2')),
    ifChanged: (path) => fetchIfChanged(path, '"1"', new AbortController().signal),
    file: (path) => downloadFile(API_BASE_URL + path, `${cacheFolder}${path}`, { headers: authHeaders() }),
  };
  for (const [name, ask] of Object.entries(asked)) {
    network.answer(`GET /${name}`, { body: {} });
    await ask(`/${name}`);
  }
  expect(network.requests.map(({ path, headers }) => [path, headers['cache-control']])).toEqual(
    Object.keys(asked).map((name) => [`/${name}`, 'no-store']),
  );
});

// Unlike the empty body further down, this one comes without a Content-Length that promises more.
test.each([
  ['204', { status: 204 }],
  ['an empty body', { text: '' }],
])('%s resolves with nothing', async (_, answer) => {
  network.answer(`GET ${PATH}`, answer);
  expect(await apiFetch(PATH)).toBeUndefined();
});

// What counts is whether the body can be the API's own, not the status: even a 401 from something
// in between becomes a network failure with status 0. An empty body is one of these when its
// Content-Length announced 42 bytes.
test.each([
  ['a sign-in page', { text: '<html>Welcome</html>' }],
  ['JSON that was cut off', { status: 201, text: '{"data":{"ul' }],
  ['a body of which nothing came', { text: '', headers: { 'Content-Length': '42' } }],
  ["a filter's refusal", { status: 403, text: '<html>Blocked</html>' }],
  ["a Wi-Fi's question who it is", { status: 401, text: '<html>Sign in</html>' }],
  ["a gateway's question who it is", { status: 401, text: 'Unauthorized' }],
  ["a proxy's word", { status: 404, text: '404 page not found' }],
  ['a proxy without a server', { status: 502, text: '<html>Bad gateway</html>' }],
])('%s is not from our server, so it is a network failure', async (_, answer) => {
  const ended = jest.fn();
  setUnauthorizedHandler(ended);
  for (const method of ['GET', 'POST']) {
    network.answer(`${method} ${PATH}`, answer);
    expect(await failure(apiFetch(PATH, { method }))).toMatchObject({ kind: 'network', status: 0 });
  }
  // Two of the cases are 401s, and a Wi-Fi's sign-in page must not sign anybody out.
  expect(ended).not.toHaveBeenCalled();
});

// The text comes with a success status but is not JSON. For a write that is enough to count as
// done; a read needs the data.
test('a write is through with any word, while a question gets no answer from “Service paused”', async () => {
  const answer = { text: 'Service paused' };
  for (const method of ['GET', 'POST', 'PUT', 'DELETE']) network.answer(`${method} ${PATH}`, answer);
  for (const method of ['POST', 'PUT', 'DELETE']) expect(await apiFetch(PATH, { method })).toBeUndefined();
  // The second question is a POST because it has a body, but "again: 'read'" makes it count as a
  // read.
  for (const question of [{}, { json: {}, again: 'read' } as const]) {
    expect(await failure(apiFetch(PATH, question))).toMatchObject({ kind: 'network' });
  }
});

// The exception to the rule above: a 413 keeps its status although its body is a page of HTML,
// since sending the same file again would not help.
test('a gateway that finds a file too large has refused it, whatever its page looks like', async () => {
  network.answer(`POST ${PATH}`, { status: 413, text: '<html>Request Entity Too Large</html>' });
  expect(await failure(apiFetch(PATH, { json: {} }))).toMatchObject({ kind: 'client', status: 413 });
});

test('a failure arrives as an error that says what kind it is', async () => {
  // The answers are given out in this order, one for each request.
  network.answer(`GET ${PATH}`, { status: 429, text: '', headers: { 'Retry-After': '30' } }, 'offline');
  expect(await failure(apiFetch(PATH))).toMatchObject({ kind: 'rate_limited', status: 429, retryAfterSeconds: 30 });
  expect(await failure(apiFetch(PATH))).toMatchObject({ name: 'ApiError', kind: 'network', status: 0 });
});

test('the time limit holds until the body has been read', async () => {
  jest.useFakeTimers();
  const stuck = new Response('{}');
  // The response itself is there at once, but its body never ends, so only a limit that covers the
  // reading can stop it.
  jest.spyOn(stuck, 'text').mockReturnValue(new Promise(() => {}));
  globalThis.fetch = async () => stuck;
  const normal = failure(apiFetch(PATH));
  const patient = jest.fn();
  const upload = failure(apiFetch(PATH, { timeoutMs: 120_000 })).then(patient);
  // The usual limit has run out after 20 seconds, while the upload has used 20 of its 120.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await normal).toMatchObject({ kind: 'timeout', status: 0 });
  expect(patient).not.toHaveBeenCalled();
  // 20 + 100 seconds reach the upload's own limit of 120.
  await jest.advanceTimersByTimeAsync(100_000);
  await upload;
  expect(patient).toHaveBeenCalledWith(expect.objectContaining({ kind: 'timeout' }));
});

test('who cancels gets the cancellation back, and one that comes first keeps the request at home', async () => {
  network.answer(`GET ${PATH}`, 'silent');
  const controller = new AbortController();
  const running = failure(apiFetch(PATH, { signal: controller.signal }));
  // Gives the request time to leave; otherwise the abort would come first and test the other case.
  await new Promise(setImmediate);
  controller.abort();
  expect((await running).name).toBe('AbortError');
  expect((await failure(apiFetch(PATH, { signal: controller.signal }))).name).toBe('AbortError');
  // Two calls but one request: the second began with a signal that was already aborted.
  expect(network.requests).toHaveLength(1);
});

// Three refusals that must leave the session alone come first, then the one that ends it.
test('only a refusal of the current token ends the session', async () => {
  const ended = jest.fn();
  setUnauthorizedHandler(ended);
  network.answer(`GET ${PATH}`, { status: 401 });
  // This request carried no token, so its refusal says nothing about the current one.
  expect((await failure(apiFetch(PATH, { auth: false }))).isUnauthorized).toBe(true);

  // The token changes while the request is on its way, so the refusal is about token-1 and not
  // about token-2, which is now in use.
  network.answer(`GET ${PATH}`, async () => {
    await setToken('token-2');
    return { status: 401 };
  });
  expect((await failure(apiFetch(PATH, { outlivesSignIn: true }))).isUnauthorized).toBe(true);
  await setToken('token-1');
  network.answer(`GET ${PATH}`, { status: 401 });
  // Here the refused token is the current one, but the caller has asked to keep the session.
  expect((await failure(apiFetch(PATH, { endsSession: false }))).isUnauthorized).toBe(true);
  expect(ended).not.toHaveBeenCalled();

  network.answer(`GET ${PATH}`, { status: 401 });
  expect((await failure(apiFetch(PATH))).isUnauthorized).toBe(true);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('a path that could name another host is not sent', async () => {
  // Put right behind the API's address, this text would lengthen the host's name instead of
  // beginning a path.
  await expect(apiFetch('.evil.example/api')).rejects.toThrow(TypeError);
  // With an empty address the test would prove nothing about hosts.
  expect(API_BASE_URL).not.toBe('');
  expect(network.requests).toHaveLength(0);
});

// However the request turns out, the person who made it is gone by then, so neither its result nor
// a repeat may follow under the next token.
test.each<[string, NetworkAnswer]>([
  ['accepted', { body: {} }],
  ['refused', { status: 422 }],
  ['lost', 'offline'],
])('a write whose first request is %s after its user has signed out ends there', async (_, outcome) => {
  const late = lateAnswer();
  network.answer(`POST ${PATH}`, late.answer);
  const next = jest.fn();
  void apiFetch(PATH, { json: { phone: '555' } }).then(next, next);
  // The request has to leave under token-1 before the token changes.
  await new Promise(setImmediate);
  await setToken('token-2');
  late.give(outcome === 'offline' ? Promise.reject(new TypeError('Network request failed')) : (outcome as object));
  await new Promise(setImmediate);
  // Passed for success and failure alike, so the promise is neither resolved nor rejected: it
  // stays open.
  expect(next).not.toHaveBeenCalled();
});

describe('the key by which the server knows a repeat', () => {
  // Failures are swallowed, as these tests look only at the keys that were sent.
  const send = (json: object, path = PATH, options: ApiRequestOptions = {}) =>
    apiFetch(path, { json, ...options }).catch(() => {});
  // Only POSTs to this path count, so the DELETE in one of the cases adds no key.
  const keys = () => network.sentTo(`POST ${PATH}`).map(({ headers }) => headers['idempotency-key']);
  const [ok, yes] = [{ body: 'ok' }, { body: 'yes' }];
  // Sets the clock ahead and holds it there, without running any timers.
  const wait = async (minutes: number) => void jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);

  // Each row gives the answer to the first send, what happens before the second, and whether both
  // must have the same key.
  test.each<[string, NetworkAnswer, () => unknown, boolean]>([
    ['stays when the answer was lost', 'offline', async () => {}, true],
    ['stays when the server broke', { status: 500 }, async () => {}, true],
    ['stays when the repeat was put off', 'offline', () => send(ok), true],
    ['stays for some minutes', 'offline', () => wait(4), true],
    ['is new hours later', 'offline', () => wait(300), false],
    ['is new once somebody has typed, or opened a screen', 'offline', async () => beginAnew(), false],
    ['is new once the write is through', { body: {} }, async () => {}, false],
    ['is new once the write was refused', { status: 422 }, async () => {}, false],
    ['is new when something else was sent there since', 'offline', () => send(yes), false],
    ['is new when it was undone there since', 'offline', () => send(ok, PATH, { method: 'DELETE' }), false],
    ['is new for another company', 'offline', () => setActiveCompanyId('company-2'), false],
    ['is new for another user', 'offline', () => setToken('token-2'), false],
  ])('%s', async (_, outcome, between, isSame) => {
    network.answer(`POST ${PATH}`, outcome, { status: 429 }, { body: {} });
    await send(ok);
    await between();
    await send(ok);
    // The first and the last are compared because some rows send something in between.
    const [first, last] = [keys().at(0), keys().at(-1)];
    // Without a key on either request, two undefined values would pass as the same.
    expect(first).toMatch(/./);
    expect(last === first).toBe(isSame);
  });

  // The first pair overlaps, so neither can be a repeat of the other. The second pair goes one
  // after the other with an empty body, which holds nothing to tell a repeat from a new command.
  // That makes 2 + 2 = 4 different keys, although each send was lost.
  test('differs between two equal messages that are on their way at once, and between two commands', async () => {
    network.answer(`POST ${PATH}`, 'offline');
    await Promise.all([send(ok), send(ok)]);
    await send({});
    await send({});
    expect(new Set(keys()).size).toBe(4);
  });

  test('covers forms with files, which are the same while their files are', async () => {
    network.answer(`POST ${PATH}`, 'offline');
    // Each round makes a new form object, so equal keys can only come from equal content: "a" is
    // repeated, and "b" is something new. The undefined json takes out the body that send would
    // add.
    for (const value of ['a', 'a', 'b']) await send({}, PATH, { json: undefined, form: [{ name: 'text', value }] });
    const [first, second, third] = keys();
    expect(second).toBe(first);
    expect(third).not.toBe(first);
  });
});
