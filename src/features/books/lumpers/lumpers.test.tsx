/*
 * Drives the lumper screens through a faked network and the real outbox queue, for both sources of
 * lumpers: a driver's company list and an owner's own list. Each screen test registers its answers
 * first and then opens a route with `openAs`, which also waits for a given text, so answers must
 * stand before the opening. The tests share one `network` and the records `lumper` and `summary`,
 * which they spread or send but don't change. The last test renders nothing and checks the address
 * and headers of a receipt photo.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Share } from 'react-native';
import { setActiveCompanyId, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { setLanguage, t } from '@/i18n/i18n';
import { noExtras } from '@/outbox/entries.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { openAs, press, pressLabel, queued, snap, type } from '../books.testing';
import { isoDay } from '../days';
import { lumperReceiptSource } from './entries';

jest.mock('expo-image-picker');

/**
 * Answers are registered by method and path, and `sentTo` gives back what was sent there.
 */
const network = fakeNetwork();
const COMPANY = '/api/v1/driver/expenses';
const OWN = '/api/v1/personal/expenses';
/**
 * Server records arrive under a `data` key, so each record is wrapped once here.
 */
const data = (record: unknown) => ({ body: { data: record } });
/**
 * It has neither `status` nor `reimbursed_at`: a test that needs one spreads it in. 18,500 cents
 * show as $185.00.
 */
const lumper = { ulid: 'E1', amount_cents: 18_500, expense_date: '2026-03-02', reference_number: '448', notes: null };
const summary = { total_cents: 5000, count: 1, pending_cents: 0, approved_cents: 5000, rejected_cents: 0 };

// `link` is how the chosen load goes into the payload. The load CL1 belongs to a carrier, so the
// own expense must carry `personal_load: null`, not that id.
test.each([
  { who: 'driver', path: COMPANY, kind: 'expense', link: { load: 'CL1' }, status: 'Waiting', declined: 1 },
  {
    who: 'owner',
    path: OWN,
    kind: 'personal_expense',
    link: { personal_load: null },
    status: 'Broker owes',
    declined: 0,
  },
] as const)('a lumper of the $who, begun on a carrier’s load, waits in its own list and year', async (source) => {
  // Registered without the `category` and `year` that the queries append to the path.
  network.answer(`GET ${source.path}`, data([]));
  network.answer(`GET ${source.path}/summary`, data(summary));
  await openAs(network, source.who, '/lumpers', 'No lumpers yet');
  // A toll dated today passes the year's filter, so only the filter on category can keep it off
  // the list. It is queued in both kinds, since each source reads just one of them.
  const other = { category: 'tolls', amount_cents: 500, expense_date: isoDay(), vendor: null, notes: null };
  act(() => {
    offlineQueue.enqueueExpense({ payload: { ...other, ...noExtras } });
    offlineQueue.enqueuePersonalExpense({ payload: { ...other, personal_load: null, truck: null, trailer: null } });
  });
  expect(screen.queryByTestId('lumper-row')).toBeNull();
  // Without this, the tolls would still be in the queue that `queued()` is compared with below.
  act(() => offlineQueue.removeAll());
  expect(screen.queryAllByText('Declined')).toHaveLength(source.declined);

  act(() => router.push('/lumpers/new?load=CL1'));
  // Two blanks must count as an empty number, so this save shows all three mistakes together and
  // queues nothing.
  type('BOL / PO #', '  ');
  press('Save lumper');
  for (const error of ['Enter a valid amount.', 'Enter the BOL or PO number', 'Add a photo of the receipt.']) {
    screen.getByText(error);
  }
  type('Amount paid', '185');
  // Typed with blanks around it, yet the row is expected to read `BOL 448`.
  type('BOL / PO #', ' 448 ');
  type('Where', 'Dock 4');
  press('Cash');
  await snap('receipt-camera');
  press('Save lumper');
  const row = await screen.findByTestId('lumper-row');
  expect(row).toHaveTextContent(new RegExp(`BOL 448.*185.00${source.status}`));
  // The row of a lumper that still waits can't be pressed.
  expect(row).toBeDisabled();
  const payload = {
    ...source.link,
    category: 'lumper',
    payment_method: 'cash',
    location_address: 'Dock 4',
    location_lat: null,
  };
  // `toMatchObject` compares just the fields named here. A typed place has a text address and no
  // position, hence the null latitude.
  expect(queued()).toMatchObject([{ kind: source.kind, payload, receiptMime: 'image/jpeg' }]);
  // $50.00 that the server knows, and what waits: owed, and counted like the rest.
  expect(screen.getByTestId('lumper-summary')).toHaveTextContent(/235\.00.*2 payments.*185\.00.*50\.00/);

  // The waiting lumper is dated this year, so it must leave the list together with the year.
  pressLabel('Previous year');
  await screen.findByText('LUMPERS THAT YEAR');
  expect(screen.queryByTestId('lumper-row')).toBeNull();
});

