import * as SecureStore from 'expo-secure-store';

/** Texts that the phone keeps encrypted. Keys hold letters, digits, ".", "-" and "_" only. */
export const readSecret = (key: string): Promise<string | null> => SecureStore.getItemAsync(key);

export const writeSecret = (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value);

export const deleteSecret = (key: string): Promise<void> => SecureStore.deleteItemAsync(key);
