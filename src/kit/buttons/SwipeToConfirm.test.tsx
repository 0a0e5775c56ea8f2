/*
 * Checks when the swipe control confirms, by swipe, tap or screen reader action, and when it must
 * stay still. Time is faked, so the seconds of rest are stepped through by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { GestureHandlerRootView, type PanGesture, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SwipeToConfirm, type SwipeToConfirmProps } from './SwipeToConfirm';

/**
 * How far the thumb can travel; swipes are given as shares of it.
 */
const RUNWAY = 300;

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const drawn = (props: Partial<SwipeToConfirmProps>) => (
  <GestureHandlerRootView>
    <SwipeToConfirm label="Slide to arrive" onConfirm={() => {}} testID="arrive" {...props} />
  </GestureHandlerRootView>
);

function show(props: Partial<SwipeToConfirmProps> = {}) {
  const onConfirm = jest.fn();
  render(drawn({ onConfirm, ...props }));
  // The control takes the thumb and two insets off its width: 354 − 46 − 2 × 4 = 300. Without a
  // layout event its runway would stay at 1, and the slightest move would be far enough.
  fireEvent(screen.getByTestId('arrive'), 'layout', { nativeEvent: { layout: { width: RUNWAY + 54 } } });
  return onConfirm;
}

const swipe = (share: number, end: State = State.END) =>
  act(async () => {
    fireGestureHandler<PanGesture>(getByGestureTestId('arrive-pan'), [
      { state: State.BEGAN, absoluteX: 0 },
      { state: State.ACTIVE, absoluteX: 20 },
      { absoluteX: share * RUNWAY },
      { state: end, absoluteX: share * RUNWAY },
    ]);
    // Lets the confirmation that the gesture has scheduled run before anything is checked.
    await jest.advanceTimersByTimeAsync(0);
  });

// The mark lies at 0.82 × 300 = 246 points, so 0.81 stops short at 243. A share of 1.5 is clamped
// to 300, and a cancelled swipe springs back even from the end.
test.each([
  ['short of the mark', 0.81, State.END, 0],
  ['at the mark', 0.82, State.END, 1],
  ['beyond the end', 1.5, State.END, 1],
  ['that the system cancels', 1, State.CANCELLED, 0],
])('a swipe %s', async (_how, share, end, times) => {
  const onConfirm = show();
  await swipe(share, end);
  expect(onConfirm).toHaveBeenCalledTimes(times);
});

test('a swipe confirms nothing but what it began with', async () => {
  const onConfirm = show();
  // Looked up anew each time, because every render builds a new gesture.
  const drag = () => getByGestureTestId('arrive-pan') as PanGesture;
  const at = (share: number) => ({ absoluteX: share * RUNWAY }) as never;
  act(() => drag().handlers.onBegin?.(at(0)));
  // The label changes under the finger: the swipe began with «Slide to arrive», so its end no
  // longer matches and must not confirm.
  await act(async () => screen.rerender(drawn({ label: 'Slide to deliver', onConfirm })));
  await act(async () => {
    drag().handlers.onUpdate?.(at(1));
    drag().handlers.onEnd?.(at(1), true);
    await jest.advanceTimersByTimeAsync(0);
  });
  expect(onConfirm).not.toHaveBeenCalled();
});

const bar = () => screen.getByRole('button', { name: 'Slide to arrive' });
const activate = () => fireEvent(bar(), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });

const setReduced = (isReduced: boolean) =>
  act(() => {
    // Calls the listeners by hand, as the mock has recorded them.
    for (const [, listener] of jest.mocked(AccessibilityInfo.addEventListener).mock.calls) {
      listener(isReduced as never);
    }
  });

test('assistive technology confirms with one action, unless the control is off', () => {
  const onConfirm = show();
  activate();
  expect(onConfirm).toHaveBeenCalledTimes(1);
  const onConfirmOff = show({ disabled: true });
  activate();
  expect(onConfirmOff).not.toHaveBeenCalled();
});

test('with less motion one tap confirms, but not the second one of a pair that began elsewhere', async () => {
  const onConfirm = show();
  fireEvent.press(bar());
  expect(onConfirm).not.toHaveBeenCalled();
  // Switching to less motion starts the second in which taps don't count.
  setReduced(true);
  expect(bar()).toBeDisabled();
  fireEvent.press(bar());
  expect(onConfirm).not.toHaveBeenCalled();
  await pass(1000);
  fireEvent.press(bar());
  expect(onConfirm).toHaveBeenCalledTimes(1);
  setReduced(false);
});

test.each([
  ['swipe', false, () => swipe(1)],
  ['tap', true, async () => void fireEvent.press(bar())],
  ['action of a screen reader', false, async () => void activate()],
])('after a %s the next step’s bar is off for a second', async (_what, isReduced, confirm) => {
  setReduced(isReduced);
  const onConfirm = show();
  await pass(1000);
  // Each round tries three times, at 0, 0 and 990 ms, and only the first counts. At 1000 ms the
  // bar is on again, and the second round shows that it rests after every confirmation.
  for (const times of [1, 2]) {
    await confirm();
    expect(bar()).toBeDisabled();
    await confirm();
    await pass(990);
    await confirm();
    expect(onConfirm).toHaveBeenCalledTimes(times);
    await pass(10);
    expect(bar()).toBeEnabled();
  }
  setReduced(false);
});
