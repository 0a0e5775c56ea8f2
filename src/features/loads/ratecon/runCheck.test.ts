/*
 * Tests what becomes of a check whose answer is lost, for a load's document and for a driver's own
 * file. Fake timers carry the calls past their timeout, and the query cache is filled beforehand
 * with what the app already knew. The result is then judged by the outcome and by what the cache
 * holds.
 */
import { fakeNetwork, type NetworkAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import type { PreparedFile } from '@/media/prepare';
import { documentFolder, fileExists, writeBytes } from '@/platform/files/files';
import { rateconKeys } from './keys';
import { checkFile, checkLoadDocument } from './runCheck';

const network = fakeNetwork();
/**
 * Shared by the tests, so it is cleared after each: a leftover check would count as known in the
 * next.
 */
const client = createQueryClient();
const LOAD_CHECK = '/api/v1/driver/loads/L1/documents/D1/ratecon-check';
const CHECKS = '/api/v1/personal/ratecon-checks';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  client.clear();
});

/** How an operation stands after so many seconds. */
async function after(seconds: number, work: Promise<unknown>) {
  let state: unknown = 'waiting';
  // Handling the rejection here keeps an expected failure from surfacing as an unhandled one. An
  // operation without a result reads "done".
  work.then(
    (value) => (state = value ?? 'done'),
    () => (state = 'failed'),
  );
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  // A function and not the value, so that a test can move the clock on and ask again.
  return () => state;
}

/**
 * The rate tells two checks apart: 1 is the earlier one, 2 the new one.
 */
const checked = (rate_cents: number) => ({
  check: { level: 'clear', findings: [], facts: { kind: 'pdf' } },
  rate_cents,
});

test.each<[string, NetworkAnswer, string, number]>([
  ['is there by then', { body: { data: checked(2) } }, 'done', 2],
  ['is still the earlier one', { body: { data: checked(1) } }, 'failed', 1],
  ['can’t be read either', 'offline', 'failed', 1],
])('a check without an answer is looked for after two minutes: it %s', async (_, found, outcome, rate) => {
  const key = rateconKeys.load('L1', 'D1');
  client.setQueryData(key, checked(1));
  network.answer(`POST ${LOAD_CHECK}`, 'silent');
  network.answer(`GET ${LOAD_CHECK}`, found);
  const state = await after(119, checkLoadDocument(client, 'L1', 'D1'));
  // One second before the 120-second timeout the call still waits, and no second look has been
  // sent.
  expect([state(), network.sentTo(`GET ${LOAD_CHECK}`)]).toEqual(['waiting', []]);
  // Brings the clock to 124 seconds, past the timeout and with time left for the second look.
  await jest.advanceTimersByTimeAsync(5000);
  // An unchanged answer counts as no new check: the call fails, and the cached rate stays 1.
  expect([state(), client.getQueryData(key)]).toEqual([outcome, checked(rate)]);
});

const row = (ulid: string, name = 'rc.pdf') => ({ ulid, name, created_at: '2026-03-04T09:30:00Z', ...checked(1) });

// Columns: the answer to the upload, the rows that the list then gives, and the outcome. R1 is
// known beforehand and R2 has another name, so only R3 can be the lost check. After a refusal R3
// isn't taken, though it is in the list.
test.each<[string, NetworkAnswer, object[], unknown]>([
  ['gives its check', { status: 201, body: { data: row('R3') } }, [], row('R3')],
  ['is found by its check when the answer was lost', 'offline', [row('R2', 'b.pdf'), row('R3'), row('R1')], row('R3')],
  ['has failed when there is no new check', 'offline', [row('R1')], 'failed'],
  ['has failed when it was refused', { status: 422 }, [row('R3'), row('R1')], 'failed'],
])('an upload %s', async (_, answer, rows, outcome) => {
  const file: PreparedFile = { uri: `${documentFolder}rc.pdf`, name: 'rc.pdf', mimeType: 'application/pdf' };
  await writeBytes(file.uri, new Uint8Array([1]));
  // Without a known list, no row could be called new, and a lost answer would stay a failure.
  client.setQueryData(rateconKeys.list, { data: [row('R1')] });
  network.answer(`POST ${CHECKS}`, answer);
  network.answer(`GET ${CHECKS}`, { body: { data: rows } });
  const state = await after(5, checkFile(client, file));
  expect(state()).toEqual(outcome);
  // The file goes whether the upload succeeded or not.
  expect(await fileExists(file.uri)).toBe(false);
  // No screen observes the list here, so it isn't refetched and the mark remains to be seen.
  expect(client.getQueryState(rateconKeys.list)?.isInvalidated).toBe(true);
});
