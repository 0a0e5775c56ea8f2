import type { ReactNode } from 'react';
import { Appear } from './Appear';

type SkeletonSwapProps = {
  loading: boolean;
  skeleton: ReactNode;
  testID?: string | undefined;
  children?: ReactNode;
};

/** The skeleton first, then what it stood in for; each fades in. */
export function SkeletonSwap({ loading, skeleton, testID, children }: SkeletonSwapProps) {
  return (
    <Appear key={loading ? 'skeleton' : 'content'} duration={150} testID={testID}>
      {loading ? skeleton : children}
    </Appear>
  );
}
