/** Nothing when the text is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * Whether an answer is our server's: empty or JSON. A truck stop's Wi-Fi answers every request with a page of its own,
 * whatever the status, and the phone hands over an answer that was cut off, even before its first byte, as if it were
 * whole.
 */
export const isOurAnswer = (text: string, parsed: unknown, contentLength: string | null | undefined): boolean =>
  text.trim() === '' ? text.length >= (Number(contentLength) || 0) : parsed !== undefined;

/**
 * Whether an answer without content says neither yes nor no: gateways give those too. Other statuses, such as "created"
 * and "no content", are an answer by themselves.
 */
export const isMute = (status: number, parsed: unknown): boolean =>
  parsed === undefined && [200, 403, 404].includes(status);

/** Whether a value has fields by name. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);
