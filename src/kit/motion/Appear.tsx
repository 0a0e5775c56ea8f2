import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { HAS_NATIVE_DRIVER, useReducedMotion } from '@/platform/ui/motion';

type AppearProps = {
  duration: number;
  delay?: number;
  /** From how many points below its place it comes. */
  rise?: number;
  testID?: string | undefined;
  children?: ReactNode;
};

/** Fades in once, when it is first drawn; it is simply there while the system asks for less motion. */
export function Appear({ duration, delay = 0, rise = 0, testID, children }: AppearProps) {
  const isReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(isReduced ? 1 : 0));
  const [timing] = useState({ duration, delay });

  useEffect(() => {
    if (isReduced) return progress.setValue(1);
    const entrance = Animated.timing(progress, {
      ...timing,
      toValue: 1,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: HAS_NATIVE_DRIVER,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress, timing, isReduced]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  return (
    <Animated.View style={{ opacity: progress, transform: [{ translateY }] }} testID={testID}>
      {children}
    </Animated.View>
  );
}
