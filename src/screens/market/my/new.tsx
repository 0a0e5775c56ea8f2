/*
 * Opens the wizard for editing when the route has a `ulid`, and for a new listing otherwise.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { EditListingWizard } from '@/features/market/selling/wizard/EditListingWizard';
import { NewListingWizard } from '@/features/market/selling/wizard/NewListingWizard';

export default function ListingWizardScreen() {
  const { ulid } = useTextParams('ulid');
  // The key remounts the wizard when the `ulid` changes, so one listing's state does not carry
  // over to another.
  return ulid ? <EditListingWizard key={ulid} ulid={ulid} /> : <NewListingWizard />;
}
