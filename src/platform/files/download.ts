export type DownloadOptions = { headers?: Record<string, string>; signal?: AbortSignal };
export type DownloadAnswer = { status: number; headers: Record<string, string> };

/** A download that brings nothing for this long has lost its connection. */
const STALL_MS = 60_000;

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
    const response = await fetch(url, { headers, signal: controller.signal });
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
    return { answer, bytes: joined(chunks) };
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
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
