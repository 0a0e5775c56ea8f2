/*
 * Runs entries of the different kinds through the table in `kinds` and checks the files they name,
 * the request they become, what a refusal does to them and the words shown for them. Most entries
 * go into the shared `offlineQueue`, which is put offline before a test and emptied after it, so
 * that they wait there unsent. The refusal test builds a queue of its own whose `send` fails.
 */
import { apiErrorFromResponse } from '@/core/api/errors';
import { uploadsFolder } from '@/core/session/localUserData';
import { t } from '@/i18n/i18n';
import { classifyError } from './classifyError';
import { createDisk, entries, KINDS } from './entries.testing';
import type { ItemKind, QueueItem, UnpreparedItem } from './items';
import { filesOf, isKeptRefused, isStopReport, itemText, kinds, refusalText, requestOf, withFile } from './kinds';
import { OfflineQueue, offlineQueue } from './offlineQueue';

const made = { uri: `${uploadsFolder}made.jpg`, name: 'made.jpg', mimeType: 'image/jpeg' as const };

beforeEach(() => offlineQueue.setOnline(false));
afterEach(() => offlineQueue.removeAll());

test.each(KINDS)('whatever files belong to an entry go along with it: %s', async (kind) => {
  const entered = entries[kind](offlineQueue) as QueueItem;
  const takesMore = kinds[kind].withFile !== null;
  const unprepared = [{ uri: 'content://as-taken', width: 1, height: 1 }] as const;
  const item = takesMore ? withFile({ ...entered, unprepared } as UnpreparedItem, made) : entered;
  // Finds addresses by their look in the JSON, not by field, so a file that `filesOf` or a request
  // leaves out shows up as a difference. The picture as taken begins with `content:` and isn't
  // counted.
  const filesIn = (value: object) =>
    JSON.stringify(value)
      .split('"')
      .filter((text) => text.startsWith('file:'));
  expect(filesIn(item).includes(made.uri)).toBe(takesMore);
  expect(filesOf(item)).toEqual(filesIn(item));
  expect(filesIn(await requestOf(item))).toEqual(filesIn(item));
});

test('what the server refuses stays with its files, but for a step of a load that has moved on and a result', async () => {
  const dropped: QueueItem[] = [];
  const queue = new OfflineQueue({
    storage: createDisk().store,
    prepare: async () => made,
    send: () => Promise.reject(apiErrorFromResponse(422)),
    now: Date.now,
    onItemDropped: (item) => dropped.push(item),
  });
  for (const kind of KINDS) entries[kind](queue);
  await new Promise((resolve) => setImmediate(resolve));
  expect(dropped.map(({ kind }) => kind)).toEqual(['status', 'training_attempt']);
  expect(queue.getItems().every(({ state }) => state === 'refused')).toBe(true);
});

const LOAD_CHANGED = t('offline.conflictBody');
const ERROR = t('common.error');

test.each<[ItemKind, number, string]>([
  ['status', 404, LOAD_CHANGED],
  ['document', 404, LOAD_CHANGED],
  ['accident', 404, ERROR],
  ['expense', 422, ERROR],
  ['stop_checklist', 403, ERROR],
  ['document', 413, t('offline.docConflictBody')],
  ['accident', 413, t('offline.docConflictBody')],
])('%s: a %i without a word gives no reason that isn’t so', (kind, status, text) => {
  const item = entries[kind](offlineQueue) as QueueItem;
  // `refusalText` itself knows only two texts, so the one expected for a 413 has to come in as the
  // reason from `classifyError`.
  expect(refusalText(item, classifyError(apiErrorFromResponse(status), 60_000).message, t)).toBe(text);
});

test.each([
  ['of another version', { kind: 'hologram', payload: {} }],
  ['without its content', { kind: 'dvir' }],
  ['without anything', {}],
])('an entry %s can be listed and removed', async (_, damaged) => {
  const item = { id: 'x', loadNumber: 'L-1', ...damaged } as QueueItem;
  // An unknown kind has no row, while the `dvir` has one whose `text` throws on the absent
  // payload. Both end at the same fallback.
  expect(itemText(item, t)).toBe('Damaged entry · L-1');
  expect([filesOf(item), isStopReport(item), isKeptRefused(item)]).toEqual([[], false, true]);
  await expect(requestOf(item)).rejects.toThrow(TypeError);
});
