/*
 * Runs the whole session against a fake network and fake timers, from sign-in through company
 * choice to sign-out, account deletion and restart. Each test acts through the session that
 * openApp exposes, then looks at the status, the stored credentials, the requests sent and what is
 * left on the phone. Many of them hold an answer back to let two accounts or two steps overlap,
 * and then check that the late one changes nothing for whoever has the phone by then. The app
 * variable is replaced by restart, so helpers read it at the moment of the call.
 */
import { QueryObserver } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { dismissAllNotificationsAsync } from 'expo-notifications';
import {
  getActiveCompanyIdSync,
  getTokenSync,
  hydrateAuthStorage,
  setActiveCompanyId,
  setToken,
} from '@/core/api/credentials';
import { keptCompanyAnswer } from '@/core/api/keptAnswers';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { fileExists, writeBytes } from '@/platform/files/files';
import { keysKeptUntil } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { readSecret } from '@/platform/storage/secrets';
import { secureStore } from '@/platform/storage/secrets.testing';
import { showDialog, useCurrentDialog } from '@/platform/ui/dialogs';
import { registerFilesInUse } from './accountData';
import { uploadsFolder, walletFolder } from './localUserData';
import { company, meAnswer, openApp, resetPhone } from './session.testing';

const network = fakeNetwork();
const LOGIN = 'POST /api/v1/auth/login';
const LOGOUT = 'POST /api/v1/auth/logout';
const ME = 'GET /api/v1/me';
/** Stays at a sign-out, until another account signs in. */
const KEPT = 'tarvelo.home_places';

let app: ReturnType<typeof openApp>;
/**
 * The spaces are deliberate input: the first test expects the email to be sent without them and
 * the password with them.
 */
const signIn = () => app.run(({ signIn }) => signIn(' dana@tarvelo.example ', ' pass '));
const sent = () => network.requests.map(({ method, path }) => `${method} ${path}`);

/**
 * What the phone has stored stays, because resetPhone isn't called here. The request list is
 * emptied so that a test sees only what the new start sends.
 */
function restart() {
  app.close();
  network.requests.length = 0;
  app = openApp();
}

beforeEach(async () => {
  // The fake clock comes before the app opens, so that timers set during the start already run on
  // it.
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
  // No company is known until the record has arrived, so the first read goes out without the
  // header. After the restart it comes from storage and is sent at once.
  expect(network.requests[1]?.headers).not.toHaveProperty('x-company-id');
  expect(app.session()).toMatchObject({ mode: 'company', activeCompany: { ulid: 'one' }, user: { name: 'Dana Reed' } });
  // The sign-in goes straight from signed-out to ready, with no loading state that would take the
  // sign-in screen away. The new start below does begin with loading.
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
  // The time zone is sent after the first record, and that request fails with 500. The second ME
  // comes from the refetch and must not be followed by another PATCH, although the record still
  // names the other zone.
  expect(sent()).toEqual([LOGIN, ME, 'PATCH /api/v1/me', ME]);
});

test('a second factor goes along with the password', async () => {
  // The two answers are used in order: the password alone is refused with a code that the screen
  // can act on, and the second try gets the token.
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
  // Gives a clean-up that starts late the time to show itself before the token and the kept text
  // are checked.
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect([app.session().status, getTokenSync()]).toEqual(['signed-out', 'token-0']);
  expect(kv.get(KEPT)).toBe('a load');
});

test('a record that does not come fails the sign-in, and the next try succeeds', async () => {
  // The answers are used in order, so an automatic repeat of the failed read would get the good
  // record and the first sign-in would wrongly succeed. The rejection shows that the 500 reaches
  // the caller.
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
  // Token and company belong to the account and go. The chosen view and the seen onboarding belong
  // to the phone and stay, also across the restart below.
  expect([getTokenSync(), getActiveCompanyIdSync(), kv.get('tarvelo.view')]).toEqual([null, null, 'office']);

  restart();
  await app.reaches('signed-out');
  expect(app.session().onboardingSeen).toBe(true);
});

test('a sign-out closes what was said to its user', async () => {
  await signIn();
  // A dialog can quote its user's own text, which the next person with the phone must not find on
  // the screen.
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
  // Another id in the record is what makes this a different account, although the same email signs
  // in again.
  network.answer(ME, meAnswer({ id: 2 }));
  await signIn();
  expect(kv.get(KEPT)).toBeNull();
});

