import { useEffect } from 'react';
import { useRemotePushReady } from '@/core/push/remotePush';
import { useSession } from '@/core/session/useSession';
import { useLoadsList } from '../queries';
import { syncLocalTripReminders } from './tripReminders';

/** Has a company driver's phone remind of trips by itself where the server's notifications can't reach it. */
export function LocalTripReminders() {
  const { status, mode } = useSession();
  const isNeeded = useRemotePushReady() === false && status === 'ready' && mode === 'company';
  const { data: loads } = useLoadsList(isNeeded);
  useEffect(() => {
    if (isNeeded && loads) void syncLocalTripReminders(loads.data);
  }, [isNeeded, loads]);
  return null;
}
