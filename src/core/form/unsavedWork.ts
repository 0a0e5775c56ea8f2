import { QueryClientContext } from '@tanstack/react-query';
import { useContext, useEffect, useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';

/** What is held, each with its screen, which is known by its own door to the cache (`doorTo`); null without one. */
const holders = new Map<object, unknown>();
const changes = createListeners();

/** Whether starting the app anew would lose something. */
export const holdsUnsavedWork = (): boolean => holders.size > 0;

/** Whether something would be lost with the open screens. */
export const holdsTyping = (): boolean => [...holders.values()].some(Boolean);

/** Whether something would be lost with this screen. */
export const isHeldBy = (screen: unknown): boolean => [...holders.values()].includes(screen);

/** Calls `then` once `isHeld` has an end. */
export function whenLetGo(isHeld: () => boolean, then: () => void): void {
  const stopListening = changes.subscribe(() => {
    if (isHeld()) return;
    stopListening();
    then();
  });
}

/** Keeps the app from starting itself anew, until the returned function is called. */
export function holdUnsavedWork(screen: unknown = null): () => void {
  const holder = {};
  holders.set(holder, screen);
  changes.notify();
  return () => {
    holders.delete(holder);
    changes.notify();
  };
}

/**
 * For forms: `isUnsaved` while something typed or chosen would be lost. It protects its own screen as well, and no other.
 * A sheet counts to the screen that draws it; a row of a list is gone when it is scrolled away, so its list's screen says it.
 */
export function useUnsavedWork(isUnsaved: boolean): void {
  const screen = useContext(QueryClientContext);
  useEffect(() => (isUnsaved ? holdUnsavedWork(screen) : undefined), [isUnsaved, screen]);
}

/** Whether the screen around holds such work. */
export function useHoldsUnsavedWork(): boolean {
  const screen = useContext(QueryClientContext);
  return useSyncExternalStore(changes.subscribe, () => isHeldBy(screen));
}
