/*
 * Runs the record writer against noted requests and checks their order, their number and the keys
 * of repeated creates.
 */
import { apiErrorFromResponse, networkError } from '@/core/api/errors';
import { recordWriter } from './recordWriter';

/** A writer whose requests are noted; each of `failures` meets one of the first requests. */
function start(existing?: string, failures: Error[] = []) {
  const sent: string[] = [];
  const keys: string[] = [];
  let running = 0;
  const request = async (line: string) => {
    // Requests must never overlap; one that does is noted with a suffix, which makes the
    // comparison of `sent` fail.
    sent.push(running > 0 ? `${line} beside another` : line);
    running += 1;
    // Keeps each request open for a moment, so that an overlap could happen at all.
    await new Promise((resolve) => setTimeout(resolve, 1));
    running -= 1;
    const failure = failures.shift();
    if (failure) throw failure;
    return { ulid: 'NEW' };
  };
  const write = recordWriter<{ amount: number }>(existing, {
    create: ({ amount, idempotencyKey }) => {
      keys.push(idempotencyKey);
      return request(`create ${amount}`);
    },
    update: ({ ulid, body }) => request(`update ${ulid} ${body.amount}`),
    remove: (ulid) => request(`delete ${ulid}`),
  });
  return { write, sent, keys };
}

test('values that come while a create is on its way update its record, and only the newest is sent', async () => {
  const { write, sent } = start();
  const first = write({ amount: 1 });
  // Lets the first turn start, so that `create 1` is out before 2 and 3 are written. The next turn
  // then sends 3, and the remaining ones find it stored already.
  await Promise.resolve();
  await Promise.all([first, write({ amount: 2 }), write({ amount: 3 }), write({ amount: 3 })]);
  expect(sent).toEqual(['create 1', 'update NEW 3']);
});

test('a record is deleted once, and a later value makes a new one', async () => {
  const { write, sent } = start('OLD');
  // After the first delete null counts as stored, so the second turn sends nothing.
  await Promise.all([write(null), write(null)]);
  await write({ amount: 1 });
  expect(sent).toEqual(['delete OLD', 'create 1']);
});

test('a create without an answer is repeated as it was before anything else is sent', async () => {
  const { write, sent, keys } = start(undefined, [networkError()]);
  await expect(write({ amount: 1 })).rejects.toThrow();
  await write({ amount: 2 });
  expect(sent).toEqual(['create 1', 'create 1', 'update NEW 2']);
  // The same key lets the server recognise the repeat, so that no second record comes of it.
  expect(keys[1]).toBe(keys[0]);
});

// A refusal settles that no record was made. In the second case the repeat of `create 1` is what
// gets refused, and the same write goes on to `create 2` without failing.
test.each([
  [[apiErrorFromResponse(422)], ['create 1', 'create 2']],
  [
    [networkError(), apiErrorFromResponse(422)],
    ['create 1', 'create 1', 'create 2'],
  ],
])('a create that was refused doesn’t stand in the way of the corrected one', async (failures, requests) => {
  const { write, sent } = start(undefined, failures);
  await expect(write({ amount: 1 })).rejects.toThrow();
  await write({ amount: 2 });
  expect(sent).toEqual(requests);
});
