/** @jest-environment node */
import { demoDateShift } from '@/demo/dates';
import { setDate } from '../testing/setDate';
import { startServer } from '../testing/startServer';

/**
 * The tests share this server, except the one about January, which moves the clock first and
 * starts its own.
 */
const { call, signIn, server } = startServer();

afterAll(() => server.close());
// Two tests move the clock with setDate; those after them need the real date back.
afterEach(() => jest.useRealTimers());

test('the overview, the list and a statement agree', async () => {
  const token = await signIn('driver');
  const read = async (path: string) => (await call(`GET /api/v1/driver/${path}`, { token })).body;
  const { years } = await read('earnings');
  // payYear puts the present year first and then those of the statements, newest first, so the
  // last is the oldest.
  const year = years.at(-1);
  const [overview, { totals, rows }] = [await read(`earnings?year=${year}`), await read(`settlements?year=${year}`)];
  // A statement is either paid or pending, so the two sums of the list must add up to the net of
  // the overview.
  expect(overview.totals).toMatchObject({ count: rows.length, net_cents: totals.paid_cents + totals.pending_cents });
  expect(await read(`settlements/${rows[0].ulid}`)).toMatchObject({ week_year: year, net_cents: rows[0].net_cents });
});

test('a week has the same figures wherever it is shown, also after a delivery', async () => {
  const [driver, boss] = [await signIn('driver'), await signIn('boss')];
  const read = async (path: string, token = driver) => (await call(`GET /api/v1/${path}`, { token })).body;
  const grossOfWeek = async () => [
    (await read('driver/loads/metrics')).gross_cents,
    (await read('personal/insights/current-week')).gross_cents,
    (await read('driver/earnings')).unsettled.gross_cents,
    (await read('office/dashboard', boss)).kpis.revenue_cents,
  ];
  // The first figure is the measure for the other three. The delivery of CL1 then has to add its
  // 198,000 cents to all four.
  const [before = 0, ...others] = await grossOfWeek();
  expect(others).toEqual([before, before, before]);
  const json = { action: 'delivered' };
  await call('POST /api/v1/driver/loads/CL1/status', { token: driver, json });
  expect(await grossOfWeek()).toEqual(Array(4).fill(before + 198_000));

  // DST1 is the newest statement of the first issue, so it settles the week before this one.
  const lastWeek = await read('driver/loads/metrics?offset=-1');
  expect(await read('driver/settlements/DST1')).toMatchObject({
    gross_cents: lastWeek.gross_cents,
    loaded_miles: lastWeek.miles,
    week_number: lastWeek.week_number,
  });
});

test('a company driver pays for no truck, and an approved expense comes with the pay', async () => {
  const token = await signIn('driver');
  const read = async (path: string) => (await call(`GET /api/v1/driver/${path}`, { token })).body;
  const { owner_costs, pnl } = await read('earnings');
  expect([owner_costs, pnl.payments_cents, pnl.groups]).toMatchObject([null, 0, [{ group: 'settlement' }]]);

  const { data } = await read('expenses');
  const lumper = data.find(({ ulid }: { ulid: string }) => ulid === 'CE6');
  const all = await Promise.all([1, 2, 3, 4, 5, 6, 7].map((ago) => read(`settlements/DST${ago}`)));
  // The week that holds the expense ends on the same day or up to 6 days later: one of the 10th
  // fits a period_end from the 10th to the 16th.
  const week = all.find(
    ({ period_end }) => period_end >= lumper.expense_date && period_end < demoDateShift(lumper.expense_date, 7),
  );
  expect(week).toMatchObject({ reimbursements_cents: lumper.amount_cents });
});

