import { useRef } from 'react';

/**
 * Runs `action`, and ignores every further call until the promise that it returned is settled. A flag in the state
 * would come too late for the second tap of a quick pair.
 */
export function useOneAtATime<Given extends unknown[]>(
  action: (...given: Given) => unknown,
): (...given: Given) => void {
  const isRunning = useRef(false);
  return (...given) => {
    if (isRunning.current) return;
    const outcome = action(...given);
    if (!(outcome instanceof Promise)) return;
    isRunning.current = true;
    void outcome.finally(() => {
      isRunning.current = false;
    });
  };
}
