import { useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import type { QueueItem } from './items';
import { isCompanys, type LaidOver, type RootOf } from './kinds';
import { offlineQueue } from './offlineQueue';
import { onSentChange, sentBeside, sentCount } from './sent';
import { signedIn } from './signedIn';

/** Under another root the outbox wouldn't notice that the answer holds an entry by now, and it would show twice. */
type KeyFor<Kind extends LaidOver> = readonly [root: RootOf<Kind>, ...unknown[]];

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
 * The list stays the same through attempts and upload progress, so take neither from it, nor files, which go when an
 * item is sent: `useOfflineQueue` has those.
 */
export function useWaiting<Kind extends LaidOver>(
  queryKey: KeyFor<Kind>,
  ...kinds: Kind[]
): readonly QueueItem<Kind>[] {
  const client = useQueryClient();
  const [sentBefore] = useState(sentCount);
  return useSteady(
    // A list that is opened with no answer at all isn't made up of what was sent long ago.
    () => unknownTo(queryKey, kinds, client.getQueryData(queryKey) === undefined ? sentBefore : 0),
    (items) => items.map(nameOf).join(),
  );
}

/** The same for answers that are kept on the phone and shown without their queries: one list for each key. */
export const useWaitingForEach = <Kind extends LaidOver>(queryKeys: readonly KeyFor<Kind>[], ...kinds: Kind[]) =>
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

function unknownTo<Kind extends LaidOver>(queryKey: KeyFor<Kind>, kinds: readonly Kind[], since = 0) {
  const owner = signedIn.get();
  if (!owner) return [];
  const isOwn = ({ kind, account = owner.account, company = owner.company }: QueueItem) =>
    account === owner.account && (company === owner.company || !isCompanys({ kind }));
  // A refused step that the app tries again by itself stays undone until the server has taken it.
  const waiting = offlineQueue.getItems().filter(({ state, isTold }) => state !== 'refused' && !isTold);
  return [...sentBeside(queryKey, since), ...waiting].filter(
    (item): item is QueueItem & QueueItem<Kind> => kinds.some((kind) => kind === item.kind) && isOwn(item),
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
