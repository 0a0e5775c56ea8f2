/** The phone's key-value store in memory, for every test. */
const values = new Map<string, string>();

export const Storage = {
  getItemSync: (key: string) => values.get(key) ?? null,
  setItemSync: (key: string, value: string) => void values.set(key, value),
  removeItemSync: (key: string) => values.delete(key),
  getAllKeysSync: () => [...values.keys()],
};
