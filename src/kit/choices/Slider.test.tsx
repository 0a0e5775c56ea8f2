/*
 * Drives the slider through its raw responder, layout and accessibility events, since there is no
 * real layout or finger in a test. `Owner` plays the parent that keeps the value, `show` mounts it
 * and gives it a width, and `at` builds the touches. The expectations are the lists of values
 * reported, so a needless repeat fails as well.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Slider, type SliderProps } from './Slider';

const TRAVEL = 200;

type OwnerProps = Partial<SliderProps> & { onChange: (value: number) => void };

/**
 * The slider compares each new value with its prop, so the value has to come back to it as in an
 * app; with a fixed one, repeats would not be noticed.
 */
function Owner({ value: first = 0, onChange, ...props }: OwnerProps) {
  const [value, setValue] = useState(first);
  const change = (next: number) => {
    onChange(next);
    setValue(next);
  };
  return <Slider min={0} max={100} accessibilityLabel="Miles" {...props} value={value} onChange={change} />;
}

function show(props: Partial<SliderProps>) {
  const onChange = jest.fn();
  render(<Owner {...props} onChange={onChange} />);
  // The 26 is the thumb's width, which leaves exactly `TRAVEL` to move in: 2 points for each step
  // from 0 to 100.
  fireEvent(slider(), 'layout', { nativeEvent: { layout: { width: TRAVEL + 26 } } });
  return onChange;
}

const slider = () => screen.getByLabelText('Miles');
/**
 * `x` is where the thumb's centre would be, counted from its place at the left end, hence the half
 * thumb of 13. `pageX` starts elsewhere, so that mixing up the two would show.
 */
const at = (x: number, pageX = 1000 + x) => ({ nativeEvent: { locationX: x + 13, pageX } });
const step = (actionName: string) => fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName } });

test('it jumps to the finger, follows it and stops at the ends', () => {
  const onChange = show({ value: 10 });
  fireEvent(slider(), 'responderGrant', at(100));
  // What the finger lies on now counts for nothing, only how far it went.
  fireEvent(slider(), 'responderMove', at(0, 1120));
  fireEvent(slider(), 'responderMove', at(0, 1120.4));
  fireEvent(slider(), 'responderMove', at(0, 5000));
  fireEvent(slider(), 'responderGrant', at(-13));
  // 100 of 200 points give 50, and 20 more give 60. The move to 1120.4 means 60.2, which snaps to
  // 60 again and isn't reported.
  expect(onChange.mock.calls.flat()).toEqual([50, 60, 100, 0]);
});

test('it keeps the touch that a scrolling parent asks for', () => {
  show({});
  const { onResponderGrant, onResponderTerminationRequest } = slider().props;
  expect(onResponderTerminationRequest()).toBe(false);
  expect(onResponderGrant(at(0))).toBe(true);
});

test('steps leave no tail, and none leads beyond an end', () => {
  const onChange = show({ value: 0.2, max: 1, step: 0.1 });
  step('increment');
  step('decrement');
  expect(onChange.mock.calls.flat()).toEqual([0.3, 0.2]);

  const onChangeAtEnd = show({ value: 100 });
  step('increment');
  expect(onChangeAtEnd).not.toHaveBeenCalled();

  // `screen` follows the latest render, so `slider()` now finds this one.
  const onChangeOfNothing = show({ value: 5, min: 5, max: 5 });
  fireEvent(slider(), 'responderGrant', at(150));
  expect(onChangeOfNothing).not.toHaveBeenCalled();
});
