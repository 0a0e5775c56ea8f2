/*
 * Drives the bank's inbox, vault and account pages through a fake network, mostly by what the user
 * sees and which requests went out. Many cases hold an answer back or leave it out, to tell what
 * the app shows at once from what it shows after the server has spoken. The first table tests the
 * normalizing of a transaction on its own.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { earningsFixture } from '@/demo/fixtures/earnings';
import { press } from '../money.testing';
import { normalizeTransaction, type RawTransaction } from './records';

const network = fakeNetwork();
const BANK = '/api/v1/personal/bank';
const ACCOUNT = { ulid: 'A1', institution: 'Cottonwood', status: 'ok' };

/**
 * Uses the ulid as the merchant too, so a row can be found by the same short text. The amount is a
 * debit of one dollar unless `more` replaces it.
 */
const raw = (ulid: string, more: object = {}) => ({ ulid, merchant: ulid, amount_cents: -100, ...more });
const filingOf = (ulid: string) => `POST ${BANK}/transactions/${ulid}/categorize`;
/**
 * Cuts off "transaction-", which is 12 characters long, and leaves the ulids in the order shown.
 */
const shownRows = () => screen.queryAllByTestId(/^transaction-/).map(({ props }) => props.testID.slice(12));
/**
 * Triggers the row's accessibility action, which stands in for the gesture: no finger movement is
 * simulated.
 */
const swipe = (ulid: string, actionName: string) =>
  fireEvent(screen.getByTestId(`transaction-${ulid}`), 'accessibilityAction', { nativeEvent: { actionName } });

/**
 * The answers must be set before the app starts, because the first reads leave as soon as the
 * screen opens.
 */
async function open(address: string, ...data: object[]) {
  network.answer(`GET ${BANK}/accounts`, { body: { data: [ACCOUNT] } });
  network.answer(`GET ${BANK}/transactions`, { body: { data } });
  await startSignedIn(network, { address });
}

// A missing direction is taken from the sign: -750 becomes a debit of 750. A given direction wins
// over the sign, so -100 marked as credit stays a credit of 100. The last row uses the other field
// names, and its amount of 0 counts as a credit.
test.each<[Partial<RawTransaction>, object]>([
  [{ amount_cents: -750 }, { direction: 'debit', amount_cents: 750, merchant: '—', date: '', status: 'pending' }],
  [
    { amount_cents: -100, direction: 'credit' },
    { direction: 'credit', amount_cents: 100 },
  ],
  [
    { plaid_category: 'Fuel', transacted_at: '2025-01-02', review_status: 'income' },
    { direction: 'credit', merchant: 'Fuel', date: '2025-01-02', status: 'income' },
  ],
])('a transaction is read in either set of names: %j', (sent, read) =>
  expect(normalizeTransaction({ ulid: 'T', amount_cents: 0, ...sent })).toMatchObject(read),
);

test('a failed filing says so, puts back its own row only, and reads the inbox again', async () => {
  await open('/bank/inbox', raw('T1'), raw('T2', { suggested_category: 'repairs' }), raw('T3'));
  await screen.findByText('T1');
  // T2's answer is held back so that T3 can be filed while T2 is still open.
  const late = lateAnswer();
  network.answer(filingOf('T2'), late.answer);
  network.answer(filingOf('T3'), { status: 204 });
  swipe('T2', 'expense');
  swipe('T2', 'expense');
  // The pause lets the swipe on T3 count as a new one; the repeated swipe on T2 just before it
  // must not.
  await act(() => jest.advanceTimersByTimeAsync(500));
  swipe('T3', 'personal');
  await waitFor(() => expect(shownRows()).toEqual(['T1']));

  // The new read stays silent, so the return of T2 can come only from the app's own undo. T3,
  // filed with success, must not come back with it.
  network.answer(`GET ${BANK}/transactions`, 'silent');
  late.give({ status: 422, body: { message: 'The year is closed.' } });
  await screen.findByText('The year is closed.');
  press('OK');
  await waitFor(() => expect(shownRows().sort()).toEqual(['T1', 'T2']));
  // Two swipes, one request. The category is the suggestion that came with T2.
  expect(network.sentTo(filingOf('T2')).map(({ json }) => json)).toEqual([{ action: 'expense', category: 'repairs' }]);
  // One read from opening the inbox and one after the failure.
  expect(network.sentTo(`GET ${BANK}/transactions`)).toHaveLength(2);
});

