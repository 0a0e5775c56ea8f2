import { act, renderHook } from '@testing-library/react-native';
import { getActiveCompanyIdSync, getTokenSync, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { kv } from '@/platform/storage/kv';
import { showDialog, useCurrentDialog } from '@/platform/ui/dialogs';
import { company, meAnswer, openApp, resetPhone } from './session.testing';

const network = fakeNetwork();
const LOGIN = 'POST /api/v1/auth/login';
const LOGOUT = 'POST /api/v1/auth/logout';
const ME = 'GET /api/v1/me';
/** Stays at a sign-out, until another account signs in. */
const KEPT = 'tarvelo.home_places';

let app: ReturnType<typeof openApp>;
const signIn = () => app.run(({ signIn }) => signIn(' dana@tarvelo.example ', ' pass '));
const sent = () => network.requests.map(({ method, path }) => `${method} ${path}`);

function restart() {
  app.close();
  network.requests.length = 0;
  app = openApp();
}

beforeEach(async () => {
  jest.useFakeTimers();
  await resetPhone();
  network.answer(LOGIN, { body: { token: 'token-1' } });
  network.answer(LOGOUT, { status: 204 });
  network.answer(ME, meAnswer());
  app = openApp();
  await app.reaches('signed-out');
});

afterEach(() => {
  app.close();
  jest.useRealTimers();
});

test('a sign-in asks for the record once, and so does the next start', async () => {
  expect(network.requests).toEqual([]);
  await signIn();
  await app.reaches('ready');
  expect(sent()).toEqual([LOGIN, ME]);
  expect(network.requests[0]?.json).toMatchObject({ email: 'dana@tarvelo.example', password: ' pass ' });
  expect(network.requests[1]?.headers).toMatchObject({ authorization: 'Bearer token-1' });
  expect(network.requests[1]?.headers).not.toHaveProperty('x-company-id');
  expect(app.session()).toMatchObject({ mode: 'company', activeCompany: { ulid: 'one' }, user: { name: 'Dana Reed' } });
  expect(app.statuses).toEqual(['signed-out', 'ready']);

  restart();
  await app.reaches('ready');
  expect(sent()).toEqual([ME]);
  expect(network.requests[0]?.headers).toMatchObject({ authorization: 'Bearer token-1', 'x-company-id': 'one' });
  expect(app.statuses).toEqual(['loading', 'ready']);
});

test('the server hears once of a time zone that it does not know', async () => {
  network.answer(ME, meAnswer({ timezone: 'Pacific/Apia' }));
  network.answer('PATCH /api/v1/me', { status: 500 });
  await signIn();
  await app.reaches('ready');
  await app.run(() => app.queryClient.refetchQueries());
  expect(sent()).toEqual([LOGIN, ME, 'PATCH /api/v1/me', ME]);
});

test('a second factor goes along with the password', async () => {
  network.answer(LOGIN, { status: 422, body: { code: 'two_factor_required' } }, { body: { token: 'token-1' } });
  await expect(signIn()).rejects.toMatchObject({ code: 'two_factor_required' });
  await app.run(({ signIn }) => signIn('dana@tarvelo.example', 'pass', ' ABCD-1234 '));
  await app.reaches('ready');
  expect(network.sentTo(LOGIN).map(({ json }) => json)).toEqual([
    expect.not.objectContaining({ code: expect.anything() }),
    expect.objectContaining({ code: 'ABCD-1234' }),
  ]);
});

test.each([
  ['refused', { status: 401 }, { kind: 'unauthorized' }],
  ['answered without a token', { body: {} }, { kind: 'server' }],
  ['not answered', 'offline' as const, { kind: 'network' }],
])('a sign-in that is %s says so and clears nothing', async (_, answer, failure) => {
  // As after a start that could not reach the server: the sign-in shows, and the old token is still there.
  await setToken('token-0');
  kv.set(KEPT, 'a load');
  network.answer(LOGIN, answer);
  await expect(signIn()).rejects.toMatchObject(failure);
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect([app.session().status, getTokenSync()]).toEqual(['signed-out', 'token-0']);
  expect(kv.get(KEPT)).toBe('a load');
});

test('a record that does not come fails the sign-in, and the next try succeeds', async () => {
  network.answer(ME, { status: 500 }, meAnswer());
  await expect(signIn()).rejects.toMatchObject({ kind: 'server' });
  expect(app.session().status).toBe('signed-out');
  await signIn();
  await app.reaches('ready');
});

test('a sign-out works without signal, and leaves the phone as it was set up', async () => {
  await signIn();
  act(() => app.session().setView('office'));
  act(() => app.session().completeOnboarding());
  network.setOnline(false);
  await app.run(({ signOut }) => signOut());
  expect(app.session()).toMatchObject({ status: 'signed-out', user: null, onboardingSeen: true });
  expect([getTokenSync(), getActiveCompanyIdSync(), kv.get('tarvelo.view')]).toEqual([null, null, 'office']);

  restart();
  await app.reaches('signed-out');
  expect(app.session().onboardingSeen).toBe(true);
});

test('a sign-out closes what was said to its user', async () => {
  await signIn();
  showDialog({ title: 'Message not sent', message: 'My SSN is 000' });
  const { result } = renderHook(useCurrentDialog);
  expect(result.current).not.toBeNull();
  await app.run(({ signOut }) => signOut());
  expect(result.current).toBeNull();
});

test('what one account keeps on the phone stays for it and goes when another one signs in', async () => {
  await signIn();
  kv.set(KEPT, 'a load');
  await app.run(({ signOut }) => signOut());
  await signIn();
  expect(kv.get(KEPT)).toBe('a load');

  await app.run(({ signOut }) => signOut());
  network.answer(ME, meAnswer({ id: 2 }));
  await signIn();
  expect(kv.get(KEPT)).toBeNull();
});

test('an account that could not be deleted stays signed in; a deleted one leaves nothing', async () => {
  await signIn();
  await app.reaches('ready');
  kv.set(KEPT, 'a load');
  network.answer('DELETE /api/v1/account', 'offline', { status: 204 });
  await expect(app.run(({ deleteAccount }) => deleteAccount())).rejects.toMatchObject({ kind: 'network' });
  expect(app.session().status).toBe('ready');
  expect(kv.get(KEPT)).toBe('a load');
  await app.run(({ deleteAccount }) => deleteAccount());
  expect(app.session().status).toBe('signed-out');
  expect(kv.get(KEPT)).toBeNull();
});

test('a refused token ends the session, however many requests hear of it', async () => {
  await signIn();
  await app.reaches('ready');
  network.answer(ME, { status: 401 });
  await app.run(() => app.queryClient.refetchQueries());
  await app.reaches('signed-out');
  expect(getTokenSync()).toBeNull();
});

test('a sign-in during a sign-out wins', async () => {
  await signIn();
  let answerLogout = () => {};
  network.answer(
    LOGOUT,
    () =>
      new Promise((resolve) => {
        answerLogout = () => resolve({ status: 401 });
      }),
  );
  network.answer(LOGIN, { body: { token: 'token-2' } });
  const leaving = app.session().signOut();
  await signIn();
  answerLogout();
  await app.run(() => leaving);
  await app.reaches('ready');
  expect(getTokenSync()).toBe('token-2');
});

test('a member of two companies chooses one, and sees no records of the other', async () => {
  const memberships = [company('one'), company('two', 'dispatcher'), { ...company('three'), status: 'invited' }];
  network.answer(ME, meAnswer({ memberships }));
  const SWITCH = 'POST /api/v1/company/switch';
  network.answer(SWITCH, 'offline', meAnswer({ memberships, current_company: { ulid: 'two' } }));
  await signIn();
  await app.reaches('needs-company');
  expect(app.session().companies.map(({ ulid }) => ulid)).toEqual(['one', 'two']);

  await expect(app.run(({ selectCompany }) => selectCompany('two'))).rejects.toMatchObject({ kind: 'network' });
  expect(app.session().status).toBe('needs-company');
  app.queryClient.setQueryData(['loads'], ['a load of company one']);
  await app.run(({ selectCompany }) => selectCompany('two'));
  await app.reaches('ready');
  expect(app.session()).toMatchObject({ mode: 'personal', officeView: true, activeCompany: { ulid: 'two' } });
  expect(network.sentTo(SWITCH)[1]?.json).toEqual({ company: 'two' });
  expect(getActiveCompanyIdSync()).toBe('two');
  expect(app.queryClient.getQueryData(['loads'])).toBeUndefined();
});

test('a company chosen too late changes nothing for the next account', async () => {
  network.answer(ME, meAnswer({ memberships: [company('one'), company('two')] }));
  let answerSwitch = () => {};
  network.answer(
    'POST /api/v1/company/switch',
    () =>
      new Promise((resolve) => {
        answerSwitch = () => resolve(meAnswer());
      }),
  );
  await signIn();
  await app.reaches('needs-company');
  void app.session().selectCompany('one');
  await app.run(({ signOut }) => signOut());
  network.answer(LOGIN, { body: { token: 'token-2' } });
  network.answer(ME, meAnswer({ id: 2, name: 'Owen Marsh', memberships: [] }));
  await signIn();
  answerSwitch();
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(app.session().user?.name).toBe('Owen Marsh');
});
