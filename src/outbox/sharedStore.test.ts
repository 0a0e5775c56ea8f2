/*
 * Runs several queues as windows over one disk and checks that they neither lose, double nor
 * revive each other's entries. Each `device` holds a disk, the windows opened on it, and switches
 * for a full or unreadable store, slow answers and slow preparation. A write by one window leaves
 * notices for the others, which they hear only when a test calls `tell`, so a test decides how
 * long a window works with an outdated list. Most checks compare what was sent with what is left
 * on disk.
 */
import { ImageError } from '@/media/compressImage';
import type { PreparedFile } from '@/media/prepare';
import { createDisk, entries } from './entries.testing';
import { type QueueItem, unprepared } from './items';
import { filesOf } from './kinds';
import { OfflineQueue } from './offlineQueue';

const settle = () => new Promise((resolve) => setImmediate(resolve));

/** A phone or a browser: what it keeps, and the windows of the app that work with it. */
function device() {
  // `sent` grows with each attempt, `received` only once the answer has come, so a failed attempt
  // stands in the first alone.
  const sent: string[] = [];
  const received = new Set<string>();
  const deleted: string[] = [];
  const disk = createDisk();
  const state = {
    isFull: false,
    isReadable: true,
    answer: async (_: QueueItem): Promise<void> => {},
    prepare: async (): Promise<PreparedFile> => ({ uri: 'ready', name: '', mimeType: 'image/jpeg' }),
  };
  const listeners: (() => void)[] = [];
  /** What the windows have yet to hear of each other's changes. */
  let notices: (() => void)[] = [];
  let turn = Promise.resolve();

  function open() {
    let own = () => {};
    const write = (change: () => void) => {
      // A full disk throws before the change, so nothing is stored and no other window gets a
      // notice.
      if (state.isFull) throw new Error('full');
      change();
      // A window gets no notice of its own writes; `own` is the listener it registered.
      notices.push(...listeners.filter((listener) => listener !== own));
    };
    const queue = new OfflineQueue({
      storage: {
        load: () => {
          if (!state.isReadable) throw new Error('busy');
          return disk.load();
        },
        save: (item) => write(() => disk.store.save(item)),
        remove: (id) => write(() => disk.store.remove(id)),
      },
      windows: {
        onChange: (listener) => {
          own = listener;
          listeners.push(listener);
        },
        takeTurns: (work) => {
          // Work is chained to one promise for all windows of the device, so one window's turn
          // begins after the turn before it has ended.
          turn = turn.then(work);
          return turn;
        },
      },
      // The clock stands still, so entry times can't tell which of two entries is older.
      now: () => 1000,
      prepare: () => state.prepare(),
      send: async (item) => {
        sent.push(item.kind);
        await state.answer(item);
        received.add(item.idempotencyKey);
      },
      onItemDropped: ({ kind }) => deleted.push(kind),
    });
    queue.hydrate();
    return queue;
  }
  const tell = async () => {
    // The list is taken before anybody hears it. Notices that arise from hearing wait for the next
    // `tell`.
    const due = notices;
    notices = [];
    for (const notice of due) notice();
    await settle();
  };
  const kept = () => disk.load().map(({ kind }) => kind);
  return { state, sent, received, deleted, disk, open, tell, kept };
}

const kindsOf = (queue: OfflineQueue) => queue.getItems().map(({ kind }) => kind);

test('two windows lose nothing of each other’s, send it once, and break off what the other removes', async () => {
  const { state, sent, open, tell, kept } = device();
  const [one, other] = [open(), open()];
  await settle();
  let answer = () => {};
  // The first request stays open until `answer` is called, so the later entries arrive while it is
  // under way.
  state.answer = () => new Promise((resolve) => (answer = resolve));
  const first = entries.personal_load(one);
  await settle();
  entries.load_exception(other);
  entries.fuel_log(one);
  await tell();
  expect([kindsOf(one), kindsOf(other), kept()]).toEqual(
    Array(3).fill(['personal_load', 'load_exception', 'fuel_log']),
  );
  expect(sent).toEqual(['personal_load']);

  // The entry is removed in one window while the other is still sending it. The late answer must
  // neither bring it back nor hold up the two behind it.
  other.remove(first.id);
  state.answer = async () => {};
  await tell();
  answer();
  await settle();
  await tell();
  expect(sent).toEqual(['personal_load', 'load_exception', 'fuel_log']);
  expect([kindsOf(one), kindsOf(other), kept()]).toEqual([[], [], []]);
});

