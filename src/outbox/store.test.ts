import { kv } from '@/platform/storage/kv';
import type { QueueItem } from './items';
import { queueStore } from './store';

const KEY = 'tarvelo.offline_queue';
const item = { id: 'a', kind: 'training_attempt', label: 'Знаки' } as QueueItem;

afterEach(() => {
  jest.restoreAllMocks();
  kv.remove(KEY);
});

test('the list is kept as a JSON array in its order', () => {
  queueStore.save([item, { ...item, id: 'b' }]);
  expect(JSON.parse(kv.get(KEY) ?? '')).toEqual([item, { ...item, id: 'b' }]);
  expect(queueStore.load()).toEqual([item, { ...item, id: 'b' }]);
  queueStore.save([]);
  expect(queueStore.load()).toEqual([]);
});

test('what is no entry spoils none of the others', () => {
  kv.set(KEY, JSON.stringify([null, item, 7]));
  expect(queueStore.load()).toEqual([item]);
});

test.each(['', 'half a li', '{"id":"a"}', 'null'])('%j is no list', (text) => {
  kv.set(KEY, text);
  expect(queueStore.load()).toBeNull();
});

test('a store that fails once is asked again, and one that stays broken stops nobody', () => {
  queueStore.save([item]);
  const get = jest.spyOn(kv, 'get').mockImplementationOnce(() => {
    throw new Error('busy');
  });
  expect(queueStore.load()).toEqual([item]);
  get.mockImplementation(() => {
    throw new Error('broken');
  });
  expect(queueStore.load()).toBeNull();
});
