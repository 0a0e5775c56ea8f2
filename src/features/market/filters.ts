import { type QueryValue, query } from '@/core/api/address';

/** "newest" is the server's own order and is never sent. */
export const MARKET_SORTS = ['newest', 'relevance', 'distance', 'price_asc', 'price_desc', 'year_desc'] as const;
export type MarketSort = (typeof MARKET_SORTS)[number];

type Restrictions = {
  kind: string;
  categoryId: number;
  q: string;
  country: string;
  state: string;
  city: string;
  bodyType: string;
  make: string;
  model: string;
  vin: string;
  priceMinCents: number;
  priceMaxCents: number;
  yearMin: number;
  yearMax: number;
  mileageMax: number;
  condition: string;
  techCondition: string;
  color: string;
  hadAccident: boolean;
  soldByOwner: boolean;
  /** The centre of the search, in degrees. */
  lat: number;
  lng: number;
  /** In miles. */
  radius: number;
  promoted: boolean;
  driverType: string;
  employmentType: string;
  homeTime: string;
  payUnit: string;
  /** In years. */
  experience: number;
  sort: MarketSort;
};

/** What narrows the feed. Null or absent is no restriction. */
export type MarketFeedFilters = { [Name in keyof Restrictions]?: Restrictions[Name] | null | undefined };

/** A query as a form sends it: a blank is "+", and an empty text is left out. */
export function formQuery(values: Record<string, QueryValue>): string {
  const set = Object.entries(values).filter(([, value]) => value !== '');
  return query(Object.fromEntries(set)).replaceAll('%20', '+');
}

const bit = (flag: boolean | null | undefined) => (flag == null ? null : Number(flag));

/** The feed's query. Zero is a value like any other, and a place counts only with its radius. */
export function feedQuery(filters: MarketFeedFilters, cursor?: string | null): string {
  const { lat, lng, radius, sort } = filters;
  return formQuery({
    kind: filters.kind,
    category_id: filters.categoryId,
    q: filters.q,
    country: filters.country,
    state: filters.state,
    city: filters.city,
    body_type: filters.bodyType,
    make: filters.make,
    model: filters.model,
    vin: filters.vin,
    price_min: filters.priceMinCents,
    price_max: filters.priceMaxCents,
    year_min: filters.yearMin,
    year_max: filters.yearMax,
    mileage_max: filters.mileageMax,
    condition: filters.condition,
    tech_condition: filters.techCondition,
    color: filters.color,
    had_accident: bit(filters.hadAccident),
    sold_by_owner: bit(filters.soldByOwner),
    ...(lat != null && lng != null && radius != null && { lat: lat.toFixed(4), lng: lng.toFixed(4), radius }),
    promoted: filters.promoted ? 1 : null,
    driver_type: filters.driverType,
    employment_type: filters.employmentType,
    home_time: filters.homeTime,
    experience: filters.experience,
    pay_unit: filters.payUnit,
    sort: sort === 'newest' ? null : sort,
    cursor,
  });
}
