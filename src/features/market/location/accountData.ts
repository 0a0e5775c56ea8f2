import { registerAccountData } from '@/core/session/accountData';
import { kv } from '@/platform/storage/kv';

export const LOCATION_KEY = 'tarvelo.market_location';
/** There while the server has yet to hear of the place. */
export const UNSENT_KEY = 'tarvelo.market_location_unsent';

// Left on the phone, one user's position would be sent into the next user's record.
registerAccountData('marketplace location', () => {
  kv.remove(LOCATION_KEY);
  kv.remove(UNSENT_KEY);
});
