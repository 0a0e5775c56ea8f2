/*
 * Checks what OfflineQueue does when a file takes long to make, fails or is never finished.
 * openQueue gives it a `prepare` whose promises stay open until a test settles them through
 * `attempts`, while `sent`, `deleted` and `disk` show what came of it. A second attempt at a page
 * needs a minute to pass first, so the tests move fake timers forward before they expect one.
 */
import type { PreparedFile } from '@/media/prepare';
import { createDisk } from './entries.testing';
import { unprepared } from './items';
import { filesOf } from './kinds';
import { OfflineQueue } from './offlineQueue';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

/** A queue with one statement of two pages, whose files are made when the test says so. */
function openQueue() {
  const attempts: { uri: string; finish(): Promise<void>; fail(): Promise<void> }[] = [];
  const sent: string[][] = [];
  const deleted: string[] = [];
  const disk = createDisk();
  // Advancing by 0 ms lets the queue's promise callbacks run before the test looks at the result.
  const settled = (settle: () => void) => async () => {
    settle();
    await jest.advanceTimersByTimeAsync(0);
  };
  const queue = new OfflineQueue({
    storage: disk.store,
    now: () => 1000,
    // Only the first page still to be made is taken, so page 2 has no attempt until page 1 is
    // done.
    prepare: ({ unprepared: [{ uri }] }) =>
      new Promise<PreparedFile>((resolve, reject) => {
        // Attempts are counted from 0 over both pages: after two at page 1, the file of page 2 is
        // "page 2, attempt 2".
        const file = { uri: `${uri}, attempt ${attempts.length}`, name: '', mimeType: 'image/jpeg' } as const;
        attempts.push({
          uri,
          finish: settled(() => resolve(file)),
          fail: settled(() => reject(new Error('The image tool has failed.'))),
        });
      }),
    discard: ({ uri }) => deleted.push(uri),
    send: async (item) => sent.push(filesOf(item)),
  });
  queue.hydrate();
  const payload = { period_start: '', period_end: '', employer_name: 'Northline', net_cents: 1 };
  const pages = unprepared([{ uri: 'page 1' }, { uri: 'page 2' }]);
  const { id } = queue.enqueuePersonalStatement({ payload, label: 'Northline', files: [], ...pages });
  return { queue, id, attempts, sent, deleted, disk };
}

test('a file that is never finished is made anew on Retry, and at most once a minute', async () => {
  const { queue, id, attempts } = openQueue();
  for (let second = 0; second < 200; second += 1) {
    await jest.advanceTimersByTimeAsync(1000);
    if (second % 2) queue.retry(id);
    else queue.retryAll();
  }
  // One attempt at the start and one after each full minute make four in 200 seconds, although
  // Retry comes every second.
  expect(attempts.map(({ uri }) => uri)).toEqual(Array(4).fill('page 1'));
});

test('that a file can’t be made is told a minute later, while an earlier attempt is never finished', async () => {
  const { queue, attempts } = openQueue();
  await jest.advanceTimersByTimeAsync(61_000);
  queue.retryAll();
  await jest.advanceTimersByTimeAsync(10_000);
  await attempts[1]?.fail();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(queue.getItems()).toMatchObject([{ lastError: 'Network error' }]);
});

type Attempt = ReturnType<typeof openQueue>['attempts'][number];

// Each row ends with the file of page 1 that must be sent and the files that must be discarded. An
// attempt that fails has made none.
test.each<[what: string, play: (first: Attempt, second: Attempt) => Promise<void>, page: string, deleted: string[]]>([
  [
    'the second attempt is ready, and the first one later',
    async (first, second) => {
      await second.finish();
      await first.finish();
    },
    'page 1, attempt 1',
    ['page 1, attempt 0'],
  ],
  [
    'the first attempt is ready after all, and the second one later',
    async (first, second) => {
      await first.finish();
      await second.finish();
    },
    'page 1, attempt 0',
    ['page 1, attempt 1'],
  ],
  [
    'the first attempt fails after the second one is ready',
    async (first, second) => {
      await second.finish();
      await first.fail();
    },
    'page 1, attempt 1',
    [],
  ],
  [
    'the second attempt fails while the first one runs',
    async (first, second) => {
      // A failure doesn't hold the entry up while the other attempt can still deliver.
      await second.fail();
      await first.finish();
    },
    'page 1, attempt 0',
    [],
  ],
  [
    'the first attempt fails while the second one runs',
    async (first, second) => {
      await first.fail();
      await second.finish();
    },
    'page 1, attempt 1',
    [],
  ],
])('a paper arrives once when %s', async (_, play, page, discarded) => {
  const { queue, attempts, sent, deleted, disk } = openQueue();
  await jest.advanceTimersByTimeAsync(61_000);
  queue.retryAll();
  await jest.advanceTimersByTimeAsync(10_000);
  await play(...(attempts as [Attempt, Attempt]));
  // Whichever file wins, page 2 is begun only once, and nothing is sent before both pages are
  // there.
  expect([attempts.length, sent]).toEqual([3, []]);
  await attempts[2]?.finish();
  // The disk is empty because an accepted entry is dropped.
  expect([sent, deleted, disk.load()]).toEqual([[[page, 'page 2, attempt 2']], discarded, []]);
});
