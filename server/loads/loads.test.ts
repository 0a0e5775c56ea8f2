/** @jest-environment node */
import { startServer } from '../testing/startServer';
import { totalsOf } from './loadMetrics';
import type { Load } from './records';

const api = startServer();
const loads = '/api/v1/driver/loads';

afterAll(() => api.server.close());

test('a load moves along with what its driver reports, into the history of this week', async () => {
  const token = await api.signIn('driver');
  const get = async (path: string) => (await api.call(`GET ${loads}${path}`, { token })).body;
  // Read before the first report, because this week may already hold other delivered loads: the
  // later check looks at the difference.
  const before = await get('/metrics');
  const states: string[] = [];
  for (const [action, stop_sequence] of [
    ['arrived', 1],
    ['departed', 1],
    ['arrived', 2],
    ['delivered', 2],
  ] as const) {
    // The state is read back with a separate GET, so the test sees what was stored and not just
    // what the report answered.
    await api.call(`POST ${loads}/CL1/status`, { token, json: { action, stop_sequence } });
    const { status, next_action } = await get('/CL1');
    states.push(`${status}, ${next_action}`);
  }
  // CL1 has two stops. Arriving at the first calls for a departure next, but the second is the
  // last one, so arriving there calls for the delivery.
  expect(states).toEqual([
    'at_pickup, depart_stop_1',
    'in_transit, arrive_stop_2',
    'at_delivery, deliver_stop_2',
    'delivered, null',
  ]);
  const [pickup, delivery] = (await get('/CL1')).stops;
  // Nobody reported a departure from the second stop: closing the load fills it in.
  expect([pickup.departed_at, delivery.departed_at]).toEqual([expect.any(String), expect.any(String)]);
  // The departure stopped the clock moments after the arrival had started it, well within the 120
  // free minutes, so nothing is owed.
  expect(pickup.detention).toMatchObject({ running: false, amount_cents: 0 });
  const after = await get('/metrics');
  // The metrics take in a load only if it is closed, has pay and belongs to the week asked for, so
  // this rise shows that the delivery set both status and week.
  expect([after.trips, after.gross_cents]).toEqual([before.trips + 1, before.gross_cents + 198000]);
  const row = (await get('')).data.find(({ ulid }: { ulid: string }) => ulid === 'CL1');
  expect(row).toMatchObject({ status: 'delivered', week_start: after.from, delivered_on: expect.any(String) });

  // A closed load is refused before its stops are looked at, whatever the action.
  const again = await api.call(`POST ${loads}/CL1/status`, { token, json: { action: 'departed', stop_sequence: 2 } });
  expect(again.status).toBe(422);
});

test('a second report of the same arrival or departure is refused, and the first one’s time stays', async () => {
  const token = await api.signIn('driver');
  const report = async (action: string) =>
    (await api.call(`POST ${loads}/CL6/status`, { token, json: { action, stop_sequence: 1 } })).status;
  const stop = async () => (await api.call(`GET ${loads}/CL6`, { token })).body.stops[0];
  for (const action of ['arrived', 'departed']) {
    expect(await report(action)).toBe(200);
    const before = await stop();
    expect(await report(action)).toBe(422);
    // takeStep throws before it writes, so the whole stop is compared, with its detention clock,
    // and not just the reported time.
    expect(await stop()).toEqual(before);
  }
});

test('a trip stops once where its first leg ends and its second begins, and moves with both', async () => {
  const token = await api.signIn('driver');
  const report = (ulid: string, action: string, stop_sequence: number) =>
    api.call(`POST ${loads}/${ulid}/status`, { token, json: { action, stop_sequence } });
  const trip = async () => (await api.call(`GET ${loads}/CL6`, { token })).body.trip;

  // Two legs of two stops each make three stops for the trip. The place where CL6 delivers and CL7
  // picks up comes once, with a reference to the stop of each leg.
  expect((await trip()).stops.map(({ type, refs }: { type: string; refs: object[] }) => [type, refs])).toMatchObject([
    ['pickup', [{ load_ulid: 'CL6', stop_sequence: 1, role: 'pickup' }]],
    [
      'drop_hook',
      [
        { load_ulid: 'CL6', stop_sequence: 2, role: 'delivery' },
        { load_ulid: 'CL7', stop_sequence: 1, role: 'pickup' },
      ],
    ],
    ['delivery', [{ load_ulid: 'CL7', stop_sequence: 2, role: 'delivery' }]],
  ]);
  await report('CL6', 'arrived', 1);
  await report('CL6', 'departed', 1);
  // The arrival at the shared stop is reported for the second leg alone, and the trip's middle
  // stop shows it.
  await report('CL7', 'arrived', 1);
  const { stops, loads: legs } = await trip();
  expect(stops[0].departed_at).toEqual(expect.any(String));
  expect(stops[1]).toMatchObject({ arrived_at: expect.any(String), departed_at: null });
  // Each leg keeps a status of its own: CL6 is still in transit, as nothing was reported for its
  // second stop.
  expect(legs).toMatchObject([{ status: 'in_transit' }, { status: 'at_pickup' }]);
});

