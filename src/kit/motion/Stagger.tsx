import type { ReactNode } from 'react';
import { Appear } from './Appear';

type StaggerProps = {
  /** The item's place in the order, from 0. */
  index: number;
  /** Milliseconds from one place to the next. */
  step?: number | undefined;
  children?: ReactNode;
};

/** Lets the items of a new screen rise into place one after another. */
export function Stagger({ index, step = 70, children }: StaggerProps) {
  return (
    <Appear duration={320} delay={index * step} rise={25}>
      {children}
    </Appear>
  );
}
