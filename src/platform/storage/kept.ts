import { KEPT_UNTIL, type Occasion, type StoreKey } from './keys';
import { kv } from './kv';

/** Stores what the next start can do without. Never fails: false when there was no room for it. */
export function keepText(key: StoreKey, text: string): boolean {
  try {
    kv.set(key, text);
    return true;
  } catch {
    return false;
  }
}

/** What `keepText` stored. Null when there is nothing, and also when it can't be read. */
export function readKeptText(key: StoreKey): string | null {
  try {
    return kv.get(key);
  } catch {
    return null;
  }
}

/** Never fails: a phone without any room can't even remove a text, and it stays until the next time. */
export function forgetText(key: StoreKey): void {
  try {
    kv.remove(key);
  } catch {}
}

export const keep = (key: StoreKey, value: object): boolean => keepText(key, JSON.stringify(value));

/**
 * What `keep` stored. Null when there is nothing, and also when it is damaged or can't be read: whoever has to tell
 * these apart, because nothing could replace it, asks `kv`.
 */
export function readKept<Value extends object>(key: StoreKey): Value | null {
  try {
    const value = JSON.parse(readKeptText(key) ?? 'null');
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}

/** The keys of the texts that are there now and have to go at this occasion. Throws when the store does. */
export const keysKeptUntil = (occasion: Occasion): StoreKey[] =>
  kv
    .keys()
    .filter((key) =>
      KEPT_UNTIL[occasion].some((name) => (name.endsWith('*') ? key.startsWith(name.slice(0, -1)) : key === name)),
    );
