import { kv } from '@/platform/kv';
import { type HistoryPeriod, isHistoryPeriod } from './periods';

const KEY = 'loads.history.period';

/** The period that was chosen last on this phone. */
export function readStoredPeriod(): HistoryPeriod {
  try {
    const stored = kv.get(KEY);
    return isHistoryPeriod(stored) ? stored : 'week';
  } catch {
    return 'week';
  }
}

export function storePeriod(period: HistoryPeriod): void {
  try {
    kv.set(KEY, period);
  } catch {
    // A full disk costs the choice at the next start, not the one on the screen.
  }
}
