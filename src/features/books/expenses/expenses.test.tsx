/*
 * Tests the period rule, the expense list and the company's expense form. Apart from the table of
 * periods, the tests open a route as a driver on a fake network, work through labels and visible
 * texts, and look at the cards or at the outbox. An answer has to be registered before the step
 * that asks for it, such as opening the screen or taking a photo.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { dayHere } from '@/kit';
import { noExtras } from '@/outbox/entries.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { openAs, press, pressLabel, queued, snap, type, typedIn, wait } from '../books.testing';
import { isInPeriod, type Period } from './periods';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const PATH = '/api/v1/driver/expenses';
const READ = `POST ${PATH}/extract-receipt`;
const fields = { amount_cents: 42_000, vendor: 'Red Barn', category: 'tolls', truck: 'T1' };
const READING = { body: { recognized: true, fields, extraction_ulid: 'X1' } };

/**
 * L1 is the load in the address and T1 the truck that READING names, so the payloads below can
 * hold both.
 */
const openForm = () => {
  const options = { loads: [{ ulid: 'L1', load_number: 'L-77' }], trucks: [{ ulid: 'T1', unit_number: '9' }] };
  network.answer(`GET ${PATH}/options`, { body: options });
  return openAs(network, 'driver', '/expenses/new?load=L1', 'L-77');
};

// From 5 March 2026, 4 February is 29 days back and still recent; 3 February is exactly 30 and is
// not, as the limit is strict. A day ahead gives a negative distance and passes. The month is
// compared together with its year, and an unreadable date passes.
test.each<[string, Period, boolean]>([
  ['2026-03-01', 'month', true],
  ['2026-02-28', 'month', false],
  ['2025-03-05', 'month', false],
  ['2026-02-04', 'recent', true],
  ['2026-02-03', 'recent', false],
  ['2026-03-06', 'recent', true],
  ['soon', 'month', true],
])('on 5 March 2026 at ten, %s in the period "%s": %s', (date, period, passes) => {
  expect(isInPeriod(date, period, '2026-03-05')).toBe(passes);
});

test('what is typed while the receipt is being read stays, and two presses send once', async () => {
  // Holds the reading back until late.give, so that the typing falls between the photo and its
  // answer.
  const late = lateAnswer();
  network.answer(READ, late.answer);
  await openForm();
  // An empty form has to name the missing amount and the missing receipt after the same press.
  press('Submit expense');
  screen.getByText('Enter a valid amount.');
  expect(screen.getByTestId('expense-date')).toHaveAccessibleName('Date');
  screen.getByText('Add a photo of the receipt.');
  await snap('receipt-camera');
  await screen.findByText('Reading the receipt…');
  type('Amount', '$1,200.5');
  type('Notes (optional)', '   ');
  late.give(READING);
  await screen.findByText('Filled from the receipt');
  expect(typedIn('Vendor (optional)')).toBe('Red Barn');

  // Nothing is awaited between the presses, so the second comes while the first is still being
  // sent. The wait gives a second entry time to appear, and the match below fails on two entries.
  pressLabel('Send $1,200.50 for approval');
  pressLabel('Send $1,200.50 for approval');
  await wait(100);
  // The typed 1,200.50 wins over the 420.00 of the reading, which fills only what was left alone.
  // Notes of nothing but spaces are sent as null.
  const payload = {
    amount_cents: 120_050,
    category: 'tolls',
    load: 'L1',
    truck: 'T1',
    notes: null,
    extraction_ulid: 'X1',
  };
  expect(queued()).toMatchObject([{ payload, loadNumber: 'L-77', receiptMime: 'image/jpeg' }]);
});

test('a photo that cannot be prepared says so, and a reading that was replaced is not named', async () => {
  // The first photo is read; the 429 is what the form later reports as used-up scans.
  network.answer(READ, READING, { status: 429 });
  await openForm();
  await snap('receipt-camera');
  await screen.findByText('Filled from the receipt');
  pressLabel('Remove');
  await snap('receipt-camera', { isDamaged: true });
  press('Send $420.00 for approval');
  await screen.findByText('Couldn’t prepare the photo. Take it again or choose another one.');
  press('OK');
  // An expense enters the outbox before its receipt is ready, so a photo that fails has to take
  // the entry out again.
  expect(queued()).toEqual([]);

  pressLabel('Remove');
  await snap('receipt-camera');
  await screen.findByText('Monthly automatic scans used up — fill in by hand.');
  // Vendor and amount are still those of the first reading, but its photo was removed, so the
  // entry must not name X1.
  press('Send $420.00 for approval');
  await waitFor(() => expect(queued()).toMatchObject([{ payload: { vendor: 'Red Barn', extraction_ulid: null } }]));
});

