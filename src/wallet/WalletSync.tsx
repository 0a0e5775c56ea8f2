import { useSession } from '@/core/session/useSession';
import { useEmergencyContacts } from './emergencyContacts';
import { useWallet } from './queries';

/** Fetches the papers and the emergency contacts before they are needed: where they are, there may be no signal. */
export function WalletSync() {
  return useSession().status === 'ready' ? <Syncing /> : null;
}

function Syncing() {
  useWallet();
  useEmergencyContacts();
  return null;
}
