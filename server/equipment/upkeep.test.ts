/** @jest-environment node */
import { day } from '@/demo/dates';
import { bluebird } from '../account/people';
import { formOf, startServer } from '../testing/startServer';

/**
 * One server serves all tests here, which is why it is reset before each and closed after the
 * last.
 */
const api = startServer();
const TRUCK = { equipable_type: 'truck', equipable: 'ET1' };
/**
 * Comes out as "?equipable_type=truck&equipable=ET1".
 */
const OF_TRUCK = `?${new URLSearchParams(TRUCK)}`;
const photo = new File(['jpeg'], 'a.jpg', { type: 'image/jpeg' });

beforeEach(() => api.call('POST /__test/reset'));
afterAll(() => api.server.close());

/**
 * Signs in once and returns a caller that sends the token each time. Only the first space is
 * replaced, so 'GET personal/pti' becomes 'GET /api/v1/personal/pti'. FormData goes out as a form,
 * anything else as JSON.
 */
async function as(person: string, headers: Record<string, string> = {}) {
  const token = await api.signIn(person);
  return (request: string, body?: object) =>
    api.call(request.replace(' ', ' /api/v1/'), {
      token,
      headers,
      ...(body instanceof FormData ? { form: body } : { json: body }),
    });
}

test('the plan follows the records and the readings, and the truck’s odometer its latest reading', async () => {
  const call = await as('owner');
  const plan = async () => (await call(`GET personal/service-schedules${OF_TRUCK}`)).body.data;
  const tires = async () => (await plan()).items.find(({ ulid }: { ulid: string }) => ulid === 'SS3');
  // The statuses are compared in the order of the answer, which puts the overdue tires first
  // although they stand third in the sample's plan. The trailer's two entries must not appear.
  expect((await plan()).items.map(({ status }: { status: string }) => status).join()).toBe(
    'overdue,due_soon,unknown,ok,ok,ok',
  );
  // By miles, the baseline 486000 + 25000 makes 511000, which the odometer of 512340 has passed by
  // 1340. By days, 90 - 95 = -5.
  expect(await tires()).toMatchObject({ miles_left: -1340, days_left: -5, last_done_source: 'baseline' });

  const record = { ...TRUCK, service_type: 'tires', performed_on: day(0), cost_cents: '100', odometer: '513000' };
  // One digit too many, then deleted: its reading has to go with it, or 5130000 would remain the
  // truck's odometer.
  const mistyped = (await call('POST personal/maintenance', formOf({ ...record, odometer: '5130000' }))).body.data;
  await call(`DELETE personal/maintenance/${mistyped.ulid}`);
  await call('POST personal/maintenance', formOf(record));
  // Done today at 513000, so the full interval of 25000 miles and 90 days lies ahead again.
  expect(await tires()).toMatchObject({ status: 'ok', miles_left: 25000, days_left: 90, progress: 0 });
  expect((await call('GET personal/trucks/ET1')).body.data.odometer).toBe(513000);

  await call('PUT personal/trucks/ET1', { unit_number: '801', odometer: 5130000 });
  // The change to the truck's own record has left a manual reading, and it heads the list.
  const [typo] = (await call(`GET personal/odometer${OF_TRUCK}`)).body.data;
  expect(typo).toMatchObject({ odometer: 5130000, source: 'manual' });
  await call(`DELETE personal/odometer/${typo.ulid}`);
  // Entered last but dated 30 days back, so it must not replace today's 513000 as the current
  // odometer.
  await call('POST personal/pti', formOf({ ...TRUCK, inspected_on: day(-30), odometer: '509000', 'photos[]': photo }));
  expect(await plan()).toMatchObject({ current_odometer: 513000, odometer_as_of: day(0) });
});

