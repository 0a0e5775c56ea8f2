import { simulator } from '../simulator.web';
import { isAppLink, isPublicSite, mayOpen } from './addresses';

/** Web pages open in a new tab; a call or a message only leaves its address in the simulator. No other app is there. */
export async function openLink(url: string, isAllowed = mayOpen): Promise<boolean> {
  if (!isAllowed(url) || isAppLink(url)) return false;
  simulator.openedAddresses.push(url);
  if (isPublicSite(url)) window.open(url, '_blank', 'noopener');
  return true;
}

export async function openAppSettings(): Promise<void> {
  simulator.openedAddresses.push('app-settings:');
}