test('the second flick of a pair does not file the transaction that moves under the finger', async () => {
  await open('/bank/inbox', raw('T1'), raw('T2'));
  await screen.findByText('T1');
  for (const ulid of ['T1', 'T2']) network.answer(filingOf(ulid), { status: 204 });
  swipe('T1', 'personal');
  // After a quarter of a second the list has moved T2 to where T1 was, and a swipe on it is still
  // ignored. Half a second later the same swipe files it.
  await act(() => jest.advanceTimersByTimeAsync(250));
  swipe('T2', 'personal');
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(network.sentTo(filingOf('T2'))).toEqual([]);
  swipe('T2', 'personal');
  await waitFor(() => expect(network.sentTo(filingOf('T2'))).toHaveLength(1));
});

test.each([
  ['It’s the same', { action: 'ignore' }],
  ['New expense', { action: 'expense', category: 'tolls' }],
])('without a suggestion the sheet opens, and a possible duplicate is asked about: %s', async (choice, body) => {
  // The hint holds 100 cents, which the question shows as $1.00. With no suggested category, the
  // swipe opens the sheet instead of filing.
  await open('/bank/inbox', raw('T1', { dedup_hint: { description: 'Belt', amount_cents: 100 } }));
  await screen.findByText('T1');
  network.answer(filingOf('T1'), 'silent');
  swipe('T1', 'expense');
  press('Tolls');
  await screen.findByText('Looks like “Belt” ($1.00) is already an expense.');
  // Picking a category must send nothing until the question about the duplicate is answered.
  expect(network.sentTo(filingOf('T1'))).toEqual([]);
  press(choice);
  // The request never gets an answer here, so the inbox empties on the strength of the choice
  // alone.
  await screen.findByText('All caught up');
  expect(network.sentTo(filingOf('T1')).map(({ json }) => json)).toEqual([body]);
});

test('the vault groups neighbours by day, and a filing changes its card and the tab’s badge at once', async () => {
  // The fourth transaction returns to the day of the first two. Grouping by neighbours therefore
  // gives three headings, with Jan 2 twice, where grouping by date would give two.
  const days = ['2025-01-02', '2025-01-02', '2025-01-01', '2025-01-02'];
  await open('/activity', ...days.map((date, index) => raw(`T${index}`, { date })));
  fireEvent.press(await screen.findByText('Transactions'));
  await screen.findByText('T3');
  expect(screen.getAllByText(/, 2025$/).map(({ props }) => props.children)).toEqual([
    'Jan 2, 2025',
    'Jan 1, 2025',
    'Jan 2, 2025',
  ]);
  // Silence from the server shows that the counts drop from 4 to 3 before any answer.
  network.answer(filingOf('T0'), 'silent');
  press('Review 4 transactions');
  await screen.findByTestId('transaction-T0');
  swipe('T0', 'personal');
  await act(async () => fireEvent.press(screen.getByLabelText('Back')));
  await screen.findByText('Review 3 transactions');
  screen.getByText('3');
});

