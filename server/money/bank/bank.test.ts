/** @jest-environment node */
import { EMAIL_CODE } from '../../account/people';
import { startServer } from '../../testing/startServer';

const { call, signIn, server } = startServer();

afterAll(() => server.close());

/**
 * Signs in once and returns helpers that carry the token. The paths differ: get starts at
 * personal/, post at personal/bank/.
 */
async function bankOf(name: string) {
  const token = await signIn(name);
  const get = (path: string) => call(`GET /api/v1/personal/${path}`, { token });
  const post = (path: string, json: object = {}) => call(`POST /api/v1/personal/bank/${path}`, { token, json });
  return { get, post };
}

test('a code allows the first link, and no second one', async () => {
  const { get, post } = await bankOf('driver');
  expect((await get('bank/link-token')).body.code).toBe('bank_verification_required');
  // Even the right code is refused as long as none was asked for.
  expect((await post('verification/confirm', { code: EMAIL_CODE })).status).toBe(422);
  await post('verification');
  expect((await post('verification/confirm', { code: EMAIL_CODE })).body).toEqual({ enroll: false });
  const { link_token } = (await get('bank/link-token')).body;
  // A wrong public token doesn't use up the link token, so the exchange after it still succeeds.
  expect((await post('exchange', { public_token: 'public-other' })).status).toBe(422);
  await post('exchange', { public_token: `public-${link_token}` });
  expect((await get('bank/accounts')).body.data).toHaveLength(1);
  // The exchange ended the verification, so a second link needs a new one.
  expect((await get('bank/link-token')).status).toBe(403);
});

test('a passkey is registered only after a code, and a made-up one opens nothing', async () => {
  const { get, post } = await bankOf('owner');
  // Registering stays closed until a code asked for at verification/code is confirmed.
  expect((await post('passkey/register-options')).status).toBe(403);
  await post('verification/code');
  expect((await post('verification/confirm', { code: EMAIL_CODE })).body).toEqual({ enroll: true });
  expect((await post('passkey/register-options')).body.options.rp.id).toBe('localhost');
  const credential = { id: 'a', rawId: 'a', type: 'public-key', response: { clientDataJSON: 'e30' } };
  expect((await post('passkey/register', { name: 'Phone', credential })).status).toBe(422);
  expect((await post('passkey/verify', { credential })).status).toBe(422);
  // Neither failed attempt opened the time window for linking.
  expect((await get('bank/link-token')).status).toBe(403);
});

test('a transaction is filed once, and as an expense it enters the own books', async () => {
  const { get, post } = await bankOf('owner');
  const file = async (json: object) => (await post('transactions/BA1-T2/categorize', json)).status;
  const food = { action: 'expense', category: 'food' };
  // The calls run in order. Without a category the transaction stays pending, so the second call
  // can file it; the third finds it filed.
  expect([await file({ action: 'expense' }), await file(food), await file(food)]).toEqual([422, 200, 422]);
  // Five of the sample transactions start as pending, and one has just been filed.
  expect((await get('bank/transactions?status=pending')).body.data).toHaveLength(4);
  expect((await get('expenses')).body.data).toContainEqual(expect.objectContaining({ vendor: 'Corner Market' }));
});
