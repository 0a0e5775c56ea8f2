/*
 * Keeps the system's wish for less motion in one module variable, filled by a first question and
 * then by change events. Components follow it through `useReducedMotion`.
 */
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let reduced = false;
const listeners = new Set<() => void>();

function take(value: boolean) {
  // The first answer often only confirms the default, and then nobody needs to render again.
  if (value === reduced) return;
  reduced = value;
  for (const listener of [...listeners]) listener();
}

AccessibilityInfo.addEventListener('reduceMotionChanged', take);
AccessibilityInfo.isReduceMotionEnabled().then(take, () => {});

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the user asked the system for less motion. */
export const isReducedMotion = (): boolean => reduced;

export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, isReducedMotion);
