import type { ReactNode } from 'react';
import Animated, { FadeInDown, ReduceMotion } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';

export type StaggerProps = {
  /** The item's place in the order, from 0. */
  index: number;
  /** Milliseconds from one place to the next. */
  step?: number | undefined;
  children?: ReactNode;
};

/** Lets the items of a new screen rise into place one after another. */
export function Stagger({ index, step = 70, children }: StaggerProps) {
  const isReduced = useReducedMotion();
  const rise = FadeInDown.delay(index * step)
    .duration(320)
    .reduceMotion(ReduceMotion.Never);
  return <Animated.View {...(!isReduced && { entering: rise })}>{children}</Animated.View>;
}
