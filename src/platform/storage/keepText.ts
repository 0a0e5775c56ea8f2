import { kv } from './kv';

/** Stores what the next start can do without. Never fails: false when there was no room for it. */
export function keepText(key: string, text: string): boolean {
  try {
    kv.set(key, text);
    return true;
  } catch {
    return false;
  }
}
