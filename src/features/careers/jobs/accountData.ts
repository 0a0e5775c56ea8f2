import { registerAccountData } from '@/core/session/accountData';
import { kv } from '@/platform/storage/kv';

export const SHARE_PREFS_KEY = 'tarvelo.apply_share_prefs';

// Left on the phone, one driver's choice would share the next driver's papers with a single tap.
registerAccountData('documents shared with applications', () => kv.remove(SHARE_PREFS_KEY));
