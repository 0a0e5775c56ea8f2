import * as SecureStore from 'expo-secure-store';
import type { SecretKey } from './keys';

/**
 * Texts that the phone keeps encrypted. Keys hold letters, digits, ".", "-" and "_" only. Read at once: the app's first
 * request needs the token, and an answer in its turn would wait for all that runs at the start.
 */
export const readSecret = (key: SecretKey): string | null => SecureStore.getItem(key);

export const writeSecret = (key: SecretKey, value: string): Promise<void> => SecureStore.setItemAsync(key, value);

export const deleteSecret = (key: SecretKey): Promise<void> => SecureStore.deleteItemAsync(key);
