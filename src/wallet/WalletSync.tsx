import { useEmergencyContacts } from './emergencyContacts';
import { useWallet } from './queries';

/** Fetches the papers and the emergency contacts before they are needed: where they are, there may be no signal. */
export function WalletSync() {
  useWallet();
  useEmergencyContacts();
  return null;
}
