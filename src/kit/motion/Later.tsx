import { type ReactNode, useDeferredValue } from 'react';

/** For what lies below the screen's edge or only adorns it: it is drawn, and redrawn, once the rest is shown. */
export function Later({ children }: { children: ReactNode }) {
  return useDeferredValue(children, null);
}
