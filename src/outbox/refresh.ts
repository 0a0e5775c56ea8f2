import type { QueryClient } from '@tanstack/react-query';
import type { ItemKind } from './items';

/** Where each kind's records begin in the cache of server records. */
const ROOTS: Record<ItemKind, string> = {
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

/** The placeholder row of an item that has left the queue gives way to what the server has. */
export const refreshAfter = (queryClient: QueryClient, kind: ItemKind): void =>
  void queryClient.invalidateQueries({ queryKey: [ROOTS[kind]] });
