/*
 * Checks where an entry ends up when the user's memberships change while its form is open. Each
 * test types into a form, sends the app to the background, changes the answer of `/me`, returns
 * and saves. The outbox must then hold the typed entry under the right owner: a company expense
 * stays with the company it was begun for, and a lumper goes to the user's own books.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { driver } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { openAs, press, queued, snap, type, wait } from '../books.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const goTo = fakeForeground();
/**
 * A reading that recognizes nothing fills no field, so what is queued comes from typing alone.
 */
const UNREAD = { body: { recognized: false } };

beforeEach(() => {
  network.answer('POST /api/v1/driver/expenses/extract-receipt', UNREAD);
  network.answer('POST /api/v1/personal/expenses/extract-receipt', UNREAD);
});

/** While the phone lies in a pocket, a carrier takes the driver on or lets them go. */
async function comeBackWith(memberships: object[]) {
  await goTo('background');
  // The wait is just over five minutes (301 seconds), and the new answer is set before the return,
  // so that a request made on coming back gets it.
  await wait(301_000);
  network.answer('GET /api/v1/me', { body: { data: { ...driver.data, memberships } } });
  await goTo('active');
  await wait(2000);
}

const LUMPER = { address: '/lumpers/new', opened: 'Save lumper', amount: 'Amount paid', save: 'Save lumper' };
const EXPENSE = { address: '/expenses/new', opened: 'Submit expense', save: 'Send $185.00 for approval' };
const OWN_EXPENSE = { address: '/personal/expense-new', opened: 'Save expense', save: 'Save $185.00' };
/**
 * The kind alone tells an own entry; that of a company also names the company.
 */
const OF_COMPANY = { kind: 'expense', company: 'company-1' };
const OWN = { kind: 'personal_expense' };

test.each([
  { who: 'driver', ...EXPENSE, amount: 'Amount', expected: OF_COMPANY },
  { who: 'owner', ...OWN_EXPENSE, amount: 'Amount', expected: OWN },
  // The carrier that it was paid for would refuse it.
  { who: 'driver', ...LUMPER, expected: OWN },
  { who: 'owner', ...LUMPER, expected: OWN },
] as const)('what the $who has typed at $address is not lost, nor for the next carrier', async (form) => {
  await openAs(network, form.who, form.address, form.opened);
  type(form.amount, '185');
  if (form.address === LUMPER.address) type('BOL / PO #', '448');
  await snap('receipt-camera');
  // The driver comes back with no carrier, the owner with one: the two directions of the change.
  await comeBackWith(form.who === 'driver' ? [] : driver.data.memberships);
  press(form.save);
  await wait(1000);
  expect(queued()).toMatchObject([{ ...form.expected, payload: { amount_cents: 18_500 } }]);
});

// The expense form is opened under the old memberships and the lumper's under the new ones. The
// amount is typed only in the first, so 18 500 cents in the queue also prove that it was carried
// over.
test.each([
  { who: 'driver', ...EXPENSE, expected: OWN },
  { who: 'owner', ...OWN_EXPENSE, expected: OWN },
] as const)('so is a lumper of the $who that was begun as an expense', async ({ who, address, opened, expected }) => {
  await openAs(network, who, address, opened);
  type('Amount', '185');
  press('Lumper');
  await comeBackWith(who === 'driver' ? [] : driver.data.memberships);
  press('Paid a lumper? Use the Lumper tracker');
  await wait(100);
  type('BOL / PO #', '448');
  await snap('receipt-camera');
  press('Save lumper');
  await wait(1000);
  expect(queued()).toMatchObject([{ ...expected, payload: { amount_cents: 18_500, reference_number: '448' } }]);
});
