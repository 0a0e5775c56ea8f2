/*
 * Draws a horizontal bar whose fill springs to each new percentage. A single animated value lasts
 * as long as the component: the effect moves it, and an interpolation turns it into the scale that
 * is drawn.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { HAS_NATIVE_DRIVER, useReducedMotion } from '@/platform/ui/motion';

type GoalBarProps = {
  /** From 0 to 100. */
  fill: number;
  color: string;
  trackColor: string;
};

/** The fill is scaled, not resized, so that the phone moves it without the app's code. */
export function GoalBar({ fill, color, trackColor }: GoalBarProps) {
  const isReduced = useReducedMotion();
  // Starts at the first fill, so the bar does not grow from zero when it appears.
  const [shown] = useState(() => new Animated.Value(fill));
  useEffect(() => {
    if (isReduced) return shown.setValue(fill);
    const spring = Animated.spring(shown, {
      toValue: fill,
      damping: 18,
      stiffness: 120,
      isInteraction: false,
      useNativeDriver: HAS_NATIVE_DRIVER,
    });
    spring.start();
    // Stops the running spring before a new target or an unmount.
    return () => spring.stop();
  }, [shown, fill, isReduced]);

  // The spring can swing past its target; clamping keeps the scale within 0 to 1, so 50 gives 0.5
  // and 103 gives 1.
  const scaleX = shown.interpolate({ inputRange: [0, 100], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <View aria-hidden style={[styles.track, { backgroundColor: trackColor }]}>
      <Animated.View style={[styles.fill, { backgroundColor: color, transform: [{ scaleX }] }]} testID="goal-fill" />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  fill: { flex: 1, borderRadius: 4, transformOrigin: 'left' },
});
