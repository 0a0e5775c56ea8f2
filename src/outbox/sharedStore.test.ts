import { entries } from './entries.testing';
import type { QueueItem } from './items';
import { OfflineQueue } from './offlineQueue';

const settle = () => new Promise((resolve) => setImmediate(resolve));

/** A phone or a browser: what it keeps, and the windows of the app that work with it. */
function device() {
  const sent: string[] = [];
  const deleted: string[] = [];
  const listeners: (() => void)[] = [];
  const state = { disk: '[]', isFull: false, answer: async (_: QueueItem): Promise<void> => {} };
  let turn = Promise.resolve();

  function open() {
    const tellOthers = () => {
      for (const listener of listeners) if (listener !== own) listener();
    };
    let own = () => {};
    const queue = new OfflineQueue({
      storage: {
        load: () => JSON.parse(state.disk),
        save: (items) => {
          if (state.isFull) throw new Error('full');
          state.disk = JSON.stringify(items);
          tellOthers();
        },
      },
      windows: {
        onChange: (listener) => {
          own = listener;
          listeners.push(listener);
        },
        takeTurns: (work) => {
          turn = turn.then(work);
          return turn;
        },
      },
      now: () => 1000,
      send: async (item) => {
        sent.push(item.kind);
        await state.answer(item);
      },
      onItemDropped: ({ kind }) => deleted.push(kind),
    });
    queue.hydrate();
    return queue;
  }
  const kept = () => (JSON.parse(state.disk) as QueueItem[]).map(({ kind }) => kind);
  return { state, sent, deleted, open, kept };
}

const kindsOf = (queue: OfflineQueue) => queue.getItems().map(({ kind }) => kind);

test('two windows lose nothing of each other’s, send it once, and break off what the other removes', async () => {
  const { state, sent, open, kept } = device();
  const [one, other] = [open(), open()];
  await settle();
  let answer = () => {};
  state.answer = () => new Promise((resolve) => (answer = resolve));
  const first = entries.personal_load(one);
  await settle();
  entries.load_exception(other);
  entries.fuel_log(one);
  await settle();
  expect([kindsOf(one), kindsOf(other), kept()]).toEqual(
    Array(3).fill(['personal_load', 'load_exception', 'fuel_log']),
  );
  expect(sent).toEqual(['personal_load']);

  other.remove(first.id);
  state.answer = async () => {};
  answer();
  await settle();
  expect(sent).toEqual(['personal_load', 'load_exception', 'fuel_log']);
  expect([kindsOf(one), kindsOf(other), kept()]).toEqual([[], [], []]);
});

test('what a window was sending when it was closed is sent by the next', async () => {
  const { state, sent, open } = device();
  const item = { ...entries.personal_load(device().open()), state: 'sending' as const };
  const queue = open();
  await settle();
  state.disk = JSON.stringify([item]);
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
  expect([kindsOf(queue), kept(), deleted, queue.isStored()]).toEqual([['status'], ['document'], [], false]);
  state.isFull = false;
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
  expect([sent, kept()]).toEqual([['dvir', 'status', 'fuel_log'], ['dvir']]);
  queue.retryAll();
  await settle();
  expect(sent.slice(3)).toEqual(['dvir']);
});
