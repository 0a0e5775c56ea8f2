import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect } from 'react';
import { isWithdrawn } from '@/core/api/errors';
import { loadsKeys } from '../keys';
import type { Load } from '../records';
import { forgetLoad, keepLoad, keptLoad } from './keptLoads';

/** Shows the phone's copy of a load until the server has answered. */
export function useKeptCopy(ulid: string): void {
  const client = useQueryClient();
  useLayoutEffect(() => {
    const queryKey = loadsKeys.detail(ulid);
    if (client.getQueryData(queryKey)) return;
    const kept = keptLoad(ulid);
    // It counts as old, so that the server is asked all the same.
    if (kept) client.setQueryData(queryKey, kept, { updatedAt: 0 });
  }, [client, ulid]);
}

/** Keeps the phone's copy in step with what the server said. */
export function useKeepCopy(ulid: string, load: Load | undefined, error: Error | null): void {
  // The server has answered, and the load isn't the driver's any more.
  const isGone = isWithdrawn(error);
  useEffect(() => {
    if (isGone) forgetLoad(ulid);
    else if (load) keepLoad(load);
  }, [ulid, load, isGone]);
}
