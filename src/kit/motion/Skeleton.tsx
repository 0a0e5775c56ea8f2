/*
 * Draws a plain block in place of loading content and lets a band of light run over it. The block
 * first learns its width from its own layout, then mounts `Sweep`, which waits a moment before it
 * mounts `MovingLight` with its endless loop. Each stage cleans up after itself, so a block that
 * goes away early leaves neither a timer nor an animation behind. With reduced motion the block
 * stays still.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HAS_NATIVE_DRIVER, useReducedMotion } from '@/platform/ui/motion';
import { colors, radius as radii } from '../theme/tokens';

/**
 * Clear at both ends, so that the band has no visible edge as it moves.
 */
const LIGHT = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.55)', 'rgba(255,255,255,0)'] as const;

type SkeletonProps = {
  width?: DimensionValue | undefined;
  height?: number | undefined;
  radius?: number | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string | undefined;
};

/** Stands in for a text or a card that is still loading. */
export function Skeleton({
  width = '100%',
  height = 16,
  radius = radii.badge,
  style,
  testID = 'skeleton',
}: SkeletonProps) {
  const isReduced = useReducedMotion();
  // 0 until the first layout: `width` may be a percentage, but the light needs its path in points.
  const [measured, setMeasured] = useState(0);
  return (
    <View
      aria-hidden
      testID={testID}
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      style={[styles.block, { width, height, borderRadius: radius }, style]}
    >
      {measured > 0 && !isReduced ? <Sweep width={measured} /> : null}
    </View>
  );
}

/** Most answers are there sooner, and a moving light would only slow down drawing them. */
const STILL_MS = 400;

function Sweep({ width }: { width: number }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), STILL_MS);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? <MovingLight width={width} /> : null;
}

/** Runs over the block from the left. */
function MovingLight({ width }: { width: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 1100,
        easing: Easing.inOut(Easing.quad),
        // Lists wait for the end of an interaction before they draw more rows.
        isInteraction: false,
        useNativeDriver: HAS_NATIVE_DRIVER,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [progress]);
  // At a width of 200 it goes from -200 through 0, where it covers the block, to 200. Both ends
  // lie outside the block, whose `overflow` hides them, so the loop's jump back isn't seen.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
      <LinearGradient colors={LIGHT} start={START} end={END} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const START = { x: 0, y: 0.5 };
const END = { x: 1, y: 0.5 };

const styles = StyleSheet.create({ block: { overflow: 'hidden', backgroundColor: colors.hairline3 } });
