import { useSyncExternalStore } from 'react';
import { storedDraft } from '../draft/storedDraft';
import { useNewListing } from './useNewListing';
import { Wizard } from './Wizard';

/** When the draft ends under an open wizard, the wizard begins again at its first step. */
export function NewListingWizard() {
  const edition = useSyncExternalStore(storedDraft.subscribe, storedDraft.edition);
  return <Wizard key={edition} subject={useNewListing()} />;
}
