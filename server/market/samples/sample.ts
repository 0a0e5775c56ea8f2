import { sellerNamed } from '../companies';
import { DAYS_PUBLISHED, inDays, type Listing, newListing, UNSTATED } from '../listing';
import { type Paint, picturesOf, type Subject } from '../pictures/pictures';
import { type City, placeOf } from '../places';

export type Sample = Partial<Listing> &
  Pick<Listing, 'category_id' | 'title'> & { at: City; by: string; shows: [Subject, Paint] | null };

/** The list's entries in turn, over and over. */
export const inTurn = <T>(list: readonly T[], index: number) => list[index % list.length] as T;

/** A published listing. Its number decides its age, its views and the landscape of its photos. */
export function listingFrom(ulid: string, number: number, { at, by, shows, ...given }: Sample): Listing {
  const age = 0.05 + ((number * 37) % 131) / 6;
  return {
    ...newListing(ulid, sellerNamed(by), { ...UNSTATED, kind: 'equipment_sale', ...placeOf(at), ...given }),
    status: 'published',
    photos: (shows ? picturesOf(...shows, number) : []).map((url, sort) => ({ id: sort + 1, url, sort })),
    published_at: inDays(-age),
    expires_at: inDays(DAYS_PUBLISHED - age),
    promotion_ends_at: given.promotion ? inDays(6) : null,
    views: Math.round(12 + age * (9 + (number % 14))),
    ...given,
  };
}
