import type { Query, QueryClient } from '@tanstack/react-query';
import { createListeners } from '@/platform/listeners';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { onChangeElsewhere } from '@/platform/storage/windows';
import type { ItemKind, QueueItem } from './items';
import { offlineQueue } from './offlineQueue';
import { ROOTS, refreshAfter, refreshLoad } from './refresh';

const KEY = 'tarvelo.sent_entries';
/** Several loads' worth of steps: an answer that is older than that has long been replaced. */
const MOST = 100;

/** An item that the server has accepted, and the hashes of the query keys that have been read since. */
type Sent = { item: QueueItem; knownTo: string[] };

let sent: readonly Sent[] | null = null;
const listeners = createListeners();

/** Oldest first. They are kept on the phone, because answers from before them are kept there too. */
export function sentEntries(): readonly Sent[] {
  sent ??= readStored();
  return sent;
}

export const onSentChange = listeners.subscribe;

function readStored(): Sent[] {
  const stored = readKept<Sent[]>(KEY);
  if (!Array.isArray(stored)) return [];
  return stored.filter((entry) => entry?.item?.kind && Array.isArray(entry.knownTo));
}

function setSent(entries: readonly Sent[]): void {
  sent = entries.slice(-MOST);
  keep(KEY, sent);
  listeners.notify();
}

export function forgetSent(): void {
  sent = [];
  kv.remove(KEY);
  listeners.notify();
}

/**
 * Has the records read again for what has been sent, and notes which answers hold it. Returns the stop. A dozen photos
 * would be a dozen readings of every list: those wait for the end of the run.
 */
export function followSent(client: QueryClient): () => void {
  const changed = new Map<string, ItemKind>();
  const stops = [
    followReads(client),
    offlineQueue.addOutcomeListener(({ type, item }) => {
      if (type === 'success') note(item);
      changed.set(ROOTS[item.kind], item.kind);
      // Nothing stands in for a sent photo on its load's screen.
      if (item.kind === 'document') refreshLoad(client, item.loadUlid);
    }),
    offlineQueue.onRest(() => {
      for (const kind of changed.values()) refreshAfter(client, kind);
      changed.clear();
    }),
    onChangeElsewhere(KEY, () => takeOver(client)),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

function note(item: QueueItem): void {
  // Photos come by the dozen, and neither they nor an accident report are laid over a record.
  if (item.kind !== 'document' && item.kind !== 'accident') setSent([...sentEntries(), { item, knownTo: [] }]);
}

/** What another window has sent is missing from this window's answers. */
function takeOver(client: QueryClient): void {
  const known = new Set(sentEntries().map(({ item }) => item.idempotencyKey));
  const items = readStored().flatMap(({ item }) => (known.has(item.idempotencyKey) ? [] : [item]));
  sent = [...sentEntries(), ...items.map((item) => ({ item, knownTo: [] }))];
  listeners.notify();
  for (const { kind } of items) refreshAfter(client, kind);
}

/** An answer holds what had been accepted when its read began. A further page renews nothing of those before it. */
function followReads(client: QueryClient): () => void {
  const expected = new WeakMap<Query, QueueItem[]>();
  const cache = client.getQueryCache();
  // The app's first reads begin before anything is drawn or sent, and so before this.
  for (const query of cache.getAll()) {
    if (query.state.dataUpdateCount > 0) markKnown(unknownTo(query), query.queryHash);
    if (query.state.fetchStatus === 'fetching') expected.set(query, unknownTo(query));
  }
  return cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    if (action.type === 'fetch') expected.set(query, action.meta?.fetchMore ? [] : unknownTo(query));
    if (action.type === 'success' && !action.manual) markKnown(expected.get(query) ?? [], query.queryHash);
  });
}

const unknownTo = ({ queryKey, queryHash }: Query): QueueItem[] =>
  sentEntries()
    .filter(({ item, knownTo }) => ROOTS[item.kind] === queryKey[0] && !knownTo.includes(queryHash))
    .map(({ item }) => item);

function markKnown(items: readonly QueueItem[], hash: string): void {
  if (items.length === 0) return;
  setSent(sentEntries().map((one) => (items.includes(one.item) ? { ...one, knownTo: [...one.knownTo, hash] } : one)));
}
