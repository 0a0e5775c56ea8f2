import { photosInOrder } from '../../photoOrder';
import { deleteListingPhoto, fetchMyListing, sortListingPhotos } from '../../sellerApi';
import type { MyListing } from '../../sellerRecords';
import type { DraftChanges, ListingDraft } from '../draft/listingDraft';
import { type TrackPhoto, uploadListingPhotos } from './photoUploader';
import type { ReportPhotos } from './submissions';

const idsOf = (listing: MyListing) => photosInOrder(listing).map(({ id }) => id);

/** Gives the listing the draft's photos, each once and in their order. What an earlier try has sent is not sent again. */
export async function pushPhotos(
  listing: MyListing,
  { photoUris, sentPhotos }: ListingDraft,
  remember: (changes: DraftChanges) => void,
  report: ReportPhotos,
): Promise<void> {
  const { ulid } = listing;
  let listed = idsOf(listing);
  let sent = sentPhotos;

  function setSent(entries: [uri: string, id: number | null][]) {
    sent = Object.fromEntries(entries);
    remember({ sentPhotos: sent });
  }

  async function readListed() {
    listed = idsOf(await fetchMyListing(ulid));
  }

  const unidentified = () => photoUris.filter((uri) => sent[uri] === null);
  const unclaimed = () => listed.filter((id) => !Object.values(sent).includes(id));

  /** Deletes what the seller has taken out since the last try, and the double of a photo whose answer was lost. */
  async function deleteStrays() {
    // While a photo's id is unknown, any of them may be that photo.
    if (unidentified().length > 0) return;
    for (const id of unclaimed()) await deleteListingPhoto(ulid, id);
    listed = listed.filter((id) => Object.values(sent).includes(id));
  }

  /** Where the answer names no id, the photo is the one that is new in the listing, unless another came in beside it. */
  const tracker =
    (isAlone: boolean): TrackPhoto =>
    (uri) => {
      const before = listed;
      return async (id) => {
        setSent([...Object.entries(sent), [uri, id]]);
        if (id !== null) return;
        await readListed();
        const [own, ...others] = unclaimed().filter((candidate) => !before.includes(candidate));
        if (own !== undefined && (isAlone || others.length === 0)) setSent([...Object.entries(sent), [uri, own]]);
      };
    };

  setSent(Object.entries(sent).filter(([uri, id]) => photoUris.includes(uri) && (id === null || listed.includes(id))));
  await deleteStrays();
  if (photoUris.length === 0) return;

  const unsent = photoUris.filter((uri) => !(uri in sent));
  await uploadListingPhotos(ulid, unsent, report, tracker(false));
  await readListed();

  // Photos whose ids are unknown are deleted, then sent again one by one. While the listing doesn't show them yet, they
  // can't be deleted, and sending them again would double them.
  const again = unidentified();
  if (unclaimed().length < again.length) return;
  setSent(Object.entries(sent).filter(([, id]) => id !== null));
  await deleteStrays();
  for (const uri of again) await uploadListingPhotos(ulid, [uri], undefined, tracker(true));
  await deleteStrays();

  const order = photoUris.flatMap((uri) => sent[uri] ?? []);
  if (order.length === photoUris.length && order.join() !== listed.join()) await sortListingPhotos(ulid, order);
}
