/** Nothing when the text is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

type RawAnswer = { status: number; text: string; contentLength: string | null | undefined };

export const TOO_LARGE = 413;

/** A page, or JSON. */
const BEGINS_DOCUMENT = /^\s*[<{["]/;

/**
 * What an answer holds, or null when it isn't our server's. A truck stop's Wi-Fi answers every request with a page of its
 * own, whatever the status, and the phone hands over an answer that was cut off, even before its first byte, as if it
 * were whole. A write is through with any other answer from 200 to 299, such as "Created"; whoever only asks needs JSON.
 */
export function contentOf({ status, text, contentLength }: RawAnswer, isWrite: boolean): { body: unknown } | null {
  const body = parseJson(text);
  const isYes = isWrite && status >= 200 && status <= 299 && !BEGINS_DOCUMENT.test(text);
  const isOurs = text.trim() === '' ? text.length >= (Number(contentLength) || 0) : body !== undefined || isYes;
  // A file may be too large for the gateway before our server, and then nothing else will ever come.
  return isOurs || status === TOO_LARGE ? { body } : null;
}

/** Whether a value has fields by name. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);
