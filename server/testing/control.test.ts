/** @jest-environment node */
import { createHash } from 'node:crypto';
import { request } from 'node:http';
import { formOf, startServer } from './startServer';

let api: ReturnType<typeof startServer>;

// Each test gets its own server, because recorded requests, waiting faults and added trucks would
// otherwise carry over to the next one.
beforeEach(() => {
  api = startServer();
});
afterEach(() => api.server.close());

const fault = (json: object) => api.call('POST /__test/faults', { json });

test('requests are kept in order with their headers, parts and bytes until a reset', async () => {
  const token = await api.signIn('driver');
  const form = formOf({ note: 'dock 4', photo: new File(['picture bytes'], 'pod.jpg', { type: 'image/jpeg' }) });
  await api.call('POST /api/v1/me/avatar?from=test', { token, headers: { 'Idempotency-Key': 'k1' }, form });

  const { data } = (await api.call('GET /__test/requests')).body;
  // Signing in is itself a recorded request, so the upload is the second entry. The calls to the
  // control's own addresses are not in the list.
  expect(data.map(({ path }: { path: string }) => path)).toEqual(['/api/v1/auth/login', '/api/v1/me/avatar']);
  const sha256 = createHash('sha256').update('picture bytes').digest('hex');
  // 'picture bytes' is 13 characters of plain ASCII, hence the size of 13.
  expect(data[1]).toMatchObject({
    query: 'from=test',
    headers: { authorization: `Bearer ${token}`, 'idempotency-key': 'k1' },
    parts: [
      { name: 'note', value: 'dock 4' },
      { name: 'photo', filename: 'pod.jpg', type: 'image/jpeg', size: 13, sha256 },
    ],
  });
  // `bytes` holds an address, not the content. Requests count from 1 and parts from 0, so this one
  // names request 2, part 1.
  expect((await api.call(`GET ${data[1].parts[1].bytes}`)).bytes.toString()).toBe('picture bytes');

  await api.call('POST /__test/reset');
  expect((await api.call('GET /__test/requests')).body.data).toEqual([]);
  // The reset reaches the sessions as well: a token given out before it no longer signs anyone in.
  expect((await api.call('GET /api/v1/me', { token })).status).toBe(401);
});

test('a fault meets as many requests as it was told, and only those it names', async () => {
  const token = await api.signIn('driver');
  const me = async () => (await api.call('GET /api/v1/me', { token })).status;
  // The PATCH has the right path but another method, so it uses up neither of the two times. The
  // three GETs then give 429, 429 and 200.
  await fault({ path: '/api/v1/me', method: 'GET', times: 2, status: 429, headers: { 'Retry-After': '7' }, body: {} });
  expect((await api.call('PATCH /api/v1/me', { token, json: {} })).status).toBe(200);
  const refused = await api.call('GET /api/v1/me', { token });
  expect([refused.status, refused.headers['retry-after'], refused.body]).toEqual([429, '7', {}]);
  expect([await me(), await me()]).toEqual([429, 200]);

  // Without `times` a fault meets one request, so this one is spent by the next call and does not
  // touch the delayed one after it. Without a status, the raw text goes out with 200.
  await fault({ path: '/api/v1/*', raw: '<p>not JSON', headers: { 'Content-Type': 'text/html' } });
  expect((await api.call('GET /api/v1/me', { token })).body).toBe('<p>not JSON');
  // A fault with nothing but a delay answers nothing itself; after the wait the request goes on to
  // its usual route.
  await fault({ path: '/api/v1/me', delayMs: 80 });
  const before = Date.now();
  expect(await me()).toBe(200);
  // Five milliseconds of slack, since a timer and the clock need not agree exactly.
  expect(Date.now() - before).toBeGreaterThanOrEqual(75);
  expect((await fault({ status: 500 })).body.errors).toHaveProperty('path');
});

test('a dropped request is not carried out; a lost answer is, once, and its repeat hears the outcome', async () => {
  // Cutting a connection needs a real one, so this test goes through a socket and not through
  // `api.call`.
  const address = await api.listen();
  const token = await api.signIn('owner');
  const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json', 'Idempotency-Key': 'k1' };
  const addTruck = () =>
    new Promise((resolve, reject) => {
      // The body must be drained with `resume()`, or 'end' would not come and the promise would
      // hang. A cut connection arrives as 'error' and rejects.
      request(`${address}/api/v1/personal/trucks`, { method: 'POST', headers }, (answer) => {
        answer.resume().on('end', () => resolve(answer.statusCode));
      })
        .on('error', reject)
        .end(JSON.stringify({ unit_number: 'DROPPED' }));
    });
  const added = async () => {
    const { data } = (await api.call('GET /api/v1/personal/trucks', { token })).body;
    return data.filter((truck: { unit_number: string }) => truck.unit_number === 'DROPPED').length;
  };
  await fault({ path: '/api/v1/personal/trucks', drop: true });
  await expect(addTruck()).rejects.toThrow();
  expect(await added()).toBe(0);
  // The dropped attempt used the same key but left no answer under it, so this one is carried out
  // and adds the truck.
  await fault({ path: '/api/v1/personal/trucks', drop: 'answer' });
  await expect(addTruck()).rejects.toThrow();
  expect(await added()).toBe(1);
  // The third attempt repeats the key and gets the stored 201, so the count stays at 1.
  expect(await addTruck()).toBe(201);
  expect(await added()).toBe(1);
});
