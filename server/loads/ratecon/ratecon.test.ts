/** @jest-environment node */
import { formOf, startServer } from '../../testing/startServer';

const api = startServer();
const CHECKS = '/api/v1/personal/ratecon-checks';

// An open server would keep the test process from ending.
afterAll(() => api.server.close());

const formWith = (content: string, type = 'application/pdf') =>
  formOf({ file: new File([content], 'rate con.pdf', { type }) });

test('a driver’s checks are that driver’s alone, and go when they are deleted', async () => {
  const token = await api.signIn('driver');
  // One save of a PDF, modified a day after it was created. The first date has an offset and the
  // second ends in Z, so both forms are parsed.
  const save = "%PDF /Creator (Load Desk) /CreationDate (D:20260302081500-06'00') /ModDate (D:20260303081500Z) %%EOF";
  // The added end marker makes two saves in all, hence one resave in the findings and 2 in the
  // facts.
  const { status, body } = await api.call(`POST ${CHECKS}`, { token, form: formWith(`${save}%%EOF`) });
  // The level comes from the later modification, which is of medium severity. The resave is only
  // info and wouldn't raise it.
  expect([status, body.data.name, body.data.level]).toEqual([201, 'rate con.pdf', 'caution']);
  expect(body.data.check).toMatchObject({
    findings: [{ code: 'resaved', params: { saves: 1 } }, { code: 'modified_after_creation' }],
    facts: { kind: 'pdf', saves: 2, creator: 'Load Desk', created_at: '2026-03-02T08:15:00-06:00' },
  });
  const address = `${CHECKS}/${body.data.ulid}`;
  expect((await api.call(`GET ${CHECKS}`, { token })).body.data[0].ulid).toBe(body.data.ulid);
  // Someone else gets a 404, just as for an id that doesn't exist.
  expect((await api.call(`GET ${address}`, { token: await api.signIn('owner') })).status).toBe(404);
  expect((await api.call(`DELETE ${address}`, { token })).status).toBe(204);
  expect((await api.call(`GET ${address}`, { token })).status).toBe(404);
  expect((await api.call(`POST ${CHECKS}`, { token, form: formWith('hello', 'text/plain') })).status).toBe(422);
});

test('a load’s paper has no check until its driver asks for one', async () => {
  const token = await api.signIn('driver');
  const address = '/api/v1/driver/loads/CL6/documents/CD-RC1/ratecon-check';
  // This must come before the POST, which stores a check for the paper.
  expect((await api.call(`GET ${address}`, { token })).body).toEqual({ data: null });
  const made = await api.call(`POST ${address}`, { token });
  // The rate is that of the load CL6, the first leg of the sample trip, and isn't read from any
  // file.
  expect(made.body.data.rate_cents).toBe(60000);
  expect((await api.call(`GET ${address}`, { token })).body).toEqual(made.body);
  expect((await api.call(`GET ${address.replace('CD-RC1', 'none')}`, { token })).status).toBe(404);
});
