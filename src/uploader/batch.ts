import type { QueueItem } from '@/outbox/items';

export type UploaderPhase = 'idle' | 'preparing' | 'sending' | 'done' | 'partial';

/** How the items of an upload stand. */
export type UploadBatch = {
  total: number;
  delivered: number;
  rejected: number;
  /** From 0 to 1, for a single item that is being uploaded. */
  progress: number | null;
  /** An item waits for another attempt after a failure, its own or that of one before it in the outbox. */
  failed: boolean;
  waitingForNetwork: boolean;
};

const isFailed = (item: QueueItem) => item.state === 'pending' && item.lastError !== undefined;

/** What has left the outbox counts as delivered: a rejected file stays in it. */
export function batchOf(ids: string[], items: readonly QueueItem[], isOnline: boolean): UploadBatch {
  const inOutbox = items.filter(({ id }) => ids.includes(id));
  const remaining = inOutbox.filter(({ state }) => state !== 'refused');
  const rejected = inOutbox.length - remaining.length;
  const [only] = ids.length === 1 ? remaining : [];
  const isHeldUp = isOnline && items.some(isFailed) && items.every(({ state }) => state !== 'sending');
  return {
    total: ids.length,
    rejected,
    delivered: ids.length - remaining.length - rejected,
    progress: only?.state === 'sending' ? (only.progress ?? null) : null,
    failed: remaining.some(isFailed) || (remaining.length > 0 && isHeldUp),
    waitingForNetwork: !isOnline && remaining.length > 0 && remaining.every(({ state }) => state === 'pending'),
  };
}

export function phaseOf(isPreparing: boolean, { total, delivered, rejected }: UploadBatch): UploaderPhase {
  if (isPreparing) return 'preparing';
  if (total === 0) return 'idle';
  if (delivered + rejected < total) return 'sending';
  return rejected > 0 ? 'partial' : 'done';
}
