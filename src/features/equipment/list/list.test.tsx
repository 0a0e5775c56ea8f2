/*
 * Runs the equipment screen in a signed-in app against a fake network and checks the rules that
 * span several reads: no truck shown twice, heads that add up both kinds of units, and no empty
 * state after a failed read.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { truck } from '../units.testing';

const network = fakeNetwork();
const ASSIGNED = 'GET /api/v1/driver/equipment';
const owner = { data: { ...driver.data, user_type: 'owner_operator' } };
/**
 * The overdue service makes the company's truck count as due, and its ulid is the one that the
 * leased truck refers to.
 */
const assigned = {
  truck: { ulid: 'CT1', unit_number: '77', assigned_to_me: true, service: [{ status: 'overdue', miles_left: -120 }] },
  trailer: { ulid: 'CR1', unit_number: 'V531', type: 'dry_van' },
};

// Data kept for the account would otherwise carry over into the next test.
afterEach(() => clearAccountData());

/**
 * A request for trucks with a query is taken as the one for the archive and gets none.
 */
function open(trucks: object[], me = owner) {
  network.answer('GET /api/v1/personal/trucks', ({ query }) => ({ body: { data: query ? [] : trucks } }));
  network.answer('GET /api/v1/personal/trailers', { body: { data: [] } });
  return startSignedIn(network, { address: '/equipment', me });
}

test('an own truck that is leased on shows once, and isn’t called on schedule while its plan is unknown', async () => {
  network.answer(ASSIGNED, { body: assigned });
  // The lease names CT1, the same truck that the carrier assigns, so only the own card may remain.
  // No service plan is answered in this test, which leaves the plan unknown.
  await open([truck({ leased_to: { company: 'Northline', lease_effective_date: '2025-03-01', truck_ulid: 'CT1' } })]);
  await screen.findByTestId('equipment-company-CR1');
  expect(await screen.findByTestId('equipment-ET1-note')).toHaveTextContent('Leased to Northline · since Mar 1, 2025');
  expect(screen.queryByTestId('equipment-company-CT1')).toBeNull();
  expect(screen.getByTestId('equipment-trucks-head')).toHaveTextContent('TRUCKS · 1');

  // The archive holds own units only, so the company's trailer has to go as well.
  fireEvent.press(screen.getByTestId('toggle-archived'));
  await screen.findByText('No archived trucks.');
  expect(screen.queryByTestId('equipment-company-CR1')).toBeNull();
});

test('a section counts the company’s truck and what is due on either', async () => {
  network.answer(ASSIGNED, { body: assigned });
  // The item with unknown status comes first but must be passed over for the one that is due soon,
  // as the card's 660 miles show.
  const plan = [{ status: 'unknown' }, { status: 'due_soon', miles_left: 660 }];
  network.answer('GET /api/v1/personal/service-schedules', { body: { data: { items: plan } } });
  const units = [{ type: 'truck', ulid: 'ET1', fixed_monthly_cents: 185_000, per_mile_cents: 8 }];
  network.answer('GET /api/v1/personal/costs/summary', { body: { units } });
  await open([truck()]);
  // Two trucks, one own and one assigned; 185,000 cents a month for the own one; and two due, one
  // overdue and one soon. It waits because plan and costs arrive after the cards.
  await waitFor(() =>
    expect(screen.getByTestId('equipment-trucks-head')).toHaveTextContent('TRUCKS · 2$1,850.00/mo fixed2 services due'),
  );
  expect(screen.getByTestId('equipment-ET1')).toHaveTextContent(/512,340 mi.*660 mi left.*\$0\.08\/mi/);
});

test('a driver is told that no truck is assigned only when the carrier has said so', async () => {
  // The first answer fails, the second says that nothing is assigned. Only after the retry may the
  // empty text appear.
  network.answer(ASSIGNED, { status: 429 }, { body: { truck: null, trailer: null } });
  await open([], driver);
  fireEvent.press(await screen.findByTestId('equipment-retry'));
  await screen.findByText('No truck assigned');
  expect(screen.queryByTestId('equipment-add')).toBeNull();
  expect(screen.queryByTestId('toggle-archived')).toBeNull();
});
