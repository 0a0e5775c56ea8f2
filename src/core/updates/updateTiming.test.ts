/*
 * Runs the updater against a fake facility, with a clock and a permission to reload that the tests
 * set by hand, so no test waits for real time. Each setUp gives a separate updater whose start is
 * at 0.
 */
import { createOtaUpdater } from './updateTiming';

const MINUTE = 60_000;

function setUp({ downloadMs = 0, available = true } = {}) {
  let time = 0;
  let free = true;
  const facility = {
    check: jest.fn(async () => available),
    fetch: jest.fn(async () => {
      // The download itself moves the clock: with 9,999 the updater sees less than its 10,000
      // since the start and reloads, with 10,000 it leaves the code pending.
      time += downloadMs;
      return true;
    }),
    reload: jest.fn(async () => {}),
  };
  const updater = createOtaUpdater(
    facility,
    () => time,
    () => free,
  );
  return {
    ...facility,
    updater,
    at: (ms: number) => {
      time = ms;
    },
    setFree: (value: boolean) => {
      free = value;
    },
  };
}

test('what is there within ten seconds of the start is run at once, later code at the next return', async () => {
  const quick = setUp({ downloadMs: 9_999 });
  await quick.updater.check();
  expect(quick.reload).toHaveBeenCalledTimes(1);

  const slow = setUp({ downloadMs: 10_000 });
  await slow.updater.check();
  expect(slow.reload).not.toHaveBeenCalled();
  await slow.updater.resumed();
  expect(slow.reload).toHaveBeenCalledTimes(1);
  // The pending code is run without another look.
  expect(slow.check).toHaveBeenCalledTimes(1);
});

test('it waits as long as something would be lost', async () => {
  const { updater, reload, setFree } = setUp();
  setFree(false);
  await updater.check();
  await updater.resumed();
  expect(reload).not.toHaveBeenCalled();
  expect(updater.isPending()).toBe(true);
  setFree(true);
  await updater.resumed();
  expect(reload).toHaveBeenCalledTimes(1);
});

test('it looks every fifteen minutes at most, one look at a time, and a failed one counts', async () => {
  const { updater, check, at } = setUp({ available: false });
  check.mockRejectedValueOnce(new Error('No connection'));
  // check marks itself as running before its first await, so the second call returns at once.
  await Promise.all([updater.check(), updater.resumed()]);
  at(15 * MINUTE - 1);
  await updater.resumed();
  expect(check).toHaveBeenCalledTimes(1);
  at(15 * MINUTE);
  await Promise.all([updater.resumed(), updater.resumed()]);
  expect(check).toHaveBeenCalledTimes(2);
});
