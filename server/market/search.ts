/*
 * Reads a marketplace query into typed filters and applies them to a list of listings, jobs or
 * both. An item has to pass all filters that were given; one left out lets everything through.
 * What remains is sorted by a numeric rank, with ties settled by the later published_at. Filtering
 * makes a new array first, so sorting doesn't disturb the order of the list passed in.
 */
import { MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import { number, oneOf, optional, readFields, text, whole } from '../http/fields';
import { findCategory, liesIn } from './categories';
import { findCompany } from './companies';
import type { Job } from './jobs';
import { type Listing, TIERS } from './listing';
import { milesBetween } from './places';

type Item = Listing | Job;

/**
 * The kind alone tells the two apart, and the type guard lets the code below reach the fields of
 * one or the other.
 */
export const isJob = (item: Item): item is Job => item.kind === 'job';

const words = optional(text());
/**
 * The low minimum lets negative numbers through as well.
 */
const bound = optional(whole({ min: Number.MIN_SAFE_INTEGER }));
/**
 * Stays a string, so that "0" (must be false) differs from a filter that wasn't given.
 */
const bit = optional(oneOf('0', '1'));

export const readSearch = (query: unknown) =>
  readFields(query, {
    kind: optional(oneOf(...MARKETPLACE_SELL_KINDS, 'job', 'equipment', 'all')),
    category_id: bound,
    q: words,
    country: words,
    state: words,
    city: words,
    body_type: words,
    make: words,
    model: words,
    vin: words,
    price_min: bound,
    price_max: bound,
    year_min: bound,
    year_max: bound,
    mileage_max: bound,
    condition: words,
    tech_condition: words,
    color: words,
    had_accident: bit,
    sold_by_owner: bit,
    promoted: bit,
    lat: optional(number({ min: -90, max: 90 })),
    lng: optional(number({ min: -180, max: 180 })),
    radius: optional(whole({ min: 1 })),
    driver_type: words,
    employment_type: words,
    home_time: words,
    experience: bound,
    pay_unit: words,
    sort: optional(oneOf('newest', 'relevance', 'distance', 'price_asc', 'price_desc', 'year_desc')),
  });

export type Search = Partial<ReturnType<typeof readSearch>>;

/**
 * This and the four matchers below share one rule: undefined as the wanted value means no filter.
 * Once there is one, an item that lacks the value fails.
 */
const is = <T>(value: T | null | undefined, wanted: T | undefined) => wanted === undefined || value === wanted;
/**
 * Finds a part of the text, whatever the case: "free" matches "Freightliner".
 */
const holds = (value: string | null | undefined, wanted: string | undefined) =>
  wanted === undefined || (value ?? '').toLowerCase().includes(wanted.trim().toLowerCase());
/**
 * The bound itself still fits. A null price fails as soon as a maximum is set, rather than
 * counting as 0.
 */
const atMost = (value: number | null | undefined, most: number | undefined) =>
  most === undefined || (typeof value === 'number' && value <= most);
const atLeast = (value: number | null | undefined, least: number | undefined) =>
  least === undefined || (typeof value === 'number' && value >= least);
const says = (value: boolean | null | undefined, wanted: string | undefined) =>
  wanted === undefined || value === (wanted === '1');

const MILES_PER_KM = 0.621371;

/** A job has none of these fields, so any of these filters leaves it out. */
function fitsAsListing(listing: Partial<Listing>, search: Search) {
  // mileage_max is in miles, so kilometers are converted before comparing: 200,000 km become about
  // 124,274 miles and pass a maximum of 125,000.
  const miles = listing.mileage && listing.mileage_unit === 'km' ? listing.mileage * MILES_PER_KM : listing.mileage;
  // Prices are compared in cents, so price_min and price_max must be given in cents too.
  return (
    (search.category_id === undefined || liesIn(listing.category_id ?? 0, search.category_id)) &&
    (['body_type', 'condition', 'tech_condition', 'color'] as const).every((key) => is(listing[key], search[key])) &&
    (['make', 'model', 'vin'] as const).every((key) => holds(listing[key], search[key])) &&
    (['had_accident', 'sold_by_owner'] as const).every((key) => says(listing[key], search[key])) &&
    atLeast(listing.price_cents, search.price_min) &&
    atMost(listing.price_cents, search.price_max) &&
    atLeast(listing.year, search.year_min) &&
    atMost(listing.year, search.year_max) &&
    atMost(miles, search.mileage_max)
  );
}

/**
 * The counterpart for listings: they come in as an empty object, which passes without job filters
 * and fails with one. experience is what the driver has, so 3 keeps jobs that ask for 3 years or
 * fewer.
 */
const fitsAsJob = (job: Partial<Job>, search: Search) =>
  (['driver_type', 'employment_type', 'home_time', 'pay_unit'] as const).every((key) => is(job[key], search[key])) &&
  atMost(job.min_experience_years, search.experience);

/**
 * Underscores become spaces so that "dry van" finds dry_van. A missing company, category or field
 * adds nothing, because join writes null and undefined as empty text.
 */
const textOf = (item: Item) =>
  (isJob(item)
    ? [item.title, item.city, item.excerpt, item.equipment, findCompany(item.company_ulid)?.name]
    : [
        item.title,
        item.city,
        item.description,
        item.make,
        item.model,
        item.body_type,
        item.seller.name,
        findCategory(item.category_id)?.names.en,
      ]
  )
    .join(' ')
    .replaceAll('_', ' ');

/**
 * Without q there are no words, and fits then accepts any text.
 */
const wordsOf = ({ q }: Search) => q?.split(/\s+/) ?? [];

/**
 * Without both coordinates the distance is 0, so a radius excludes nothing and sorting by distance
 * leaves a tie.
 */
const distanceOf = (item: Item, { lat, lng }: Search) =>
  lat === undefined || lng === undefined ? 0 : milesBetween({ lat, lng }, item);

/**
 * Words are looked up one by one, so they may stand in different fields and in any order. Of
 * promoted only "1" filters; "0" has no effect.
 */
const fits = (item: Item, search: Search) =>
  // "equipment" asks for equipment_sale, equipment_rent and equipment_lease.
  (search.kind === undefined || search.kind === 'all' || item.kind.startsWith(search.kind)) &&
  wordsOf(search).every((word) => holds(textOf(item), word)) &&
  is(item.country, search.country) &&
  is(item.state, search.state) &&
  holds(item.city, search.city) &&
  atMost(distanceOf(item, search), search.radius) &&
  (search.promoted !== '1' || item.promotion !== null) &&
  fitsAsListing(isJob(item) ? {} : item, search) &&
  fitsAsJob(isJob(item) ? item : {}, search);

/**
 * Being finite, it gives 0 when two items without a price are subtracted, and their dates decide.
 */
const LAST = Number.MAX_SAFE_INTEGER;

/** The lower, the earlier in the list. What has no price or no year comes last. */
function rankOf(item: Item, search: Search): number {
  // A job takes the empty object and so gets null for both.
  const { price_cents = null, year = null } = isJob(item) ? {} : item;
  switch (search.sort) {
    case 'price_asc':
      return price_cents ?? LAST;
    case 'price_desc':
      // Negated, because lower ranks come first: 90,000 cents rank at -90000, ahead of 50,000 at
      // -50000.
      return price_cents === null ? LAST : -price_cents;
    case 'year_desc':
      return year === null ? LAST : -year;
    case 'distance':
      return Math.min(distanceOf(item, search), LAST);
    case 'relevance': {
      const inTitle = wordsOf(search).filter((word) => holds(item.title, word)).length;
      // A title word counts 10 and the tier its position from 1, so words outweigh the tier while
      // there are fewer than ten tiers. Two words and the first tier give -21, ahead of one word
      // without promotion at -10.
      return -10 * inTitle - (item.promotion ? TIERS.indexOf(item.promotion) + 1 : 0);
    }
    default:
      // "newest", or no sort at all: everything ties, and the publishing date decides.
      return 0;
  }
}

/** The items that fit, in the order asked for; among equals the newest comes first. */
export const find = <T extends Item>(items: T[], search: Search): T[] =>
  items
    .filter((item) => fits(item, search))
    .sort(
      (a, b) => rankOf(a, search) - rankOf(b, search) || (b.published_at ?? '').localeCompare(a.published_at ?? ''),
    );
