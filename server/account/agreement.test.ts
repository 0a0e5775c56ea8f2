/** @jest-environment node */
import { startServer } from '../testing/startServer';

const { call, signIn, server } = startServer();

afterAll(() => server.close());

test('an agreement belongs to the company that is worked for', async () => {
  const token = await signIn('two');
  const companies = (await call('GET /api/v1/me', { token })).body.data.memberships;
  const asked = companies.map(({ company }: { company: { ulid: string } }) =>
    call('GET /api/v1/driver/personal', { token, headers: { 'X-Company-Id': company.ulid } }),
  );
  const [northline, bluebird] = await Promise.all(asked);
  expect(northline.body.personal.sections).not.toEqual([]);
  expect(bluebird.body).toEqual({ personal: null });
});
