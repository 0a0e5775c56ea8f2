import type { QueryClient } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';
import { typeRow } from './typeTable';

/** Reads again what a notification is about, where a screen or a badge holds it. */
export function refreshChangedRecords(client: QueryClient, type?: string): void {
  void refreshRecords(client, ...(typeRow(type).records ?? []));
}