describe('the deletion of an account', () => {
  const DELETE = 'DELETE /api/v1/account';
  const REPORT = 'tarvelo.accident_draft';

  beforeEach(async () => {
    await signIn();
    await app.reaches('ready');
    kv.set(REPORT, 'a crash');
  });

  test.each<[string, NetworkAnswer]>([
    ['refused', { status: 422 }],
    ['not heard of by the server', 'offline'],
  ])('leaves the user signed in when it is %s', async (_, answer) => {
    // The record can still be read here, so even without an answer to the deletion the account is
    // known to exist and its work has to stay.
    network.answer(DELETE, answer);
    await expect(app.run(({ deleteAccount }) => deleteAccount())).rejects.toThrow();
    expect([app.session().status, kv.get(REPORT)]).toEqual(['ready', 'a crash']);
  });

  test.each<[string, NetworkAnswer]>([
    ['is answered', { status: 204 }],
    ['gets no answer', 'offline'],
    ['is repeated by the system', { status: 401 }],
  ])('leaves nothing of theirs when it %s', async (_, answer) => {
    network.answer(DELETE, answer);
    // The first read after this succeeds and the later ones get 401. A session that was good just
    // before the deletion and is refused after it means that the account is gone, even when the
    // deletion itself got no answer or a 401.
    network.answer(ME, meAnswer(), { status: 401 });
    void app.session().deleteAccount();
    await app.reaches('signed-out');
    expect([getTokenSync(), kv.get(REPORT)]).toEqual([null, null]);
  });

  test('leaves their work when it is only the session that has run out', async () => {
    // Here the record is refused from the first read on. That says only that the session is over,
    // not that the account was deleted, so the draft must be kept.
    for (const route of [ME, DELETE]) network.answer(route, { status: 401 });
    void app.session().deleteAccount();
    await app.reaches('signed-out');
    expect(kv.get(REPORT)).toBe('a crash');
  });
});

test('a refused token ends the session, however many requests hear of it', async () => {
  await signIn();
  await app.reaches('ready');
  network.answer(ME, { status: 401 });
  await app.run(() => app.queryClient.refetchQueries());
  await app.reaches('signed-out');
  expect(getTokenSync()).toBeNull();
});

test('a sign-out is over at once, whatever the server does', async () => {
  await signIn();
  await app.reaches('ready');
  network.answer(LOGOUT, 'silent');
  act(() => void app.session().signOut());
  // Read directly after the press, with no wait in between: the status and the stored token have
  // to change before the server is heard, since this logout request gets no answer.
  expect([app.session().status, readSecret('tarvelo.auth_token')]).toEqual(['signed-out', null]);
  expect(keysKeptUntil('sign-out')).toEqual([]);
  // Until the server's time is up.
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 30_000)));
});

test('papers go at a sign-out, and the next driver comes in, though the phone’s notifications never answer', async () => {
  await signIn();
  await app.reaches('ready');
  // This promise never settles, so a sign-out that waited for it before deleting the papers would
  // leave them on the phone.
  jest.mocked(dismissAllNotificationsAsync).mockReturnValue(new Promise(() => {}));
  const paper = `${walletFolder}cdl`;
  await writeBytes(paper, new Uint8Array([1]));
  await app.run(({ signOut }) => signOut());
  expect(await fileExists(paper)).toBe(false);

  await signIn();
  await app.reaches('ready');
  // The paper is written again for the next session. The wait that follows lets the unfinished
  // rest of the earlier sign-out run out, and it must not delete a file that now belongs to
  // somebody else.
  await writeBytes(paper, new Uint8Array([2]));
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 30_000)));
  expect(await fileExists(paper)).toBe(true);
  // The mock would otherwise keep its endless promise in the tests that follow.
  jest.mocked(dismissAllNotificationsAsync).mockResolvedValue();
});

test('a start with nobody signed in deletes the files left behind, and who signs in meanwhile waits for it', async () => {
  const pause = () => app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  const left = `${uploadsFolder}left.jpg`;
  await writeBytes(left, new Uint8Array([1]));
  let answer = (_files: string[]) => {};
  const slow = new Promise<string[]>((resolve) => {
    answer = resolve;
  });
  // The first question about files in use stays open until answer is called, which holds up the
  // clean-up of the next start. Later questions get an empty list at once, so the second restart
  // below isn't held up.
  registerFilesInUse('slow', jest.fn(() => []).mockReturnValueOnce(slow as never));
  restart();
  const signingIn = app.session().signIn('dana@tarvelo.example', 'pass');
  await pause();
  // The file is still there and nobody is signed in: the sign-in waits for the clean-up, which
  // could otherwise delete files of the new session.
  expect([app.session().status, await fileExists(left)]).toEqual(['signed-out', true]);
  answer([]);
  await app.run(() => signingIn);
  await app.reaches('ready');

  await app.run(({ signOut }) => signOut());
  await pause();
  await writeBytes(left, new Uint8Array([1]));
  // The sign-out above has dismissed notifications itself; only calls made by the restart should
  // count.
  jest.mocked(dismissAllNotificationsAsync).mockClear();
  restart();
  await pause();
  expect(await fileExists(left)).toBe(false);
  expect(dismissAllNotificationsAsync).not.toHaveBeenCalled();
});

