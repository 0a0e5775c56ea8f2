import { randomUuid } from '@/platform/security/random';
import type { QueueItem } from './items';
import type { Owner } from './ownedEntries';

/** As it waits after it was on its way. Entries that were stored without a key must not share one. */
export function asWaiting(item: QueueItem): QueueItem {
  if (item.state !== 'sending' && item.idempotencyKey) return item;
  const { progress: _, ...waiting } = item;
  const state = item.state === 'sending' ? 'pending' : item.state;
  return { ...waiting, state, idempotencyKey: item.idempotencyKey ?? randomUuid() };
}

/** As it is tried again, also after a refusal. */
export function withoutError(item: QueueItem): QueueItem {
  if (item.lastError === undefined) return item;
  const { lastError: _, ...left } = item;
  return { ...left, state: item.state === 'refused' ? 'pending' : item.state };
}

/** Items from before there were owners are anybody's. */
export const belongsTo = (item: QueueItem, owner: Owner | null | undefined): boolean =>
  !owner || item.account === undefined || item.account === owner.account;
