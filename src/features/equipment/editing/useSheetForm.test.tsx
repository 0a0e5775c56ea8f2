/*
 * Plays scripts of user steps and server answers against `useSheetForm`, then checks how many
 * saves went out, which fields carry an error and whether discarding is offered. `openSheet`
 * renders the hook with a `save` that stays pending until a step settles it by number, so a row
 * can place a second change before the first answer. `play` runs one step at a time, because each
 * step has to see the state that the one before it left.
 */
import { act, renderHook } from '@testing-library/react-native';
import { apiErrorFromResponse, networkError } from '@/core/api/errors';
import { useSheetForm } from './useSheetForm';

const WRONG = 'The last day must not be before the first.';
const refusal = () => apiErrorFromResponse(422, { errors: { to: [WRONG] } });
const lost = () => Object.assign(networkError(), { isWrite: true });

/** A sheet for two days, whose saves are answered by the test. */
function openSheet() {
  // One settling function for each save, in sending order: "refuse 2" uses index 1, and the length
  // is the number of saves sent.
  const answers: ((failure?: Error) => void)[] = [];
  const save = () =>
    new Promise<void>((resolve, reject) =>
      answers.push((failure) => {
        if (failure) reject(failure);
        else resolve();
      }),
    );
  const { result } = renderHook(() =>
    useSheetForm({
      title: 'Registration',
      initial: { amount: '100', from: '2026-01-01', to: '2026-12-31' },
      // '250' passes, while 'a lot' becomes `NaN` and puts the blame on `amount`.
      check: ({ amount }) => (Number.isNaN(Number(amount)) ? { amount: 'No amount' } : undefined),
      save,
      onClosed: () => {},
    }),
  );
  // Each step reads `result.current` when it runs. A `commit` kept from an earlier render would
  // still see that render's values and errors.
  const steps = {
    pick: () => result.current.commit({ to: '2027-12-31' }),
    leave: () => result.current.commit(),
    done: () => result.current.submit(),
    type: () => result.current.set({ amount: '250' }),
    typo: () => result.current.set({ amount: 'a lot' }),
  };
  async function play(step: string) {
    const [name = '', number] = step.split(' ');
    const answer = answers[Number(number) - 1];
    // The async `act` lets the handlers of a settled promise and their state updates finish before
    // the next step.
    await act(async () => {
      if (name in steps) steps[name as keyof typeof steps]();
      else answer?.({ accept: undefined, refuse: refusal(), lose: lost() }[name]);
    });
  }
  return { result, play, sent: () => answers.length };
}

test.each<[string, saves: number, errors: string[]]>([
  ['pick, refuse 1, pick', 2, ['to']],
  ['pick, refuse 1, pick, accept 2', 2, []],
  ['pick, lose 1, pick, accept 2', 2, []],
  // On a slow line the next one waits behind the first.
  ['pick, pick, refuse 1', 2, ['to']],
  ['pick, pick, refuse 1, accept 2', 2, []],
  ['pick, pick, accept 1, refuse 2', 2, ['to']],
  ['pick, done, accept 1, refuse 2, pick, accept 3', 3, []],
  ['pick, done, accept 1, lose 2, pick, accept 3', 3, []],
  // Whoever leaves a field after a failure may be on the way to "Discard", unless that isn't there.
  ['pick, refuse 1, type, leave', 1, ['to']],
  ['pick, refuse 1, pick, type, leave, accept 2, accept 3', 3, []],
  ['pick, refuse 1, pick, accept 2, leave', 3, []],
  // What the form itself finds wrong isn't sent, and stays when an earlier save succeeds.
  ['typo, pick', 0, []],
  ['pick, typo, done, accept 1, pick', 1, ['amount']],
  ['pick, typo, done, type, leave, accept 1, accept 2', 2, []],
])('what a sheet with two days sends and blames after: %s', async (steps, saves, errors) => {
  const { result, play, sent } = openSheet();
  for (const step of steps.split(', ')) await play(step);
  // Each digit in a script stands for one answered save, so numbers must stay below 10. "pick,
  // pick, refuse 1" sends two and answers one: `to` is blamed, yet discarding isn't offered while
  // the second is open.
  const isUnderWay = sent() > (steps.match(/\d/g)?.length ?? 0);
  const { errors: shown, sheet } = result.current;
  const blamed = Object.entries(shown).flatMap(([name, text]) => (text ? [name] : []));
  expect([sent(), blamed, sheet.onDiscard !== undefined]).toEqual([saves, errors, errors.length > 0 && !isUnderWay]);
});
