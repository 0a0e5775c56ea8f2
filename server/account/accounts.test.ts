/** @jest-environment node */
import { createHash } from 'node:crypto';
import { formOf, startServer } from '../testing/startServer';
import { EMAIL_CODE, SAMPLE_PASSWORD } from './people';

/**
 * The helpers in these tests read this variable when they are called, not when they are defined,
 * so they work only inside a test, after beforeEach has filled it.
 */
let api: ReturnType<typeof startServer>;

beforeEach(() => {
  api = startServer();
});
afterEach(() => api.server.close());

const device = { device_name: 'Test phone' };

test('a new account proves its address, then changes its profile, and is gone once deleted', async () => {
  const account = { name: 'Ira Wells', email: ' Ira@road.example ', password: 'long enough' };
  const json = { ...account, password_confirmation: account.password, ...device };
  const { status, body } = await api.call('POST /api/v1/auth/register', { json });
  expect(status).toBe(201);
  const { token } = body;
  // Comparing the whole list also proves that registering sends exactly one e-mail.
  expect(api.mail).toEqual([`E-mail to ira@road.example: your verification code is ${EMAIL_CODE}`]);
  expect((await api.call('GET /api/v1/me', { token })).body.data.email_verified).toBe(false);

  const wrong = await api.call('POST /api/v1/auth/verify-email', { token, json: { code: '000000' } });
  expect(wrong).toMatchObject({ status: 422, body: { errors: { code: [expect.any(String)] } } });
  await api.call('POST /api/v1/auth/verify-email', { token, json: { code: EMAIL_CODE } });
  // A null clears the phone, while the name is left out of the request and must come back
  // unchanged.
  const changed = await api.call('PATCH /api/v1/me', { token, json: { nickname: 'Ace', phone: null, locale: 'uk' } });
  expect(changed.body.data).toMatchObject({ email_verified: true, name: 'Ira Wells', nickname: 'Ace', locale: 'uk' });

  // Runs while the account still exists, since the address is taken only until the deletion below.
  expect((await api.call('POST /api/v1/auth/register', { json })).body.errors).toHaveProperty('email');
  expect((await api.call('DELETE /api/v1/account', { token })).status).toBe(204);
  // Deleting the account ends its session too, so the same token is refused.
  expect((await api.call('GET /api/v1/me', { token })).status).toBe(401);
  expect((await api.call('POST /api/v1/auth/login', { json })).status).toBe(401);
});

test('a second factor is asked for, and a recovery code works once', async () => {
  // Gives the refusal's code, or the word 'string' when a token came back, so one value tells a
  // refusal from a sign-in.
  const login = async (code?: string) => {
    const json = { email: 'secure@tarvelo.example', password: SAMPLE_PASSWORD, code, ...device };
    const { body } = await api.call('POST /api/v1/auth/login', { json });
    return body.code ?? typeof body.token;
  };
  expect(await login()).toBe('two_factor_required');
  expect(await login('999999')).toBe('two_factor_invalid');
  expect(await login('123456')).toBe('string');
  // The stored code is alder-7421-wren, so this sign-in shows that capitals don't count. It also
  // uses the code up, which is why the lower-case spelling fails on the next line.
  expect(await login('Alder-7421-wren')).toBe('string');
  expect(await login('alder-7421-wren')).toBe('two_factor_invalid');
});

test('guessing a password is stopped with the time to wait', async () => {
  const json = { email: 'driver@tarvelo.example', password: 'guess', ...device };
  // All ten wrong guesses get the ordinary 401; the eleventh request for the same address meets
  // the limit and gets 429.
  for (let attempt = 0; attempt < 10; attempt += 1) {
    expect((await api.call('POST /api/v1/auth/login', { json })).status).toBe(401);
  }
  const { status, headers } = await api.call('POST /api/v1/auth/login', { json });
  expect(status).toBe(429);
  expect(Number(headers['retry-after'])).toBeGreaterThan(0);
});

