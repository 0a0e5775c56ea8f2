/*
 * Checks through the HTTP interface that personal settings are kept per person and that a pay
 * agreement depends on the company chosen in the request.
 */
import { startServer } from './testing';

const { call, signIn } = startServer();
const PATH = '/api/v1/personal/settings';

test('what a change leaves out stays, and everybody has settings of their own', async () => {
  const [token, other] = [await signIn('driver'), await signIn('owner')];
  // Null is a value of its own, not an omission: the next call leaves the goal out, and the null
  // set here must survive it.
  await call(`PUT ${PATH}`, { token, json: { weekly_goal_cents: null } });
  const { body } = await call(`PUT ${PATH}`, { token, json: { goal_push_enabled: false } });
  expect(body).toEqual({ data: { weekly_goal_cents: null, goal_push_enabled: false } });
  expect((await call(`GET ${PATH}`, { token: other })).body.data.goal_push_enabled).toBe(true);
  // A string is refused where a boolean is expected, rather than converted.
  expect((await call(`PUT ${PATH}`, { token, json: { goal_push_enabled: 'no' } })).status).toBe(422);
});

test('an agreement belongs to the company that is worked for', async () => {
  const token = await signIn('two');
  const companies = (await call('GET /api/v1/me', { token })).body.data.memberships;
  const asked = companies.map(({ company }: { company: { ulid: string } }) =>
    call('GET /api/v1/driver/personal', { token, headers: { 'X-Company-Id': company.ulid } }),
  );
  // Promise.all keeps the order of the memberships, so these names hold only while Northline is
  // listed first.
  const [northline, bluebird] = await Promise.all(asked);
  expect(northline.body.personal.sections).not.toEqual([]);
  expect(bluebird.body).toEqual({ personal: null });
});
