/** The phone's secure store in memory, for every test. */
const values = new Map<string, string>();

export const getItem = (key: string) => values.get(key) ?? null;
export const setItemAsync = async (key: string, value: string) => void values.set(key, value);
export const deleteItemAsync = async (key: string) => void values.delete(key);