test('a phone without any room says that nobody can sign out, and still knows who is signed in', async () => {
  await signIn();
  await app.reaches('ready');
  const { result } = renderHook(useCurrentDialog);
  secureStore.isFull = true;
  await app.run(({ signOut }) => signOut());
  secureStore.isFull = false;
  expect(result.current?.title).toBe('Your phone is full');
  expect([app.session().status, getTokenSync(), getActiveCompanyIdSync()]).toEqual(['ready', 'token-1', 'one']);
  restart();
  await app.reaches('ready');
  expect(sent()).toEqual([ME]);
});

test.each([
  ['is still here', false],
  ['has left again', true],
])('a sign-in that comes late changes nothing for somebody who has signed in since and %s', async (_, hasLeft) => {
  const first = lateAnswer();
  network.answer(LOGIN, first.answer, { body: { token: 'token-2' } });
  void app.session().signIn('dana@tarvelo.example', 'pass');
  // Set while the first login is still unanswered, so the record that is read next belongs to the
  // second account.
  network.answer(ME, meAnswer({ id: 2, name: 'Owen Marsh' }));
  await signIn();
  await app.reaches('ready');
  if (hasLeft) await app.run(({ signOut }) => signOut());
  first.give({ body: { token: 'token-1' } });
  await app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  // The late token-1 must neither replace token-2 nor bring a session back after the second user
  // has left.
  expect(getTokenSync()).toBe(hasLeft ? null : 'token-2');
  // Nobody uses the first one's token, so it must not open the account for ever.
  expect(network.sentTo(LOGOUT).at(-1)?.headers).toMatchObject({ authorization: 'Bearer token-1' });
});