test('a tracker that stays open over New Year shows the new year', async () => {
  const year = new Date().getFullYear();
  network.answer(`GET ${OWN}`, data([]));
  network.answer(`GET ${OWN}/summary`, data(summary));
  await openAs(network, 'owner', '/lumpers', String(year));
  act(() => router.push('/lumpers/new'));
  // Ten minutes into January 1, local time. `isoDay()` below has to run after this jump, or the
  // expense would be dated in the old year and prove nothing.
  jest.setSystemTime(new Date(year + 1, 0, 1, 0, 10));
  const payload = { category: 'lumper', amount_cents: 500, expense_date: isoDay(), vendor: null, notes: null };
  act(() => {
    offlineQueue.enqueuePersonalExpense({ payload: { ...payload, personal_load: null, truck: null, trailer: null } });
    router.back();
  });
  await screen.findByTestId('lumper-row');
  screen.getByText(String(year + 1));
  // Gives the tests that follow the real date again.
  jest.setSystemTime(jest.getRealSystemTime());
});

test('an own lumper is marked as paid back, which also shows when only the answer was lost', async () => {
  const mark = `POST ${OWN}/E1/reimbursed`;
  const paid = data({ ...lumper, reimbursed_at: '2026-03-09T10:00:00Z' });
  // Taken in order: the first read finds it unpaid, the read after the lost answer finds it paid,
  // and the read after the second mark finds it unpaid again.
  network.answer(`GET ${OWN}/E1`, data(lumper), paid, data(lumper));
  // The first mark fails as offline although the next read shows it as done, which is how a lost
  // answer looks. The second one succeeds without a body.
  network.answer(mark, 'offline', { status: 204 });
  await openAs(network, 'owner', '/lumpers/E1', 'Broker owes');
  press('Broker reimbursed');
  await screen.findByText('Not confirmed');
  press('OK');
  await screen.findByText('Not reimbursed yet');
  press('Not reimbursed yet');
  await screen.findByText('Broker reimbursed');
  // Exactly two requests: the failed mark isn't sent again by itself, and the second press sends
  // the opposite value.
  expect(network.sentTo(mark).map(({ json }) => json)).toEqual([{ reimbursed: true }, { reimbursed: false }]);
});

test('a declined company lumper tells why, has no mark, and goes out in English as the rows that it shows', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  network.answer(
    `GET ${COMPANY}/E1`,
    data({ ...lumper, status: 'rejected', reject_reason: 'Paid', payment_method: 'efs' }),
  );
  await openAs(network, 'driver', '/lumpers/E1', 'Declined: Paid');
  expect(screen.queryByText('Broker reimbursed')).toBeNull();
  // The button is then found by its Russian label, while the shared text must still be English.
  await act(() => setLanguage('ru'));
  press(t('lumper.shareText'));
  await act(() => setLanguage('en'));
  // Neither the refusal nor the empty notes get a line in the text.
  const message = 'Lumper receipt — $185.00\nDate: Mar 2, 2026\nBOL / PO #: 448\nPaid with: EFS check\nReceipt ID: E1';
  await waitFor(() => expect(share).toHaveBeenCalledWith({ message }, {}));
});

test('only a company lumper’s photo is asked for with the company', async () => {
  await setToken('token');
  await setActiveCompanyId('C1');
  expect(lumperReceiptSource('company', 'E1').headers).toEqual({ Authorization: 'Bearer token', 'X-Company-Id': 'C1' });
  // A company is active here too, and still its header must be absent. The slash in the id has to
  // be escaped, or it would split the path.
  expect(lumperReceiptSource('personal', 'a/b')).toEqual({
    uri: `https://api.tarvelo.test${OWN}/a%2Fb/receipt`,
    headers: { Authorization: 'Bearer token' },
  });
});
