import { SECRET_PREFIX } from './secrets.web';

export const kv = {
  get: (key: string): string | null => localStorage.getItem(key),
  set: (key: string, value: string): void => localStorage.setItem(key, value),
  remove: (key: string): void => localStorage.removeItem(key),
  keys: (): string[] => Object.keys(localStorage).filter((key) => !key.startsWith(SECRET_PREFIX)),
};
