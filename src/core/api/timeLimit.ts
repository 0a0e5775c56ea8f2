/** For requests that carry files. */
export const FILES_TIMEOUT_MS = 120_000;

/** For requests on the way out: whoever leaves is not kept waiting by a server that doesn't answer. */
export const LEAVING_TIMEOUT_MS = 5_000;

type TimeLimit = {
  /** Aborted when the time is up or the caller gives up. */
  signal: AbortSignal;
  timedOut: () => boolean;
  /** The work's own outcome, or a failure as soon as the signal fires. */
  watch: <T>(work: Promise<T>) => Promise<T>;
  stop: () => void;
};

/** Bounds a request. The phone's client ignores an abort once the headers are there, so the body is watched here. */
export function startTimeLimit(timeoutMs: number, caller?: AbortSignal): TimeLimit {
  const controller = new AbortController();
  const { signal } = controller;
  let timedOut = false;
  const giveUp = () => controller.abort();
  const timer = setTimeout(() => {
    timedOut = true;
    giveUp();
  }, timeoutMs);
  caller?.addEventListener('abort', giveUp);
  if (caller?.aborted) giveUp();

  return {
    signal,
    timedOut: () => timedOut,
    watch: (work) =>
      new Promise((resolve, reject) => {
        const cancel = () => reject(cancellation(signal));
        if (signal.aborted) cancel();
        else signal.addEventListener('abort', cancel);
        work.then(resolve, reject);
      }),
    stop: () => {
      clearTimeout(timer);
      caller?.removeEventListener('abort', giveUp);
    },
  };
}

/** The platform's own error for a cancelled request. */
export const cancellation = (signal: AbortSignal): unknown =>
  signal.reason ?? new DOMException('The operation was aborted.', 'AbortError');
