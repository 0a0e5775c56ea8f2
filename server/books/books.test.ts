/*
 * Checks the books through the API alone: what is kept and refused, and how loads, statements,
 * fuel and services add up to the year's figures. Tests sign in with `as` and then send requests
 * through the function it returns. Many read a figure, write something and compare the difference,
 * so they don't depend on what the sample records already hold. Amounts are in cents, and dates
 * count from today.
 */
import { day, thisYear } from '@/demo/dates';
import { formOf, startServer } from '../testing/startServer';

const OWN = '/api/v1/personal';
const EXPENSES = '/api/v1/driver/expenses';
const photo = () => new File(['photo'], 'photo.jpg', { type: 'image/jpeg' });
/**
 * The amount is text because a form carries nothing else; the JSON requests that reuse it show
 * that text is accepted there too.
 */
const lumper = { category: 'lumper', amount_cents: '500', expense_date: day(0) };
const fillUp = { filled_at: day(0), gallons: '100', amount_cents: '39000' };
/**
 * A week with both ends counted. Tests that need a gross amount or another net add it on top.
 */
const totals = { period_start: day(-6), period_end: day(0), employer_name: 'Heron', net_cents: 900 };

let api: ReturnType<typeof startServer>;
beforeEach(() => {
  api = startServer();
});
afterEach(() => api.server.close());

/**
 * Binds a token to the calls, so that one test can act as several people. A FormData body is sent
 * as a form, any other object as JSON.
 */
async function as(name: string) {
  const token = await api.signIn(name);
  return (request: string, body?: object) =>
    api.call(request, { token, ...(body instanceof FormData ? { form: body } : { json: body }) });
}

test('a company expense is kept with its load and photo, for its driver only', async () => {
  const [driver, colleague] = [await as('driver'), await as('office')];
  // The summary is narrowed to one category and year, so only lumper expenses can move the sum.
  const owed = async () =>
    (await driver(`GET ${EXPENSES}/summary?category=lumper&year=${thisYear}`)).body.data.pending_cents;
  const before = await owed();
  const { data } = (await driver(`POST ${EXPENSES}`, formOf({ ...lumper, load: 'CL1', receipt: photo() }))).body;
  // The load is sent by its id, CL1, and comes back as its number.
  expect(data).toMatchObject({ status: 'pending', load: 'L-8000456221', has_receipt: true });
  expect(await owed()).toBe(before + 500);
  expect((await driver(`GET ${EXPENSES}/${data.ulid}/receipt`)).bytes.toString()).toBe('photo');
  // A colleague gets 404 and not 403, so the answer doesn't tell that the expense exists.
  for (const end of ['', '/receipt', '/pdf'])
    expect((await colleague(`GET ${EXPENSES}/${data.ulid}${end}`)).status).toBe(404);
});

// The last column names the field that must carry the error; a 422 for another reason fails the
// row. Several rows share a path, so `%#` adds the row's index to the title. The date 2026-02-30
// has the right form but isn't in the calendar.
test.each<[string, object, string]>([
  [`POST ${OWN}/expenses`, { ...lumper, personal_load: 'local-1' }, 'personal_load'],
  [`POST ${OWN}/expenses`, { ...lumper, category: 'detention_paid' }, 'category'],
  [`POST ${OWN}/expenses`, { ...lumper, truck: 'unknown' }, 'truck'],
  [`POST ${OWN}/expenses`, { ...lumper, trailer: 'unknown' }, 'trailer'],
  [`POST ${OWN}/expenses`, { ...lumper, payment_method: 'gold' }, 'payment_method'],
  [`POST ${OWN}/fuel-logs`, formOf({ ...fillUp, personal_load: 'local-1' }), 'personal_load'],
  [`POST ${EXPENSES}`, formOf({ ...lumper, category: 'washout' }), 'category'],
  [`POST ${EXPENSES}`, formOf({ ...lumper, truck: 'unknown' }), 'truck'],
  [`POST ${EXPENSES}`, formOf({ ...lumper, load: 'unknown' }), 'load'],
  [`POST ${OWN}/away-days`, { days: [{ date: '2026-02-30', full_day: true }] }, 'date'],
  [`POST ${OWN}/tax-packages`, { year: thisYear + 1 }, 'year'],
  [`POST ${OWN}/statements`, formOf({ ...totals, net_cents: '900' }), 'files'],
  [`POST ${OWN}/statements`, { ...totals, lines: [], upload: 'unknown' }, 'upload'],
  [`POST ${OWN}/statements`, { ...totals, lines: [], upload: 'both', inbox: 1 }, 'upload'],
  [`POST ${OWN}/statements`, { ...totals, lines: [], inbox: 5 }, 'inbox'],
])('%s is refused: %#', async (request, body, field) => {
  const owner = await as('owner');
  expect(await owner(request, body)).toMatchObject({
    status: 422,
    body: { errors: { [field]: [expect.any(String)] } },
  });
});

