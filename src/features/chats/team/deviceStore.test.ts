/*
 * Sends photos and reads a thread through `./api`, with a fake network as the server, and checks
 * what `localMessages` then holds for conversation C1. `handWorkTo` decides whose messages these
 * are.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { clearLocalUserData } from '@/core/session/localUserData';
import { handWorkTo } from '@/core/session/ownWork';
import { cacheFolder, fileExists, writeBytes } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { fetchMessages, sendMessage } from './api';
import { localMessages } from './deviceStore';

const network = fakeNetwork();

/**
 * Writes a real file first, since `fallbackSend` moves it out of the cache folder.
 */
async function sendPhoto(name = 'photo') {
  const uri = `${cacheFolder}${name}.jpg`;
  await writeBytes(uri, new Uint8Array([1]));
  return sendMessage('C1', { attachment: { type: 'image', uri, duration_ms: null } });
}

// The mocks go first, so that the clearing works on the real `kv`.
afterEach(async () => {
  jest.restoreAllMocks();
  await clearAccountData('account-deleted');
});

test('attachments reach no server, wait with their files for their sender, and go with that account alone', async () => {
  handWorkTo('sender');
  // Sent together, both may get the same millisecond: the second then finds `local-1000` taken and
  // becomes `local-1001`.
  const sent = await Promise.all([sendPhoto('one'), sendPhoto('two')]);
  const file = sent[0]?.attachment?.uri ?? '';
  expect(network.requests).toEqual([]);
  expect(sent[0]?.ulid).not.toBe(sent[1]?.ulid);
  expect(file).not.toContain(cacheFolder);

  await clearLocalUserData();
  expect([localMessages('C1').length, await fileExists(file)]).toEqual([2, true]);
  handWorkTo('other');
  expect(localMessages('C1')).toEqual([]);
  await clearAccountData('account-deleted');
  await clearLocalUserData();
  handWorkTo('sender');
  expect([localMessages('C1').length, await fileExists(file)]).toEqual([2, true]);
  await clearAccountData('account-deleted');
  await clearLocalUserData();
  expect([localMessages('C1').length, await fileExists(file)]).toEqual([0, false]);
});

test.each(['get', 'set'] as const)('a store whose %s fails rejects the message and keeps the others', async (call) => {
  const first = await sendPhoto();
  // Fails one call only, so the `localMessages` below can read again. Either failure happens in
  // `appendLocal`, after the file was moved.
  jest.spyOn(kv, call).mockImplementationOnce(() => {
    throw new Error('The disk is full.');
  });
  await expect(sendPhoto()).rejects.toThrow('The disk is full.');
  expect(localMessages('C1')).toEqual([first]);
});

test('a thread is ordered by time, however that is written; at the same time the server’s message is first', async () => {
  const message = (ulid: string, sent_at: string) => ({ ulid, sent_at });
  kv.set('tarvelo.local_chats', JSON.stringify({ C1: [message('photo', '2026-03-01T15:00:00.000Z')] }));
  // In UTC these are 14:00, 15:00 and 16:00, and the photo is at 15:00. Compared as text, `after`
  // would come first with its 10:00.
  const data = [
    message('before', '2026-03-01T16:00:00+02:00'),
    message('same', '2026-03-01T15:00:00Z'),
    message('after', '2026-03-01T10:00:00-06:00'),
  ];
  network.answer('GET /api/v1/driver/chats/C1/messages', { body: { data } });
  expect((await fetchMessages('C1')).map(({ ulid }) => ulid)).toEqual(['before', 'same', 'photo', 'after']);
});
