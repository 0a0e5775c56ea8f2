import type { ListingPhoto } from './records';

/** The cover first. */
export const photosInOrder = ({ photos }: { photos?: readonly ListingPhoto[] | null }): ListingPhoto[] =>
  [...(photos ?? [])].sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
