import { Storage } from 'expo-sqlite/kv-store';

/** Small texts that outlive the app's process. Synchronous: what was set is on disk when the call returns. */
export const kv = {
  get: (key: string): string | null => Storage.getItemSync(key),
  set: (key: string, value: string): void => Storage.setItemSync(key, value),
  remove: (key: string): void => {
    Storage.removeItemSync(key);
  },
  keys: (): string[] => Storage.getAllKeysSync(),
};
