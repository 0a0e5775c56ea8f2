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
  // Once the server sends the reminders, or the driver has left the company, the phone's own are cancelled.
  const isOver = isRemote || (status === 'ready' && mode === 'personal');
  const { data: loads } = useLoadsList(isNeeded);
  useEffect(() => {
    if (isOver) void syncLocalTripReminders([]);
    else if (isNeeded && loads) void syncLocalTripReminders(loads.data);
  }, [isOver, isNeeded, loads]);
  return null;
}
