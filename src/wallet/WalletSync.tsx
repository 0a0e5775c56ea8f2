import { useEffect } from 'react';
import { useSession } from '@/core/session/useSession';
import { onConnectivityChange } from '@/platform/network/connectivity';
import { useWallet } from './queries';

/** Fetches the papers before anybody asks for them: where an officer does, there may be no signal. */
export function WalletSync() {
  return useSession().status === 'ready' ? <Syncing /> : null;
}

function Syncing() {
  const { refetch } = useWallet();
  useEffect(
    () =>
      onConnectivityChange((online) => {
        if (online) void refetch();
      }),
    [refetch],
  );
  return null;
}
