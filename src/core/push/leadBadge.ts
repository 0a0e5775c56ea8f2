import { useSyncExternalStore } from 'react';
import { registerAccountData } from '@/core/session/accountData';
import { createListeners } from '@/platform/listeners';
import { keepText, readKeptText } from '@/platform/storage/kept';

const KEY = 'tarvelo.market_lead_badge';

/** Leads that the marketplace has reported since the user last opened their inbox. */
let count = 0;
const listeners = createListeners();

function show(next: number): void {
  count = next;
  listeners.notify();
}

function change(next: number): void {
  show(next);
  keepText(KEY, String(next));
}

/** Takes over the count of the last run, unless leads have come in since the start. */
export function hydrateLeadBadge(): void {
  const stored = Number.parseInt(readKeptText(KEY) ?? '', 10);
  if (count === 0 && stored > 0) show(stored);
}

export const incrementLeadBadge = (): void => change(count + 1);

export function resetLeadBadge(): void {
  if (count !== 0) change(0);
}

export const useMarketLeadUnread = (): number => useSyncExternalStore(listeners.subscribe, () => count);

registerAccountData('marketplace leads', () => show(0));
