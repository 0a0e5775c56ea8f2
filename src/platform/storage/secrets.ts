import { requireNativeModule } from 'expo';
import type { SecretKey } from './keys';

type SecureStore = {
  getValueWithKeySync: (key: string, options: object) => string | null;
  setValueWithKeySync: (value: string | null, key: string, options: object) => void;
};

/** Not through its package, which can only delete asynchronously. */
const store = requireNativeModule<SecureStore>('ExpoSecureStore');

// Texts that the phone keeps encrypted. Synchronous: the first request needs the token, and a sign-out is over when the
// app is swiped away.

export const readSecret = (key: SecretKey): string | null => store.getValueWithKeySync(key, {});

/** On a phone without any room it holds for this run only, and nothing says so. */
export const writeSecret = (key: SecretKey, value: string): void => store.setValueWithKeySync(value, key, {});

/** Throws on a phone without any room: the text is back at the next start. */
export const deleteSecret = (key: SecretKey): void => store.setValueWithKeySync(null, key, {});
