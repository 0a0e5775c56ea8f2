/*
 * Runs sign-up, e-mail verification, the wait for approval and the choice of language through an
 * opened app on a fake network, and checks both the states that the session reaches and the
 * requests that it sent. Before each test the phone is reset and the network is set to give a
 * token and an unverified record; a test replaces those answers ahead of the step that needs
 * others. Each test opens the app itself, since stored tokens, languages and answers have to be in
 * place before the start, and the common clean-up closes it.
 */
import { getTokenSync, setActiveCompanyId, setToken } from '@/core/api/credentials';
import { fakeNetwork, type NetworkAnswer } from '@/core/api/network.testing';
import { applyAccountLanguage, i18n, setLanguage } from '@/i18n/i18n';
import { kv } from '@/platform/storage/kv';
import { meAnswer, openApp, resetPhone } from '../session.testing';

/**
 * Jest lifts the mock below above the imports, and lets its factory use an outside variable only
 * when the name begins with "mock". The object is changed in place, so getLocales reports the new
 * language at its next call.
 */
const mockPhone = { languageCode: 'en' };
jest.mock('expo-localization', () => ({
  ...jest.requireActual('expo-localization'),
  // The app asks at its start, before this file's own lines have run.
  getLocales: () => [mockPhone ?? { languageCode: 'en' }],
}));

const network = fakeNetwork();
const REGISTER = 'POST /api/v1/auth/register';
const LOGIN = 'POST /api/v1/auth/login';
const VERIFY = 'POST /api/v1/auth/verify-email';
const ME = 'GET /api/v1/me';
const CHANGE = 'PATCH /api/v1/me';
/**
 * With no memberships there is no company to choose, so verification is all that stands between
 * this record and "ready".
 */
const unverified = meAnswer({ email_verified: false, memberships: [] });

let app: ReturnType<typeof openApp>;
/**
 * The spaces and the empty last name are deliberate: the server must get "Sam", without a trailing
 * space, and a trimmed address.
 */
const register = (inviteCode?: string) =>
  app.run((session) =>
    session.register({ first: ' Sam ', last: '' }, ' sam@tarvelo.example', 'long enough', inviteCode),
  );

beforeEach(async () => {
  jest.useFakeTimers();
  await resetPhone();
  // Answers are used in order and the last one stays: further down, a single "taken" serves two
  // tries.
  network.answer(REGISTER, { status: 201, body: { token: 'new-token' } });
  network.answer(ME, unverified);
});

afterEach(() => {
  app.close();
  jest.useRealTimers();
});

test('a new account is verified and let in', async () => {
  app = openApp();
  await app.reaches('signed-out');
  await register('INVITE');
  await app.reaches('needs-verification');
  expect(network.sentTo(REGISTER)[0]?.json).toMatchObject({
    name: 'Sam',
    first_name: 'Sam',
    last_name: '',
    email: 'sam@tarvelo.example',
    password_confirmation: 'long enough',
    invite_code: 'INVITE',
  });
  // The record that the sign-up fetched goes straight into the query cache, so reaching this state
  // costs no second request.
  expect(network.sentTo(ME)).toHaveLength(1);

  network.answer(VERIFY, { status: 422 }, { status: 204 });
  await expect(app.run((session) => session.verifyEmail('000000'))).rejects.toMatchObject({ kind: 'validation' });
  // The status comes from the record, not from the 204, so the record has to say "verified" before
  // the second code is sent.
  network.answer(ME, meAnswer({ memberships: [] }));
  await app.run((session) => session.verifyEmail(' 123456 '));
  await app.reaches('ready');
  expect(network.sentTo(VERIFY)[1]?.json).toEqual({ code: '123456' });
  expect(app.session()).toMatchObject({ mode: 'personal', officeAccess: false, activeCompany: null });
});

