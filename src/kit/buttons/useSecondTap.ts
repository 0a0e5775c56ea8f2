import { useRef } from 'react';

const DOUBLE_TAP_MS = 400;

/**
 * For rows that leave their list at once: the next one moves under the finger, and the second tap or flick of a pair
 * would count for that one too. `began` notes each action, `isSecond` tells whether the last one is a moment ago.
 */
export function useSecondTap() {
  const at = useRef(0);
  return {
    began: () => {
      at.current = Date.now();
    },
    /** The row is back in its place, and the next tap on it is meant. */
    failed: () => {
      at.current = 0;
    },
    isSecond: () => Math.abs(Date.now() - at.current) < DOUBLE_TAP_MS,
  };
}
