/*
 * Checks the tab bar, the account menu and a screen that fails, all in the running app.
 * `beforeEach` gives one set of server answers from which the expected numbers are added up; a
 * test that needs another answer replaces it before the app starts. `bar()` turns the drawn tabs
 * into strings such as `2 Loads`, so one comparison covers order, badge and label.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { kv } from '@/platform/storage/kv';
import { driver, startSignedIn } from './app.testing';

const network = fakeNetwork();

const BADGES = 'GET /api/v1/me/badges';
const LIST = 'GET /api/v1/me/notifications';
const badges = {
  app_badge: 4,
  notifications: { unread: 4, loads: 2, statements: 1 },
  account: { attention: true, profile_missing: ['name', 'shoe_size'], documents_missing: [], documents_expired: [] },
};
const unread = { ulid: 'N1', type: 'broadcast', title: 'News', body: '', created_at: '2026-03-01T10:00:00Z' };

beforeEach(() => {
  kv.remove('tarvelo.view');
  network.answer(BADGES, { body: badges });
  network.answer(LIST, { body: { data: [unread] } });
  // The second chat has no `unread_count` and counts as zero.
  network.answer('GET /api/v1/driver/chats', { body: { data: [{ unread_count: 5 }, {}] } });
  network.answer('GET /api/v1/marketplace/chats', { body: { data: [], unread: 3 } });
  network.answer('GET /api/v1/personal/bank/transactions', { body: { data: [{}, {}] } });
  network.answer('GET /api/v1/office/approvals', { body: { expenses: [{}], advances: [{}, {}] } });
});

/** The buttons of the bar, each with its badge and its label. */
const bar = () =>
  screen.getAllByRole('tab').map((tab) =>
    [
      within(tab).queryByTestId('tab-badge-dot') && '•',
      ...within(tab)
        .queryAllByText(/./)
        .map(({ props }) => props.children),
    ]
      .filter(Boolean)
      .join(' '),
  );

test('the bar counts what waits behind each tab, and a press opens it', async () => {
  const app = await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  // Money is 2 transactions and 1 statement. Messages has 5 + 3 = 8 from the chats, and the
  // notifications lift it to `9+`. The counts come from separate requests, hence the waiting.
  await waitFor(() => expect(bar()).toEqual(['• Home', '2 Loads', '3 Money', '9+ Messages', 'Market']));
  // This bar has no Approvals tab, so its count must not be asked for.
  expect(network.sentTo('GET /api/v1/office/approvals')).toEqual([]);

  fireEvent.press(screen.getByTestId('tab-market'));
  expect(app.getPathname()).toBe('/market');
  expect(screen.getByTestId('tab-market')).toBeSelected();
});

test('without badges from the server the notifications are counted in their list', async () => {
  network.answer(BADGES, { status: 404 });
  network.answer('GET /api/v1/marketplace/chats', { status: 404 });
  await startSignedIn(network);
  await screen.findByTestId('home-user-name');
  // Messages is 5 unread in the chats and 1 for the broadcast in the list; the failed marketplace
  // count adds nothing. Money lacks the statement, which only the badges reported, and stays at 2.
  await waitFor(() => expect(bar()).toEqual(['Home', 'Loads', '2 Money', '6 Messages', 'Market']));
});

test('a screen that can’t be drawn says so, and the rest of the app goes on', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  // The notifications screen needs this while it is drawn, so the error arises in rendering. It
  // stays broken through the second visit, until `mockRestore` below.
  const engine = jest.spyOn(Intl, 'RelativeTimeFormat').mockImplementation(() => {
    throw new TypeError('The phone’s engine lacks something.');
  });
  await startSignedIn(network, { address: '/notifications' });
  await screen.findByText('Something went wrong');
  fireEvent.press(screen.getByTestId('tab-home'));
  expect(await screen.findByTestId('home-user-name')).toBeTruthy();

  act(() => router.push('/notifications'));
  const retry = await screen.findByText('Retry');
  // Has to come before the press, or the retry would fail like the drawing before it.
  engine.mockRestore();
  fireEvent.press(retry);
  expect(await screen.findByText('News')).toBeTruthy();
  logged.mockRestore();
});

test('the account menu opens with lists that come as null, and with a membership without a main role', async () => {
  // Takes the three lists out, so `account` keeps only the rest, here `attention`; the lists go
  // back in as `null`.
  const { profile_missing, documents_missing, documents_expired, ...account } = badges.account;
  const lists = { profile_missing: null, documents_missing: null, documents_expired: null };
  network.answer(BADGES, { body: { ...badges, account: { ...account, ...lists } } });
  const [membership] = driver.data.memberships;
  const memberships = [{ ...membership, role: null, roles: ['driver'] }] as never[];
  await startSignedIn(network, { address: '/more', me: { data: { ...driver.data, memberships } } });
  await screen.findByText('Log out');
  await waitFor(() => expect(screen.getByTestId('header-account-dot')).toBeTruthy());
  // `getByText` throws if it finds nothing, so this is a check: the menu must still be there after
  // the badges have arrived.
  screen.getByText('Log out');
});

test('who drives and runs the company changes the view in the menu', async () => {
  const [membership] = driver.data.memberships;
  const both = { ...membership, roles: ['driver', 'owner'] };
  const me = { data: { ...driver.data, memberships: [both] } };
  await startSignedIn(network, { me: me as typeof driver });
  fireEvent.press(await screen.findByTestId('header-account'));
  expect(screen.getByTestId('open-fuel')).toBeTruthy();
  fireEvent.press(screen.getByText('Switch to owner view'));
  // The owner’s bar has four tabs, and Approvals is 1 expense and 2 advances. Back in the driver
  // view there must be five again.
  await waitFor(() => expect(bar()).toEqual(['• Home', 'Trips', '3 Approvals', 'Market']));
  expect(screen.queryByTestId('open-fuel')).toBeNull();
  fireEvent.press(screen.getByText('Switch to driver view'));
  expect(bar()).toHaveLength(5);
});

test('the menu says what the profile lacks, and opens a tool that leads back to it', async () => {
  const app = await startSignedIn(network, { address: '/more' });
  // A key such as `shoe_size` appears as the server wrote it, and the number checked next counts
  // the two missing entries.
  expect(await screen.findByTestId('profile-missing')).toHaveTextContent('Complete your profile: name, shoe_size');
  expect(screen.getByTestId('profile-attention')).toHaveTextContent('2');
  await act(async () => fireEvent.press(screen.getByTestId('open-axle')));
  expect(app.getPathname()).toBe('/tools/axle');
  expect(screen.getByRole('heading', { name: 'Axle weights' })).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Back'));
  expect(app.getPathname()).toBe('/more');
});

test('an account that can’t be deleted stays signed in and hears why', async () => {
  // The first round gets the 422, the second no connection, so the two must end under different
  // titles. The second round also has to find the delete button again, which it could not if the
  // first had signed the driver out.
  network.answer('DELETE /api/v1/account', { status: 422 }, 'offline');
  await startSignedIn(network, { address: '/more' });
  const answers = [
    ['Couldn’t delete account', /only active owner/],
    ['Not confirmed', /^No answer came/],
  ] as const;
  for (const [title, reason] of answers) {
    fireEvent.press(await screen.findByTestId('delete-account'));
    const question = await screen.findByLabelText('Delete your account?');
    await act(async () => fireEvent.press(within(question).getByRole('button', { name: 'Delete account' })));
    const answer = await screen.findByLabelText(title);
    expect(within(answer).getByText(reason)).toBeTruthy();
    await act(async () => fireEvent.press(within(answer).getByRole('button', { name: 'OK' })));
  }
});