test('an own expense is charged to an own truck or trailer, but not to one as the other', async () => {
  const owner = await as('owner');
  const first = async (units: string) => (await owner(`GET ${OWN}/${units}`)).body.data[0].ulid;
  const [truck, trailer] = [await first('trucks'), await first('trailers')];
  const statusOf = async (link: object) => (await owner(`POST ${OWN}/expenses`, { ...lumper, ...link })).status;
  // The third link gives the trailer's id as a truck, hence the 422. Promise.all keeps the results
  // in the order of the links.
  expect(await Promise.all([{ truck }, { trailer }, { truck: trailer }].map(statusOf))).toEqual([201, 201, 422]);
});

test('the year’s figures follow the books', async () => {
  const driver = await as('two');
  const { draft, upload } = (await driver(`POST ${OWN}/statements/extract`, formOf({ 'files[]': photo() }))).body;
  // The first line is set to 100 miles for 30,000 cents, which gives the 300 cents per mile
  // expected below. The lumper's 500 cents over the same 100 miles give the 5 cents of cost. The
  // other line mustn't change either figure.
  const lines = [{ ...draft.lines[0], delivery_date: day(0), miles: 100, amount_cents: 30_000 }, draft.lines[2]];
  await driver(`POST ${OWN}/statements`, { ...totals, gross_cents: 30_000, upload, lines, create_loads: true });
  await driver(`POST ${OWN}/expenses`, lumper);
  await driver(`POST ${OWN}/away-days`, {
    days: [`${thisYear}-01-01`, `${thisYear}-01-02`].map((date) => ({ date, full_day: true })),
  });
  // Two full days were entered and one is taken back, so one remains in the per diem.
  await driver(`DELETE ${OWN}/away-days`, { dates: [`${thisYear}-01-02`] });
  expect((await driver(`GET ${OWN}/insights?year=${thisYear}`)).body).toMatchObject({
    gross_cents: 30_000,
    rpm_cents: 300,
    cpm_cents: 5,
    per_diem: { full_days: 1 },
  });
});

test('a load that no statement has paid yet leaves the rate per mile as it is', async () => {
  const newcomer = await as('two');
  const rates = async () => {
    const { gross_cents, rpm_cents } = (await newcomer(`GET ${OWN}/insights`)).body;
    return [gross_cents, rpm_cents];
  };
  const load = { load_date: day(0), rate_cents: 90_000, total_miles: 300, status: 'delivered' };
  await newcomer(`POST ${OWN}/loads`, load);
  const statement = { ...totals, gross_cents: '90000', net_cents: '80000', 'files[]': photo() };
  await newcomer(`POST ${OWN}/statements`, formOf(statement));
  // The statement's 90,000 cents over the load's 300 miles make 300 cents per mile.
  expect(await rates()).toEqual([90_000, 300]);
  await newcomer(`POST ${OWN}/loads`, load);
  // If the unpaid load's miles counted already, 90,000 over 600 miles would halve the rate to 150.
  expect(await rates()).toEqual([90_000, 300]);
});

test('a statement pays the loads of its own carrier', async () => {
  const newcomer = await as('two');
  // The statement below comes from Heron. It pays Heron's load and the one that names no carrier,
  // but not Stork's.
  for (const broker_or_carrier of ['Heron', 'Stork', null]) {
    const load = { load_date: day(0), rate_cents: 90_000, status: 'delivered', broker_or_carrier };
    await newcomer(`POST ${OWN}/loads`, load);
  }
  await newcomer(`POST ${OWN}/statements`, formOf({ ...totals, net_cents: '80000', 'files[]': photo() }));
  const { data } = (await newcomer('GET /api/v1/driver/loads')).body;
  const paid = data.filter(({ statement }: { statement: object | null }) => statement);
  // The load entered last stands first, so null comes before Heron.
  expect(paid.map((load: { broker_or_carrier: string | null }) => load.broker_or_carrier)).toEqual([null, 'Heron']);
});

