import { useEffect } from 'react';
import {
  type EasingFunction,
  ReduceMotion,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';

/**
 * An animated value that starts at its first target and moves to each new one from wherever it is; at once while the
 * system asks for less motion.
 */
export function useFollowing(target: number, duration: number, easing?: EasingFunction): SharedValue<number> {
  const isReduced = useReducedMotion();
  const value = useSharedValue(target);
  useEffect(() => {
    const timing = { duration, reduceMotion: ReduceMotion.Never, ...(easing && { easing }) };
    value.set(isReduced ? target : withTiming(target, timing));
  }, [value, target, duration, easing, isReduced]);
  return value;
}
