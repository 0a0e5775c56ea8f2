import { hashKey, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import { type ItemKind, isRefused, type QueueItem } from './items';
import { offlineQueue } from './offlineQueue';
import { ROOTS } from './refresh';
import { onSentChange, sentEntries } from './sent';
import { signedIn } from './signedIn';

/**
 * What the driver has entered and the answer under `queryKey` doesn't hold, oldest first: items that wait in the outbox,
 * and sent ones until that key has been read again. Lay them over the answer while drawing, in the hook that reads it,
 * and write nothing into the cache: a submit function only enqueues.
 *
 *     const { data } = useQuery(expensesQuery);
 *     const waiting = useWaiting(expensesQuery.queryKey, 'expense');
 *     const rows = [...placeholders(waiting, asExpense), ...(data?.data ?? [])];
 *
 *     const steps = useWaiting(loadsKeys.detail(ulid), 'status');
 *     const load = data && steps.reduce(takeStep, data);
 *
 * The key must begin with the kind's root (`ROOTS`). The list stays the same through attempts and upload progress, so
 * take neither from it, nor files, which go when an item is sent: `useOfflineQueue` has those.
 */
export function useWaiting<Kind extends ItemKind>(queryKey: QueryKey, ...kinds: Kind[]): readonly QueueItem<Kind>[] {
  const client = useQueryClient();
  const [sentBefore] = useState(() => new Set(sentEntries().map(({ item }) => item)));
  return useSteady(
    () => {
      // A list that is opened with no answer at all isn't made up of what was sent long ago.
      const hasAnswer = client.getQueryData(queryKey) !== undefined;
      return unknownTo(queryKey, kinds).filter((item) => hasAnswer || !sentBefore.has(item));
    },
    (items) => items.map(nameOf).join(),
  );
}

/** The same for answers that are kept on the phone and shown without their queries: one list for each key. */
export const useWaitingForEach = <Kind extends ItemKind>(queryKeys: readonly QueryKey[], ...kinds: Kind[]) =>
  useSteady(
    () => queryKeys.map((queryKey) => unknownTo(queryKey, kinds)),
    (lists) => JSON.stringify(lists.map((items) => items.map(nameOf))),
  );

const LOCAL = 'local-';

/** Rows for the head of a list, newest first. Each has a ulid of its own, the same after a restart. */
export const placeholders = <Item extends QueueItem, Row>(
  items: readonly Item[],
  asRow: (item: Item) => Row,
): (Row & { ulid: string })[] => items.map((item) => ({ ...asRow(item), ulid: LOCAL + nameOf(item) })).reverse();

/** The server knows no record by a placeholder's ulid: it can't be opened, changed or linked to. */
export const isPlaceholder = (ulid: string | null | undefined): boolean => ulid?.startsWith(LOCAL) ?? false;

/** It changes with an item's content, and with nothing else. */
const nameOf = ({ idempotencyKey }: Pick<QueueItem, 'idempotencyKey'>) => idempotencyKey;

/** The driver's own books are the same under every company. */
const COMPANY_ROOTS = ['loads', 'expenses', 'dvirs'];

function unknownTo<Kind extends ItemKind>(queryKey: QueryKey, kinds: readonly Kind[]) {
  const owner = signedIn.get();
  if (!owner) return [];
  const hash = hashKey(queryKey);
  const sent = sentEntries().flatMap(({ item, knownTo }) => (knownTo.includes(hash) ? [] : [item]));
  const isOwn = ({ kind, account = owner.account, company = owner.company }: QueueItem) =>
    account === owner.account && (company === owner.company || !COMPANY_ROOTS.includes(ROOTS[kind]));
  return [...sent, ...offlineQueue.getItems()].filter(
    (item): item is QueueItem & QueueItem<Kind> =>
      kinds.some((kind) => kind === item.kind) && isOwn(item) && !isRefused(item),
  );
}

function subscribe(listener: () => void): () => void {
  const stops = [offlineQueue.subscribe(listener), onSentChange(listener)];
  return () => {
    for (const stop of stops) stop();
  };
}

/** Follows the outbox, and keeps to the same value for as long as its description is the same. */
function useSteady<Value>(read: () => Value, describe: (value: Value) => string): Value {
  const [steady] = useState(createSteady<Value>);
  return useSyncExternalStore(subscribe, () => {
    const value = read();
    return steady(value, describe(value));
  });
}

function createSteady<Value>() {
  let last: { value: Value; description: string } | null = null;
  return (value: Value, description: string): Value => {
    if (last?.description !== description) last = { value, description };
    return last.value;
  };
}
