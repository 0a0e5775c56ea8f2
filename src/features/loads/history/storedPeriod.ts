/*
 * Keeps the chosen period in the phone's storage between starts.
 */
import { keepText } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { type HistoryPeriod, isHistoryPeriod } from './periods';

const KEY = 'loads.history.period';

/** The period that was chosen last on this phone. */
export function readStoredPeriod(): HistoryPeriod {
  // A missing or unknown value and a read that throws all lead to 'week'.
  try {
    const stored = kv.get(KEY);
    return isHistoryPeriod(stored) ? stored : 'week';
  } catch {
    return 'week';
  }
}

export const storePeriod = (period: HistoryPeriod): boolean => keepText(KEY, period);
