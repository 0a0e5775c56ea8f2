import { useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { offlineQueue } from './offlineQueue';
import { refreshAfter } from './refresh';

const retry = (id: string) => offlineQueue.retry(id);
const retryAll = () => offlineQueue.retryAll();

/** The waiting submissions, for screens that list or follow them. */
export function useOfflineQueue() {
  const queryClient = useQueryClient();
  const items = useSyncExternalStore(offlineQueue.subscribe, offlineQueue.getItems);
  const remove = (id: string) => {
    const item = offlineQueue.getItems().find((waiting) => waiting.id === id);
    offlineQueue.remove(id);
    if (item) refreshAfter(queryClient, item.kind);
  };
  return { items, pendingCount: items.length, retry, retryAll, remove };
}

/** How many submissions wait, for badges: an upload's progress doesn't draw them again. */
export const usePendingCount = (): number =>
  useSyncExternalStore(offlineQueue.subscribe, () => offlineQueue.getItems().length);

/** False while the phone has no room for what was entered: no screen may say then that it is saved. */
export const useIsStored = (): boolean => useSyncExternalStore(offlineQueue.subscribe, offlineQueue.isStored);