test('the first request of a new account carries nothing of the one that was here before', async () => {
  await setToken('old-token');
  await setActiveCompanyId('old-company');
  // Offline the record can't be fetched, and sessionStatus then gives "signed-out" although the
  // old token and company are still stored.
  network.setOnline(false);
  app = openApp();
  await app.reaches('signed-out');
  app.queryClient.setQueryData(['loads'], ['an old load']);
  network.setOnline(true);
  // Forgets what the start has sent, so that the first request found below belongs to the sign-up.
  network.requests.length = 0;
  await register();
  await app.reaches('needs-verification');
  // This request leaves before the old sign-in is cleared. Its headers must therefore come from
  // the new token, and not from what is stored.
  const [first] = network.sentTo(ME);
  expect(first?.headers).toMatchObject({ authorization: 'Bearer new-token' });
  expect(first?.headers).not.toHaveProperty('x-company-id');
  expect(app.queryClient.getQueryData(['loads'])).toBeUndefined();
});

test('a new account whose record does not come is a failure, not an endless splash', async () => {
  network.answer(ME, { status: 500 });
  app = openApp();
  await app.reaches('signed-out');
  await expect(register()).rejects.toMatchObject({ kind: 'server' });
  await app.reaches('signed-out');
  // The record is fetched before the token is stored, so a failure there leaves nothing to undo.
  expect(getTokenSync()).toBeNull();
});

/**
 * The entry for the email field is what makes sign-up read a refusal as a taken address.
 */
const taken = { status: 422, body: { errors: { email: ['Taken.'] } } };

test.each<[string, NetworkAnswer, NetworkAnswer]>([
  ['the record did not come', { status: 201, body: { token: 'new-token' } }, { status: 500 }],
  ['the answer got lost', 'offline', unverified],
])('an account that was made although %s opens at the next try', async (_, made, record) => {
  network.answer(REGISTER, made, taken);
  network.answer(ME, record);
  // The first try fails but has the address remembered. The second finds it taken and tries the
  // password: the 401 turns back into the refusal. The third is taken again, and now the password
  // gets next-token.
  network.answer(LOGIN, { status: 401 }, { body: { token: 'next-token' } });
  app = openApp();
  await app.reaches('signed-out');
  await expect(register()).rejects.toThrow();
  // With another password than the account was made with, the address is as taken as anybody's.
  await expect(register()).rejects.toMatchObject({ kind: 'validation' });
  network.answer(ME, unverified);
  await register();
  await app.reaches('needs-verification');
  expect(network.sentTo(LOGIN)[1]?.json).toMatchObject({ email: 'sam@tarvelo.example', password: 'long enough' });
});

test("somebody else's address stays taken, and no sign-in is tried with it", async () => {
  network.answer(REGISTER, taken);
  app = openApp();
  await app.reaches('signed-out');
  await expect(register()).rejects.toMatchObject({ kind: 'validation' });
  await expect(register()).rejects.toMatchObject({ kind: 'validation' });
  // A refusal as taken does not make an address count as tried, so the second try sends no
  // password either.
  expect(network.sentTo(LOGIN)).toEqual([]);
});

test('an address that was verified although the answer got lost lets the user in at the next try', async () => {
  app = openApp();
  await app.reaches('signed-out');
  await register();
  network.answer(VERIFY, 'offline', { status: 422 });
  await expect(app.run((session) => session.verifyEmail('123456'))).rejects.toMatchObject({ kind: 'network' });
  // The second try is refused with 422, but by now the record says that the address is verified,
  // and that decides.
  network.answer(ME, meAnswer({ memberships: [] }));
  await app.run((session) => session.verifyEmail('123456'));
  await app.reaches('ready');
});

test('somebody who waits for approval is let in without a tap', async () => {
  network.answer(ME, meAnswer({ pending_approval: true }), meAnswer());
  await setToken('token-1');
  app = openApp();
  await app.reaches('pending-approval');
  // One second short of a minute. A request before then would have received the second answer,
  // which lets the user in.
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 59_000)));
  expect(app.session().status).toBe('pending-approval');
  await app.reaches('ready');
  expect(network.sentTo(ME)).toHaveLength(2);
});

