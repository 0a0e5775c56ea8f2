/*
 * Drives the guarded router and the closing of a screen through a stack in which each screen is of
 * the same route. A test presses a button twice in one go, or lets a screen wait for an answer
 * while another opens over it, and then reads the path. The imported `router` is the unguarded
 * one: it builds the stack and steps back whatever screen is in view.
 */
import { router } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { Button } from '@/kit';
import type { Address } from './address';
import { useCloseScreen } from './useCloseScreen';
import { useRouter } from './useRouter';
import { useTextParams } from './useTextParams';

const load = (ulid: number): Address => ({ pathname: '/loads/[ulid]', params: { ulid } });

/**
 * Ends the wait that began last. A new press on "Ask" or "Save" replaces it, so a test keeps one
 * wait open at a time.
 */
let answer = () => {};

/** Leads to the next of its own kind, and back. */
function Load() {
  const { push, back, backThenPush } = useRouter();
  const ulid = Number(useTextParams('ulid').ulid);
  const close = useCloseScreen();
  const after = (action: () => void) => async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    action();
  };
  return (
    <>
      <Button label="Next" onPress={() => push(load(ulid + 1))} />
      <Button label="Back" onPress={back} />
      <Button label="Instead" onPress={() => backThenPush(load(7))} />
      <Button label="Ask" onPress={after(() => push(load(9)))} />
      <Button label="Save" onPress={after(close)} />
    </>
  );
}

const open = () => renderRouter({ 'loads/[ulid]': Load }, { initialUrl: '/loads/1' });
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

/** As a busy phone hands them over: both at once. */
const pressTwice = (label: string) =>
  act(async () => {
    // Nothing is awaited between the two: the guard opens again in a microtask, so the second
    // press still finds it shut.
    press(label);
    press(label);
  });

test('a double press opens one screen, and closes one', async () => {
  const app = open();
  await pressTwice('Next');
  expect(app.getPathname()).toBe('/loads/2');
  await act(async () => router.back());
  expect(app.getPathname()).toBe('/loads/1');

  await act(async () => router.push('/loads/2'));
  await act(async () => router.push('/loads/3'));
  await pressTwice('Back');
  expect(app.getPathname()).toBe('/loads/2');
});

test.each([
  ['over the one below', ['/loads/2', '/loads/3'], '/loads/2'],
  ['in its place when nothing lies below', [], null],
] as const)('back, then open: the screen goes and one other opens, %s', async (_, opened, below) => {
  const app = open();
  for (const address of opened) await act(async () => router.push(address));
  // With 1, 2 and 3 open, 3 goes and 7 lies over 2. With 1 alone, 7 takes its place and there is
  // no way back.
  await pressTwice('Instead');
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/loads/7', below !== null]);
  if (below === null) return;
  await act(async () => router.back());
  expect(app.getPathname()).toBe(below);
});

test('an answer that comes late leaves the user where they have gone', async () => {
  const app = open();
  press('Ask');
  await act(async () => press('Next'));
  // Screen 1 is covered by now, so its push to 9 is dropped.
  await act(async () => answer());
  expect(app.getPathname()).toBe('/loads/2');
});

test('a form that is saved late goes from under what was opened meanwhile, also when a link had opened it', async () => {
  const app = open();
  await act(async () => router.push('/loads/2'));
  press('Save');
  await act(async () => press('Next'));
  // The stack is 1, 2, 3 and the one that saves is 2: it is taken out, which leaves 3 over 1.
  await act(async () => answer());
  expect(app.getPathname()).toBe('/loads/3');
  await act(async () => router.back());
  expect(app.getPathname()).toBe('/loads/1');

  // Now the first screen saves under 2. Taking it out leaves 2 alone, hence no way back.
  press('Save');
  await act(async () => press('Next'));
  await act(async () => answer());
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/loads/2', false]);
});
