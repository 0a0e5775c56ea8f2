/*
 * Exercises superviseUpload with fake timers and a transfer whose progress, answer and failure the
 * test sets off by hand. The tests cover the stall limit, an answer with an error status,
 * cancelling at three moments, failures before and after the start, and a repeated field. Real
 * timers come back after each test.
 */
import { STALL_MS, superviseUpload, type Transfer, type UploadAnswer, type UploadRequest } from './transfer';

const request: UploadRequest = {
  url: 'https://api.example/documents',
  headers: {},
  file: { field: 'file', uri: 'file:///document/uploads/1.pdf', name: '1.pdf', mimeType: 'application/pdf' },
  fields: [['type', 'bol']],
};
const answer: UploadAnswer = { status: 422, body: '{}', headers: {} };

/** A transfer that the test drives. */
function line() {
  const abort = jest.fn();
  let report: (fraction: number) => void = () => {};
  let reply: (answer: UploadAnswer) => void = () => {};
  let fail: (error: Error) => void = () => {};
  const transfer: Transfer = {
    abort,
    answer: new Promise((resolve, reject) => {
      reply = resolve;
      fail = reject;
    }),
  };
  // The listener is kept as soon as the upload calls this, but the transfer reaches
  // superviseUpload only some microtasks later. The cancel tests use that gap.
  const start = async (listener: (fraction: number) => void) => {
    report = listener;
    return transfer;
  };
  return {
    abort,
    start,
    report: (n: number) => report(n),
    reply: () => reply(answer),
    fail: () => fail(new Error('reset')),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an upload that moves may take long; one that stands still for a minute is ended', async () => {
  const { start, report, abort } = line();
  const onProgress = jest.fn();
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const outcome = expect(superviseUpload({ ...request, onProgress }, start)).rejects.toMatchObject({ kind: 'stalled' });
  await jest.advanceTimersByTimeAsync(0);
  for (const fraction of [0.2, 0.4, 0.6]) {
    // Each report comes 1 ms before the limit and restarts the wait: 3 × 59,999 = 179,997 ms pass
    // without an abort.
    await jest.advanceTimersByTimeAsync(STALL_MS - 1);
    report(fraction);
  }
  expect(abort).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(STALL_MS);
  await outcome;
  expect(abort).toHaveBeenCalledTimes(1);
  // A report after the end must not reach the caller or start the timer again.
  report(0.8);
  expect(onProgress.mock.calls).toEqual([[0.2], [0.4], [0.6]]);
});

test('an answer of any status is a result, and a late cancel changes nothing', async () => {
  const { start, reply, abort } = line();
  const caller = new AbortController();
  const upload = superviseUpload({ ...request, signal: caller.signal }, start);
  reply();
  await expect(upload).resolves.toEqual(answer);
  caller.abort();
  expect(abort).not.toHaveBeenCalled();
  // Settling also clears the stall timer; one left behind would still be counted here.
  expect(jest.getTimerCount()).toBe(0);
});

// At 0 the signal is already aborted when the upload looks at it. At 1 the start has been called
// but no transfer is known, so it is aborted once it arrives. At 2 the cancel aborts it directly.
test.each([
  ['before it is asked for', 0],
  ['before it has begun', 1],
  ['on its way', 2],
])('a cancel %s ends a transfer', async (_, moment) => {
  const { start, abort } = line();
  const caller = new AbortController();
  if (moment === 0) caller.abort();
  const upload = superviseUpload({ ...request, signal: caller.signal }, start);
  const outcome = expect(upload).rejects.toMatchObject({ kind: 'cancelled', message: 'Upload cancelled.' });
  if (moment === 2) await jest.advanceTimersByTimeAsync(0);
  caller.abort();
  await outcome;
  await jest.advanceTimersByTimeAsync(0);
  expect(abort).toHaveBeenCalled();
});

test('a broken connection is a network error; a field given twice never leaves', async () => {
  const { start, fail } = line();
  const upload = superviseUpload(request, start);
  fail();
  await expect(upload).rejects.toMatchObject({ kind: 'network' });
  // Here the start itself rejects, so no transfer exists and the kind is 'not-begun' instead of
  // 'network'.
  const unreadable = async () => Promise.reject(new TypeError('No address.'));
  await expect(superviseUpload(request, unreadable)).rejects.toMatchObject({ kind: 'not-begun' });
  const twice: [string, string][] = [
    ['tag', 'a'],
    ['tag', 'b'],
  ];
  // The check runs before the promise is made, so the error is thrown at once and is no rejection.
  expect(() => superviseUpload({ ...request, fields: twice }, start)).toThrow('once');
});
