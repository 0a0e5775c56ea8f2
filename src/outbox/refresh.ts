import type { QueryClient, QueryKey } from '@tanstack/react-query';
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
export const refreshAfter = (queryClient: QueryClient, kind: ItemKind): void => refresh(queryClient, [ROOTS[kind]]);

export function refresh(queryClient: QueryClient, queryKey: QueryKey): void {
  // Nobody can tell whether an answer on its way holds the item. Invalidating alone would let a first load go on.
  void queryClient.cancelQueries({ queryKey, type: 'active' });
  void queryClient.invalidateQueries({ queryKey });
}
