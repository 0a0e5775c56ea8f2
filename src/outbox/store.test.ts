/*
 * Runs queueStore against `kv`, where each entry has a row of its own beside the single list of an
 * earlier version, which `load` puts first.
 */
import { kv } from '@/platform/storage/kv';
import type { QueueItem } from './items';
import { queueStore } from './store';

const LIST = 'tarvelo.offline_queue';
const entry = (id: string, place?: number) => ({ id, place, kind: 'training_attempt', label: 'Знаки' }) as QueueItem;
const ids = () => queueStore.load().map(({ id }) => id);

afterEach(() => {
  jest.restoreAllMocks();
  // The prefix matches the old list and the entries' rows alike.
  for (const key of kv.keys()) if (key.startsWith(LIST)) kv.remove(key);
});

test('entries come back as they were', () => {
  for (const item of [entry('a', 1), entry('b', 2)]) queueStore.save(item);
  expect(queueStore.load()).toEqual([entry('a', 1), entry('b', 2)]);
  queueStore.remove('a');
  expect(ids()).toEqual(['b']);
});

test('the list of an earlier version comes first, and each of its entries leaves it for good', () => {
  kv.set(LIST, JSON.stringify([entry('old'), null, 7, entry('older')]));
  queueStore.save(entry('new', 1));
  // The new row replaces the listed entry but not its position: a Map leaves a key that is set
  // again where it was.
  queueStore.save({ ...entry('older'), attempts: 1 });
  expect(ids()).toEqual(['old', 'older', 'new']);
  // It has to go from the row and the list, or the list would bring it back.
  queueStore.remove('older');
  expect(ids()).toEqual(['old', 'new']);
  queueStore.remove('old');
  expect([ids(), kv.get(LIST)]).toEqual([['new'], null]);
});

test('what is damaged spoils nothing else, and a store that can’t be read doesn’t pass for an empty one', () => {
  kv.set(LIST, 'half a li');
  kv.set(`${LIST} x`, '{"id":');
  kv.set(`${LIST} y`, '{"kind":"status"}');
  queueStore.save(entry('a', 1));
  expect([ids(), kv.get(LIST)]).toEqual([['a'], 'half a li']);
  jest.spyOn(kv, 'get').mockImplementation(() => {
    throw new Error('busy');
  });
  // An empty result here would pass for an outbox with nothing left to send.
  expect(queueStore.load).toThrow('busy');
});
