import type { ListingPhoto } from '../records';
import type { MyListing } from '../sellerRecords';

/** The cover first. */
export const photosInOrder = ({ photos }: MyListing): ListingPhoto[] =>
  [...(photos ?? [])].sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
