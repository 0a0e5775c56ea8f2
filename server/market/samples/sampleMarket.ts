/*
 * Assembles the sample market: listings of other sellers, listings of the given owner in various
 * statuses, and the leads on these. Samples go through listingFrom, which takes the position as
 * the listing's number. The leads name listings by the DML numbers that ownListings hands out, so
 * the order there must fit them.
 */
import type { Person } from '../../account/people';
import { inDays, type Lead, type Listing, sellerOf } from '../listing';
import { businessServices, goods, repairs } from './goodsAndServices';
import { listingFrom, type Sample } from './sample';
import { trailer, truck } from './vehicles';

/**
 * Calls make with 0 up to count - 1.
 */
const several = (count: number, make: (index: number) => Sample) =>
  Array.from({ length: count }, (_, index) => make(index));

/** The first of each sort come first: DMK1 to DMK4 are a truck, a trailer, a repair shop and a part, as in the demo. */
export function othersListings(): Listing[] {
  const sorts = [several(56, truck), several(35, trailer), repairs, goods, businessServices];
  // The position sets both the ulid and the number that decides age and views, so a change in one
  // sort shifts the listings after it.
  const samples = [...sorts.flatMap((sort) => sort.slice(0, 1)), ...sorts.flatMap((sort) => sort.slice(1))];
  return samples.map((sample, index) => listingFrom(`DMK${index + 1}`, index, sample));
}

/**
 * Needed because listingFrom gives every listing dates and views as if it were published.
 */
const unpublished = { published_at: null, expires_at: null, views: 0 };

/** One listing in every status, and a second published one that is promoted. */
export function ownListings(owner: Person): Listing[] {
  const samples: [Sample, Partial<Listing>][] = [
    [truck(70), { views: 148 }],
    [trailer(36), { promotion: 'top', promotion_ends_at: inDays(4) }],
    [truck(72), { status: 'pending_review', ...unpublished }],
    [trailer(37), { status: 'draft', ...unpublished, photos: [] }],
    [trailer(38), { status: 'closed' }],
    [truck(74), { status: 'expired', published_at: inDays(-34), expires_at: inDays(-4) }],
    [
      trailer(39),
      { status: 'rejected', ...unpublished, reject_note: 'The photos must show the trailer that is for sale.' },
    ],
    [truck(75), { status: 'archived' }],
  ];
  // Replaces the seller that listingFrom looks up by name, and the sample's city.
  const own = {
    at: 'Dallas',
    seller: sellerOf(owner),
    sold_by_owner: true,
    promotion: null,
    mileage_unit: 'mi',
  } as const;
  // The later spread wins: DML2 keeps its top promotion although own sets none. A sample without
  // mileage gets 140,000.
  return samples.map(([sample, more], index) =>
    listingFrom(`DML${index + 1}`, index + 1, { ...sample, mileage: sample.mileage ?? 140_000, ...own, ...more }),
  );
}

/**
 * Newest first, which the ids below rely on.
 */
const LEADS: [listing: string, hoursAgo: number, Lead['type'], buyer: string | null, message: string | null][] = [
  ['DML1', 1, 'message', 'Luis Carranza', 'Is the truck still for sale? I can look at it on Saturday.'],
  ['DML2', 5, 'callback', 'Priya Nair', null],
  ['DML1', 21, 'phone_reveal', null, null],
  [
    'DML2',
    30,
    'message',
    'Terrence Boyd',
    'How old are the tires and the floor? Would you deliver to Houston if I pay for the fuel?',
  ],
  ['DML1', 52, 'phone_reveal', 'Oksana Bilyk', null],
  ['DML5', 170, 'message', 'Walt Jennings', 'What is your lowest price in cash?'],
];

/**
 * The first of the six leads gets id 6 and the last id 1, so newer leads have higher ids. The
 * hours become negative days, and leads younger than 12 hours, here the first two, are unread.
 */
export const sampleLeads = (): Lead[] =>
  LEADS.map(([listingUlid, hoursAgo, type, buyer, message], index) => ({
    id: LEADS.length - index,
    listingUlid,
    type,
    buyer,
    message,
    created_at: inDays(-hoursAgo / 24),
    unread: hoursAgo < 12,
  }));
