import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { GestureHandlerRootView, type PanGesture, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SwipeToConfirm, type SwipeToConfirmProps } from './SwipeToConfirm';

const RUNWAY = 300;

function show(props: Partial<SwipeToConfirmProps> = {}) {
  const onConfirm = jest.fn();
  render(
    <GestureHandlerRootView>
      <SwipeToConfirm label="Slide to arrive" onConfirm={onConfirm} testID="arrive" {...props} />
    </GestureHandlerRootView>,
  );
  fireEvent(screen.getByTestId('arrive'), 'layout', { nativeEvent: { layout: { width: RUNWAY + 54 } } });
  return onConfirm;
}

const swipe = (share: number, end: State = State.END) =>
  act(async () =>
    fireGestureHandler<PanGesture>(getByGestureTestId('arrive-pan'), [
      { state: State.BEGAN, absoluteX: 0 },
      { state: State.ACTIVE, absoluteX: 20 },
      { absoluteX: share * RUNWAY },
      { state: end, absoluteX: share * RUNWAY },
    ]),
  );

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

test('assistive technology confirms with one action, unless the control is off', () => {
  const activate = () =>
    fireEvent(screen.getByRole('button', { name: 'Slide to arrive' }), 'accessibilityAction', {
      nativeEvent: { actionName: 'activate' },
    });
  const onConfirm = show();
  activate();
  expect(onConfirm).toHaveBeenCalledTimes(1);
  const onConfirmOff = show({ disabled: true });
  activate();
  expect(onConfirmOff).not.toHaveBeenCalled();
});

test('with less motion one tap confirms', () => {
  const heard = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const setReduced = (isReduced: boolean) =>
    act(() => {
      for (const [, listener] of heard) listener(isReduced as never);
    });
  const onConfirm = show();
  fireEvent.press(screen.getByTestId('arrive'));
  expect(onConfirm).not.toHaveBeenCalled();
  setReduced(true);
  fireEvent.press(screen.getByTestId('arrive'));
  expect(onConfirm).toHaveBeenCalledTimes(1);
  setReduced(false);
});
