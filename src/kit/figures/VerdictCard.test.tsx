/*
 * Takes one card through a row of verdicts and checks after each which haptic feedback was given,
 * then the tint and the spoken amount.
 */
import { act, render, screen } from '@testing-library/react-native';
import { NotificationFeedbackType, notificationAsync } from 'expo-haptics';
import { getAnimatedStyle } from 'react-native-reanimated';
import { type Verdict, VerdictCard } from './VerdictCard';

// Only the call is replaced: the feedback types stay the real ones, to compare with.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(() => Promise.resolve()),
}));

// Lets the test move the animations on by itself.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const card = (verdict: Verdict) => (
  <VerdictCard verdict={verdict} netCents={123400} verdictLabel={verdict} netLabel="Net" testID="load" />
);

test('a verdict that turns good or bad is stamped on; any other only changes the tint', () => {
  const { rerender } = render(card('skip'));
  // Taking the calls out empties the list, so each reading holds only what came since the last.
  const felt = () =>
    jest
      .mocked(notificationAsync)
      .mock.calls.splice(0)
      .map(([kind]) => kind);
  // A second is more than the 300 ms of the tint, so the colour checked below is the final one.
  const turnTo = (verdict: Verdict) => {
    rerender(card(verdict));
    act(() => jest.advanceTimersByTime(1000));
    return felt();
  };
  // The first verdict is shown without being felt.
  expect(felt()).toEqual([]);
  expect(turnTo('marginal')).toEqual([]);
  expect(turnTo('take_it')).toEqual([NotificationFeedbackType.Success]);
  expect(getAnimatedStyle(screen.getByTestId('load')).backgroundColor).toBe('rgba(230, 247, 238, 1)');
  expect(turnTo('take_it')).toEqual([]);
  expect(turnTo('neutral')).toEqual([]);
  expect(turnTo('skip')).toEqual([NotificationFeedbackType.Warning]);
  expect(screen.getByTestId('load-net')).toHaveProp('accessibilityLabel', '$1,234.00');
});
