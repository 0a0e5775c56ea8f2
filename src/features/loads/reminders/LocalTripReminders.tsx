import { useEffect } from 'react';
import { useRemotePushReady } from '@/core/session/remotePush';
import { useSession } from '@/core/session/useSession';
import { useLoadsList } from '../queries';
import { syncLocalTripReminders } from './tripReminders';

/** Has a company driver's phone remind of trips by itself where the server's notifications can't reach it. */
export function LocalTripReminders() {
  const { status, mode } = useSession();
  const isRemote = useRemotePushReady();
  const isNeeded = isRemote === false && status === 'ready' && mode === 'company';
  // Those of a start without signal would double the server's, and those of a former company call for nothing.
  const isOver = isRemote || (status === 'ready' && mode === 'personal');
  const { data: loads } = useLoadsList(isNeeded);
  useEffect(() => {
    if (isOver) void syncLocalTripReminders([]);
    else if (isNeeded && loads) void syncLocalTripReminders(loads.data);
  }, [isOver, isNeeded, loads]);
  return null;
}
