import { Storage } from 'expo-sqlite/kv-store';
import type { StoreKey } from './keys';

/** Small texts that outlive the app's process. Synchronous: what was set is on disk when the call returns. */
export const kv = {
  get: (key: StoreKey): string | null => Storage.getItemSync(key),
  set: (key: StoreKey, value: string): void => Storage.setItemSync(key, value),
  remove: (key: StoreKey): void => {
    Storage.removeItemSync(key);
  },
  keys: (): StoreKey[] => Storage.getAllKeysSync() as StoreKey[],
};
