/*
 * Cuts the power after every possible number of steps and checks that a restart completes the
 * work. `world` holds what outlasts the app, and each `start` runs a queue on it that has no more
 * effect after its last step. The tests stop a first queue, let a second one without a limit
 * finish from the same disk, and raise the limit until the first gets through by itself.
 */
import { createDisk, entries, KINDS } from './entries.testing';
import { type QueueItem, unprepared } from './items';
import { filesOf } from './kinds';
import { OfflineQueue } from './offlineQueue';

/** A phone whose power can fail at any step, and a server that tells repeats by their key. */
function world() {
  // Shared by all starts of one world, as the second queue has to find what the first one left.
  const files = new Set<string>();
  const received = new Map<string, QueueItem>();
  const faults: string[] = [];
  const disk = createDisk();

  /** Runs the app until its given step; nothing that it does after that has any effect. */
  function start(lastStep = Number.POSITIVE_INFINITY) {
    // Counted anew for each start. With a `lastStep` of 2 the first two effects happen and the
    // third is lost.
    let steps = 0;
    const isAlive = () => steps <= lastStep;
    const step = (effect: () => void) => {
      steps += 1;
      if (isAlive()) effect();
    };
    // A step that the queue waits for. Once the power is gone its promise never settles, so the
    // code behind it doesn't run.
    const moment = async (effect = () => {}) => {
      step(effect);
      if (!isAlive()) await new Promise(() => {});
    };
    const queue = new OfflineQueue({
      storage: {
        load: disk.store.load,
        save: (item) => step(() => disk.store.save(item)),
        remove: (id) => step(() => disk.store.remove(id)),
      },
      prepare: async ({ unprepared: [{ uri }] }) => {
        await moment(() => {
          if (!files.has(uri)) faults.push(`${uri} was deleted too early`);
          files.add(`copy of ${uri}`);
        });
        // The power may also fail when the copy exists but the queue hasn't heard of it yet.
        await moment();
        return { uri: `copy of ${uri}`, name: '', mimeType: 'image/jpeg' };
      },
      now: () => 1000,
      onItemDropped: (item) => {
        for (const uri of filesOf(item)) step(() => files.delete(uri));
      },
      send: async (item) => {
        await moment();
        await moment(() => {
          if (filesOf(item).some((uri) => !files.has(uri))) faults.push(`${item.kind} lost a file`);
          // A repeat under the same key is ignored, so the map keeps the order of first arrival.
          if (!received.has(item.idempotencyKey)) received.set(item.idempotencyKey, item);
        });
        // Stopping here leaves an entry that has arrived without the queue knowing, so the next
        // start may send it again.
        await moment();
      },
    });
    return { queue, isAlive };
  }
  return { files, received, faults, start, isEmpty: () => disk.load().length === 0 };
}

const settle = () => new Promise((resolve) => setImmediate(resolve));

test('whenever the app is stopped, every entry arrives once, in order and with its files', async () => {
  let stopped = true;
  let lastStep = 0;
  for (; stopped; lastStep += 1) {
    const { files, received, faults, start, isEmpty } = world();
    const first = start(lastStep);
    // Offline until all entries are made, so that storing them comes before the first request.
    first.queue.setOnline(false);
    first.queue.hydrate();
    const entered: string[] = [];
    for (const kind of KINDS) {
      const item = entries[kind](first.queue);
      if (item) for (const uri of filesOf(item)) files.add(uri);
      // An entry whose storing was cut off isn't expected to arrive.
      if (first.isAlive()) entered.push(kind);
    }
    first.queue.setOnline(true);
    await settle();
    stopped = !first.isAlive();

    const second = start();
    second.queue.hydrate();
    await settle();
    const arrived = [...received.values()].map(({ kind }) => kind);
    // `lastStep` is on both sides only so that a failure shows at which step it happened.
    expect({ lastStep, faults, arrived }).toEqual({ lastStep, faults: [], arrived: entered });
    expect(isEmpty()).toBe(true);
  }
  // Each of the twelve kinds was stopped while it was stored, sent, taken off the list and cleaned up after.
  expect(lastStep).toBeGreaterThan(KINDS.length * 6);
});

test('whenever the app is stopped after Send, the pictures arrive, although the form deletes them', async () => {
  const payload = { period_start: '', period_end: '', employer_name: 'Northline', net_cents: 1 };
  const taken = ['page 1', 'page 2'];
  let stopped = true;
  // Starts at 1 because every round expects the pages to arrive: the first step, which stores the
  // entry, must take effect.
  for (let lastStep = 1; stopped; lastStep += 1) {
    const { files, received, faults, start, isEmpty } = world();
    for (const uri of taken) files.add(uri);
    const first = start(lastStep);
    const pages = unprepared(taken.map((uri) => ({ uri })));
    const entry = first.queue.enqueuePersonalStatement({ payload, label: 'Northline', files: [], ...pages });
    void first.queue.ready(entry).then(() => {
      // The form deletes its originals once the entry is ready. If that came before the copies
      // were safely noted, the second start would look for a missing page and record a fault.
      for (const uri of taken) if (first.isAlive()) files.delete(uri);
    });
    await settle();
    stopped = !first.isAlive();

    start().queue.hydrate();
    await settle();
    const arrived = [...received.values()].map(filesOf);
    expect({ lastStep, faults, arrived }).toEqual({
      lastStep,
      faults: [],
      arrived: [['copy of page 1', 'copy of page 2']],
    });
    expect(isEmpty()).toBe(true);
  }
});
