/** @jest-environment node */
import { startServer } from '../testing/startServer';

const api = startServer();

afterAll(() => api.server.close());

test('a call for help reaches the dispatchers of the driver’s company, and nobody without one', async () => {
  const call = async (person: string, json: object) =>
    api.call('POST /api/v1/driver/roadside', { token: await api.signIn(person), json });
  // Latitude 0 is falsy yet within range, so this alert also shows that a zero coordinate is
  // accepted.
  const alert = { kind: 'tire', note: null, lat: 0, lng: -87.5, address: null, can_move: false, unit: null };
  // The dispatcher and the carrier's owner; nobody gets their own call.
  expect(await call('driver', alert)).toMatchObject({ status: 200, body: { data: { notified: 2 } } });
  // The office dispatches too, so leaving out the caller lowers the count from 2 to 1.
  expect(await call('office', alert)).toMatchObject({ status: 200, body: { data: { notified: 1 } } });
  expect((await call('driver', { ...alert, kind: 'flood' })).status).toBe(422);
  // 403 is also what the route gives a caller without a membership.
  expect((await call('owner', alert)).status).toBe(403);
});
