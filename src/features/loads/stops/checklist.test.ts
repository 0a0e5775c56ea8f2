/*
 * Checks which papers count for a leg and what a submitted checklist puts into the offline queue.
 * The first tests only read small records. The last one uses the shared queue, so it sets up a
 * token and an account and takes the queue offline first, then removes the items and credentials
 * again.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import type { Load, LoadDocument } from '../records';
import { hasDocument, hasSealPhoto } from './checklist';
import { submitChecklist } from './submitChecklist';

/**
 * Without an argument the `load_ulid` key is left out altogether, which makes a paper that names
 * no leg.
 */
const bol = (load_ulid?: string): LoadDocument => ({ type: 'bol', ...(load_ulid && { load_ulid }) });
/**
 * `ofTrip` left out means no trip, null means a trip without a list of papers, and an array, even
 * an empty one, is the trip's list.
 */
const load = (documents: LoadDocument[], ofTrip?: LoadDocument[] | null): Load => ({
  ulid: 'A',
  stops: [],
  documents,
  trip: ofTrip === undefined ? null : { ulid: 'T', number: '7', stops: [], loads: [], documents: ofTrip },
});

// An empty trip list still replaces the load's papers, while null falls back to them.
test.each<[string, Load, boolean]>([
  ['its own paper', load([bol('A')]), true],
  ['a paper that names no leg', load([bol()]), true],
  ['another leg’s paper', load([bol('B')]), false],
  ['the trip’s papers count in place of the load’s own', load([bol('A')], []), false],
  ['a trip without a list of papers', load([bol('A')], null), true],
])('whether a leg has a BOL: %s', (_, record, expected) => expect(hasDocument(record, 'A', 'bol')).toBe(expected));

test('only a photo of the seal is one', () => {
  expect(hasSealPhoto(load([{ type: 'photo', photo_stage: 'pickup' }]), 'A')).toBe(false);
  expect(hasSealPhoto(load([{ type: 'photo', photo_stage: 'seal' }]), 'A')).toBe(true);
});

// Being offline keeps the item in the queue, where its payload can be read. " v 53" loses its
// spaces and becomes "V53", and the blank seal goes out as null.
test('codes go out as they stand on the door, and one that is cleared as none', async () => {
  await setToken('token');
  signedIn.set({ account: '1', company: 'one' });
  offlineQueue.setOnline(false);
  submitChecklist([{ loadUlid: 'A', stopSequence: 1, loadNumber: null }], {
    trailer_number: ' v 53',
    seal_number: ' ',
  });
  expect(offlineQueue.getItems()).toMatchObject([{ payload: { trailer_number: 'V53', seal_number: null } }]);
  offlineQueue.removeAll();
  await clearAuthStorage();
});
