import { apiErrorFromResponse, networkError } from '@/core/api/errors';
import { ImageError } from '@/media/compressImage';
import { createDisk } from './entries.testing';
import type { QueueItem } from './items';
import { filesOf, isKeptRefused, isStopReport } from './kinds';
import { OfflineQueue } from './offlineQueue';
import { signedIn } from './signedIn';

/** The same throws for the same seed. */
export function createDice(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    chance: (probability: number) => next() < probability,
    pick: <One>(ones: readonly One[]) => ones[Math.floor(next() * ones.length)] as One,
  };
}

type Dice = ReturnType<typeof createDice>;

/** The app in one window. What it does after its end has no effect. */
export type App = { queue: OfflineQueue; isAlive: boolean; hearChange(): void; hearOwner(): void };

/** Each entry has its own, by which it is known also when it comes a second time under another key. */
export const nameOf = (item: QueueItem) => item.loadNumber ?? ('label' in item ? item.label : '');

/** Its stop reports get no usable answer for as long as the server is ill. */
export const STUCK_LOAD = 'stuck';

function attempt<Answer>(work: () => Answer, resolve: (answer: Answer) => void, reject: (failure: unknown) => void) {
  try {
    const answer = work();
    return () => resolve(answer);
  } catch (failure) {
    return () => reject(failure);
  }
}

/**
 * A phone, or a browser whose windows share what it keeps, and a server that tells repeats by their key. Whatever takes
 * time waits until `doNext`, in any order.
 */
export function createWorld({ chance, pick }: Dice, isBrowser: boolean) {
  const disk = createDisk();
  const files = new Set<string>();
  const received = new Map<string, QueueItem>();
  const faults: string[] = [];
  /** The names of entries that needn't arrive. */
  const excused = new Set<string>();
  const state = { time: 1_000_000, isLineBad: true, isServerIll: true, isGatewayIll: false };
  const apps = new Set<App>();
  const pending: (() => void)[] = [];
  const later = (what: () => void) => void pending.push(what);

  let turn: App | null = null;
  let waiting: { app: App; work: () => Promise<void> }[] = [];
  function giveTurn() {
    if (turn?.isAlive) return;
    waiting = waiting.filter(({ app }) => app.isAlive);
    const next = waiting.shift();
    turn = next?.app ?? null;
    void next?.work().then(() => {
      turn = null;
      giveTurn();
    });
  }

  /** Gives the failure that the phone sees, if any. */
  function request(item: QueueItem): Error | null {
    if (state.isGatewayIll) return apiErrorFromResponse(pick([403, 404]));
    if (state.isServerIll && item.loadUlid === STUCK_LOAD && isStopReport(item)) return apiErrorFromResponse(500);
    const isRepeat = received.has(item.idempotencyKey);
    // A refused exception may come later than the steps after it, when it is tried again.
    const isRefused = chance(0.05) && item.kind !== 'load_exception';
    if (state.isLineBad && !isRepeat && isRefused) {
      if (!isKeptRefused(item)) excused.add(nameOf(item));
      return apiErrorFromResponse(pick([404, 422]));
    }
    const isLost = state.isLineBad && chance(0.4);
    if (!isRepeat && !(isLost && chance(0.5))) {
      const isWhole = !item.unprepared && filesOf(item).every((uri) => files.has(uri));
      // One that was removed on its way is broken off.
      if (!isWhole && !disk.load().some(({ id }) => id === item.id)) return networkError();
      if (!isWhole) faults.push(`${nameOf(item)} came without a file`);
      received.set(item.idempotencyKey, item);
    }
    return isLost ? networkError() : null;
  }

  function open(): App {
    const app = { isAlive: true, hearChange: () => {}, hearOwner: () => {} } as App;
    const write = (change: () => void) => {
      if (!app.isAlive) return;
      change();
      for (const other of apps) if (other !== app) later(() => other.hearChange());
    };
    /** Something is done, and the app hears of it later, unless it has ended by then. */
    const answer = <Answer>(work: () => Answer) =>
      new Promise<Answer>((resolve, reject) =>
        later(() => {
          if (!app.isAlive) return;
          const tell = attempt(work, resolve, reject);
          later(() => app.isAlive && tell());
        }),
      );
    const deleteFile = (uri: string) => void (app.isAlive && files.delete(uri));
    app.queue = new OfflineQueue({
      storage: {
        load: disk.load,
        save: (item) => write(() => disk.store.save(item)),
        remove: (id) => write(() => disk.store.remove(id)),
      },
      windows: isBrowser
        ? {
            onChange: (listener) => Object.assign(app, { hearChange: listener }),
            takeTurns: async (work) => {
              waiting.push({ app, work });
              giveTurn();
            },
          }
        : null,
      signedIn: {
        get: signedIn.get,
        subscribe: (listener) => {
          app.hearOwner = listener;
          return () => {};
        },
      },
      now: () => state.time,
      prepare: ({ unprepared: [{ uri }] }) => {
        // Some are never finished.
        if (state.isLineBad && chance(0.1)) return new Promise(() => {});
        return answer(() => {
          if (uri.includes('damaged') || !files.has(uri)) throw new ImageError(null, 'no picture');
          const copy = `copy of ${uri} by ${[...apps].indexOf(app)}`;
          files.add(copy);
          return { uri: copy, name: '', mimeType: 'image/jpeg' };
        });
      },
      discard: ({ uri }) => deleteFile(uri),
      onItemDropped: (item) => filesOf(item).forEach(deleteFile),
      send: (item) =>
        answer(() => {
          const failure = request(item);
          if (failure) throw failure;
        }),
    });
    apps.add(app);
    app.queue.hydrate();
    return app;
  }

  function end(app: App) {
    app.isAlive = false;
    apps.delete(app);
    giveTurn();
  }

  /** Answers one of the requests, makes one of the files, or tells a window of a change. */
  function doNext(): boolean {
    const [what] = pending.splice(pending.indexOf(pick(pending)), 1);
    what?.();
    return what !== undefined;
  }

  const hasMore = () => pending.length > 0;

  return { disk, files, received, faults, excused, state, apps, open, end, later, request, doNext, hasMore };
}