test('whenever two windows hear of each other, no entry is lost, sent without its changes or brought back', async () => {
  const patch = (queue: OfflineQueue, payload: object) =>
    queue.enqueueStopChecklist({ loadUlid: 'L', stopSequence: 1, payload });
  // Every order in which the two can act, with the notices delivered in between or only at the end.
  for (let plan = 0; plan < 256; plan += 1) {
    const { state, received, disk, open, tell } = device();
    const windows = [open(), open()] as const;
    const changes = new Map<string, string | null | undefined>();
    state.answer = async (item) => {
      if (item.kind === 'stop_checklist') changes.set(item.idempotencyKey, item.payload.seal_number);
    };
    await settle();
    const entered: string[] = [];
    const removed: string[] = [];
    for (let step = 0; step < 8; step += 1) {
      // Bit `step` of the plan chooses the window. The same eight bits, read from the other end,
      // decide below whether notices are delivered after the step. Plan 1 has the first window
      // take step 0 and the second all others, with notices only after step 7.
      const queue = windows[(plan >> step) & 1 ? 0 : 1];
      // The acting window goes online in steps 2 and 5 and offline in the others, so some entries
      // go out early and some wait.
      queue.setOnline(step % 3 === 2);
      // Both patches concern the same checklist, perhaps from different windows and with the first
      // already sent. Either way "2" has to be the last seal to arrive.
      if (step === 3) patch(queue, { seal_number: '1' });
      else if (step === 5) patch(queue, { seal_number: '2' });
      else if (step === 6) {
        // The window is offline in this step, so the entry is gone before it could be sent. If it
        // arrives after all, another window has brought it back.
        const gone = entries.personal_load(queue);
        queue.remove(gone.id);
        removed.push(gone.idempotencyKey);
      } else entered.push(entries.fuel_log(queue).idempotencyKey);
      if ((plan >> (7 - step)) & 1) await tell();
    }
    for (const queue of windows) queue.setOnline(true);
    await tell();
    for (const queue of windows) await queue.flush();
    await tell();
    const lost = entered.filter((key) => !received.has(key));
    const broughtBack = removed.filter((key) => received.has(key));
    // The plan is part of the comparison so that a failure names the order that caused it.
    expect({ plan, lost, broughtBack, left: disk.load(), seal: [...changes.values()].at(-1) }).toEqual({
      plan,
      lost: [],
      broughtBack: [],
      left: [],
      seal: '2',
    });
  }
});

test('Retry neither undoes nor brings back what the other window has changed or removed just now', async () => {
  const { state, disk, open, tell } = device();
  const [one, other] = [open(), open()];
  await settle();
  state.answer = async () => {
    throw new Error('no answer');
  };
  const removed = entries.fuel_log(one);
  entries.stop_checklist(one);
  await settle();
  await tell();
  for (const queue of [one, other]) queue.setOnline(false);
  one.remove(removed.id);
  one.enqueueStopChecklist({ loadUlid: 'CL1', stopSequence: 1, payload: { seal_number: '77' } });
  // No notice has been delivered, so this window still lists the removed entry and the old seal.
  // Writing its own list back would undo both changes.
  other.retryAll();
  expect(disk.load()).toMatchObject([{ kind: 'stop_checklist', payload: { seal_number: '77' } }]);
});

test('a photo that one window has made ready and deleted is no damaged one for the other', async () => {
  const { state, disk, open, tell } = device();
  const [one, other] = [open(), open()];
  await settle();
  for (const queue of [one, other]) queue.setOnline(false);
  const making: { give(file: PreparedFile): void; fail(error: Error): void }[] = [];
  // Each preparation waits for the test: the first belongs to `one`, the second to `other`.
  state.prepare = () => new Promise((give, fail) => making.push({ give, fail }));
  // The payload is borrowed from another device, so nothing extra lands on this disk.
  const { payload } = entries.fuel_log(device().open()) as QueueItem<'fuel_log'>;
  const fuelLog = one.enqueueFuelLog({ payload, ...unprepared([{ uri: 'taken' }]) });
  await tell();
  void other.flush();
  await settle();
  making[0]?.give({ uri: 'ready', name: '', mimeType: 'image/jpeg' });
  await one.ready(fuelLog);
  // The second window finds the original gone because the first has finished with it. The entry
  // must keep the ready file and stay pending.
  making[1]?.fail(new ImageError(null, 'no such file'));
  await settle();
  expect([making.length, disk.load()]).toMatchObject([2, [{ state: 'pending', receiptUri: 'ready' }]]);
});

