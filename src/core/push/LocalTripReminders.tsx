/*
 * Fetches the loads and hands them to the given scheduler while remote push is known not to work;
 * it draws nothing.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useSession } from '@/core/session/useSession';
import { useRemotePushReady } from './remotePush';

type Props<Load> = {
  fetchLoads: (signal: AbortSignal) => Promise<{ data: Load[] }>;
  schedule: (loads: Load[]) => Promise<void>;
};

/** Has a company driver's phone remind of trips by itself where the server's notifications can't reach it. */
export function LocalTripReminders<Load>({ fetchLoads, schedule }: Props<Load>) {
  const { status, mode } = useSession();
  // Compared with false on purpose: a readiness that isn't known yet must not start the reminders.
  const isNeeded = useRemotePushReady() === false && status === 'ready' && mode === 'company';
  const { data: loads } = useQuery({
    queryKey: ['loads'],
    queryFn: ({ signal }) => fetchLoads(signal),
    staleTime: 30_000,
    enabled: isNeeded,
  });
  useEffect(() => {
    // A disabled query can still return cached loads under this key, hence the second check. An
    // unstable schedule function would run this after every render.
    if (isNeeded && loads) void schedule(loads.data);
  }, [isNeeded, loads, schedule]);
  return null;
}
