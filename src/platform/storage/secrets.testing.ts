const values = new Map<string, string>();

/** The phone's secure store in memory, for every test. It fails as Android's does. */
export const secureStore = {
  isFull: false,
  getValueWithKeySync: (key: string): string | null => values.get(key) ?? null,
  setValueWithKeySync(value: string | null, key: string): void {
    if (value !== null) return void values.set(key, value);
    values.delete(key);
    if (secureStore.isFull) throw new Error('Could not write a null value to SecureStore');
  },
};
