/*
 * Checks when queued work starts, using a shared log and promises that the test itself settles, so
 * that each assertion falls at a known point of the line. A token is set before each test, because
 * waiting work goes on only under the token it was queued with.
 */
import { clearAuthStorage, setToken } from './credentials';
import { inTurn, isUnderWay } from './turns';

const settle = () => new Promise(setImmediate);
const KEY = 'broker 7';

let log: string[] = [];
beforeEach(async () => {
  log = [];
  await setToken('token-1');
});
afterEach(clearAuthStorage);

/** Notes its beginning, and ends when the returned function is called. */
function work(name: string) {
  // Replaced only once `run` is called; until then there is no promise to settle.
  let end = (_failure?: Error) => {};
  const run = () => {
    log.push(name);
    return new Promise<void>((resolve, reject) => {
      end = (failure) => (failure ? reject(failure) : resolve());
    });
  };
  return { run, end: (failure?: Error) => end(failure) };
}

test('work under one key begins at once or after the one before it, whatever became of that', async () => {
  const [first, second] = [work('first'), work('second')];
  const failed = inTurn(KEY, first.run).catch(() => log.push('failed'));
  void inTurn(KEY, second.run);
  void inTurn('broker 8', work('other').run);
  expect(log).toEqual(['first', 'other']);
  // A failure frees the turn just as a success does, so 'second' still starts.
  first.end(new Error());
  await failed;
  await settle();
  expect(log).toEqual(['first', 'other', 'failed', 'second']);
  expect(isUnderWay(KEY)).toBe(true);
  second.end();
  await settle();
  expect(isUnderWay(KEY)).toBe(false);
});

test('a sign-out ends what waits, but for work that outlives it, and holds nobody up after it', async () => {
  const never = work('never over');
  void inTurn(KEY, never.run);
  void inTurn(KEY, work('waiting').run);
  void inTurn(KEY, async () => log.push('clean up'), { outlivesSignIn: true });
  // The new token releases the turn of 'never over', while the promise that 'waiting' hangs on
  // never settles.
  await setToken('token-2');
  void inTurn(KEY, work('next driver').run);
  await settle();
  expect(log).toEqual(['never over', 'clean up', 'next driver']);
});
