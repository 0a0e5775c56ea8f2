/** Nothing when the text is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * Whether the body of a success is our server's: empty or JSON. A Wi-Fi's sign-in page answers every request with 200,
 * and the phone hands over an answer that was cut off, even before its first byte, as if it were whole.
 */
export const isOurAnswer = (text: string, parsed: unknown, contentLength: string | null | undefined): boolean =>
  text.trim() === '' ? text.length >= (Number(contentLength) || 0) : parsed !== undefined;

/** Whether a value has fields by name. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);
