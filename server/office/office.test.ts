/*
 * Runs the office routes end to end with several accounts signed in at once, since most rules here
 * concern what one person's action changes for another. Refusals come first as a table, then what
 * a dispatcher sees, the life of an advance, and the trucks on the dashboard.
 */
import { bluebird } from '../account/people';
import { signInSeveral } from '../testing/several';

/**
 * Valid as it stands, so the driver's row below fails for the role and the long title is the only
 * fault in the other.
 */
const announcement = { category: 'weather', title: 'Ice', body: 'Slow down.', urgent: true };

// The 403 rows fail on the role and the rest on the content. ADV2 is already approved, hence 422,
// while an unknown ulid gives 404. The title has 161 characters, one above the limit, and an
// amount of 0 is below the minimum of 1.
test.each([
  ['driver', 'GET office/dashboard', undefined, 403],
  ['driver', 'GET office/expenses/CEM1/receipt', undefined, 403],
  ['driver', 'POST office/announcements', announcement, 403],
  ['office', 'POST office/advances/ADV1/decision', { approve: true }, 403],
  ['office', 'POST office/expenses/CE1/decision', { approve: true }, 403],
  ['owner', 'GET driver/advances', undefined, 403],
  ['boss', 'POST office/advances/ADV2/decision', { approve: false }, 422],
  ['boss', 'POST office/advances/nobody/decision', { approve: true }, 404],
  ['boss', 'POST office/announcements', { ...announcement, title: 'x'.repeat(161) }, 422],
  ['driver', 'POST driver/advances', { amount_cents: 0 }, 422],
])('%s is refused %s', async (name, request, json, status) => {
  const as = await signInSeveral(name);
  expect((await as(name, request, json)).status).toBe(status);
});

test('the dispatcher sees the queue, but no money', async () => {
  const as = await signInSeveral('office');
  expect((await as('office', 'GET office/dashboard')).body).toMatchObject({
    can_see_money: false,
    kpis: { revenue_cents: null, rpm_cents: null, driver_pay_cents: null },
  });
  // An array in toMatchObject must match in length, so [{}] demands exactly one pending advance,
  // whatever its fields: the sample ADV1.
  expect((await as('office', 'GET office/approvals')).body).toMatchObject({ can_decide: false, advances: [{}] });
});

test('an advance waits in the queue, one at a time, and its decision reaches the driver', async () => {
  const as = await signInSeveral('driver', 'boss');
  const waiting = async () => (await as('boss', 'GET office/dashboard')).body.attention.approvals;
  // Samples already wait in the queue, so the test compares with this count instead of a fixed
  // number.
  const before = await waiting();
  const ask = () => as('driver', 'POST driver/advances', { amount_cents: 25_000, reason: null });
  const { ulid } = (await ask()).body.data;
  // The first request is still pending, so the same body is refused now, and the count below rises
  // by one, not two.
  expect((await ask()).status).toBe(422);
  expect(await waiting()).toBe(before + 1);

  await as('boss', `POST office/advances/${ulid}/decision`, { approve: false, note: 'Next week' });
  expect(await waiting()).toBe(before);
  // Lists are newest first, so the new advance precedes the older samples; the same holds for the
  // notification checked below.
  const [own] = (await as('driver', 'GET driver/advances')).body.data;
  expect(own).toMatchObject({ ulid, status: 'rejected', decision_note: 'Next week' });
  expect((await as('driver', 'GET me/notifications')).body.data[0].type).toBe('advance_rejected');
});

test('the trucks follow what their drivers report, each in its own company', async () => {
  const as = await signInSeveral('boss', 'driver', 'two');
  const dashboard = async () => (await as('boss', 'GET office/dashboard')).body;
  const truckOf = async (name: string) =>
    (await dashboard()).trucks.find(({ driver }: { driver: string | null }) => driver === name);
  const { truck } = (await as('driver', 'GET driver/equipment')).body;
  const at = { ulid: truck.ulid, unit_number: truck.unit_number, load_number: 'L-8000456222' };
  // Idle means the load is under way but the driver has not left the stop reported last.
  expect(await truckOf('Dana Rivers')).toMatchObject({ ...at, status: 'idle' });
  const report = (json: object) => as('driver', 'POST driver/loads/CL2/status', json);
  // Leaving stop 1 makes that departure the latest report, which turns the truck to 'moving'.
  await report({ action: 'departed', stop_sequence: 1 });
  expect(await truckOf('Dana Rivers')).toMatchObject({ ...at, status: 'moving' });
  await report({ action: 'arrived', stop_sequence: 2 });
  // Delivery closes the load, so the truck loses its load number and counts as parked instead of
  // idle.
  await report({ action: 'delivered' });
  expect(await truckOf('Dana Rivers')).toMatchObject({ ...at, load_number: null, status: 'parked' });

  const { exceptions } = (await dashboard()).attention;
  await as('driver', 'POST driver/loads/CL1/exceptions', { kind: 'seal_broken' });
  expect((await dashboard()).attention.exceptions).toBe(exceptions + 1);

  // This account belongs to more than one company, and the header picks the one asked about.
  const atBluebird = { 'X-Company-Id': bluebird.ulid };
  const { trucks, renewals } = (await as('two', 'GET office/dashboard', undefined, atBluebird)).body;
  // Only the other company has sample renewals, so the empty list shows that nothing leaks across.
  expect([trucks, renewals]).toMatchObject([[{ unit_number: '114', driver: 'Marco Reyes' }], []]);
});
