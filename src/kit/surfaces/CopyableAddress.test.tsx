/*
 * Checks which text a press puts on the clipboard, when the component draws nothing, and how long
 * its confirmation stays.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getStringAsync } from 'expo-clipboard';
import { CopyableAddress } from './CopyableAddress';

// Fake timers let the tests step through the confirmation's time exactly, without waiting for it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The last case starts with a blank on purpose: a text of its own is copied untrimmed.
test.each([
  [
    'the name and the filled lines',
    { name: 'Dock 4', lines: ['1 Main St', '  ', 'Dallas'] },
    'Dock 4\n1 Main St\nDallas',
  ],
  ['the lines alone', { lines: ['1 Main St', ''] }, '1 Main St'],
  [
    'its own text instead',
    { name: 'Dock 4', lines: ['1 Main St'], copyText: ' 1 Main St, Dallas' },
    ' 1 Main St, Dallas',
  ],
])('it copies %s', async (_what, props, text) => {
  render(<CopyableAddress {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Copy address' }));
  expect(await getStringAsync()).toBe(text);
});

test('it draws nothing without a name and a filled line', () => {
  render(<CopyableAddress lines={['', ' ']} />);
  expect(screen.toJSON()).toBeNull();
});

test('the confirmation stays for its full time after the last press', () => {
  render(<CopyableAddress lines={['1 Main St']} />);
  const press = () => fireEvent.press(screen.getByRole('button'));
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  // The second press comes at 1000 ms and starts the time anew: "Copied" still shows at 2599 and
  // is gone at 2600. The first press alone would have ended it at 1600.
  press();
  wait(1000);
  press();
  wait(1599);
  expect(screen.getByText('Copied')).toBeTruthy();
  wait(1);
  expect(screen.queryByText('Copied')).toBeNull();
});
