/*
 * Checks that a button which comes in the place of another stays disabled until its 1000th
 * millisecond, whether a press brings it or the form opens with it. `Form` notes in `offs` what
 * the hook returned at each render of its last step, and fake timers stop at 999 ms before the
 * last one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from './Button';
import { useFirstSecond } from './useFirstSecond';

const send = jest.fn();
const offs: boolean[] = [];

/** Two steps, whose buttons stand in the same place. */
function Form({ opensAtEnd = false }) {
  const [isAtEnd, setIsAtEnd] = useState(opensAtEnd);
  const isNew = useFirstSecond(isAtEnd);
  if (isAtEnd) offs.push(isNew);
  return (
    <>
      <Button label="Back" onPress={() => setIsAtEnd(false)} />
      {isAtEnd ? (
        <Button label="Send" onPress={send} disabled={isNew} />
      ) : (
        <Button label="Next" onPress={() => setIsAtEnd(true)} />
      )}
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  send.mockClear();
  offs.length = 0;
});

test.each([
  ['after "Next"', false],
  ['in a form that opens at its end', true],
])('what sends is off for a second from its first frame on, %s', (_when, opensAtEnd) => {
  render(<Form opensAtEnd={opensAtEnd} />);
  // The second round comes after "Back", so it passes only if leaving the step has reset the hook.
  for (const _time of ['first', 'again']) {
    if (screen.queryByText('Next')) press('Next');
    act(() => jest.advanceTimersByTime(999));
    expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
    press('Send');
    expect(send).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1));
    // One render off and one on: a first frame with the button enabled would add a `false` in
    // front.
    expect(offs).toEqual([true, false]);
    press('Send');
    expect(send).toHaveBeenCalledTimes(1);
    press('Back');
    send.mockClear();
    offs.length = 0;
  }
});
