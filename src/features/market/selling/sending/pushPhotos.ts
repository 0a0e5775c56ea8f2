import { deleteListingPhoto, fetchMyListing, sortListingPhotos } from '../../sellerApi';
import type { MyListing } from '../../sellerRecords';
import type { DraftChanges, ListingDraft } from '../draft/listingDraft';
import { photosInOrder } from '../photoOrder';
import { uploadListingPhotos } from './photoUploader';
import type { ReportPhotos } from './submissions';

const idsOf = (listing: MyListing) => photosInOrder(listing).map(({ id }) => id);

/** Deletes what the seller has taken out since the last try, and the double of a photo whose answer was lost. */
async function deleteStrays(listing: MyListing, sent: ListingDraft['sentPhotos']): Promise<void> {
  const wanted = Object.values(sent);
  // While a photo's id is unknown, any of them may be that photo.
  if (wanted.includes(null)) return;
  for (const id of idsOf(listing)) if (!wanted.includes(id)) await deleteListingPhoto(listing.ulid, id);
}

/** Gives the listing the draft's photos, each once and in their order. What an earlier try has sent is not sent again. */
export async function pushPhotos(
  listing: MyListing,
  { photoUris, sentPhotos }: ListingDraft,
  remember: (changes: DraftChanges) => void,
  report: ReportPhotos,
): Promise<void> {
  const { ulid } = listing;
  const isStillThere = ([uri, id]: [string, number | null]) =>
    photoUris.includes(uri) && (id === null || idsOf(listing).includes(id));
  let sent = Object.fromEntries(Object.entries(sentPhotos).filter(isStillThere));
  await deleteStrays(listing, sent);
  if (photoUris.length === 0) return;

  const unsent = photoUris.filter((uri) => !(uri in sent));
  await uploadListingPhotos(ulid, unsent, report, (uri, id) => {
    sent = { ...sent, [uri]: id };
    remember({ sentPhotos: sent });
  });

  const order = photoUris.flatMap((uri) => sent[uri] ?? []);
  if (order.length < photoUris.length) return;
  const filled = await fetchMyListing(ulid);
  await deleteStrays(filled, sent);
  if (order.join() !== idsOf(filled).join()) await sortListingPhotos(ulid, order);
}
