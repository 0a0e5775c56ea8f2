/** @jest-environment node */
import { formOf, startServer } from '../testing/startServer';

const api = startServer();
const DOCUMENTS = '/api/v1/personal/documents';
const LIST = 'GET /api/v1/personal/wallet';

afterAll(() => api.server.close());

/**
 * Every upload in these tests carries the same small file, so only the text fields make a
 * difference.
 */
const page = (fields: Record<string, string>) =>
  formOf({ ...fields, file: new File(['scan'], 'page.jpg', { type: 'image/jpeg' }) });

test('the list is sent again only when it has changed, and every paper has its file', async () => {
  const token = await api.signIn('owner');
  const { body, headers } = await api.call(LIST, { token });
  // The tag of the first answer is kept for the whole test and compared with three later states of
  // the list.
  const known = { 'if-none-match': String(headers.etag) };
  expect((await api.call(LIST, { token, headers: known })).status).toBe(304);
  for (const { download_path } of body.data) {
    expect((await api.call(`GET ${download_path}`, { token })).bytes.length).toBeGreaterThan(900);
  }
  const stranger = await api.signIn('driver');
  // CB1 is in the owner's wallet, not in this driver's, and papers are looked up only in the
  // asker's own. The answer is therefore the same 404 as for an unknown id.
  expect((await api.call(`GET ${DOCUMENTS}/CB1/file`, { token: stranger })).status).toBe(404);

  // A form holds only text, so the details travel as JSON and come back as an object.
  const form = page({ type: 'permit', equipable_type: 'truck', equipable: 'ET1', details: '{"a":1}' });
  const added = await api.call(`POST ${DOCUMENTS}`, { token, form });
  expect(added.body.data).toMatchObject({
    type: 'permit',
    equipable: { type: 'truck', ulid: 'ET1' },
    details: { a: 1 },
  });
  expect((await api.call(LIST, { token, headers: known })).status).toBe(200);
  expect((await api.call(`DELETE ${DOCUMENTS}/${added.body.data.ulid}`, { token })).status).toBe(204);
  // Without the added paper the list has its first text again. The old tag fits once more because
  // it is made from the content, not from a count of changes.
  expect((await api.call(LIST, { token, headers: known })).status).toBe(304);
});

// A registration belongs to a unit and none is named here, February has no 30th, and "none" is not
// JSON.
test.each([
  [{ type: 'registration' }, 'type'],
  [{ type: 'cdl', expires_at: '2026-02-30' }, 'expires_at'],
  [{ type: 'cdl', details: 'none' }, 'details'],
])('a page with %o is refused', async (fields, field) => {
  const answer = await api.call(`POST ${DOCUMENTS}`, { token: await api.signIn('driver'), form: page(fields) });
  expect([answer.status, Object.keys(answer.body.errors)]).toEqual([422, [field]]);
});

test('a shared link opens without a token until it is revoked', async () => {
  const token = await api.signIn('driver');
  const { body } = await api.call(`POST ${DOCUMENTS}/DW1/share`, { token });
  expect(body.expires_in_minutes).toBe(15);
  // Only the path of the link is called, and without a token, as the key in it is all that the
  // route asks for.
  const open = async () => (await api.call(`GET ${new URL(body.share_url).pathname}`)).status;
  expect(await open()).toBe(200);
  await api.call(`DELETE ${DOCUMENTS}/DW1/share`, { token });
  expect(await open()).toBe(404);
});
