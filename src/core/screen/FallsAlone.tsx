import type { ReactNode } from 'react';
import { Boundary } from './Boundary';
import { ShortFailure } from './ShortFailure';

/** Around a card or a row: when it can't be drawn, one line says so, and all the others stay. */
export const FallsAlone = ({ children }: { children: ReactNode }) => (
  <Boundary instead={(_, retry) => <ShortFailure onRetry={retry} />}>{children}</Boundary>
);