test('a full phone is called so, and the expense can be sent once there is room', async () => {
  network.answer(READ, READING);
  await openForm();
  await snap('receipt-camera');
  await screen.findByText('Filled from the receipt');
  // Only the first move fails, with the system's code for a full disk in its message; the second
  // press finds room.
  jest.spyOn(File.prototype, 'move').mockRejectedValueOnce(new Error('write failed: ENOSPC'));
  press('Send $420.00 for approval');
  await screen.findByText('Your phone is full');
  press('OK');
  press('Send $420.00 for approval');
  // One entry and not two: the failed attempt has left nothing behind.
  await waitFor(() => expect(queued()).toHaveLength(1));
});

test('a waiting expense shows beside a failed read, outlives the next answer and goes with its outbox entry', async () => {
  const rejected = { ulid: 'E1', category: 'washout', status: 'rejected', amount_cents: 900, reject_reason: 'No' };
  // The first read gets the 429, and the one after "Retry" gets the rejected expense.
  network.answer(`GET ${PATH}`, { status: 429 }, { body: { data: [{ ...rejected, expense_date: '2026-01-02' }] } });
  await openAs(network, 'driver', '/expenses', 'Couldn’t load your expenses.');
  const payload = { category: 'tolls', amount_cents: 500, expense_date: '2026-01-03', vendor: null, notes: null };
  // `void` drops the promise, which keeps act synchronous; the row has to be there on the next
  // line without waiting.
  act(() => void offlineQueue.enqueueExpense({ payload: { ...payload, ...noExtras } }));
  screen.getByText('Pending');
  press('Retry');
  await screen.findByText('Rejected: No');
  // This category isn't among those the form offers, and the card shows the server's own word for
  // it.
  screen.getByText('washout');
  // The waiting expense stays on top after the server's rows have come in.
  expect(screen.getAllByTestId('expense-card')[0]).toHaveTextContent(/Tolls.*Pending/);
  act(() => offlineQueue.removeAll());
  expect(screen.queryByText('Pending')).toBeNull();
});

test('a period hides older expenses, and only a rejected one tells a reason', async () => {
  // Approved, yet with a reason left over, which the card must not show.
  const expense = { category: 'fuel', status: 'approved', amount_cents: 900, reject_reason: 'At first' };
  // Dates count from the real clock because the list compares them with today: E0 is today, and
  // E-40 lies outside the last 30 days.
  const data = [0, -40].map((days) => ({
    ...expense,
    ulid: `E${days}`,
    expense_date: dayHere(Date.now() + days * 86_400_000),
  }));
  network.answer(`GET ${PATH}`, { body: { data } });
  await openAs(network, 'driver', '/expenses', 'Approved');
  expect(screen.getAllByTestId('expense-card')).toHaveLength(2);
  expect(screen.queryByText(/At first/)).toBeNull();
  press('Last 30 days');
  expect(screen.getAllByTestId('expense-card')).toHaveLength(1);
});

test('a long list draws only the expenses near the screen', async () => {
  const expense = { category: 'fuel', status: 'approved', amount_cents: 900, expense_date: '2026-01-02' };
  // A hundred rows with fewer than 50 cards drawn shows that the list doesn't render all of its
  // data at once.
  const data = Array.from({ length: 100 }, (_, place) => ({ ...expense, ulid: `E${place}` }));
  network.answer(`GET ${PATH}`, { body: { data } });
  await openAs(network, 'driver', '/expenses', 'Approved');
  expect(screen.getAllByTestId('expense-card').length).toBeLessThan(50);
});

test('the switch and the lumper row put another form in the place of this one, with what both have', async () => {
  // With no reading to fill anything in, the values checked below can only be the typed ones.
  network.answer(READ, 'offline');
  const app = await openForm();
  type('Amount', '185');
  type('Vendor (optional)', 'Red Barn');
  type('Notes (optional)', 'Dock 4');
  await snap('receipt-camera');
  // The one "Remove" button stands for the attached photo, so its count shows whether the receipt
  // came along.
  const entered = () => [
    typedIn('Vendor (optional)'),
    typedIn('Notes (optional)'),
    screen.getAllByLabelText('Remove').length,
  ];
  press('Personal');
  expect(await screen.findByLabelText('Food')).toBeChecked();
  await waitFor(() => expect([typedIn('Amount'), ...entered()]).toEqual(['185', 'Red Barn', 'Dock 4', 1]));

  press('For the company');
  await screen.findByText('L-77');
  await waitFor(() => expect([typedIn('Amount'), ...entered()]).toEqual(['185', 'Red Barn', 'Dock 4', 1]));

  // The link to the lumper form is drawn only while this category is chosen.
  pressLabel('Lumper');
  press('Paid a lumper? Use the Lumper tracker');
  await screen.findByText('Save lumper');
  expect(app.getPathnameWithParams()).toBe('/lumpers/new?load=L1');
  await waitFor(() => expect(typedIn('Amount paid')).toBe('185'));
  type('BOL / PO #', '448');
  press('Save lumper');
  // The lumper entry holds what was typed in the first form, with 185 as 18,500 cents, and the
  // photo taken there.
  const payload = { amount_cents: 18_500, vendor: 'Red Barn', notes: 'Dock 4', load: 'L1' };
  await waitFor(() => expect(queued()).toMatchObject([{ payload, receiptMime: 'image/jpeg' }]));
});