test('no entry of the sample truck has fewer miles than an earlier day’s', async () => {
  const call = await as('owner');
  const lists = ['maintenance', 'pti', 'odometer', 'handovers', 'fuel-logs'];
  const answers = await Promise.all(lists.map((list) => call(`GET personal/${list}${OF_TRUCK}`)));
  // Each list has its own names for date and miles. Cut to ten characters, a time becomes a plain
  // day, and days written this way sort correctly as text.
  const points = answers.flatMap(({ body }) =>
    body.data.map((row: Record<string, string | number>) => ({
      on: String(row.performed_on ?? row.inspected_on ?? row.recorded_on ?? row.handed_on ?? row.filled_at).slice(
        0,
        10,
      ),
      miles: Number(row.odometer ?? row.odometer_miles),
    })),
  );
  // Entries of the same day are not held against each other, since their order within it is not
  // known here. A null odometer turns into NaN, for which both comparisons are false.
  const backwards = points.filter(({ on, miles }) => points.some((other) => other.on < on && other.miles > miles));
  expect(backwards).toEqual([]);
});

test('a digit that was left out changes no more than its own entry, unless it stands in the truck’s record', async () => {
  const call = await as('owner');
  // Gathers what a mistyped entry could disturb: the current odometer, the plan, the mpg of an
  // older fill-up and the cost per mile.
  const figures = async () => {
    const { current_odometer, items } = (await call(`GET personal/service-schedules${OF_TRUCK}`)).body.data;
    const { data, stats } = (await call('GET personal/fuel-logs')).body;
    return { current_odometer, items, mpg: data.at(-2).mpg, cost: stats.cost_per_mile_cents };
  };
  const before = await figures();
  const fill = { filled_at: day(-1), gallons: '100', amount_cents: '39000', odometer_miles: '51900' };
  await call('POST personal/fuel-logs', formOf(fill));
  await call('POST personal/odometer', { ...TRUCK, odometer: 51_234, recorded_on: day(0) });
  // Both 51900 and 51234 lack a digit, and neither may move any of the figures.
  expect(await figures()).toEqual(before);
  await call('POST personal/fuel-logs', formOf({ ...fill, filled_at: day(0), odometer_miles: '513000' }));
  // The fill-up before this one is the mistyped 51900. The 461100 miles between them on 100
  // gallons give no mpg rather than an absurd one.
  expect((await call('GET personal/fuel-logs')).body.data[0]).toMatchObject({ odometer_miles: 513_000, mpg: null });

  // One digit too many spoils its own entry and the next one, and not the averages.
  for (const odometer_miles of ['5130000', '513400', '513800'])
    await call('POST personal/fuel-logs', formOf({ ...fill, filled_at: day(0), odometer_miles }));
  const { data, stats } = (await call('GET personal/fuel-logs')).body;
  // Newest first: 513800 - 513400 = 400 miles on 100 gallons make 4 mpg. The fill-up at 513400
  // follows the one at 5130000 and has none, nor has the mistyped one itself.
  expect(data.slice(0, 3).map(({ mpg }: { mpg: number | null }) => mpg)).toEqual([4, null, null]);
  expect(stats.avg_mpg).toBeLessThan(10);

  // Lower than the fill-ups just entered, yet it holds, because it is set in the truck's own
  // record.
  await call('PUT personal/trucks/ET1', { unit_number: '801', odometer: 512_900 });
  expect(await figures()).toMatchObject({ current_odometer: 512_900 });
});

// Each kind of entry also leaves a reading, so correcting that reading has to reach the entry,
// whose odometer field differs by list.
test.each([
  ['fuel-logs', { filled_at: day(0), gallons: '100', amount_cents: '39000', odometer_miles: '5130000' }],
  ['maintenance', { ...TRUCK, service_type: 'tires', performed_on: day(0), cost_cents: '100', odometer: '5130000' }],
  ['pti', { ...TRUCK, inspected_on: day(0), odometer: '5130000', 'photos[]': photo }],
])('a reading that is corrected is corrected in its entry of %s, too', async (list, misread) => {
  const call = await as('owner');
  await call(`POST personal/${list}`, formOf(misread));
  const [reading] = (await call(`GET personal/odometer${OF_TRUCK}`)).body.data;
  await call(`PUT personal/odometer/${reading.ulid}`, { odometer: 513_000 });
  const [entry, ...others] = (await call(`GET personal/${list}${OF_TRUCK}`)).body.data;
  expect(entry.odometer ?? entry.odometer_miles).toBe(513_000);
  // The correction must stop at the entry that told the reading.
  expect(JSON.stringify(others)).not.toContain('513000');
  expect((await call('GET personal/trucks/ET1')).body.data.odometer).toBe(513_000);
});

