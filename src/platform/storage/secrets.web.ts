import type { SecretKey } from './keys';

/** A browser has no encrypted store, and the app runs there with sample accounts only. */
export const SECRET_PREFIX = 'secret:';

export const readSecret = (key: SecretKey): string | null => localStorage.getItem(SECRET_PREFIX + key);

export const writeSecret = (key: SecretKey, value: string): void => localStorage.setItem(SECRET_PREFIX + key, value);

export const deleteSecret = (key: SecretKey): void => localStorage.removeItem(SECRET_PREFIX + key);
