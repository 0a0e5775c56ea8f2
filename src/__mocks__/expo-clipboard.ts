/**
 * Keeps the copied text in memory; each copy replaces the last.
 */
let text = '';

export async function setStringAsync(next: string): Promise<boolean> {
  text = next;
  return true;
}

export const getStringAsync = async (): Promise<string> => text;