// In turn: tires already have a plan, 'engine' is not a planned service, SS6 would lose its only
// interval, the reading lies in the future, and the inspection has no photo.
test.each([
  ['POST personal/service-schedules', { ...TRUCK, service_type: 'tires', interval_days: 5 }, 'service_type'],
  ['POST personal/service-schedules', { ...TRUCK, service_type: 'engine', interval_days: 5 }, 'service_type'],
  ['PUT personal/service-schedules/SS6', { interval_miles: null }, 'interval_days'],
  ['POST personal/odometer', { ...TRUCK, odometer: 1, recorded_on: day(3) }, 'recorded_on'],
  ['POST personal/pti', formOf({ ...TRUCK, inspected_on: day(0) }), 'photos'],
])('%s is refused, case %#', async (request, body, field) => {
  const { status, body: answer } = await (await as('owner'))(request, body);
  // Comparing the whole list of keys also proves that no other field is complained about.
  expect([status, Object.keys(answer.errors)]).toEqual([422, [field]]);
});

// The answer is 404, as for something that does not exist, so it does not tell that the record is
// there.
test('nobody reads or changes another person’s records', async () => {
  const call = await as('driver');
  const requests = [
    `GET personal/maintenance${OF_TRUCK}`,
    'DELETE personal/odometer/OD1',
    'GET personal/pti/PTI1/photos/PTI1-1',
  ];
  for (const request of requests) expect((await call(request)).status).toBe(404);
});

test('a truck whose tracker tells its odometer takes none from its driver', async () => {
  const call = await as('two', { 'X-Company-Id': bluebird.ulid });
  const tracked = async () => (await call('GET driver/equipment')).body.truck;
  const { ulid, odometer } = await tracked();
  expect(odometer).toMatchObject({ source: 'telematics', load_miles: 0 });
  // 500 miles more than the tracker tells, so that a figure wrongly taken over would show in the
  // last comparison.
  const odometer_miles = odometer.miles + 500;
  expect((await call('POST driver/equipment/odometer', { odometer_miles })).status).toBe(422);
  const report = { truck: ulid, type: 'pre_trip', condition: 'satisfactory', inspected_at: day(0) };
  await call('POST driver/dvirs', formOf({ ...report, odometer_miles: String(odometer_miles) }));
  expect((await tracked()).odometer).toEqual(odometer);
});

test('a company driver reports the odometer, files a report on the assigned truck and confirms a test', async () => {
  const call = await as('driver');
  // Far below what the truck has already run, so it is refused.
  expect((await call('POST driver/equipment/odometer', { odometer_miles: 5 })).status).toBe(422);
  await call('POST driver/equipment/odometer', { odometer_miles: 284500 });
  const { truck } = (await call('GET driver/equipment')).body;
  expect(truck.odometer).toMatchObject({ miles: 284500, estimated: false, as_of: day(0) });
  await call('POST driver/loads/CL1/status', { action: 'delivered' });
  // Delivering the load adds its 184 miles to the reported figure: 284500 + 184 = 284684.
  expect((await call('GET driver/equipment')).body.truck.odometer).toMatchObject({ miles: 284684, load_miles: 184 });

  const report = { truck: truck.ulid, type: 'pre_trip', condition: 'satisfactory', inspected_at: day(0) };
  // The zone of a photo is taken from the brackets in its field name. No odometer is sent, and the
  // report shows null instead of borrowing the truck's.
  const { body } = await call('POST driver/dvirs', formOf({ ...report, 'defect_photos[tires][]': photo }));
  expect(body).toMatchObject({ unit: '2478', odometer_miles: null, photos: [{ zone: 'tires' }] });

  await call('POST driver/drug-tests/DG4/acknowledge');
  expect((await call('GET driver/drug-tests')).body.data[0].acknowledged_at).toEqual(expect.any(String));
});
