import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';
import type { ItemKind } from './items';

/** Where each kind's records begin in the cache of server records. */
export const ROOTS: Record<ItemKind, string> = {
  status: 'loads',
  document: 'loads',
  stop_checklist: 'loads',
  load_exception: 'loads',
  accident: 'loads',
  expense: 'expenses',
  dvir: 'dvirs',
  personal_expense: 'personal',
  personal_load: 'personal',
  personal_statement: 'personal',
  fuel_log: 'fuel',
  training_attempt: 'academy',
};

/** What was laid over the records for an item that has left the queue gives way to what the server has. */
export function refreshAfter(queryClient: QueryClient, kind: ItemKind): void {
  const queryKey = [ROOTS[kind]];
  breakOff(queryClient, queryKey);
  void refreshRecords(queryClient, queryKey);
}

export function refreshLoad(queryClient: QueryClient, loadUlid: string): void {
  const queryKey = [ROOTS.document, loadUlid];
  breakOff(queryClient, queryKey);
  void queryClient.invalidateQueries({ queryKey });
}

/** Nobody can tell whether an answer on its way holds the item. Invalidating alone would let a first load go on. */
const breakOff = (queryClient: QueryClient, queryKey: QueryKey) =>
  void queryClient.cancelQueries({ queryKey, type: 'active' });
