/** @jest-environment node */
import { formOf, startServer } from '../testing/startServer';

/**
 * One server answers all the tests here, so what a test leaves in an account is still there for
 * the next one.
 */
const api = startServer();
const trucks = '/api/v1/personal/trucks';

// A server left open could keep the test run from ending.
afterAll(() => api.server.close());

test('a truck is added, changed in part, archived and removed with its costs, for its owner only', async () => {
  const token = await api.signIn('driver');
  const list = async (query = '') => (await api.call(`GET ${trucks}${query}`, { token })).body.data;
  expect(await list()).toEqual([]);
  const { status, body } = await api.call(`POST ${trucks}`, {
    token,
    json: { unit_number: '12', vin: '1FUJ', year: null },
  });
  // Ownership and status were not sent, so these are the values the server fills in.
  expect([status, body.data]).toMatchObject([
    201,
    { unit_number: '12', vin: '1FUJ', ownership: 'owned', status: 'active' },
  ]);
  const truck = `${trucks}/${body.data.ulid}`;

  // Sends two fields only: null has to clear the VIN, while the ownership that is not mentioned
  // has to stay.
  const changed = await api.call(`PUT ${truck}`, { token, json: { unit_number: '13', vin: null } });
  expect(changed.body.data).toMatchObject({ unit_number: '13', vin: null, ownership: 'owned' });
  const owner = await api.signIn('owner');
  // Another person gets the answer for a truck that does not exist, not one that says it is
  // forbidden.
  expect((await api.call(`GET ${truck}`, { token: owner })).status).toBe(404);

  const cost = { category: 'insurance', measure: 'fixed_cents', amount: 52_000, frequency: 'annual', active: true };
  const equipable = { equipable_type: 'truck', equipable: body.data.ulid };
  const costs = '/api/v1/personal/costs';
  // Here the foreign truck is named in the body and not in the address, so it is refused as a
  // wrong field, with 422.
  expect((await api.call(`POST ${costs}`, { token: owner, json: { ...cost, ...equipable } })).status).toBe(422);
  await api.call(`POST ${costs}`, { token, json: { ...cost, ...equipable } });
  const summary = async () => (await api.call(`GET ${costs}/summary`, { token })).body;
  // 52,000 cents a year over 52 weeks make 1,000 a week.
  expect((await summary()).units).toMatchObject([{ unit_number: '13', fixed_weekly_cents: 1000 }]);

  await api.call(`POST ${truck}/archive`, { token });
  // The cost is tied to the truck, and the summary looks up costs just for units in use, so both
  // disappear from it together.
  expect(await summary()).toMatchObject({ units: [], fleet: { fixed_weekly_cents: 0 } });
  expect([await list(), await list('?archived=1')]).toMatchObject([[], [{ unit_number: '13', is_archived: true }]]);
  expect((await api.call(`DELETE ${truck}`, { token })).status).toBe(204);
  expect((await summary()).fleet.fixed_weekly_cents).toBe(0);
});

// The last two columns are cents by the week and by the month. Half a year is 182 days, so 52,000
// × 365 / 182 is about 104,286 a year, which gives 2,005 and 8,690. The permit runs for 730 days,
// which makes 26,000 a year, or 500 and 2,167.
test.each([
  ['a year', {}, 1000, 4333],
  ['half a year', { starts_on: '2026-01-01', ends_on: '2026-07-01' }, 2005, 8690],
  ['the two years of a permit', { starts_on: '2026-01-01', ends_on: '2027-12-31' }, 500, 2167],
])('a premium of $520 for %s', async (_, days, weekly, monthly) => {
  const token = await api.signIn('two');
  const json = { category: 'insurance', measure: 'fixed_cents', amount: 52_000, frequency: 'annual', active: true };
  const { data } = (await api.call('POST /api/v1/personal/costs', { token, json: { ...json, ...days } })).body;
  const { business } = (await api.call('GET /api/v1/personal/costs/summary', { token })).body;
  // Removed before anything is expected, so that a case that fails does not leave its cost in the
  // business sum of the next.
  await api.call(`DELETE /api/v1/personal/costs/${data.ulid}`, { token });
  expect([data.weekly_cents, data.monthly_cents]).toEqual([weekly, monthly]);
  // Without a unit the cost falls to the business. The sums match a single cost only as long as
  // the account has no other business costs.
  expect([business.fixed_weekly_cents, business.fixed_monthly_cents]).toEqual([weekly, monthly]);
});

