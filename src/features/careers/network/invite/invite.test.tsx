/*
 * Tests the invite feature, partly through its plain functions and mostly by starting the whole
 * app on a fake network and pressing what is on screen. Opening a link is mocked, so the tests
 * read the addresses handed to `openURL` and decide whether an app takes them. Answers have to be
 * registered before the step that requests them. Key-value storage is real enough to carry over
 * between tests, so what matters is cleared or set by hand.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getStringAsync } from 'expo-clipboard';
import { Contact, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { openURL } from 'expo-linking';
import { router } from 'expo-router';
import { Share } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { getPendingInviteCode } from '@/core/session/signIn/inviteCode';
import { startApp, startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';
import { inviteContactsOf, searchContacts } from './contacts';
import { INVITE_BASE, inviteLink, sendInvite } from './inviteLink';
import { SHARE_TARGETS, shareUrls } from './shareTargets';

// Only `openURL` is replaced; the rest of the module must stay real because the app starts with
// it.
jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn() }));

const network = fakeNetwork();
const opened = () => jest.mocked(openURL).mock.calls.map(([url]) => url);
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
/**
 * Names the screens stacked inside the first root route, to show whether going on from an invite
 * went back to a screen or piled up another.
 */
const stackOf = (app: ReturnType<typeof startApp>) =>
  app.getRouterState()?.routes[0]?.state?.routes.map(({ name }) => name);

beforeEach(async () => {
  // The reset drops replaced implementations as well as recorded calls, so a test that makes links
  // fail doesn't affect the next; by default every link opens.
  jest.mocked(openURL).mockReset().mockResolvedValue(true);
  kv.remove('tarvelo.pending_invite_code');
});

/**
 * `share-link` appears only once the code has loaded, so waiting for it means the share controls
 * are enabled when this returns.
 */
async function openInvite() {
  network.answer('GET /api/v1/me/invite-code', { body: { data: { code: 'ABCD' } } });
  network.answer('GET /api/v1/me/invites', { body: { data: [{ name: 'Hector', pending_approval: true }] } });
  await startSignedIn(network, { address: '/invite' });
  await screen.findByTestId('share-link');
}

test('every target gets its values whole', () => {
  // Each value ends in a character that would break a query if left as it is: `?`, `&`, a line
  // break and `#`. They must arrive as `%3F`, `%26`, `%0A` and `%23`.
  const payload = { url: 'u?', text: 't &', message: 'm\n', subject: 's#' };
  expect(SHARE_TARGETS.map((target) => shareUrls(target, payload))).toEqual([
    ['whatsapp://send?text=m%0A', 'https://wa.me/?text=m%0A'],
    ['tg://msg_url?url=u%3F&text=t%20%26', 'https://t.me/share/url?url=u%3F&text=t%20%26'],
    ['fb-messenger://share?link=u%3F'],
    ['https://www.facebook.com/sharer/sharer.php?u=u%3F'],
    ['https://x.com/intent/tweet?text=t%20%26&url=u%3F'],
    ['viber://forward?text=m%0A'],
    ['sms:?body=m%0A'],
    ['mailto:?subject=s%23&body=m%0A'],
  ]);
  expect([inviteLink(''), inviteLink('AB')]).toEqual([INVITE_BASE, `${INVITE_BASE}/i/AB`]);
});

test('a number goes into the SMS link as it is written, but brings no text of its own', async () => {
  await sendInvite('+1 (555) 010-1', 'a b');
  // The `?` and `&` in the number are escaped, so the only real `body` is the one the app adds.
  // `=` may stay, since it means nothing before the first real `?`.
  await sendInvite('555?body=evil&x', 'hi');
  expect(opened()).toEqual(['sms:+1 (555) 010-1?body=a%20b', 'sms:555%3Fbody=evil%26x?body=hi']);
});

test('contacts need a name and a number, and are found by either as it is written', () => {
  const book = [['Zoe', '(555) 010', '999'], ['Émile', '777'], ['', '1'], ['Bo']];
  // The empty ids make each contact fall back to its number, which is why numbers are expected
  // below. The nameless entry and Bo, who has no number, drop out.
  const contacts = inviteContactsOf(book.map(([name = '', ...phones]) => ({ id: '', name, phones, image: null })));
  const found = (search: string) => searchContacts(contacts, search).map(({ id }) => id);
  // The empty search gives both, Émile before Zoe. `555010` misses because the search compares
  // with `(555) 010` as written, and `999` because only a contact's first number is kept.
  expect(['', ' ZO ', '010', '555010', '999'].map(found)).toEqual([
    ['777', '(555) 010'],
    ['(555) 010'],
    ['(555) 010'],
    [],
    [],
  ]);
});

test('a missing app leads to its web page, and without one to the share sheet', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  // Web addresses open and app schemes reject, as on a phone with none of the apps installed.
  jest
    .mocked(openURL)
    .mockImplementation(async (url) => url.startsWith('https:') || Promise.reject(new Error('No app')));
  await openInvite();
  await screen.findByText('1 PERSON JOINED WITH YOUR LINK');
  press('share-whatsapp');
  // Both addresses are tried in order, and since the second opened, the share sheet must stay
  // closed.
  await waitFor(() => expect(opened().map((url) => url.split('?')[0])).toEqual(['whatsapp://send', 'https://wa.me/']));
  expect(share).not.toHaveBeenCalled();
  press('share-viber');
  // Viber has no web page, so its one failure leads straight to the sheet, with the link inside
  // the message.
  await waitFor(() => expect(share.mock.calls[0]?.[0].message).toContain(inviteLink('ABCD')));

  press('share-copy');
  screen.getByText('Copied');
  expect(await getStringAsync()).toBe(inviteLink('ABCD'));
});

