/*
 * Defines a listing and the forms in which it leaves the server. A stored `Listing` joins what the
 * seller wrote with what the market adds, such as status, photos and promotion. `summaryOf` serves
 * lists and `detailOf` the single page; both build on `publicFields`, so a field added there
 * reaches both. The phone stays out of each, and `phoneOf` is the one place that decides which
 * number a lead may reveal.
 */
import { webOrigin } from '@/demo/origin';
import type { Person } from '../account/people';
import { findCategory, groupOf } from './categories';
import type { Seller } from './companies';
import type { Place } from './places';

/**
 * Kept as a constant array so that the values exist at run time and the `Status` type is derived
 * from them.
 */
export const STATUSES = ['published', 'pending_review', 'draft', 'closed', 'expired', 'rejected', 'archived'] as const;
export const TIERS = ['top', 'featured', 'premium'] as const;

export type Status = (typeof STATUSES)[number];
export type Tier = (typeof TIERS)[number];
export type Photo = { id: number; url: string; sort: number };

/** What a seller may leave out. */
export const UNSTATED = {
  description: '',
  price_cents: null as number | null,
  price_period: null as string | null,
  year: null as number | null,
  make: null as string | null,
  model: null as string | null,
  body_type: null as string | null,
  mileage: null as number | null,
  mileage_unit: null as string | null,
  vin: null as string | null,
  condition: null as string | null,
  tech_condition: null as string | null,
  color: null as string | null,
  had_accident: null as boolean | null,
  sold_by_owner: null as boolean | null,
  attributes: {} as Record<string, string | number | boolean>,
  contact_phone: null as string | null,
  allow_calls: true,
};

/** What the seller writes. */
export type ListingFields = typeof UNSTATED & Place & { kind: string; category_id: number; title: string };

export type Listing = ListingFields & {
  ulid: string;
  status: Status;
  seller: Seller;
  photos: Photo[];
  video: { provider: string; url: string; poster_url: string | null; duration_seconds: number | null } | null;
  /**
   * A null means the listing is not promoted; the tiers are the same as for jobs.
   */
  promotion: Tier | null;
  promotion_ends_at: string | null;
  published_at: string | null;
  expires_at: string | null;
  reject_note: string | null;
  views: number;
};

export const DAYS_PUBLISHED = 30;
/**
 * Takes fractions and negative numbers: `inDays(-0.5)` is twelve hours ago. A day is counted as
 * 86,400,000 milliseconds.
 */
export const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/**
 * `fields` is spread last, so a key in it would win over the defaults above, `status` included.
 * Callers should pass just what the seller wrote.
 */
export const newListing = (ulid: string, seller: Seller, fields: ListingFields): Listing => ({
  ulid,
  status: 'draft',
  seller,
  photos: [],
  video: null,
  promotion: null,
  promotion_ends_at: null,
  published_at: null,
  expires_at: null,
  reject_note: null,
  views: 0,
  ...fields,
});

/**
 * Copies the person's name and phone, so a later change to the account does not reach a seller
 * made earlier. The ISO time is cut to its first ten characters, which are the date.
 */
export const sellerOf = ({ id, name, phone }: Person): Seller => ({
  name,
  phone,
  verified: false,
  member_since: inDays(-420).slice(0, 10),
  company_ulid: null,
  personId: id,
});

export const isPublished = ({ status }: Listing) => status === 'published';

/** What every buyer may know: not the phone, which only a lead reveals. */
function publicFields(listing: Listing) {
  // Fields are picked by name instead of spreading the listing, so a field added to `Listing`
  // stays private until it is named here.
  const { ulid, kind, title, price_cents, price_period, year, make, model, body_type, mileage } = listing;
  const { mileage_unit, condition, city, state, country, promotion, published_at } = listing;
  return {
    ulid,
    kind,
    title,
    price_cents,
    price_period,
    year,
    make,
    model,
    body_type,
    mileage,
    mileage_unit,
    condition,
    city,
    state,
    country,
    promotion,
    published_at,
    featured: promotion === 'featured',
    category_group: groupOf(listing.category_id),
  };
}

/**
 * The cover is the first photo in the array; the `sort` numbers are not consulted. An empty
 * description gives a null excerpt.
 */
export const summaryOf = (listing: Listing) => ({
  ...publicFields(listing),
  cover_url: listing.photos[0]?.url ?? null,
  has_video: listing.video !== null,
  seller_verified: listing.seller.verified,
  seller_name: listing.seller.name,
  excerpt: listing.description.slice(0, 140) || null,
});

/**
 * Switching calls off hides both numbers. Otherwise the listing's own contact number wins, and the
 * seller's account number fills in when that is null.
 */
export const phoneOf = (listing: Listing) =>
  listing.allow_calls ? (listing.contact_phone ?? listing.seller.phone) : null;

export function detailOf(listing: Listing) {
  const { description, vin, color, tech_condition, had_accident, sold_by_owner, photos, video } = listing;
  // Leaves out the seller's phone and `personId`. Buyers learn from `calls_allowed` that a number
  // exists, without seeing it.
  const { name, verified, member_since, company_ulid } = listing.seller;
  // The category's schema decides which attributes are shown and in what order. One without a
  // stored value appears as null, and an unknown category gives an empty list.
  const schema = findCategory(listing.category_id)?.attribute_schema ?? [];
  return {
    ...publicFields(listing),
    description,
    vin,
    color,
    tech_condition,
    had_accident,
    sold_by_owner,
    photos,
    video,
    attributes: schema.map(({ key, label }) => ({ key, label, value: listing.attributes[key] ?? null })),
    seller: { name, verified, member_since, company_ulid },
    views_count: listing.views,
    share_url: `${webOrigin}/market/${listing.ulid}`,
    calls_allowed: phoneOf(listing) !== null,
  };
}

export type Lead = {
  id: number;
  listingUlid: string;
  type: 'phone_reveal' | 'callback' | 'message';
  buyer: string | null;
  /**
   * Null unless the type is `message`.
   */
  message: string | null;
  created_at: string;
  unread: boolean;
};
