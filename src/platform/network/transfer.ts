/** What both sides of `uploads` share: the request, the outcome, and the watch over a transfer. */
export type UploadRequest = {
  url: string;
  method?: 'POST' | 'PUT' | 'PATCH';
  headers: Record<string, string>;
  file: { field: string; uri: string; name: string; mimeType: string };
  fields: [name: string, value: string][];
  onProgress?(fraction: number): void;
  signal?: AbortSignal;
};
export type UploadAnswer = { status: number; body: string; headers: Record<string, string> };

type UploadErrorKind = 'network' | 'stalled' | 'cancelled' | 'missing-file' | 'not-begun';

const MESSAGES: Record<UploadErrorKind, string> = {
  network: 'Network error',
  stalled: 'The upload made no progress.',
  cancelled: 'Upload cancelled.',
  'missing-file': 'The file to upload is gone.',
  'not-begun': 'The upload could not begin.',
};

export class UploadError extends Error {
  override name = 'UploadError';
  constructor(
    readonly kind: UploadErrorKind,
    cause?: unknown,
  ) {
    super(MESSAGES[kind], { cause });
  }
}

export const STALL_MS = 60_000;

/** A transfer under way, as the platform gives it. */
export type Transfer = { answer: Promise<UploadAnswer>; abort(): void };

/** Starts a transfer and ends it when it is cancelled or makes no progress for a minute. */
export function superviseUpload(
  { fields, onProgress, signal }: UploadRequest,
  start: (report: (fraction: number) => void) => Promise<Transfer>,
): Promise<UploadAnswer> {
  // The phone's upload takes the fields as a record, where a second value would silently replace the first.
  if (new Set(fields.map(([name]) => name)).size < fields.length) {
    throw new Error('An upload takes each field once.');
  }
  return new Promise((resolve, reject) => {
    let over = false;
    let transfer: Transfer | null = null;
    let timer: ReturnType<typeof setTimeout>;
    const end = (settle: () => void) => {
      if (over) return;
      over = true;
      clearTimeout(timer);
      settle();
    };
    const stop = (kind: UploadErrorKind) =>
      end(() => {
        transfer?.abort();
        reject(new UploadError(kind));
      });
    const watch = () => {
      clearTimeout(timer);
      timer = setTimeout(() => stop('stalled'), STALL_MS);
    };
    const run = async () => {
      transfer = await start((fraction) => {
        if (over) return;
        watch();
        onProgress?.(fraction);
      });
      if (over) transfer.abort();
      return transfer.answer;
    };
    watch();
    run().then(
      (answer) => end(() => resolve(answer)),
      (error) => {
        const kind = transfer ? 'network' : 'not-begun';
        end(() => reject(error instanceof UploadError ? error : new UploadError(kind, error)));
      },
    );
    const cancel = () => stop('cancelled');
    signal?.addEventListener('abort', cancel);
    if (signal?.aborted) cancel();
  });
}
