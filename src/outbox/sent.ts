import { hashKey, type Query, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { createListeners } from '@/platform/listeners';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { onChangeElsewhere } from '@/platform/storage/windows';
import type { ItemKind, QueueItem } from './items';
import { isLaidOver, isStopReport, rootOf } from './kinds';
import { offlineQueue } from './offlineQueue';
import { refreshAfter, refreshLoad } from './refresh';
import { signedIn } from './signedIn';

const KEY = 'tarvelo.sent_entries';
/** Several loads' worth of steps, and more answers than the phone keeps copies of. */
const MOST = 100;

/** An item that the server has accepted, and its number among them. */
type Sent = { item: QueueItem; no: number };

type State = {
  /** Oldest first. */
  sent: Sent[];
  /** Up to which number an answer holds what was sent. The answers read last stand at the end. */
  reads: [answer: string, upTo: number][];
};

let state: { sent: readonly Sent[]; reads: Map<string, number>; count: number } | null = null;
const listeners = createListeners();

export const onSentChange = listeners.subscribe;

/** Earlier versions noted with each entry which answers hold it. */
type Older = { item: QueueItem; knownTo: string[] };

function stored(): State {
  const kept = readKept<Partial<State> | Older[]>(KEY) ?? {};
  if (Array.isArray(kept)) {
    return {
      sent: kept.map(({ item }, index) => ({ item, no: index + 1 })),
      reads: kept.flatMap(({ item, knownTo }, index) => knownTo.map((hash) => [`${item.company} ${hash}`, index + 1])),
    };
  }
  const { sent, reads } = kept;
  return Array.isArray(sent) && Array.isArray(reads) ? { sent, reads } : { sent: [], reads: [] };
}

/** They are kept on the phone, because answers from before them are kept there too. */
function current() {
  if (state) return state;
  const { sent, reads } = stored();
  state = { sent, reads: new Map(reads), count: sent.at(-1)?.no ?? 0 };
  return state;
}

function keepAll(): void {
  const { sent, reads } = current();
  keep(KEY, { sent: [...sent], reads: [...reads].slice(-MOST) } satisfies State);
  listeners.notify();
}

function add(items: readonly QueueItem[]): void {
  const now = current();
  const added = items.map((item, index) => ({ item, no: now.count + index + 1 }));
  now.count += items.length;
  now.sent = [...now.sent, ...added].slice(-MOST);
}

export function forgetSent(): void {
  state = { sent: [], reads: new Map(), count: current().count };
  kv.remove(KEY);
  listeners.notify();
}

/** How many have been sent by now. */
export const sentCount = (): number => current().count;

const isOwn = ({ account }: QueueItem) => {
  const owner = signedIn.get();
  return owner !== null && (account ?? owner.account) === owner.account;
};

/** One key stands for another answer under each company. */
const answerTo = (queryKey: QueryKey) => `${getActiveCompanyIdSync()} ${hashKey(queryKey)}`;

/** What the answer under a key doesn't hold, oldest first. `since` leaves out what was sent before. */
export function sentBeside(queryKey: QueryKey, since = 0): QueueItem[] {
  const { sent, reads } = current();
  const known = Math.max(reads.get(answerTo(queryKey)) ?? 0, since);
  return sent.flatMap(({ item, no }) => (no > known ? [item] : []));
}

/**
 * Has the records read again for what has been sent, and notes which answers hold it. Returns the stop. A dozen photos
 * would be a dozen readings of every list: those wait for the end of the run.
 */
export function followSent(client: QueryClient): () => void {
  const changed = new Map<string | undefined, ItemKind>();
  const triedAgain = new Set<string>();
  let isToTryAgain = false;
  const stops = [
    followReads(client, (doubled) => {
      // Each once, or a server that knows no repeats would store one more at every look. What is being sent just then
      // gets one more try later.
      const looks = doubled.map(({ idempotencyKey, state }) => `${idempotencyKey} ${state}`);
      if (looks.every((look) => triedAgain.has(look))) return;
      for (const look of looks) triedAgain.add(look);
      // What has failed in a run that is under way waits for the next one.
      isToTryAgain = offlineQueue.getItems().some(({ state }) => state === 'sending');
      void offlineQueue.flush();
    }),
    offlineQueue.addOutcomeListener(({ type, item }) => {
      // After a sign-out it is nobody's here.
      if (type === 'success' && isLaidOver(item) && isOwn(item)) {
        add([item]);
        keepAll();
      }
      changed.set(rootOf(item.kind), item.kind);
      // Nothing stands in for a sent photo on its load's screen.
      if (item.kind === 'document') refreshLoad(client, item.loadUlid);
    }),
    offlineQueue.onRest(() => {
      for (const kind of changed.values()) refreshAfter(client, kind);
      changed.clear();
      if (!isToTryAgain) return;
      isToTryAgain = false;
      void offlineQueue.flush();
    }),
    onChangeElsewhere(KEY, () => takeOver(client)),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

/** What another window has sent is missing from this window's answers. It isn't stored again: the windows would never rest. */
function takeOver(client: QueryClient): void {
  const known = new Set(current().sent.map(({ item }) => item.idempotencyKey));
  const items = stored().sent.map(({ item }) => item);
  const later = items.slice(items.findLastIndex(({ idempotencyKey }) => known.has(idempotencyKey)) + 1);
  if (later.length === 0) return;
  add(later);
  listeners.notify();
  for (const { kind } of later) refreshAfter(client, kind);
}

/**
 * An answer holds what had been accepted when its read began. A further page renews nothing of those before it.
 * `onDoubled` hears which entries may stand twice in a list.
 */
function followReads(client: QueryClient, onDoubled: (items: QueueItem[]) => void): () => void {
  const begun = new WeakMap<Query, number>();
  const cache = client.getQueryCache();
  // The app's first reads begin before anything is drawn or sent, and so before this.
  for (const query of cache.getAll()) {
    begun.set(query, sentCount());
    // The phone's own copies count as never updated.
    if (query.state.dataUpdatedAt > 0) noteRead(query.queryKey, sentCount());
  }
  return cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    if (action.type === 'fetch') begun.set(query, action.meta?.fetchMore ? 0 : sentCount());
    if (action.type !== 'success' || action.manual) return;
    noteRead(query.queryKey, begun.get(query) ?? 0);
    if (Array.isArray(action.data?.data ?? action.data)) onDoubled(doubledIn(query.queryKey[0]));
  });
}

/** After a lost answer a list may hold an entry that is still laid over it, until the server has told the repeat. */
const doubledIn = (root: unknown): QueueItem[] =>
  offlineQueue.getItems().filter((item) => {
    const isPerhapsThere = item.state === 'sending' || (item.state === 'pending' && item.attempts > 0);
    return isPerhapsThere && rootOf(item.kind) === root && isLaidOver(item) && !isStopReport(item);
  });

function noteRead(queryKey: QueryKey, upTo: number): void {
  const { sent, reads } = current();
  const answer = answerTo(queryKey);
  const known = reads.get(answer) ?? 0;
  const isNews = sent.some(({ item, no }) => no > known && no <= upTo && rootOf(item.kind) === queryKey[0]);
  if (!isNews && known === 0) return;
  reads.delete(answer);
  reads.set(answer, Math.max(known, upTo));
  if (isNews) keepAll();
}