test('a load that was entered by hand stands there once after its statement was read', async () => {
  const newcomer = await as('two');
  const { draft, upload } = (await newcomer(`POST ${OWN}/statements/extract`, formOf({ 'files[]': photo() }))).body;
  const [line] = draft.lines;
  // Same amount as the statement's line and dated by its pickup, so the two can be recognised as
  // one load.
  const byHand = { load_date: line.pickup_date, rate_cents: line.amount_cents, status: 'delivered' };
  await newcomer(`POST ${OWN}/loads`, byHand);
  // The same way for the same money is driven twice in many weeks.
  const lines = [line, { ...line, delivery_date: draft.period_end }];
  const { period_start, period_end } = draft;
  await newcomer(`POST ${OWN}/statements`, { ...totals, period_start, period_end, upload, lines, create_loads: true });
  const { data } = (await newcomer(`GET ${OWN}/loads`)).body;
  // Two loads and not three: the one entered by hand keeps its pickup date, and the one made from
  // the second line has its delivery date.
  expect(data.map((load: { load_date: string }) => load.load_date)).toEqual([period_end, line.pickup_date]);
});

test('a receipt stands for a fill-up of its own truck, or for one that names none', async () => {
  const owner = await as('office');
  const fuel = async () => (await owner(`GET ${OWN}/insights`)).body.expenses_by_category.fuel;
  const receipt = { category: 'fuel', amount_cents: 39_000, expense_date: day(0) };
  await owner(`POST ${OWN}/trucks`, { unit_number: '1' });
  // With a single truck it is that one's.
  await owner(`POST ${OWN}/fuel-logs`, formOf(fillUp));
  const { ulid: truck } = (await owner(`POST ${OWN}/trucks`, { unit_number: '2' })).body.data;
  await owner(`POST ${OWN}/expenses`, { ...receipt, truck });
  // The fill-up went to truck 1 and the receipt names truck 2, so both count: 78,000 cents.
  expect(await fuel()).toBe(2 * 39_000);
  await owner(`POST ${OWN}/fuel-logs`, formOf(fillUp));
  // With two trucks this fill-up names none, so the receipt of truck 2 may stand for it and the
  // sum stays at 78,000.
  expect(await fuel()).toBe(2 * 39_000);
});

test('a fill-up counts as fuel once, also when its receipt was entered too, and moves the truck’s odometer', async () => {
  const owner = await as('owner');
  // A category without expenses is missing from the answer, hence the 0.
  const fuelIn = async (year: number) =>
    (await owner(`GET ${OWN}/insights?year=${year}`)).body.expenses_by_category.fuel ?? 0;
  // On New Year’s Day yesterday’s receipt is the old year’s.
  const fuel = async () => (await fuelIn(thisYear - 1)) + (await fuelIn(thisYear));
  const before = await fuel();
  await owner(`POST ${OWN}/fuel-logs`, formOf({ ...fillUp, odometer_miles: '600000' }));
  expect(await fuel()).toBe(before + 39_000);
  // The driver has dated the fill-up a day too late.
  await owner(`POST ${OWN}/expenses`, { category: 'fuel', amount_cents: 39_000, expense_date: day(-1) });
  // The receipt is a day older than the fill-up but has the same amount, so it is taken for the
  // same purchase.
  expect(await fuel()).toBe(before + 39_000);
  await owner(`POST ${OWN}/fuel-logs`, formOf({ ...fillUp, filled_at: day(-1) }));
  // Two fill-ups and one receipt make 78,000 cents; counting the receipt as well would make
  // 117,000.
  expect(await fuel()).toBe(before + 78_000);
  // The second fill-up has no odometer reading and leaves the first one's in place.
  expect((await owner(`GET ${OWN}/trucks/ET1`)).body.data.odometer).toBe(600_000);
});

