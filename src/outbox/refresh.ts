import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';
import type { ItemKind } from './items';
import { kinds, rootOf } from './kinds';

/** What was laid over the records for an item that has left the queue gives way to what the server has. */
export function refreshAfter(queryClient: QueryClient, kind: ItemKind): void {
  const root = rootOf(kind);
  if (!root) return;
  const queryKey = [root] as const;
  breakOff(queryClient, queryKey);
  void refreshRecords(queryClient, queryKey);
}

export function refreshLoad(queryClient: QueryClient, loadUlid: string): void {
  const queryKey = [kinds.document.root, loadUlid] as const;
  breakOff(queryClient, queryKey);
  void queryClient.invalidateQueries({ queryKey });
}

/** Nobody can tell whether an answer on its way holds the item. Invalidating alone would let a first load go on. */
const breakOff = (queryClient: QueryClient, queryKey: QueryKey) =>
  void queryClient.cancelQueries({ queryKey, type: 'active' });
