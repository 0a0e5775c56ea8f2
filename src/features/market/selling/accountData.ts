import { registerOwnWork } from '@/core/session/ownWork';
import { LISTING_DRAFT_KEY } from './draft/listingDraft';
import { storedDraft } from './draft/storedDraft';

/** An unfinished listing waits for its seller through a sign-out, and never shows to another account. */
registerOwnWork('listing draft', {
  keys: () => [LISTING_DRAFT_KEY],
  reread: storedDraft.reread,
  discard: storedDraft.discard,
});
