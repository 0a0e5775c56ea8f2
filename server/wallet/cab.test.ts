/** @jest-environment node */
import { day } from '@/demo/dates';
import { formOf, startServer } from '../testing/startServer';

/**
 * Both tests share this server; each works with the records of a different account, 'owner' and
 * 'two'.
 */
const api = startServer();
const CAB = 'GET /api/v1/personal/cab?equipable_type=truck&equipable=ET1';
const CONTACTS = '/api/v1/personal/emergency-contacts';

afterAll(() => api.server.close());

test('a paper that is added fills its place in the cab', async () => {
  const token = await api.signIn('owner');
  const before = (await api.call(CAB, { token })).body.data;
  // The paper ran out yesterday, so it fills the slot as expired with -1 days left, not as valid.
  const fields = { type: 'title', equipable_type: 'truck', equipable: 'ET1', expires_at: day(-1) };
  const form = formOf({ ...fields, file: new File(['scan'], 'title.jpg', { type: 'image/jpeg' }) });
  await api.call('POST /api/v1/personal/documents', { token, form });
  const { summary, slots } = (await api.call(CAB, { token })).body.data;
  expect(slots.find(({ type }: { type: string }) => type === 'title')).toMatchObject({
    status: 'expired',
    days_left: -1,
  });
  // The title moves from missing to expired: one count falls by 1, the other becomes 1, and
  // `required_ok` stays the same.
  expect(summary).toEqual({ ...before.summary, missing: before.summary.missing - 1, expired: 1 });
  // The unit is looked up in the caller's own garage, so the driver does not find the owner's
  // truck.
  expect((await api.call(CAB, { token: await api.signIn('driver') })).status).toBe(404);
});

test('emergency contacts are added, changed and deleted', async () => {
  const token = await api.signIn('two');
  const json = { name: 'Ann', phone: '(555) 123-4567', email: 'ann@home.example', is_primary: true, notes: null };
  // Two fields are wrong at once, and the refusal must name both, in this order.
  const refused = await api.call(`POST ${CONTACTS}`, { token, json: { ...json, phone: '555', email: '' } });
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, ['phone', 'email']]);
  const { ulid } = (await api.call(`POST ${CONTACTS}`, { token, json })).body.data;
  await api.call(`PUT ${CONTACTS}/${ulid}`, { token, json: { ...json, name: 'Anna' } });
  const list = async () => (await api.call(`GET ${CONTACTS}`, { token })).body.data;
  // The change keeps the ulid and adds no second contact.
  expect(await list()).toEqual([{ ulid, ...json, name: 'Anna' }]);
  await api.call(`DELETE ${CONTACTS}/${ulid}`, { token });
  expect(await list()).toEqual([]);
});
