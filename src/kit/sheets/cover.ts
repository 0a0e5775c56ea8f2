import { useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';

let covers = 0;
const listeners = createListeners();

function change(by: 1 | -1) {
  covers += by;
  listeners.notify();
}

/** Says that a `CoverWindow` lies over the app; returns the function that takes it away. */
export function coverApp(): () => void {
  change(1);
  return () => change(-1);
}

/** Whether the app is locked, or covered by something else that no window may rise above. */
export const useIsCovered = (): boolean => useSyncExternalStore(listeners.subscribe, () => covers > 0);