test('what another window adds to an entry that is being sent is sent after it', async () => {
  const { state, disk, open } = device();
  const queue = open();
  await settle();
  const seals: unknown[] = [];
  let answer = () => {};
  state.answer = (item) => {
    seals.push(item.kind === 'stop_checklist' && item.payload.seal_number);
    return new Promise((resolve) => (answer = resolve));
  };
  const item = queue.enqueueStopChecklist({ loadUlid: 'L', stopSequence: 1, payload: { seal_number: '1' } });
  await settle();
  // Written straight to the disk, without a notice, under the same id but with a new key. The
  // answer to the first request must not remove this newer content.
  disk.store.save({ ...item, payload: { seal_number: '2' }, idempotencyKey: 'another' } as QueueItem);
  for (let sent = 0; sent < 2; sent += 1) {
    answer();
    await settle();
  }
  expect([seals, disk.load()]).toEqual([['1', '2'], []]);
});

test('a store that can’t be read loses nothing: what it holds is sent when it can be, and no file goes before', async () => {
  const { state, sent, disk, open } = device();
  const earlier = device().open();
  earlier.setOnline(false);
  disk.store.save(entries.document(earlier));
  state.isReadable = false;
  const queue = open();
  queue.setOnline(false);
  entries.fuel_log(queue);
  // An error is better than a short list here: files that it doesn't name would look as if nobody
  // needed them.
  expect(() => queue.getEveryonesItems().flatMap(filesOf)).toThrow();
  state.isReadable = true;
  queue.setOnline(true);
  await settle();
  // The entry from before is sent ahead of the one made while the store was unreadable.
  expect([sent, disk.load()]).toEqual([['document', 'fuel_log'], []]);
});

test('what a window was sending when it was closed is sent by the next', async () => {
  const { sent, disk, open } = device();
  const item = { ...entries.personal_load(device().open()), state: 'sending' as const };
  const queue = open();
  await settle();
  // It is saved after the queue's first reading, marked as being sent although no window is
  // sending it. The flush has to find it and take it up.
  disk.store.save(item);
  await queue.flush();
  expect([sent, kindsOf(queue)]).toEqual([['personal_load'], []]);
});

test('a full phone keeps entries in memory until there is room, and files as long as the stored list names them', async () => {
  const { state, deleted, open, kept } = device();
  const queue = open();
  await settle();
  queue.setOnline(false);
  const document = entries.document(queue);
  state.isFull = true;
  entries.status(queue);
  queue.remove(document.id);
  // The removal couldn't be written, so the stored list still names the document and its file has
  // to stay. The new status exists in memory only.
  expect([kindsOf(queue), kept(), deleted, queue.isStored()]).toEqual([['status'], ['document'], [], false]);
  state.isFull = false;
  // With room again, the flush makes up for both: the status is stored, the document leaves the
  // list, and only then its file goes.
  await queue.flush();
  expect([kept(), deleted, queue.isStored()]).toEqual([['status'], ['document'], true]);
});

test('an entry whose request cannot be built stays, is tried again and holds up nobody', async () => {
  const { state, sent, open, kept } = device();
  const queue = open();
  await settle();
  state.answer = async ({ kind }) => {
    if (kind === 'dvir') throw new TypeError('defects is undefined');
  };
  queue.setOnline(false);
  for (const kind of ['dvir', 'status', 'fuel_log'] as const) entries[kind](queue);
  queue.setOnline(true);
  await settle();
  // The status overtakes the others because stop reports go first. The failing entry was tried
  // once, and the one behind it still got its turn.
  expect([sent, kept()]).toEqual([['status', 'dvir', 'fuel_log'], ['dvir']]);
  queue.retryAll();
  await settle();
  expect(sent.slice(3)).toEqual(['dvir']);
});
