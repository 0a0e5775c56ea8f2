import { uncached } from '../network/uncached';

export type DownloadOptions = { headers?: Record<string, string>; signal?: AbortSignal };
export type DownloadAnswer = { status: number; headers: Record<string, string> };

/** A download that brings nothing for this long has lost its connection. */
const STALL_MS = 60_000;

/** The answer called itself a success and is not the file. */
export class DownloadError extends Error {
  override name = 'DownloadError';
}

/** Reads a whole answer into memory; the bytes come only with a status from 200 to 299. */
export async function download(
  url: string,
  { headers = {}, signal }: DownloadOptions,
): Promise<{ answer: DownloadAnswer; bytes: Uint8Array | null }> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);
  let timer = setTimeout(abort, STALL_MS);
  try {
    const response = await fetch(url, { headers: { ...headers, ...uncached }, signal: controller.signal });
    const answer: DownloadAnswer = { status: response.status, headers: {} };
    response.headers.forEach((value, name) => {
      answer.headers[name.toLowerCase()] = value;
    });
    if (!response.ok) {
      abort();
      return { answer, bytes: null };
    }
    const chunks: Uint8Array[] = [];
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
      chunks.push(part.value);
      clearTimeout(timer);
      timer = setTimeout(abort, STALL_MS);
    }
    const bytes = joined(chunks);
    checkFile(bytes, answer.headers);
    return { answer, bytes };
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}

const PAGE_TYPE = /^\s*(text\/html|application\/xhtml)/i;
const PAGE_START = /^(\xef\xbb\xbf)?\s*<(!doctype html|html|head|body|meta|script)\b/i;

/** A Wi-Fi's sign-in page answers every address, and the phone hands over what was cut off as if it were whole. */
function checkFile(bytes: Uint8Array, headers: DownloadAnswer['headers']): void {
  const start = String.fromCharCode(...bytes.subarray(0, 256));
  if (PAGE_TYPE.test(headers['content-type'] ?? '') || PAGE_START.test(start)) {
    throw new DownloadError('A web page came in place of the file.');
  }
  // The length of a compressed answer says nothing about the file's.
  if (!headers['content-encoding'] && bytes.length < Number(headers['content-length'])) {
    throw new DownloadError('The file came only in part.');
  }
}

function joined(chunks: Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(chunks.reduce((sum, chunk) => sum + chunk.length, 0));
  let end = 0;
  for (const chunk of chunks) {
    whole.set(chunk, end);
    end += chunk.length;
  }
  return whole;
}
