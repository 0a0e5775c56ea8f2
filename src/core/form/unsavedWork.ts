import { QueryClientContext } from '@tanstack/react-query';
import { useContext, useEffect } from 'react';
import { holdUnsavedWork } from '@/core/api/heldWork';

/**
 * For forms: `isUnsaved` while something typed or chosen would be lost. It protects its own screen as well, and no other.
 * A sheet counts to the screen that draws it; a row of a list goes when scrolled away, so the list's screen calls this.
 */
export function useUnsavedWork(isUnsaved: boolean): void {
  const screen = useContext(QueryClientContext);
  useEffect(() => (isUnsaved ? holdUnsavedWork(screen) : undefined), [isUnsaved, screen]);
}
