import { QueryClientContext } from '@tanstack/react-query';
import { useContext, useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';

/** Unsaved work, each piece with its screen, if it has one. A screen is known by its door to the cache (`doorTo`). */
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

/** Whether the screen around holds such work. */
export function useHoldsUnsavedWork(): boolean {
  const screen = useContext(QueryClientContext);
  return useSyncExternalStore(changes.subscribe, () => isHeldBy(screen));
}
