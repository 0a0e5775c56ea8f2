/** @jest-environment node */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { gunzipSync, gzipSync } from 'node:zlib';
import { formOf, startServer } from './testing/startServer';

let api: ReturnType<typeof startServer>;

// Each test gets a server of its own. The tests of the web build start a second one with a folder
// and close that themselves.
beforeEach(() => {
  api = startServer();
});
afterEach(() => api.server.close());

test('what has no route of its own comes from the sample records, for a valid token only', async () => {
  expect((await api.call('GET /api/v1/driver/loads/CL3')).status).toBe(401);
  const token = await api.signIn('driver');
  // The host header is set because the address of the document is built from it. A phone must get
  // links to the host it called, not to localhost.
  const { body } = await api.call('GET /api/v1/driver/loads/CL3', { token, headers: { host: 'phone.test:4710' } });
  expect(body.documents[0].url).toBe('http://phone.test:4710/files/pod-columbus.jpg');
  // Files are served without a token. A JPEG begins with the bytes ff d8, so this shows that a
  // picture came and not an error text.
  expect((await api.call('GET /files/pod-columbus.jpg')).bytes.subarray(0, 2).toString('hex')).toBe('ffd8');
  // An unknown GET gets an empty 204, unlike an unknown write, which gets 501 in the next test.
  expect((await api.call('GET /api/v1/nothing-like-it', { token })).status).toBe(204);

  const paper = 'GET /api/v1/driver/settlements/DST1/pdf';
  expect((await api.call(paper)).status).toBe(401);
  expect((await api.call(paper, { token })).bytes.subarray(0, 5).toString()).toBe('%PDF-');
});

// The sample records have an answer to all but the last.
test.each([
  'POST /api/v1/driver/loads',
  'PUT /api/v1/driver/loads/CL1',
  'PATCH /api/v1/driver/earnings',
  'DELETE /api/v1/nothing-like-it',
])('%s has no route, and does not pass for a success', async (write) => {
  // The token is checked first: without one the answer is 401, and the missing route shows only to
  // somebody signed in.
  expect((await api.call(write)).status).toBe(401);
  const answer = await api.call(write, { token: await api.signIn('driver') });
  expect(answer).toMatchObject({ status: 501, body: { message: expect.stringContaining(write) } });
});

test.each([
  ['http://localhost:8081', 'http://localhost:8081'],
  ['http://192.0.2.7:8081', 'http://192.0.2.7:8081'],
  ['http://192.0.2.8:8081', undefined],
  ['https://localhost.evil.example', undefined],
])('called by its address in the network, it lets a page from %s read %s', async (origin, allowed) => {
  const { headers } = await api.call('GET /files/photo.jpg', { headers: { host: '192.0.2.7:4710', origin } });
  expect(headers['access-control-allow-origin']).toBe(allowed);
});

test('a write under the same key is carried out once, however often it comes', async () => {
  const token = await api.signIn('owner');
  const add = (key: string, sender = token) =>
    api.call('POST /api/v1/personal/trucks', {
      token: sender,
      headers: { 'Idempotency-Key': key },
      json: { unit_number: '77' },
    });
  // The key counts per sender: k1 again from the owner repeats the first answer, while k2, or k1
  // from the driver, makes a new truck.
  const first = await add('k1');
  expect((await add('k1')).body).toEqual(first.body);
  expect((await add('k2')).body.data.ulid).not.toBe(first.body.data.ulid);
  expect((await add('k1', await api.signIn('driver'))).body.data.ulid).not.toBe(first.body.data.ulid);
  const avatar = (bytes: string) => {
    const form = formOf({ photo: new File([bytes], 'me.png', { type: 'image/png' }) });
    return api.call('POST /api/v1/me/avatar', { token, headers: { 'Idempotency-Key': 'k3' }, form });
  };
  // A refused write doesn't use up its key. The empty photo gets 422, and the mended one under the
  // same k3 is carried out.
  expect((await avatar('')).status).toBe(422);
  expect((await avatar('mended')).status).toBe(200);
});

test('a script of the web build comes compressed to a browser that takes it so', async () => {
  const root = mkdtempSync(`${tmpdir()}/tarvelo-web-`);
  mkdirSync(`${root}/_expo`);
  writeFileSync(`${root}/_expo/entry.js`, 'start()');
  writeFileSync(`${root}/_expo/entry.js.gz`, gzipSync('start()'));
  const web = startServer(root);
  // The browser also offers br and zstd, but only a .gz file lies beside the script, so gzip it
  // must be.
  const packed = await web.call('GET /_expo/entry.js', { headers: { 'accept-encoding': 'gzip, deflate, br, zstd' } });
  expect(packed.headers).toMatchObject({
    'content-encoding': 'gzip',
    'content-type': expect.stringContaining('javascript'),
  });
  expect(gunzipSync(packed.bytes).toString()).toBe('start()');
  // Without the accept-encoding header the plain script is sent.
  expect((await web.call('GET /_expo/entry.js')).body).toBe('start()');
  await web.server.close();
  rmSync(root, { recursive: true });
});

test('the web build answers the addresses of screens, never those of the API or of missing files', async () => {
  const root = mkdtempSync(`${tmpdir()}/tarvelo-web-`);
  writeFileSync(`${root}/index.html`, 'the app');
  const web = startServer(root);
  // Tells the index page from other answers by its body, since a bare 200 wouldn't show which file
  // came.
  const status = async (path: string) => {
    const answer = await web.call(`GET ${path}`);
    return answer.body === 'the app' ? 'the app' : answer.status;
  };
  expect(await status('/')).toBe('the app');
  expect(await status('/loads/CL1?tab=photos')).toBe('the app');
  expect(await status('/missing.js')).toBe(404);
  expect(await status('/api/v2/loads')).toBe(404);
  // With %2f decoded, this path would climb out of the folder. The index page or an error status
  // will both do here, but not another file's 200.
  expect(await status('/..%2f..%2fetc/passwd')).not.toBe(200);
  await web.server.close();
  rmSync(root, { recursive: true });
});
