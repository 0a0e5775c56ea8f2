import { registerAccountData } from '@/core/session/accountData';
import { storedDraft } from './draft/storedDraft';

/** An unfinished listing waits for its seller through a sign-out, and never shows to another account. */
registerAccountData('listing draft', storedDraft.discard);
