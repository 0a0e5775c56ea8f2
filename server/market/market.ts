/*
 * Holds the state of the marketplace and the lookups that guard it. `marketOf` gives the listings
 * and leads shared by everybody in a run, and `buyerOf` gives what belongs to one person. Routes
 * change these objects in place, and later requests see the change. The two guarded lookups differ
 * in strictness: `visibleListing` is for looking and `ownListing` is for a seller's own records.
 */
import { hasRecords, type Person, samplePeople } from '../account/people';
import { kept, keptForEach, type Run } from '../http/kept';
import { notFound } from '../http/refusal';
import { isPublished, type Listing } from './listing';
import { othersListings, ownListings, sampleLeads } from './samples/sampleMarket';

export const MARKET = '/api/v1/marketplace';

export type Location =
  | { mode: 'nationwide' }
  | { mode: 'near'; lat: number; lng: number; label: string; radius: number }
  | { mode: 'state'; state: string; label: string };

/** Everybody's listings and the leads on them, newest first. */
export const marketOf = kept(() => {
  // If no sample person owns equipment, the market starts with other people's listings alone.
  const owner = samplePeople().find((person) => person.ownsEquipment);
  return {
    listings: [...(owner ? ownListings(owner) : []), ...othersListings()],
    leads: sampleLeads(),
    lastPhotoId: 100,
  };
});

/** What a person has saved and looked at, the latest first, and where they search. */
export const buyerOf = keptForEach((person: Person) => ({
  favorites: hasRecords(person) ? ['DMK1', 'DMK4', 'DMK12', ...(person.ownsEquipment ? [] : ['DML5'])] : [],
  jobFavorites: hasRecords(person) ? ['DJ1'] : [],
  viewed: [] as string[],
  location: { mode: 'nationwide' } as Location,
}));

/**
 * The array is new but holds the stored listings themselves, so changing one of them changes the
 * market.
 */
export const publishedListings = (run: Run) => marketOf(run).listings.filter(isPublished);

export const findListing = (run: Run, ulid: string) => marketOf(run).listings.find((listing) => listing.ulid === ulid);

export const isOwn = (listing: Listing, person: Person) => listing.seller.personId === person.id;

/** A listing that is on the market, or the person's own. */
export function visibleListing(run: Run, person: Person, ulid: string): Listing {
  const listing = findListing(run, ulid);
  // A hidden listing and a missing one give the same refusal, so a caller cannot find out that a
  // draft exists.
  if (!listing || !(isPublished(listing) || isOwn(listing, person))) throw notFound();
  return listing;
}

export function ownListing(run: Run, person: Person, ulid: string): Listing {
  const listing = findListing(run, ulid);
  // Being published does not help here: another person's listing is refused whatever its status.
  if (!listing || !isOwn(listing, person)) throw notFound();
  return listing;
}
