import { registerAccountData } from '@/core/session/accountData';
import { kv } from '@/platform/storage/kv';

export const LOCATION_KEY = 'tarvelo.market_location';

// Left on the phone, one user's position would be sent into the next user's record.
registerAccountData('marketplace location', () => kv.remove(LOCATION_KEY));
