/*
 * Steps a fake clock through the count of an amount, frame by frame, and compares the texts that
 * show on the way. The helpers find the amount by its testID, and the fake timers must be in place
 * before a render, which beforeEach sees to.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AnimatedAmount } from './AnimatedAmount';

const frame = () => act(() => jest.advanceTimersByTime(16));
const shown = (): string => screen.getByTestId('net').props.children;

/** Every text that shows until the amount stands still. */
function count(): string[] {
  const texts = [shown()];
  // 40 frames of 16 ms are 640 ms, twice the 320 ms that a count takes. Repeats are dropped, so an
  // amount that stands still gives a single text.
  for (let frames = 0; frames < 40; frames++) {
    frame();
    if (shown() !== texts.at(-1)) texts.push(shown());
  }
  return texts;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a first amount shows at once, a new one counts up from it', () => {
  const { rerender } = render(<AnimatedAmount cents={5000} testID="net" />);
  expect(count()).toEqual(['$50.00']);
  rerender(<AnimatedAmount cents={123456} testID="net" />);
  expect(screen.getByLabelText('$1,234.56')).toBe(screen.getByTestId('net'));
  const texts = count();
  expect(texts.length).toBeGreaterThan(5);
  expect(texts.at(-1)).toBe('$1,234.56');
  // React draws the text: one that an animation writes past React can fall back to an earlier one.
  expect(screen.getByText('$1,234.56')).toBeTruthy();
});

test('another amount in mid-count goes on from what shows', () => {
  const { rerender } = render(<AnimatedAmount cents={0} testID="net" />);
  rerender(<AnimatedAmount cents={100000} testID="net" />);
  // Five frames are 80 ms, a quarter of the count, so the amount is still between its two ends.
  for (let frames = 0; frames < 5; frames++) frame();
  const middle = shown();
  rerender(<AnimatedAmount cents={0} testID="net" />);
  const texts = count();
  expect(texts[0]).toBe(middle);
  expect(middle).not.toBe('$0.00');
  expect(texts.at(-1)).toBe('$0.00');
});

test('zero has no minus sign on the way from a loss to a profit', () => {
  const { rerender } = render(<AnimatedAmount cents={-5} testID="net" />);
  expect(shown()).toBe('-$0.05');
  rerender(<AnimatedAmount cents={5} testID="net" />);
  // On the way from -5 to 5 a value such as -0.3 rounds to negative zero, which a number format
  // can write with a minus sign.
  const texts = count();
  expect(texts).toContain('$0.00');
  expect(texts).not.toContain('-$0.00');
});

test('it jumps when the system asks for less motion', () => {
  // This is the mock's own list of calls and not a copy, so it also holds the listeners that the
  // render below adds.
  const heard = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const setReduced = (isReduced: boolean) =>
    act(() => heard.forEach(([, listener]) => void listener(isReduced as never)));
  const { rerender } = render(<AnimatedAmount cents={0} testID="net" />);
  setReduced(true);
  rerender(<AnimatedAmount cents={7500} testID="net" />);
  expect(count()).toEqual(['$75.00']);
  setReduced(false);
});