test('fuel stays with the truck that was the only one, and of two trucks none is guessed', async () => {
  const newcomer = await as('office');
  const addTruck = async (unit_number: string) =>
    (await newcomer(`POST ${OWN}/trucks`, { unit_number })).body.data.ulid;
  const byTruck = async () => (await newcomer(`GET ${OWN}/insights`)).body.expenses_by_unit;
  // Logged before there is any truck. It goes to the first truck once that one is added.
  await newcomer(`POST ${OWN}/fuel-logs`, formOf(fillUp));
  const first = await addTruck('1');
  await newcomer(`POST ${OWN}/fuel-logs`, formOf(fillUp));
  await addTruck('2');
  await newcomer(`POST ${OWN}/fuel-logs`, formOf(fillUp));
  // The first truck has two fill-ups of 39,000. The third came when there were two trucks, so it
  // appears under neither.
  expect(await byTruck()).toEqual([{ ulid: first, unit_number: '1', expenses_cents: 78_000 }]);
  const read = await newcomer(`POST ${OWN}/expenses/extract-receipt`, formOf({ file: photo() }));
  // Reading a receipt doesn't propose a truck either while there are two.
  expect(read.body.fields.truck).toBeUndefined();
  await newcomer(`POST ${OWN}/trucks/${first}/archive`);
  // With the first truck archived only one is left in use, yet the open fill-up isn't handed to it
  // afterwards.
  expect(await byTruck()).toMatchObject([{ ulid: first, expenses_cents: 78_000 }]);
});

test('a service counts once among the year’s expenses, and what was paid back doesn’t', async () => {
  const owner = await as('owner');
  const spent = async () => (await owner(`GET ${OWN}/insights`)).body.expenses_total_cents;
  const before = await spent();
  const invoice = { service_type: 'repair', performed_on: day(0), cost_cents: '70000' };
  await owner(`POST ${OWN}/maintenance`, formOf({ equipable_type: 'truck', equipable: 'ET1', ...invoice }));
  // Same amount and day as the service above, so it is taken for that service's invoice and adds
  // nothing.
  await owner(`POST ${OWN}/expenses`, { category: 'maintenance', amount_cents: 70_000, expense_date: day(0) });
  const { ulid } = (await owner(`POST ${OWN}/expenses`, lumper)).body.data;
  // The service's 70,000 and the lumper's 500. Once the lumper is paid back, the 500 drop out
  // again.
  expect(await spent()).toBe(before + 70_500);
  await owner(`POST ${OWN}/expenses/${ulid}/reimbursed`, { reimbursed: true });
  expect(await spent()).toBe(before + 70_000);
});

test('an e-mail is saved once, and the readings of a month run out', async () => {
  const owner = await as('owner');
  const save = async () => (await owner(`POST ${OWN}/statements`, { ...totals, lines: [], inbox: '1' })).status;
  // The calls are awaited one after the other, so the second finds the e-mail already saved and is
  // refused.
  expect([await save(), await save()]).toEqual([201, 422]);
  // The key 0 checks the first e-mail alone, whatever the length of the list.
  expect((await owner(`GET ${OWN}/inbox`)).body).toMatchObject({
    needs_action: 2,
    data: { 0: { status: 'confirmed' } },
  });

  const read = () => owner(`POST ${OWN}/statements/extract`, formOf({ 'files[]': photo() }));
  // The quota is asked for once, at the start, and then used up. The test so works with whatever
  // number is left, and the next reading must be refused.
  for (let left = (await owner(`GET ${OWN}/ai/quota`)).body.remaining; left > 0; left -= 1) await read();
  expect((await read()).body.code).toBe('ai_quota_exceeded');
});

test('miles per gallon come with the second fill-up that has an odometer reading', async () => {
  const newcomer = await as('office');
  // From 1000 to 1650 are 650 miles. Over the second fill-up's 100 gallons that makes 6.5 miles
  // per gallon, and its 39,000 cents make 60 per mile. The first fill-up has no earlier reading,
  // so its own value is null and the averages leave it out, though its gallons count in the total
  // of 200.
  for (const odometer_miles of ['1000', '1650']) {
    await newcomer(`POST ${OWN}/fuel-logs`, formOf({ ...fillUp, odometer_miles }));
  }
  expect((await newcomer(`GET ${OWN}/fuel-logs`)).body).toMatchObject({
    data: [{ mpg: 6.5 }, { mpg: null }],
    stats: { avg_mpg: 6.5, cost_per_mile_cents: 60, total_gallons: 200 },
  });
});
