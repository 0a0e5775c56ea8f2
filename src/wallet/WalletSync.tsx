import { useEffect } from 'react';
import { useSession } from '@/core/session/useSession';
import { onConnectivityChange } from '@/platform/network/connectivity';
import { useEmergencyContacts } from './emergencyContacts';
import { useWallet } from './queries';

/** Fetches the papers and the emergency contacts before they are needed: where they are, there may be no signal. */
export function WalletSync() {
  return useSession().status === 'ready' ? <Syncing /> : null;
}

function Syncing() {
  const { refetch } = useWallet();
  const { refetch: refetchContacts } = useEmergencyContacts();
  useEffect(
    () =>
      onConnectivityChange((online) => {
        if (!online) return;
        void refetch();
        void refetchContacts();
      }),
    [refetch, refetchContacts],
  );
  return null;
}
