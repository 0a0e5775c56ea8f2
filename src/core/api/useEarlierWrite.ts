import { type QueryKey, useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * Whether a write that began before this form is still under way, or its outcome is still being read. The form waits
 * for it: started from the old record, its own save would undo the other. `name` is the first key that the write
 * touches.
 */
export function useEarlierWrite(name: QueryKey, { isFetching }: { isFetching: boolean }): boolean {
  const isWriting = useIsMutating({ mutationKey: name }) > 0;
  const [isWaiting, setIsWaiting] = useState(isWriting);
  if (isWaiting && !isWriting && !isFetching) setIsWaiting(false);
  return isWaiting;
}
