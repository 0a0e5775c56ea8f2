/*
 * Runs Google sign-ins through the session with a mocked browser and a fake network, and checks
 * what leaves the phone. The mocked browser answers the URL it was opened with, the code it brings
 * back goes to the exchange, and the tests then read the recorded requests. Before each test the
 * phone is reset and the app has to reach signed-out. The last test covers the Apple calls, which
 * are refused here.
 */
import { openAuthSessionAsync } from 'expo-web-browser';
import { fakeNetwork } from '@/core/api/network.testing';
import { sha256Base64Url } from '@/platform/security/random';
import { meAnswer, openApp, resetPhone } from '../session.testing';
import { buildGoogleStart } from './google';

jest.mock('expo-web-browser');

const network = fakeNetwork();
const EXCHANGE = 'POST /api/v1/auth/google/exchange';
const openBrowser = jest.mocked(openAuthSessionAsync);

/** Google's page, as the user leaves it. */
const browserReturns = (query: string) =>
  openBrowser.mockImplementation(async (url) => {
    // Each start draws a new random state, so the mock copies it from the opened URL. A fixed one
    // would end in state_mismatch before the code or error in the query is looked at.
    const state = new URL(url).searchParams.get('state');
    return { type: 'success', url: `tarvelo://auth/google?state=${state}&${query}` };
  });

let app: ReturnType<typeof openApp>;

beforeEach(async () => {
  jest.useFakeTimers();
  // Has to come before openApp: creating the session core already reads the kept onboarding flag,
  // view and active company.
  await resetPhone();
  network.answer('GET /api/v1/me', meAnswer());
  browserReturns('code=google-code');
  app = openApp();
  await app.reaches('signed-out');
});

afterEach(() => {
  app.close();
  jest.useRealTimers();
});

test('the start page learns who asks, and never the secret', async () => {
  const { url, state, verifier } = await buildGoogleStart('signup', 'AB CD', 'es');
  const { origin, pathname, searchParams } = new URL(url);
  expect([origin, pathname]).toEqual(['https://api.tarvelo.test', '/auth/google/mobile']);
  expect([...searchParams]).toEqual([
    ['state', state],
    ['code_challenge', await sha256Base64Url(verifier)],
    ['code_challenge_method', 'S256'],
    ['intent', 'signup'],
    ['invite', 'AB CD'],
    ['locale', 'es'],
  ]);
  expect(state).toMatch(/^[0-9a-f]{32}$/);
  expect(verifier).toMatch(/^[0-9a-f]{96}$/);
  // With no invite and no locale the URL ends at the intent: absent values are left out, not sent
  // empty.
  expect((await buildGoogleStart('signin')).url).toMatch(/&intent=signin$/);
});

test('the code is exchanged together with the secret that only this phone has', async () => {
  network.answer(EXCHANGE, { body: { token: 'token-1' } });
  expect(await app.run((session) => session.signInWithGoogle('signin'))).toBe('signed-in');
  await app.reaches('ready');
  const [exchange] = network.sentTo(EXCHANGE);
  // Hashing the verifier from the exchange must give the challenge from the opened URL, which
  // proves that both came from the same start.
  const challenge = new URL(openBrowser.mock.lastCall?.[0] ?? '').searchParams.get('code_challenge');
  const { code, code_verifier } = (exchange?.json ?? {}) as Record<string, string>;
  expect([code, await sha256Base64Url(code_verifier ?? '')]).toEqual(['google-code', challenge]);
  expect(exchange?.headers).not.toHaveProperty('authorization');
});

test('a second factor can be tried again, and nothing else can', async () => {
  const refusal = (code: string) => ({ status: 422, body: { code } });
  const confirm = (code: string) => app.run((session) => session.confirmGoogleTwoFactor(code));
  // Used up in turn: the sign-in gets the first refusal, the two confirmations after it get the
  // invalid code and the 500. The last confirmation has no answer left and needs none, since the
  // attempt ended with the 500 and no fourth request is sent.
  network.answer(EXCHANGE, refusal('two_factor_required'), refusal('two_factor_invalid'), { status: 500 });
  expect(await app.run((session) => session.signInWithGoogle('signin'))).toBe('two_factor_required');
  await expect(confirm(' 123456 ')).rejects.toMatchObject({ code: 'two_factor_invalid' });
  await expect(confirm('abcd-1234')).rejects.toMatchObject({ kind: 'server' });
  await expect(confirm('123456')).rejects.toMatchObject({ code: 'google_code_invalid' });

  const sent = network.sentTo(EXCHANGE).map(({ json }) => json as Record<string, string>);
  // Spaces around the six digits are trimmed and they go out as two_factor_code, while abcd-1234
  // goes out as recovery_code.
  expect(sent.map(({ two_factor_code, recovery_code }) => [two_factor_code, recovery_code])).toEqual([
    [undefined, undefined],
    ['123456', undefined],
    [undefined, 'abcd-1234'],
  ]);
  expect(new Set(sent.map(({ code_verifier }) => code_verifier)).size).toBe(1);
});

test('a closed browser, an error of the server and a foreign link reach no exchange', async () => {
  const start = () => app.run((session) => session.signInWithGoogle('signin'));
  browserReturns('error=no_account');
  await expect(start()).rejects.toMatchObject({ name: 'GoogleAuthError', code: 'no_account' });
  // A real state is 32 hex digits, so this one can't match by chance.
  openBrowser.mockResolvedValue({ type: 'success', url: 'tarvelo://auth/google?state=guessed&code=theirs' });
  await expect(start()).rejects.toMatchObject({ code: 'state_mismatch' });
  openBrowser.mockResolvedValue({ type: 'dismiss' } as Awaited<ReturnType<typeof openAuthSessionAsync>>);
  await expect(start()).rejects.toMatchObject({ code: 'cancelled' });
  expect(network.requests).toEqual([]);
});

test('Apple is not offered on this phone', async () => {
  await expect(app.run((session) => session.signInWithApple('signin'))).rejects.toMatchObject({ code: 'unavailable' });
  await expect(app.run((session) => session.confirmAppleTwoFactor('123456'))).rejects.toMatchObject({
    code: 'apple_token_invalid',
  });
});
