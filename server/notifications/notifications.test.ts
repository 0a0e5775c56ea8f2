/** @jest-environment node */
import { startServer } from '../testing/startServer';

const api = startServer();

afterAll(() => api.server.close());

test('reading notifications lowers the badges; another’s notification is not there', async () => {
  const token = await api.signIn('driver');
  const badges = async () => (await api.call('GET /api/v1/me/badges', { token })).body;
  const [first] = (await api.call('GET /api/v1/me/notifications', { token })).body.data;
  const before = await badges();
  expect((await api.call(`POST /api/v1/me/notifications/${first.ulid}/read`, { token })).status).toBe(204);
  // The expected drop of exactly one holds only if the first notice was unread, as the newest
  // samples for a driver are.
  expect((await badges()).app_badge).toBe(before.app_badge - 1);
  const office = await api.signIn('office');
  // The office account's own list is searched, so the driver's ulid is simply not found there:
  // 404, not 403.
  expect((await api.call(`POST /api/v1/me/notifications/${first.ulid}/read`, { token: office })).status).toBe(404);
  await api.call('POST /api/v1/me/notifications/read-all', { token });
  expect((await badges()).app_badge).toBe(0);
});
