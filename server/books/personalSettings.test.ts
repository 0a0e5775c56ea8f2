/** @jest-environment node */
import { startServer } from '../testing/startServer';

const { call, signIn, server } = startServer();
const PATH = '/api/v1/personal/settings';

// An open server could keep the test run from ending.
afterAll(() => server.close());

test('what a change leaves out stays, and everybody has settings of their own', async () => {
  const [token, other] = [await signIn('driver'), await signIn('owner')];
  // The goal is cleared first, so that the second change, which does not mention it, must answer
  // with null again.
  await call(`PUT ${PATH}`, { token, json: { weekly_goal_cents: null } });
  const { body } = await call(`PUT ${PATH}`, { token, json: { goal_push_enabled: false } });
  expect(body).toEqual({ data: { weekly_goal_cents: null, goal_push_enabled: false } });
  // The other person's reminders are still on after the driver's were turned off.
  expect((await call(`GET ${PATH}`, { token: other })).body.data.goal_push_enabled).toBe(true);
  expect((await call(`PUT ${PATH}`, { token, json: { goal_push_enabled: 'no' } })).status).toBe(422);
});