test('a trip pays and measures what its legs do, on the way and once it is delivered', async () => {
  const token = await api.signIn('driver');
  const get = async (path: string) => (await api.call(`GET ${loads}${path}`, { token })).body;
  const { trip } = await get('/CL7');
  // 130000 cents over 357 miles are 364.1 a mile, rounded to 364.
  expect(trip).toMatchObject({ price_cents: 130_000, rate_cents: 130_000, total_miles: 357, rpm_cents: 364 });
  const before = await get('/metrics');
  for (const { ulid } of trip.loads) {
    // A delivery needs no stop_sequence, since it closes the load at its last stop.
    await api.call(`POST ${loads}/${ulid}/status`, { token, json: { action: 'delivered' } });
  }
  const after = await get('/metrics');
  // Both legs together must add just what the trip promised, so that neither pay nor miles count
  // twice.
  expect([after.gross_cents - before.gross_cents, after.miles - before.miles]).toEqual([130_000, 357]);
});

test('a driver neither sees nor moves the loads of another', async () => {
  const headers = { 'X-Company-Id': '01JCN0RTH11NEFRE1GHTC0MPNY' };
  const marco = { token: await api.signIn('two'), headers };
  const { body } = await api.call(`GET ${loads}`, marco);
  // loadsFor matches the driver as well as the company, which leaves this one load.
  expect(body.data.map(({ ulid }: { ulid: string }) => ulid)).toEqual(['CL8']);
  const json = { action: 'arrived', stop_sequence: 1 };
  // The answer is 404 and not 403, so it doesn't tell whether CL2 exists.
  expect((await api.call(`GET ${loads}/CL2`, marco)).status).toBe(404);
  expect((await api.call(`POST ${loads}/CL2/status`, { ...marco, json })).status).toBe(404);
});

test('an own load shows what its owner has entered, and nothing that a sample would have', async () => {
  const token = await api.signIn('owner');
  const own = { load_date: '2026-03-05', origin: 'Reno, NV', destination: 'Elko, NV', rate_cents: 90_000 };
  const json = { ...own, status: 'delivered' };
  const { ulid } = (await api.call('POST /api/v1/personal/loads', { token, json })).body.data;
  const { body } = await api.call(`GET ${loads}/${ulid}`, { token });
  const day = { arrived_at: '2026-03-05', departed_at: '2026-03-05' };
  // loadDetail puts the samples' broker first and spreads the load over it, so the null of an own
  // load must win.
  expect(body).toMatchObject({ broker: null, broker_or_carrier: null, delivered_on: '2026-03-05', stops: [day, day] });
  // The miles were not entered, and asLoad then leaves the field out altogether.
  expect(body.total_miles).toBeUndefined();
});

test('a load without miles doesn’t raise what a mile has earned', () => {
  // Even without loads the totals name the first day of the week, which the made-up loads need in
  // order to be counted.
  const week_start = totalsOf([]).from;
  const paid = (rate_cents: number, total_miles?: number) =>
    ({ status: 'delivered', week_start, rate_cents, total_miles }) as Load;
  const totals = totalsOf([paid(90_000), paid(142_000, 382)]);
  // The gross is 90000 + 142000, but the rate divides only the 142000 of the load with miles by
  // 382, which gives 372. With both it would be 607.
  expect(totals).toMatchObject({ gross_cents: 232_000, miles: 382, rpm_cents: 372 });
});

test('the list comes in pages, and the totals follow the period asked for', async () => {
  const token = await api.signIn('driver');
  const numbers = new Set<string>();
  let cursor = '';
  do {
    const { body } = await api.call(`GET ${loads}${cursor && `?cursor=${cursor}`}`, { token });
    for (const { load_number } of body.data) numbers.add(load_number);
    // next_cursor names the first record of the following page and is null after the last one. At
    // 20 a page, 60 loads take three rounds.
    cursor = body.next_cursor;
  } while (cursor);
  expect(numbers.size).toBe(60);
  // The app shows the first open one as the current trip.
  expect([...numbers][0]).toBe('L-8000456222');

  const totals = async (query: string) => (await api.call(`GET ${loads}/metrics?${query}`, { token })).body;
  const [lastWeek, asked] = [await totals('period=week&offset=-1'), await totals('period=year&offset=-1')];
  expect(lastWeek).toMatchObject({ trips: 2, miles: 1260, rpm_cents: 274 });
  // The year itself is cut off so that the test holds in any year. A week number is given for the
  // period of a week only.
  expect([asked.from.slice(5), asked.to.slice(5), asked.week_number]).toEqual(['01-01', '12-31', null]);
  expect((await api.call(`GET ${loads}/metrics?period=decade`, { token })).status).toBe(422);
});
