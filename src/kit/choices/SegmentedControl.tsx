/*
 * Shows options as tabs over a sliding thumb. The row's measured width gives the width of a tab,
 * and from that and the selected index comes the thumb's offset, which `Thumb` springs to. The
 * choice itself stays with the owner: a press on another tab reports its value, and the thumb
 * moves when `value` changes.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { haptic } from '@/platform/device/haptics';
import { useReducedMotion } from '@/platform/ui/motion';
import { TouchMargin } from '../buttons/TouchMargin';
import { AppText } from '../theme/AppText';
import { wholeLongWord } from '../theme/fitting';
import { font } from '../theme/fonts';
import { colors, shadows } from '../theme/tokens';
import type { ChoiceProps } from './choices';

type SegmentedControlProps<Value extends string> = ChoiceProps<Value> & {
  /** What the control lies on. */
  surface?: 'onDark' | 'onLight' | undefined;
};

const GAP = 4;
/**
 * Reanimated's own handling of reduced motion is turned off here, because `Thumb` asks for the
 * setting itself and then sets the offset without a spring. The clamping keeps the thumb from
 * shooting past its tab.
 */
const SPRING = { damping: 20, stiffness: 200, mass: 0.7, overshootClamping: true, reduceMotion: ReduceMotion.Never };

/** Tabs of equal width, with a thumb that springs to the chosen one. */
export function SegmentedControl<Value extends string>({
  options,
  value,
  onChange,
  surface = 'onDark',
  style,
}: SegmentedControlProps<Value>) {
  // Zero until the first layout. The thumb is hidden as long, since the width computed from it
  // would be negative: -2 with two options.
  const [rowWidth, setRowWidth] = useState(0);
  // `findIndex` gives -1 for a value that no option has; the first tab then counts as selected.
  const selected = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  );
  // A row of 308 with three options has two gaps, so each tab is (308 - 8) / 3 = 100 wide, and the
  // third one starts at 2 * (100 + 4) = 208. This holds only while `GAP` is also the gap in the
  // row's style.
  const width = (rowWidth - GAP * (options.length - 1)) / options.length;

  // The selected tab neither vibrates nor reports, so `onChange` hears of real changes only.
  const choose = (index: number, chosen: Value) => {
    if (index === selected) return;
    haptic('selection');
    onChange(chosen);
  };

  return (
    <View style={[styles.track, styles[surface], style]}>
      <View role="tablist" style={styles.row} onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}>
        <Thumb offset={selected * (width + GAP)} width={width} isMeasured={rowWidth > 0} />
        {options.map((option, index) => (
          <Pressable
            key={option.value}
            role="tab"
            aria-selected={index === selected}
            onPress={() => choose(index, option.value)}
            style={styles.segment}
          >
            <AppText
              color={index === selected ? colors.inkAlt : UNSELECTED[surface]}
              {...wholeLongWord(option.label)}
              style={styles.label}
            >
              {option.label}
            </AppText>
            <TouchMargin y={GAP} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

type ThumbProps = { offset: number; width: number; isMeasured: boolean };

/**
 * Holds its place in a shared value, so that the spring moves it without a React render for each
 * frame. It has to be the row's first child to lie beneath the labels.
 */
function Thumb({ offset, width, isMeasured }: ThumbProps) {
  const isReduced = useReducedMotion();
  const x = useSharedValue(offset);
  useEffect(() => {
    x.set(isReduced || !isMeasured ? offset : withSpring(offset, SPRING));
  }, [x, offset, isReduced, isMeasured]);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return <Animated.View style={[styles.thumb, isMeasured ? { width } : styles.hidden, place]} />;
}

const UNSELECTED = { onDark: 'rgba(255,255,255,0.8)', onLight: colors.muted };

const styles = StyleSheet.create({
  track: { padding: 4, borderRadius: 15 },
  onDark: { backgroundColor: 'rgba(255,255,255,0.14)' },
  onLight: { backgroundColor: colors.chipBg },
  row: { flexDirection: 'row', gap: GAP },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 11, borderRadius: 12 },
  label: { ...font.bold, fontSize: 13.5, textAlign: 'center' },
  thumb: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: 12,
    backgroundColor: colors.surface,
    ...shadows.list,
  },
  hidden: { opacity: 0 },
});