test('the year’s figures count what has just been filed', async () => {
  const EARNINGS = 'GET /api/v1/driver/earnings';
  network.answer(EARNINGS, { body: earningsFixture });
  await open('/activity', raw('T1'));
  // Pins the first read of the earnings, so that the second one counted at the end is known to
  // come after the filing.
  await waitFor(() => expect(network.sentTo(EARNINGS)).toHaveLength(1));
  fireEvent.press(await screen.findByText('Transactions'));
  network.answer(filingOf('T1'), { status: 204 });
  fireEvent.press(await screen.findByText('Review 1 transaction'));
  await screen.findByTestId('transaction-T1');
  swipe('T1', 'personal');
  await screen.findByText('All caught up');
  await act(async () => fireEvent.press(screen.getByLabelText('Back')));
  fireEvent.press(screen.getByText('Overview'));
  await waitFor(() => expect(network.sentTo(EARNINGS)).toHaveLength(2));
});

test.each([
  ['/bank', 'Connect your bank'],
  ['/bank/inbox', 'All caught up'],
])('a failed read of %s is not "%s"', async (address, nothingThere) => {
  // No bank answers are set up, so the read fails, and the page must offer a retry in place of its
  // text for an empty list.
  await startSignedIn(network, { address });
  await screen.findByText('Retry');
  expect(screen.queryByText(nothingThere)).toBeNull();
});

test.each([
  ['accounts', 'Connect your bank'],
  ['transactions', 'No transactions yet'],
])('in the vault a failed read of the %s is not "%s"', async (failing, nothingThere) => {
  await open('/activity');
  // Replaces the answer of one read after the start, while the other still succeeds with what
  // open() gave it.
  network.answer(`GET ${BANK}/${failing}`, { status: 403 });
  fireEvent.press(await screen.findByText('Transactions'));
  await screen.findByText('Retry');
  expect(screen.queryByText(nothingThere)).toBeNull();
});

test('the bank’s sign-in doesn’t open for somebody who has gone on meanwhile', async () => {
  await open('/activity');
  // The token for the bank's sign-in is held back until the user has left the vault for the
  // account's page.
  const late = lateAnswer();
  network.answer(`GET ${BANK}/link-token`, late.answer);
  fireEvent.press(await screen.findByText('Transactions'));
  fireEvent.press(await screen.findByText('Add account'));
  press('Cottonwood');
  await screen.findByText('Disconnect');
  late.give({ body: { link_token: 'L' } });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // The token was asked for once, but its late arrival must lead to no exchange.
  expect([network.sentTo(`GET ${BANK}/link-token`).length, network.sentTo(`POST ${BANK}/exchange`)]).toEqual([1, []]);
});

test('an inbox that could not be read is not counted as empty', async () => {
  // Only the accounts are answered. The button then has to show its label without a number.
  network.answer(`GET ${BANK}/accounts`, { body: { data: [ACCOUNT] } });
  await startSignedIn(network, { address: '/bank' });
  await screen.findByText('To file');
  expect(screen.queryByText('Review 0 transactions')).toBeNull();
});

test('disconnecting asks first, tells a failure, and removes the account once it has worked', async () => {
  const disconnect = () => {
    press('Disconnect');
    // The card and the dialog both say "Disconnect". The dialog's button comes last among the
    // matches, and slice takes just that one.
    for (const confirm of screen.getAllByText('Disconnect').slice(-1)) fireEvent.press(confirm);
  };
  await open('/bank');
  // The first attempt is lost on the way, the second succeeds.
  network.answer(`DELETE ${BANK}/accounts/A1`, 'offline', { status: 204 });
  fireEvent.press(await screen.findByText('Disconnect'));
  await act(async () => press('Cancel'));
  expect(network.sentTo(`DELETE ${BANK}/accounts/A1`)).toEqual([]);
  disconnect();
  await screen.findByText('Not confirmed');
  press('OK');

  await act(() => jest.advanceTimersByTimeAsync(1000));
  // Set before the second attempt, so that reading the list after the removal finds no account and
  // the invitation appears.
  network.answer(`GET ${BANK}/accounts`, { body: { data: [] } });
  disconnect();
  await screen.findByText('Connect your bank');
});
