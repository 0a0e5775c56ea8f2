/*
 * Checks which accepted entries are shown beside an answer that was read before them, and that
 * they are noted only for the driver who is signed in. The notes live in storage and in memory, so
 * both matter between tests.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { kv } from '@/platform/storage/kv';
import { entries } from './entries.testing';
import { offlineQueue } from './offlineQueue';
import { followSent, forgetSent, sentBeside } from './sent';
import { signedIn } from './signedIn';

const network = fakeNetwork();

test('what an earlier version has sent shows beside the answers that lack it', () => {
  const sent = [
    { item: { company: null, kind: 'status', action: 'arrived' }, knownTo: ['["loads","CL1"]'] },
    { item: { company: null, kind: 'status', action: 'departed' }, knownTo: [] },
  ];
  kv.set('tarvelo.sent_entries', JSON.stringify(sent));
  // The entries are numbered 1 and 2. The load's answer holds everything up to 1, so only the
  // departure is missing there, while the list has no note and lacks both.
  expect(sentBeside(['loads', 'CL1'])).toEqual([sent[1]?.item]);
  expect(sentBeside(['loads'])).toEqual(sent.map(({ item }) => item));
});

test('what is accepted after its driver has signed out is not written down for the next one', async () => {
  // The first test's entries are still in memory and storage.
  forgetSent();
  const late = lateAnswer();
  network.answer('POST /api/v1/personal/loads', late.answer);
  const stop = followSent(createQueryClient());
  setToken('token-1');
  signedIn.set({ account: '1', company: 'one' });
  entries.personal_load(offlineQueue);
  await new Promise(setImmediate);
  clearAuthStorage();
  late.give({ status: 201 });
  await new Promise(setImmediate);
  expect(offlineQueue.getEveryonesItems()).toEqual([]);
  expect(kv.get('tarvelo.sent_entries')).toBeNull();
  stop();
});
