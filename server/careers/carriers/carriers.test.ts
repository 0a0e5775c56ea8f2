/*
 * Has a driver with two carriers acknowledge the same policy for one of them, to check that the
 * two records stay apart.
 */
import { startServer } from '../../testing/startServer';

test('a policy is acknowledged for the carrier that the header names, and for no other', async () => {
  const { call, signIn } = startServer();
  const token = await signIn('two');
  const read = async (path: string) => (await call(`GET /api/v1/personal/carriers${path}`, { token })).body.data;
  const acknowledge = (company: string) =>
    call('POST /api/v1/driver/policies/POL3/acknowledge', { token, headers: { 'x-company-id': company } });
  const [first, second] = await read('');
  expect((await acknowledge('CAR2')).status).toBe(403);
  await acknowledge(second.ulid);
  // `POL3` starts out acknowledged at version 1 while 2 is current, so the first carrier still
  // asks for it.
  expect((await read(`/${first.ulid}`)).policies[2]).toMatchObject({ version: 1, needs_acknowledgment: true });
  expect((await read(`/${second.ulid}`)).policies[2]).toMatchObject({ version: 2, needs_acknowledgment: false });
});
