import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createListeners } from '../listeners';

let reduced = false;
const listeners = createListeners();

function take(value: boolean) {
  if (value === reduced) return;
  reduced = value;
  listeners.notify();
}

AccessibilityInfo.addEventListener('reduceMotionChanged', take);
AccessibilityInfo.isReduceMotionEnabled().then(take, () => {});

/** Whether the user wants less motion. Reanimated asks only when it loads: hence `ReduceMotion.Never` in the kit. */
export const useReducedMotion = (): boolean => useSyncExternalStore(listeners.subscribe, () => reduced);

/** For `useNativeDriver`: the phone runs an animation of opacity or transform without the app's code. */
export const HAS_NATIVE_DRIVER: boolean = true;
