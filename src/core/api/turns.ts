import { whenOver, whileSignedIn } from './signIn';

/** For each key, a promise that resolves when the last work in its line is over. */
const turns = new Map<string, Promise<void>>();

const settled = (work: Promise<unknown>): Promise<void> =>
  work.then(
    () => {},
    () => {},
  );

/**
 * For requests that must not overtake each other: each begins when the one before it under the same key is over, and at
 * once when there is none. What waits for its turn ends with its sign-in, unless it is work that outlives one.
 */
export function inTurn<Outcome>(
  key: string,
  work: () => Promise<Outcome>,
  { outlivesSignIn = false }: { outlivesSignIn?: boolean } = {},
): Promise<Outcome> {
  const before = turns.get(key);
  const running = before ? (outlivesSignIn ? before : whileSignedIn(before)).then(work) : work();
  const turn = (outlivesSignIn ? settled(running) : whenOver(running)).then(() => {
    if (turns.get(key) === turn) turns.delete(key);
  });
  turns.set(key, turn);
  return running;
}

/** Whether something under this key runs or waits. */
export const isUnderWay = (key: string): boolean => turns.has(key);
