import { useLayoutEffect, useRef } from 'react';
import { ReduceMotion, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';

/**
 * A progress from 0 to 1 that a chart is drawn by. It runs again whenever one of the chart's values changes, and
 * stands at 1 while the system asks for less motion.
 */
export function useEntrance(values: readonly number[], duration: number): SharedValue<number> {
  const isReduced = useReducedMotion();
  const progress = useSharedValue(isReduced ? 1 : 0);
  const lastRun = useRef('');
  const run = `${isReduced} ${values}`;
  // Before the new values are painted: at full height they would flash.
  useLayoutEffect(() => {
    if (run === lastRun.current) return;
    lastRun.current = run;
    progress.set(isReduced ? 1 : 0);
    if (!isReduced) progress.set(withTiming(1, { duration, reduceMotion: ReduceMotion.Never }));
  }, [run, isReduced, progress, duration]);
  return progress;
}

/** How far the part that starts `delay` into the entrance has come; all parts finish together. */
export function partProgress(progress: number, delay: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (progress - delay) / Math.max(0.0001, 1 - delay)));
}
