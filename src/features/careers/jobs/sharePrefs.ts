import { parseJson } from '@/core/api/json';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import { SHARE_PREFS_KEY } from './accountData';

export const DEFAULT_SHARED_TYPES = ['cdl_copy', 'medical_card', 'mvr'];

/** The document types that the last application shared, or null. */
export function loadSharePrefs(): string[] | null {
  try {
    const stored = parseJson(kv.get(SHARE_PREFS_KEY) ?? '');
    return Array.isArray(stored) ? stored : null;
  } catch {
    return null;
  }
}

/** Never fails: the application has been sent, whether or not the phone has room for this. */
export function saveSharePrefs(types: string[]): void {
  keepText(SHARE_PREFS_KEY, JSON.stringify(types));
}
