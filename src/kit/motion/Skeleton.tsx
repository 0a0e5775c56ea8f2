import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';
import { colors, radius as radii } from '../theme/tokens';

const LIGHT = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.55)', 'rgba(255,255,255,0)'] as const;

export type SkeletonProps = {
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
  const [isMeasured, setIsMeasured] = useState(false);
  return (
    <View
      aria-hidden
      testID={testID}
      onLayout={({ nativeEvent }) => setIsMeasured(nativeEvent.layout.width > 0)}
      style={[styles.block, { width, height, borderRadius: radius }, style]}
    >
      {isMeasured && !isReduced ? <Sweep /> : null}
    </View>
  );
}

const SWEEP = {
  animationName: { from: { transform: [{ translateX: '-100%' }] }, to: { transform: [{ translateX: '100%' }] } },
  animationDuration: '1100ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: cubicBezier(0.455, 0.03, 0.515, 0.955),
} as const;

/** The light that runs over the block from the left. */
function Sweep() {
  return (
    <Animated.View style={[StyleSheet.absoluteFill, SWEEP]}>
      <LinearGradient colors={LIGHT} start={START} end={END} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const START = { x: 0, y: 0.5 };
const END = { x: 1, y: 0.5 };

const styles = StyleSheet.create({ block: { overflow: 'hidden', backgroundColor: colors.hairline3 } });