describe('the language on the screen', () => {
  // Changes what the phone reports together with what is on the screen. Changing the screen alone,
  // as one case below does, stands for a language left by an earlier user.
  const speakOnPhone = (languageCode: 'en' | 'es') => {
    mockPhone.languageCode = languageCode;
    return applyAccountLanguage(languageCode);
  };
  const changes = () => network.sentTo(CHANGE).map(({ json }) => json);

  beforeEach(() => {
    network.answer(CHANGE, { status: 204 });
    network.answer(LOGIN, { body: { token: 'other-token' } });
  });
  // The language lives in a module that outlasts a test, so a test that ends in Spanish would hand
  // it to the next.
  afterEach(async () => {
    await resetPhone();
    await speakOnPhone('en');
  });

  async function restart() {
    app.close();
    app = openApp();
    await app.reaches('needs-verification');
  }

  test('stays for a new account until its record has it, and no longer than for that account', async () => {
    await speakOnPhone('es');
    // The first change gets lost and the record still says otherwise, so the restart has to send
    // it again: one request before it, two after.
    network.answer(CHANGE, 'offline', { status: 204 });
    app = openApp();
    await app.reaches('signed-out');
    await register();
    await app.reaches('needs-verification');
    expect([i18n.language, changes()]).toEqual(['es', [{ locale: 'es' }]]);
    await restart();
    expect([i18n.language, changes()]).toEqual(['es', [{ locale: 'es' }, { locale: 'es' }]]);

    // Now the record has Spanish, so this restart sends nothing and the count stays at two.
    network.answer(ME, meAnswer({ email_verified: false, locale: 'es' }));
    await restart();
    network.answer(ME, meAnswer({ id: 2 }));
    await app.run((session) => session.signOut());
    await app.run((session) => session.signIn('dana@tarvelo.example', 'long enough'));
    await app.reaches('ready');
    expect([i18n.language, changes().length, kv.get('app.language')]).toEqual(['en', 2, null]);
  });

  test('gives way to a later choice, which is not sent back', async () => {
    await speakOnPhone('es');
    app = openApp();
    await app.reaches('signed-out');
    await register();
    await app.reaches('needs-verification');
    await setLanguage('ru');
    network.answer(ME, meAnswer({ email_verified: false, locale: 'ru' }));
    await restart();
    expect([i18n.language, changes()]).toEqual(['ru', [{ locale: 'es' }]]);
  });

  const signIn = () => app.run((session) => session.signIn('dana@tarvelo.example', 'long enough'));
  // The columns are what happens before the app opens, the way in, the record's language, the
  // language expected on the screen and the changes expected at the server. A new account starts
  // with "en"; the "ru" in the fourth case marks a record that had its own language before.
  test.each<[string, () => Promise<void>, () => Promise<void>, string, string, object[]]>([
    ['English is the record’s already', async () => {}, register, 'en', 'en', []],
    ['a stored choice stays', () => setLanguage('es'), register, 'en', 'es', [{ locale: 'es' }]],
    ['that of whoever was here before goes', () => applyAccountLanguage('es'), register, 'en', 'en', []],
    ['an account that was there before keeps its own', () => speakOnPhone('es'), register, 'ru', 'ru', []],
    ['who signs in has the account’s', () => speakOnPhone('es'), signIn, 'en', 'en', []],
  ])('%s', async (_what, choose, enter, locale, language, sent) => {
    // Unverified, so that signing up and signing in both end in the same state.
    network.answer(ME, meAnswer({ email_verified: false, memberships: [], locale }));
    await choose();
    // Read before the app opens: neither way in may alter the stored choice.
    const stored = kv.get('app.language');
    app = openApp();
    await app.reaches('signed-out');
    await enter();
    await app.reaches('needs-verification');
    expect([i18n.language, changes(), kv.get('app.language')]).toEqual([language, sent, stored]);
  });
});
