import { useSyncExternalStore } from 'react';
import { registerAccountData } from '@/core/session/accountData';
import { kv } from '@/platform/kv';

const KEY = 'tarvelo.market_lead_badge';

/** Leads that the marketplace has reported since the user last opened their inbox. */
let count = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function show(next: number): void {
  count = next;
  for (const listener of [...listeners]) listener();
}

function change(next: number): void {
  show(next);
  try {
    kv.set(KEY, String(next));
  } catch {
    // On a full phone the count holds until the next start.
  }
}

/** Takes over the count of the last run, unless leads have come in since the start. */
export function hydrateLeadBadge(): void {
  const stored = Number.parseInt(kv.get(KEY) ?? '', 10);
  if (count === 0 && stored > 0) show(stored);
}

export const incrementLeadBadge = (): void => change(count + 1);

export function resetLeadBadge(): void {
  if (count !== 0) change(0);
}

export const useMarketLeadUnread = (): number => useSyncExternalStore(subscribe, () => count);

registerAccountData('marketplace leads', resetLeadBadge);