describe('Google sign-in', () => {
  // The verifier stays with the phone and only its SHA-256 hash travels in the start request. 32
  // bytes in base64url without padding make 43 characters, the length that readStart demands of a
  // challenge.
  const verifier = 'f'.repeat(96);
  const start = new URLSearchParams({
    state: 'a</script>b',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
    intent: 'signin',
  });
  // The extra text is appended as it stands, so it must begin with an ampersand.
  const choose = (email: string, more = '') => api.call(`GET /auth/google/choose?${start}&email=${email}${more}`);
  // The extra fields are spread last, so a test can replace the verifier as well as add a second
  // factor.
  const exchange = (code: string | null, more: object = {}) =>
    api.call('POST /api/v1/auth/google/exchange', { json: { code, code_verifier: verifier, ...device, ...more } });

  test('a phone is sent back by the app’s own link, whose code is good for one sign-in', async () => {
    const { status, headers } = await choose('secure@tarvelo.example');
    expect(status).toBe(302);
    const back = new URL(String(headers.location));
    expect(`${back.protocol}//${back.host}${back.pathname}`).toBe('tarvelo://auth/google');
    expect(back.searchParams.get('state')).toBe(start.get('state'));
    const code = back.searchParams.get('code');
    // The exchange deletes the code first and puts it back when the second factor is refused, so
    // the same code still works on the next line. That success uses it up, and the third try is
    // refused.
    expect((await exchange(code)).body.code).toBe('two_factor_required');
    expect((await exchange(code, { two_factor_code: '123456' })).body).toEqual({ token: expect.any(String) });
    expect((await exchange(code, { two_factor_code: '123456' })).body.code).toBe('google_code_invalid');
  });

  test('another phone’s proof and an unknown address are refused', async () => {
    const { headers } = await choose('driver@tarvelo.example');
    const code = new URL(String(headers.location)).searchParams.get('code');
    // The hash of this verifier differs from the challenge kept with the code, so knowing the code
    // alone is not enough.
    expect((await exchange(code, { code_verifier: 'e'.repeat(96) })).body.code).toBe('google_code_invalid');
    // The intent is signin, so an unknown address gets an error in the return link instead of a
    // new account.
    expect((await choose('newcomer@tarvelo.example')).headers.location).toContain('error=no_account');
  });

  test('a new account has the language that its sign-up names', async () => {
    // The old intent is taken out because the query below names signup; with both, the parameter
    // would appear twice and no longer be a single value.
    const signUp = new URLSearchParams([...start].filter(([name]) => name !== 'intent'));
    const newcomer = 'intent=signup&locale=es&email=newcomer@tarvelo.example';
    const { headers } = await api.call(`GET /auth/google/choose?${signUp}&${newcomer}`);
    const { token } = (await exchange(new URL(String(headers.location)).searchParams.get('code'))).body;
    expect((await api.call('GET /api/v1/me', { token })).body.data.locale).toBe('es');
  });

  test('in a browser the link goes to the page that asked, and to no stranger', async () => {
    const headers = { referer: 'http://localhost:8081/sign-in' };
    const chooser = await api.call(`GET /auth/google/mobile?${start}`, { headers });
    // Only the origin of the referer is passed on; the path /sign-in is dropped, because
    // postMessage addresses a window by origin.
    expect(chooser.body).toContain('name="opener" value="http://localhost:8081"');
    const page = (await choose('driver@tarvelo.example', '&opener=http://localhost:8081')).body;
    // The pattern allows no < inside the link, so the </script> in the state can't close the
    // script early. URLSearchParams has already written that < as %3C.
    expect(page).toMatch(/postMessage\("tarvelo:\/\/auth\/google\?state=[^<]+", "http:\/\/localhost:8081"\)<\/script>/);
    expect((await choose('driver@tarvelo.example', '&opener=https://evil.example')).status).toBe(422);
  });
});

test('a member of two companies chooses one, and no other', async () => {
  const token = await api.signIn('two');
  const { memberships, current_company } = (await api.call('GET /api/v1/me', { token })).body.data;
  // This person belongs to two companies and starts with neither chosen, so the record must say
  // null and not pick the first.
  expect(current_company).toBeNull();
  const { company } = memberships[1];
  const choose = (ulid: string) => api.call('POST /api/v1/company/switch', { token, json: { company: ulid } });
  expect((await choose(company.ulid)).body.data.current_company).toEqual(company);
  expect((await choose('SOMEONE-ELSES')).status).toBe(403);
  // The header names a company for a single request, and it is held to the same membership rule as
  // the lasting switch above.
  const headers = { 'X-Company-Id': 'SOMEONE-ELSES' };
  expect((await api.call('GET /api/v1/driver/loads', { token, headers })).status).toBe(403);
});

test('a profile photo comes back byte for byte and clears its badge', async () => {
  const token = await api.signIn('driver');
  // Asks the server anew at each call, so the same helper shows the badge before and after the
  // upload.
  const missing = async () => (await api.call('GET /api/v1/me/badges', { token })).body.account.profile_missing;
  expect(await missing()).toEqual(['photo']);
  const { body } = await api.call('POST /api/v1/me/avatar', {
    token,
    form: formOf({ photo: new File(['picture bytes'], 'me.png', { type: 'image/png' }) }),
  });
  // The record holds a full address, but call takes a path. The picture is then fetched without a
  // token.
  const path = new URL(body.data.avatar_url).pathname;
  const photo = await api.call(`GET ${path}`);
  expect([photo.headers['content-type'], photo.bytes.toString()]).toEqual(['image/png', 'picture bytes']);
  expect(await missing()).toEqual([]);

  // The file is still called me.png, so this refusal shows that the declared type decides and not
  // the name.
  const page = await api.call('POST /api/v1/me/avatar', {
    token,
    form: formOf({ photo: new File(['<script>'], 'me.png', { type: 'text/html' }) }),
  });
  expect(page).toMatchObject({ status: 422, body: { errors: { photo: [expect.any(String)] } } });
  const headers = { 'Content-Type': 'multipart/form-data; boundary=x' };
  // A body that can't be read as a form at all gets 400, unlike the readable form with an
  // unsuitable file, which gets 422.
  expect((await api.call('POST /api/v1/me/avatar', { token, headers, json: '--x broken off' })).status).toBe(400);
  expect((await api.call('DELETE /api/v1/me/avatar', { token })).body.data.avatar_url).toBeNull();
  // Removing the picture drops its key from the person, so the address that worked before now
  // finds nobody.
  expect((await api.call(`GET ${path}`)).status).toBe(404);
});
