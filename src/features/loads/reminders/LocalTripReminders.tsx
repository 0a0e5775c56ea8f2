import { useEffect } from 'react';
import { useRemotePushReady } from '@/core/push/remotePush';
import { useSession } from '@/core/session/useSession';
import { useLoadsList } from '../queries';
import { syncLocalTripReminders } from './tripReminders';

/** Has a company driver's phone remind of trips by itself where the server's notifications can't reach it. */
export function LocalTripReminders() {
  const { status, mode } = useSession();
  const isRemote = useRemotePushReady();
  const isNeeded = isRemote === false && status === 'ready' && mode === 'company';
  const { data: loads } = useLoadsList(isNeeded);
  useEffect(() => {
    if (isNeeded && loads) void syncLocalTripReminders(loads.data);
  }, [isNeeded, loads]);
  // Those of a start without signal would double the server's.
  useEffect(() => {
    if (isRemote) void syncLocalTripReminders([]);
  }, [isRemote]);
  return null;
}