test('what is wrong with a unit is named field by field, and nothing of it is kept', async () => {
  const token = await api.signIn('owner');
  const json = { unit_number: '', vin: 'ZERO-OR-O', odometer: -1, ownership: 'stolen', plate: 'OK 1' };
  const { status, body } = await api.call(`PUT ${trucks}/ET1`, { token, json });
  // All four wrong fields are named at once. The plate is not among them, as nothing is wrong with
  // it.
  expect([status, Object.keys(body.errors).sort()]).toEqual([422, ['odometer', 'ownership', 'unit_number', 'vin']]);
  // The plate alone would have been accepted, so finding it unchanged shows that a partly valid
  // body is not saved in part.
  expect((await api.call(`GET ${trucks}/ET1`, { token })).body.data.plate).not.toBe('OK 1');
});

test('a unit’s photo is served to its owner only', async () => {
  const token = await api.signIn('owner');
  const photo = `${trucks}/ET1/photo`;
  // Before the first upload there is nothing to serve, even to the owner.
  expect((await api.call(`GET ${photo}`, { token })).status).toBe(404);
  const form = formOf({ file: new File(['jpeg'], 'truck.jpg', { type: 'image/jpeg' }) });
  expect((await api.call(`POST ${photo}`, { token, form })).body.data.has_photo).toBe(true);
  expect((await api.call(`GET ${photo}`, { token })).bytes.toString()).toBe('jpeg');
  // The photo exists by now, so this 404 is due to the account and not to a missing file.
  expect((await api.call(`GET ${photo}`, { token: await api.signIn('driver') })).status).toBe(404);
});

test('a depreciation profile reaches the unit’s costs, and takes them along when it goes', async () => {
  const token = await api.signIn('owner');
  const path = '/api/v1/personal/depreciation';
  // Reads the figures of trailer ER2 from the cost summary, so the checks cover the whole way from
  // a profile through its cost rows to the unit.
  const bucket = async () =>
    (await api.call('GET /api/v1/personal/costs/summary', { token })).body.units.find(
      ({ ulid }: { ulid: string }) => ulid === 'ER2',
    );
  const json = {
    equipable_type: 'trailer',
    equipable: 'ER2',
    method: 'hybrid',
    purchase_price_cents: 700_000,
    residual_value_cents: 100_000,
    useful_life_months: 60,
    include_in_economic: true,
  };
  // `hybrid` charges by the month and by the mile. The months are given, so the reserve is the one
  // field that is missing.
  expect(Object.keys((await api.call(`POST ${path}`, { token, json })).body.errors)).toEqual(['reserve_cpm_cents']);
  const { ulid } = (await api.call(`POST ${path}`, { token, json: { ...json, reserve_cpm_cents: 3 } })).body.data;
  // A loss of 600,000 over 60 months is 10,000 a month, and the reserve is taken as entered.
  expect(await bucket()).toMatchObject({ fixed_monthly_cents: 10_000, per_mile_cents: 3 });
  // The useful life is still sent along, but `per_mile` must not charge by it.
  await api.call(`PUT ${path}/${ulid}`, { token, json: { ...json, method: 'per_mile', lifetime_miles: 100_000 } });
  // 600,000 over 100,000 miles is 6 a mile. The monthly figure falls to 0 because the row from the
  // first booking was replaced.
  expect(await bucket()).toMatchObject({ fixed_monthly_cents: 0, per_mile_cents: 6 });
  expect((await api.call(`DELETE ${path}/${ulid}`, { token: await api.signIn('driver') })).status).toBe(404);
  await api.call(`DELETE ${path}/${ulid}`, { token });
  // Zero in both shows that no row has outlived its profile.
  expect(await bucket()).toMatchObject({ fixed_monthly_cents: 0, per_mile_cents: 0 });
});

test('a handover is kept with its items, for a unit of the sender’s only', async () => {
  const path = '/api/v1/personal/handovers';
  const fields = { equipable_type: 'trailer', equipable: 'ER1', driver_name: 'Sam', handed_on: '2026-02-27' };
  // Items are sent as numbered form fields, in the same way as the defects of an inspection.
  const form = formOf({ ...fields, 'items[0][name]': 'Straps', 'items[0][condition]': 'new' });
  // The form is the one accepted below; it is refused here because ER1 is not in this driver's
  // garage.
  expect((await api.call(`POST ${path}`, { token: await api.signIn('driver'), form })).status).toBe(422);
  const token = await api.signIn('owner');
  await api.call(`POST ${path}`, { token, form });
  // The odometer and the item's cost were not sent, and come back as null.
  expect((await api.call(`GET ${path}?equipable_type=trailer&equipable=ER1`, { token })).body.data).toMatchObject([
    { driver_name: 'Sam', odometer: null, items: [{ name: 'Straps', cost_cents: null }] },
  ]);
});
