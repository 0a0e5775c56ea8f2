/** @jest-environment node */
import { startServer } from '../testing/startServer';

const { call, signIn, server } = startServer();
const PATH = '/api/v1/personal/calculations';
const period = { name: 'Week', kind: 'actual', start: '2026-03-01', end: '2026-03-07', working_days: 5 };
const actual = { ...period, gross_cents: 600_000, loaded_miles: 2000, empty_miles: 0 };

afterAll(() => server.close());

test('an actual is compared with its forecast, also once that is deleted', async () => {
  const token = await signIn('owner');
  const json = { ...actual, kind: 'forecast', gross_cents: 500_000 };
  // Holds the whole path of the new forecast, so the later calls only add to it.
  const forecast = `${PATH}/${(await call(`POST ${PATH}`, { token, json })).body.data.ulid}`;
  const { ulid } = (await call(`POST ${forecast}/convert-to-actual`, { token, json: actual })).body.data;
  expect((await call(`DELETE ${forecast}`, { token })).status).toBe(204);
  expect((await call(`GET ${forecast}`, { token })).status).toBe(404);
  // New calculations go to the front of the list, so the actual has to stand before the samples.
  expect((await call(`GET ${PATH}`, { token })).body.data[0].ulid).toBe(ulid);
  const [gross] = (await call(`GET ${PATH}/${ulid}/variance`, { token })).body.data;
  // 600,000 less 500,000 is 100,000, which is 20 percent of the plan. Gross comes first because
  // the metrics keep the order in which they are computed.
  expect(gross).toEqual({ metric: 'gross_cents', variance_amount: 100_000, variance_percent: 20 });
});

// A driver without equipment has no calculations, hence the 404. CALC3 is an actual already, 28
// February lies before the start on 1 March, and miles must be whole numbers.
test.each([
  ['driver', 'CALC1', {}, 404],
  ['owner', 'CALC3', {}, 422],
  ['owner', 'CALC1', { end: '2026-02-28' }, 422],
  ['owner', 'CALC1', { loaded_miles: 12.5 }, 422],
])('%s can’t convert %s with %j', async (name, ulid, changes, status) => {
  // `changes` is spread last, so each case spoils one field of an otherwise valid body.
  const options = { token: await signIn(name), json: { ...actual, ...changes } };
  expect((await call(`POST ${PATH}/${ulid}/convert-to-actual`, options)).status).toBe(status);
});
