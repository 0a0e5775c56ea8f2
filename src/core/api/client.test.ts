import { API_BASE_URL } from './address';
import { apiFetch, setUnauthorizedHandler } from './client';
import { clearAuthStorage, setActiveCompanyId, setToken } from './credentials';
import type { ApiError } from './errors';
import { fakeNetwork } from './network.testing';

const network = fakeNetwork();
const PATH = '/api/v1/loads';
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
  setUnauthorizedHandler(null);
  await clearAuthStorage();
});

test('a request carries the token and the company, unless the caller names a company or wants neither', async () => {
  network.answer(`GET ${PATH}`, { body: { data: [] } });
  network.answer(`POST ${PATH}`, { status: 204 });
  expect(await apiFetch(PATH)).toEqual({ data: [] });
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
  expect(open?.headers).toEqual({ accept: 'application/json', 'accept-language': 'es' });
});

test.each([
  ['204', { status: 204 }],
  ['an empty body', { text: '' }],
])('%s resolves with nothing', async (_, answer) => {
  network.answer(`GET ${PATH}`, answer);
  expect(await apiFetch(PATH)).toBeUndefined();
});

test.each([
  ['a sign-in page', { text: '<html>Welcome</html>' }],
  ['JSON that was cut off', { status: 201, text: '{"data":{"ul' }],
  ['a body of which nothing came', { text: '', headers: { 'Content-Length': '42' } }],
])('%s is no success but a network failure', async (_, answer) => {
  network.answer(`GET ${PATH}`, answer);
  expect(await failure(apiFetch(PATH))).toMatchObject({ kind: 'network', status: 0 });
});

test('a failure arrives as an error that says what kind it is', async () => {
  network.answer(`GET ${PATH}`, { status: 429, text: 'slow down', headers: { 'Retry-After': '30' } }, 'offline');
  expect(await failure(apiFetch(PATH))).toMatchObject({ kind: 'rate_limited', status: 429, retryAfterSeconds: 30 });
  expect(await failure(apiFetch(PATH))).toMatchObject({ name: 'ApiError', kind: 'network', status: 0 });
});

test('the time limit holds until the body has been read', async () => {
  jest.useFakeTimers();
  const stuck = new Response('{}');
  jest.spyOn(stuck, 'text').mockReturnValue(new Promise(() => {}));
  globalThis.fetch = async () => stuck;
  const normal = failure(apiFetch(PATH));
  const patient = jest.fn();
  const upload = failure(apiFetch(PATH, { timeoutMs: 120_000 })).then(patient);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await normal).toMatchObject({ kind: 'timeout', status: 0 });
  expect(patient).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100_000);
  await upload;
  expect(patient).toHaveBeenCalledWith(expect.objectContaining({ kind: 'timeout' }));
});

test('who cancels gets the cancellation back, and one that comes first keeps the request at home', async () => {
  network.answer(`GET ${PATH}`, 'silent');
  const controller = new AbortController();
  const running = failure(apiFetch(PATH, { signal: controller.signal }));
  await new Promise(setImmediate);
  controller.abort();
  expect((await running).name).toBe('AbortError');
  expect((await failure(apiFetch(PATH, { signal: controller.signal }))).name).toBe('AbortError');
  expect(network.requests).toHaveLength(1);
});

test('only a refusal of the current token ends the session', async () => {
  const ended = jest.fn();
  setUnauthorizedHandler(ended);
  network.answer(`GET ${PATH}`, { status: 401 });
  expect((await failure(apiFetch(PATH, { auth: false }))).isUnauthorized).toBe(true);

  network.answer(`GET ${PATH}`, async () => {
    await setToken('token-2');
    return { status: 401 };
  });
  expect((await failure(apiFetch(PATH))).isUnauthorized).toBe(true);
  expect(ended).not.toHaveBeenCalled();

  network.answer(`GET ${PATH}`, { status: 401 });
  expect((await failure(apiFetch(PATH))).isUnauthorized).toBe(true);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('a path that could name another host is not sent', async () => {
  await expect(apiFetch('.evil.example/api')).rejects.toThrow(TypeError);
  expect(API_BASE_URL).not.toBe('');
  expect(network.requests).toHaveLength(0);
});
