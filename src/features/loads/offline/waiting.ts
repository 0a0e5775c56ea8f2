import type { QueueItem } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { Load } from '../records';
import { changeStop, takeStep } from './changes';

/**
 * What the server says about a load, together with what the driver has entered and the server has yet to hear. Without
 * it every answer would take the driver back to the stop where the signal was lost.
 */
export const withWaiting = (load: Load): Load => offlineQueue.getItems().reduce(add, load);

function add(load: Load, item: QueueItem): Load {
  if (item.kind === 'stop_checklist') return changeStop(load, [item], (stop) => ({ ...stop, ...item.payload }));
  if (item.kind !== 'status' || item.stopSequence === undefined) return load;
  const { loadUlid, action, stopSequence } = item;
  return takeStep(load, { loadUlid, action, stopSequence }, new Date(item.createdAt).toISOString());
}
