/*
 * Drives the job routes on a fresh server in each test and checks the statuses that applying and
 * saving searches give, including the limits on both.
 */
import { startServer } from '../../testing/startServer';

const P = '/api/v1/personal';

test("an application is taken once, is the applicant's alone, and not for the company's own job", async () => {
  const { call, signIn } = startServer();
  const apply = async (name: string, shared_document_types = ['mvr']) =>
    (await call(`POST ${P}/jobs/DJ1/apply`, { token: await signIn(name), json: { shared_document_types } })).status;
  // The unknown document type is refused without leaving an application behind, so the next
  // attempt still succeeds; the third is a duplicate.
  expect([await apply('owner', ['passport']), await apply('owner'), await apply('owner'), await apply('boss')]).toEqual(
    [422, 201, 422, 422],
  );
  const listed = async (name: string) => (await call(`GET ${P}/applications`, { token: await signIn(name) })).body.data;
  expect(await listed('owner')).toMatchObject([{ job_ulid: 'DJ1', status: 'submitted' }]);
  expect(await listed('boss')).toEqual([]);
});

test('five searches can be saved, each of a state that exists', async () => {
  const { call, signIn } = startServer();
  const token = await signIn('owner');
  const statuses: number[] = [];
  for (const state of ['ZZ', 'TX', 'OK', 'IL', 'IN', 'OH', 'GA']) {
    statuses.push((await call(`POST ${P}/job-alerts`, { token, json: { states: [state], digest: 'instant' } })).status);
  }
  // ZZ fails the state check and takes no place, so five saves pass; GA is refused as the sixth.
  expect(statuses).toEqual([422, 201, 201, 201, 201, 201, 422]);
});