test('a statement stays as it was issued, and the next one pays what has been approved since', async () => {
  const [driver, boss] = [await signIn('driver'), await signIn('boss')];
  const read = async (path: string) => (await call(`GET /api/v1/driver/${path}`, { token: driver })).body;
  const statements = async () => {
    const { years } = await read('settlements');
    const lists = await Promise.all(years.map((year: number) => read(`settlements?year=${year}`)));
    const ulids = lists.flatMap(({ rows }) => rows.map(({ ulid }: { ulid: string }) => ulid));
    const all = await Promise.all(ulids.map((ulid) => read(`settlements/${ulid}`)));
    // statementNow works these three out for the present day, so they may change while the
    // statement itself stays the same.
    return all.map(({ status, paid_at, payouts, ...statement }) => statement);
  };
  // Reading is what issues statements, and whatever is approved by then goes on them, so this has
  // to come before the approvals.
  const issued = await statements();
  const approve = (what: string) =>
    call(`POST /api/v1/office/${what}/decision`, { token: boss, json: { approve: true } });
  await approve('expenses/CE2');
  const asked = await call('POST /api/v1/driver/advances', { token: driver, json: { amount_cents: 25_000 } });
  await approve(`advances/${asked.body.data.ulid}`);
  await call('POST /api/v1/driver/loads/CL2/status', { token: driver, json: { action: 'delivered' } });
  expect(await statements()).toEqual(issued);

  const now = new Date();
  // By the calendar: in the week in which the clocks change, it isn’t 7 times 24 hours.
  setDate(new Date(now.setDate(now.getDate() + 7)));
  // With a week gone by, one more statement is issued. It comes first because the lists are newest
  // first.
  const [next, ...others] = await statements();
  expect(others).toEqual(issued);
  expect(next?.items).toContainEqual(expect.objectContaining({ id: 'CE2', amount_cents: 18_500 }));
  const items = [next, ...others].flatMap((statement) => statement?.items);
  // The advance of 25,000 asked for above comes first, then an older one of 30,000. Just two
  // entries also means that neither was deducted twice.
  const repaid = items.filter(({ id }) => id === 'advance').map(({ amount_cents }) => amount_cents);
  expect(repaid).toEqual([-25_000, -30_000]);
  // This one still waits for the office.
  expect(items).not.toContainEqual(expect.objectContaining({ id: 'CE1' }));
});

test('a payment made in January counts in the new year, whenever the pay was earned', async () => {
  // The clock moves before startServer, so the server starts in the new year. This is a Monday:
  // the week of 20 to 26 December was paid on Friday 1 January, and that of 27 December to 2
  // January waits for the 8th.
  setDate(new Date('2027-01-04T12:00'));
  const api = startServer();
  const token = await api.signIn('driver');
  const read = async (path: string) => (await api.call(`GET /api/v1/driver/${path}`, { token })).body;
  const [[last], [first]] = [(await read('1099?year=2026')).forms, (await read('1099?year=2027')).forms];
  // The pay of a week comes on the Friday after it.
  expect([last.items[0], ...first.items]).toMatchObject([{ paid_at: '2026-12-25' }, { paid_at: '2027-01-01' }]);
  const { awaiting_payout } = await read('earnings');
  // What still waits falls to 2027 by its pay day, so the 2026 form may show nothing pending.
  expect([last.pending_cents, first.pending_cents]).toEqual([0, awaiting_payout.net_cents]);
  await api.server.close();
});

// The office has no driver role, an unknown statement has no PDF either, and a year has to be a
// number.
test.each([
  ['office', 'settlements/DST1', 403],
  ['driver', 'settlements/none/pdf', 404],
  ['driver', 'earnings?year=soon', 422],
])('%s is refused %s', async (name, path, status) => {
  expect((await call(`GET /api/v1/driver/${path}`, { token: await signIn(name) })).status).toBe(status);
});

test('the week follows the goal', async () => {
  const token = await signIn('owner');
  await call('PUT /api/v1/personal/settings', { token, json: { weekly_goal_cents: 200_000 } });
  const { body } = await call('GET /api/v1/personal/insights/current-week', { token });
  // 100 times 142,000 over 200,000 is 71.
  expect(body).toMatchObject({ goal_cents: 200_000, progress_pct: 71, gross_cents: 142_000 });
  expect((await call('GET /api/v1/driver/loads/metrics', { token })).body.gross_cents).toBe(142_000);
});
