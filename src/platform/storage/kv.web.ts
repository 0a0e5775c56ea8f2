import type { StoreKey } from './keys';
import { SECRET_PREFIX } from './secrets.web';

export const kv = {
  get: (key: StoreKey): string | null => localStorage.getItem(key),
  set: (key: StoreKey, value: string): void => localStorage.setItem(key, value),
  remove: (key: StoreKey): void => localStorage.removeItem(key),
  keys: (): StoreKey[] => Object.keys(localStorage).filter((key) => !key.startsWith(SECRET_PREFIX)) as StoreKey[],
};