test('opening never asks; a refusal can be taken back; a number is invited once for all who have it', async () => {
  // The first request is refused and the second granted, which takes the prompt from "Show my
  // contacts" through "Allow access" to the list.
  (requestPermissionsAsync as jest.Mock)
    .mockResolvedValueOnce({ granted: false })
    .mockResolvedValueOnce({ granted: true });
  // Two people with one number written in two ways; both normalize to `555010`.
  (Contact.getAllDetails as jest.Mock).mockResolvedValueOnce([
    { id: '1', fullName: 'Ann', phones: [{ number: '(555) 010' }] },
    { id: '2', fullName: 'Bob', phones: [{ number: '555-010' }] },
  ]);
  // An older mark, there to show that new marks are added to the stored ones and don't replace
  // them.
  kv.set('tarvelo.invited_phones', '["+1"]');
  await openInvite();
  await screen.findByText('Show my contacts');
  expect(getPermissionsAsync).toHaveBeenCalled();
  expect(requestPermissionsAsync).not.toHaveBeenCalled();
  press('invite-allow');
  fireEvent.press(await screen.findByText('Allow access'));

  // Fails one time only: the first press must leave Ann unmarked with her button in place, so that
  // the second can succeed.
  jest.mocked(openURL).mockRejectedValueOnce(new Error('No app'));
  fireEvent.press(await screen.findByTestId('invite-btn-1'));
  await screen.findByText('Something went wrong');
  fireEvent.press(screen.getByText('OK'));
  press('invite-btn-1');
  // Ann was invited, yet it is Bob's row that is awaited: the mark belongs to the number.
  await screen.findByTestId('invited-2');
  // The marks are the phone's, like its address book: they stay for the next account.
  await clearAccountData('other-account');
  expect(kv.get('tarvelo.invited_phones')).toBe('["+1","555010"]');
  expect(screen.queryByTestId('open-connections')).toBeNull();
  // No lookup was sent, so the `invited` state above can come only from the phone's own marks.
  expect(network.requests.filter(({ path }) => /lookup|requests/.test(path))).toEqual([]);
});

// The first code is saved in upper case; the second can't be normalized, so nothing is saved and
// the note must not claim it was.
test.each([
  ['abcd12', 'ABCD12'],
  ['a-b', undefined],
])('a stranger’s link with "%s" says that the code is saved only when it is', async (code, saved) => {
  network.answer(`GET /api/v1/invites/${code}`, { body: { data: { inviter_name: 'Owen' } } });
  startApp(`/i/${code}`);
  await screen.findByText('Owen invited you to Tarvelo');
  expect(await getPendingInviteCode()).toBe(saved);
  expect(screen.queryAllByText(/is saved/)).toHaveLength(saved ? 1 : 0);
});

test('an accept that did not get through can be tried again, and no code is kept for a member', async () => {
  const accept = 'POST /api/v1/me/invites/abcd/accept';
  network.answer('GET /api/v1/invites/abcd', { body: { data: { inviter_name: 'Owen' } } });
  // Answers are used in order: the first accept gets no answer, the next one succeeds.
  network.answer(accept, 'offline', { body: { data: { attributed: true } } });
  await startSignedIn(network, { address: '/i/abcd' });
  fireEvent.press(await screen.findByTestId('landing-accept'));
  await screen.findByText(/^No answer came/);
  expect(screen.queryByTestId('landing-done')).toBeNull();
  press('landing-accept');
  // A second press while the first is under way must send nothing: with the offline try that makes
  // two requests below, not three.
  press('landing-accept');
  await screen.findByText('Done — Owen will see that you joined.');
  expect(network.sentTo(accept)).toHaveLength(2);
  // The inviter's name is asked for without credentials even when somebody is signed in.
  expect(network.sentTo('GET /api/v1/invites/abcd')[0]?.headers.authorization).toBeUndefined();
  expect(await getPendingInviteCode()).toBeUndefined();
});

test('a link that reaches the running app leads back to the Home that was there, also when its code is refused', async () => {
  // A 404 counts as a refusal, so the page shows the server's message and the button to go on, not
  // another try.
  network.answer('POST /api/v1/me/invites/gone/accept', { status: 404, body: { message: 'No such code.' } });
  const app = await startSignedIn(network, { address: '/more' });
  await screen.findByText('Invite friends');
  act(() => router.push('/i/gone'));
  fireEvent.press(await screen.findByTestId('landing-accept'));
  await screen.findByText('No such code.');
  expect(screen.queryByText(/Thanks/)).toBeNull();
  press('landing-continue');
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  // A single entry means the tabs that lay below were returned to, not opened a second time on
  // top.
  expect(stackOf(app)).toEqual(['(tabs)']);
});

// The invite is pushed over either form, and both must end at sign-up with the normalized code
// filled in and one `(auth)` entry in the stack.
test.each(['/sign-in', '/sign-up'])(
  'a link that arrives over %s brings its code to the one sign-up form',
  async (below) => {
    const app = startApp(below);
    await screen.findByText('Continue with Google');
    act(() => router.push('/i/abcd'));
    fireEvent.press(await screen.findByTestId('landing-get-started'));
    await waitFor(() => expect(screen.getByTestId('signup-invite-code')).toHaveProp('value', 'ABCD'));
    expect(stackOf(app)).toEqual(['(auth)']);
  },
);
