/*
 * Checks that a button cannot send twice while an answer is pending, and that a loading one is
 * off.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';

test('a button that sends is deaf until the answer', async () => {
  // Each call leaves its resolve function here, so the test decides when the answer comes.
  const answers: (() => void)[] = [];
  const send = jest.fn(() => new Promise<void>((resolve) => answers.push(resolve)));
  render(<Button label="Send" onPress={send} />);
  const button = screen.getByRole('button', { name: 'Send' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(send).toHaveBeenCalledTimes(1);
  // Inside act, what follows from the answer is done before the next press.
  await act(async () => answers[0]?.());
  fireEvent.press(button);
  expect(send).toHaveBeenCalledTimes(2);
});

test('a loading button shows its spinner alone and keeps its name', () => {
  const send = jest.fn();
  render(<Button label="Send" onPress={send} loading />);
  const button = screen.getByRole('button', { name: 'Send', busy: true, disabled: true });
  fireEvent.press(button);
  expect(send).not.toHaveBeenCalled();
  expect(screen.queryByText('Send')).toBeNull();
});
