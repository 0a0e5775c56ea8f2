import { useSyncExternalStore } from 'react';

let covers = 0;
const listeners = new Set<() => void>();

function change(by: 1 | -1) {
  covers += by;
  for (const listener of [...listeners]) listener();
}

/** Says that a `CoverWindow` lies over the app; returns the function that takes it away. */
export function coverApp(): () => void {
  change(1);
  return () => change(-1);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the app is locked, or covered by something else that no window may rise above. */
export const useIsCovered = (): boolean => useSyncExternalStore(subscribe, () => covers > 0);
