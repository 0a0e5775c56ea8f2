import { keep, readKept } from '@/platform/storage/kept';

const KEY = 'tarvelo.apply_share_prefs';

export const DEFAULT_SHARED_TYPES = ['cdl_copy', 'medical_card', 'mvr'];

/** The document types that the last application shared, or null. */
export function loadSharePrefs(): string[] | null {
  const stored = readKept<string[]>(KEY);
  return Array.isArray(stored) ? stored : null;
}

/** Never fails: the application has been sent, whether or not the phone has room for this. */
export function saveSharePrefs(types: string[]): void {
  keep(KEY, types);
}
