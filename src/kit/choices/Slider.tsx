/*
 * Turns touches, arrow keys and accessibility actions into values between `min` and `max`. All of
 * them end in `moveTo`, which snaps the value to a step and reports it if it differs from the
 * prop. The owner keeps the value, and the thumb and the filled part are drawn from what it passes
 * back. A touch is placed by where it lies in the area, while a drag counts the distance from that
 * touch.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { arrowKeys, keepsTouch } from '@/platform/ui/controls';
import { TouchMargin } from '../buttons/TouchMargin';
import { AppText } from '../theme/AppText';
import { colors } from '../theme/tokens';

export type SliderProps = {
  value: number;
  min: number;
  max: number;
  /**
   * Counted from `min`, not from zero, and must not be 0, as `snap` divides by it.
   */
  step?: number | undefined;
  onChange: (value: number) => void;
  /** Up to three texts under the left end, the middle and the right end. */
  labels?: readonly string[] | undefined;
  accessibilityLabel?: string | undefined;
  accessibilityValueText?: string | undefined;
  testID?: string | undefined;
};

const THUMB = 26;

/** A slider over a range of numbers. */
export function Slider({
  value,
  min,
  max,
  step = 1,
  onChange,
  labels,
  accessibilityLabel,
  accessibilityValueText,
  testID,
}: SliderProps) {
  const [width, setWidth] = useState(0);
  // Where the finger came down and the value it gave. A ref keeps it through the renders that a
  // drag causes.
  const start = useRef({ pageX: 0, value });
  // The thumb's left edge can move by the width less the thumb. At least 1, because the width is 0
  // before the first layout and this is a divisor.
  const travel = Math.max(1, width - THUMB);
  // With a width of 226, a value of 25 from 0 to 100 lies at 0.25 * 200 = 50. An empty range would
  // divide by zero, so the thumb stays at the left.
  const offset = max > min ? ((value - min) / (max - min)) * travel : 0;

  // With `min` 5 and `step` 10, 17 is 1.2 steps and becomes 15. The limits come last, so `max` can
  // be reached even if it is no whole number of steps away: from 0 to 25 by 10, 25 rounds to 30
  // and is cut to 25.
  const snap = (raw: number) => {
    const stepped = Math.round((raw - min) / step) * step + min;
    // Steps such as 0.1 leave a tail behind.
    return Math.min(max, Math.max(min, Number(stepped.toFixed(6))));
  };
  const moveTo = (raw: number) => {
    const next = snap(raw);
    if (next !== value) onChange(next);
  };
  const moveBySteps = (steps: number) => moveTo(value + steps * step);

  const touch = ({ nativeEvent }: GestureResponderEvent) => {
    // Half a thumb is taken off so that the thumb's centre comes to lie under the finger.
    const touched = min + ((nativeEvent.locationX - THUMB / 2) / travel) * (max - min);
    start.current = { pageX: nativeEvent.pageX, value: snap(touched) };
    moveTo(touched);
    // On the phone, "true" keeps a scrolling parent from taking the finger over.
    return true;
  };
  // Adds to the value at the touch, not to the current one, which already contains the earlier
  // part of the same drag.
  const drag = ({ nativeEvent }: GestureResponderEvent) =>
    moveTo(start.current.value + ((nativeEvent.pageX - start.current.pageX) / travel) * (max - min));

  return (
    <View>
      <View
        accessible
        role="slider"
        aria-label={accessibilityLabel}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={accessibilityValueText}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => moveBySteps(nativeEvent.actionName === 'increment' ? 1 : -1)}
        {...arrowKeys(moveBySteps)}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={touch}
        onResponderMove={drag}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        testID={testID}
        style={[styles.area, keepsTouch]}
      >
        <View style={styles.track}>
          <View style={[styles.filled, { width: THUMB / 2 + offset }]} />
        </View>
        <View style={[styles.thumb, { left: offset }]} />
        <TouchMargin y={2} />
      </View>
      {labels ? (
        <View style={styles.labels}>
          {[0, 1, 2].map((place) => (
            <AppText key={place} variant="caption">
              {labels[place]}
            </AppText>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Track and thumb let touches through to the area. Otherwise `locationX` would count from the
 * thumb's own edge when the finger lands on it, and `touch` would compute a wrong value.
 */
const styles = StyleSheet.create({
  area: { height: 40, justifyContent: 'center' },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.hairline, pointerEvents: 'none' },
  filled: { height: '100%', backgroundColor: colors.accentPurple },
  thumb: {
    position: 'absolute',
    top: 7,
    width: THUMB,
    height: THUMB,
    borderWidth: 3,
    borderColor: colors.accentPurple,
    borderRadius: THUMB / 2,
    backgroundColor: colors.surface,
    pointerEvents: 'none',
  },
  labels: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
});
