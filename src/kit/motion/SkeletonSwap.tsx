import type { ReactNode } from 'react';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';

const APPEAR = FadeIn.duration(150).reduceMotion(ReduceMotion.Never);

export type SkeletonSwapProps = {
  loading: boolean;
  skeleton: ReactNode;
  testID?: string | undefined;
  children?: ReactNode;
};

/** The skeleton first, then what it stood in for; each fades in. */
export function SkeletonSwap({ loading, skeleton, testID, children }: SkeletonSwapProps) {
  const isReduced = useReducedMotion();
  return (
    <Animated.View key={loading ? 'skeleton' : 'content'} {...(!isReduced && { entering: APPEAR })} testID={testID}>
      {loading ? skeleton : children}
    </Animated.View>
  );
}
