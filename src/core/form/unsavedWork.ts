import { useEffect } from 'react';

const holders = new Set<object>();

/** Whether starting the app anew would lose something. */
export const holdsUnsavedWork = (): boolean => holders.size > 0;

/** Keeps the app from starting itself anew, until the returned function is called. */
export function holdUnsavedWork(): () => void {
  const holder = {};
  holders.add(holder);
  return () => holders.delete(holder);
}

/** For forms: `isUnsaved` while something typed or chosen would be lost. */
export function useUnsavedWork(isUnsaved: boolean): void {
  useEffect(() => (isUnsaved ? holdUnsavedWork() : undefined), [isUnsaved]);
}