test.each([
  ['the one before is answered first', { body: { token: 'token-2' } }, true, 'Owen Marsh'],
  ['their own password is wrong', { status: 401 }, false, undefined],
])('the phone goes to nobody but who has pressed last, also when %s', async (_, answer, isIn, name) => {
  const [earlier, last] = [lateAnswer(), lateAnswer()];
  network.answer(LOGIN, earlier.answer, last.answer);
  // The record follows the token in the request, so the name at the end shows whose token was
  // used.
  network.answer(ME, ({ headers }) =>
    headers.authorization === 'Bearer token-2' ? meAnswer({ id: 2, name: 'Owen Marsh' }) : meAnswer(),
  );
  const pause = () => app.run(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  const first = app.session().signIn('dana@tarvelo.example', 'pass');
  // Turned into true or false at once, so that a wrong password causes no unhandled rejection
  // while the test is still waiting for other answers.
  const second = app
    .session()
    .signIn('owen@tarvelo.example', 'pass')
    .then(
      () => true,
      () => false,
    );
  await pause();
  earlier.give({ body: { token: 'token-1' } });
  await pause();
  last.give(answer);
  await pause();
  // The first one's button no longer turns.
  await first;
  // In the second case nobody is in: the earlier login did get its token, but a later press had
  // already replaced it, and the failure of that press doesn't bring the earlier one back.
  expect([await second, app.session().user?.name]).toEqual([isIn, name]);
});

test('a partner’s page that is closed again doesn’t replace a sign-in that is on its way', async () => {
  const slow = lateAnswer();
  network.answer(LOGIN, slow.answer);
  const signingIn = app.session().signIn('dana@tarvelo.example', 'pass');
  // Opening the partner's page alone must not count as the latest sign-in; otherwise the password
  // sign-in would be dropped although the page gave nothing.
  await expect(app.run((session) => session.signInWithGoogle('signin'))).rejects.toMatchObject({ code: 'cancelled' });
  slow.give({ body: { token: 'token-1' } });
  await app.run(() => signingIn);
  await app.reaches('ready');
});

test('an app that is ended in the middle of a sign-out opens the account no more', async () => {
  await signIn();
  network.setOnline(false);
  await app.run(({ signOut }) => signOut());
  // The leaver is stored first, and then the token goes.
  secureStore.setValueWithKeySync('token-1', 'tarvelo.auth_token');
  // Reads the token that was just put back, as a start does. The stored note of who has left must
  // then outweigh it, and the restart removes the token for good.
  hydrateAuthStorage();
  restart();
  expect([app.session().status, readSecret('tarvelo.auth_token')]).toEqual(['signed-out', null]);
});

test.each([
  ['at once', [[company('two')]]],
  ['after some time without any', [[], [company('two')]]],
])('who changes from one company to another %s sees no records of the first', async (_, records) => {
  await signIn();
  await app.reaches('ready');
  await app.queryClient.fetchQuery(keptCompanyAnswer(['drug-tests'], async () => ['a test of company one']));
  // The second case passes through a record without companies. Comparing only the present company
  // with the one directly before it would see none and then two, and could miss that the cached
  // records are from company one.
  for (const memberships of records) {
    network.answer(ME, meAnswer({ memberships }));
    await app.run(() => app.queryClient.refetchQueries({ queryKey: ['me'] }));
    // For an empty list both sides are undefined, so this also waits for the step in which the
    // company is lost.
    await waitFor(() => expect(app.session().activeCompany?.ulid).toBe(memberships[0]?.company.ulid));
  }
  expect(app.queryClient.getQueryData(['drug-tests'])).toBeUndefined();
});

test('what is asked for the first time as the company is lost is asked again without it', async () => {
  await signIn();
  await app.reaches('ready');
  const askedFor: (string | null)[] = [];
  const screen = new QueryObserver(app.queryClient, {
    queryKey: ['reviews'],
    queryFn: () => {
      askedFor.push(getActiveCompanyIdSync());
      // The first request never ends, so the screen gets an answer only if that request is dropped
      // and the question asked again. The recorded ids show that the second one ran without a
      // company.
      return askedFor.length === 1 ? new Promise<string[]>(() => {}) : [];
    },
  });
  const close = screen.subscribe(() => {});
  network.answer(ME, meAnswer({ memberships: [] }));
  await app.run(() => app.queryClient.refetchQueries({ queryKey: ['me'] }));
  await waitFor(() => expect(askedFor).toEqual(['one', null]));
  close();
});

test('a member of two companies chooses one, and sees no records of the other', async () => {
  // The third membership is only an invitation and must not be offered. With two others left and
  // no current company in the record, the user has to choose.
  const memberships = [company('one'), company('two', 'dispatcher'), { ...company('three'), status: 'invited' }];
  network.answer(ME, meAnswer({ memberships }));
  const SWITCH = 'POST /api/v1/company/switch';
  network.answer(SWITCH, 'offline', meAnswer({ memberships, current_company: { ulid: 'two' } }));
  await signIn();
  await app.reaches('needs-company');
  expect(app.session().companies.map(({ ulid }) => ulid)).toEqual(['one', 'two']);

  await expect(app.run(({ selectCompany }) => selectCompany('two'))).rejects.toMatchObject({ kind: 'network' });
  expect(app.session().status).toBe('needs-company');
  // Makes company one the active one, so that the loads are fetched and kept as its records before
  // the switch.
  setActiveCompanyId('one');
  const loads = keptCompanyAnswer(['loads'], async () => ['a load of company one']);
  await app.queryClient.fetchQuery(loads);
  // As after a start of the app: it begins with the copy that the phone has kept.
  app.queryClient.removeQueries(loads);
  // The cached entry is gone, so this fetch has to bring the loads back. They must then disappear
  // with the switch like records fetched in the usual way.
  await app.queryClient.fetchQuery(loads);
  await app.run(({ selectCompany }) => selectCompany('two'));
  await app.reaches('ready');
  expect(app.session()).toMatchObject({ mode: 'personal', officeView: true, activeCompany: { ulid: 'two' } });
  // The offline attempt is the first entry, so the one that succeeded is at index 1.
  expect(network.sentTo(SWITCH)[1]?.json).toEqual({ company: 'two' });
  expect(getActiveCompanyIdSync()).toBe('two');
  expect(app.queryClient.getQueryData(loads.queryKey)).toBeUndefined();
});

test('a company chosen too late changes nothing for the next account', async () => {
  network.answer(ME, meAnswer({ memberships: [company('one'), company('two')] }));
  let answerSwitch = () => {};
  network.answer(
    'POST /api/v1/company/switch',
    () =>
      new Promise((resolve) => {
        // Replaced when the request arrives, so the answer can be given after the first user has
        // left and the next one is in.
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
  // The late answer holds the first account's record, which must not take the place of this
  // user's.
  expect(app.session().user?.name).toBe('Owen Marsh');
});
