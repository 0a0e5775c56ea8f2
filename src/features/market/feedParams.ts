import { MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import { MARKET_SORTS, type MarketFeedFilters, type MarketSort } from './filters';

type MarketSegment = 'products' | 'services' | 'jobs';

/** The kinds that a route may name; "equipment" is all three kinds of equipment. */
const FEED_KINDS: readonly string[] = [...MARKETPLACE_SELL_KINDS, 'job', 'equipment', 'all'];

/** The parameters that the filter button counts. */
const FILTER_PARAMS = [
  'category',
  'kind',
  'country',
  'state',
  'city',
  'body_type',
  'make',
  'model',
  'vin',
  'price_min',
  'price_max',
  'condition',
  'tech_condition',
  'year_min',
  'year_max',
  'mileage_max',
  'driver_type',
  'employment_type',
  'home_time',
  'experience',
  'pay_unit',
] as const;

const FEED_PARAMS = ['segment', 'q', ...FILTER_PARAMS, 'sort', 'promoted', 'chip'] as const;

/** A filter as the addresses of the feed and of the filters screen carry it. */
export type MarketFeedParams = Partial<Record<(typeof FEED_PARAMS)[number], string>>;

/** Undefined takes a parameter away. */
export type ParamsChange = { [Name in keyof MarketFeedParams]?: string | undefined };

/** The parameters that have a value. */
export const withoutEmpty = (params: ParamsChange): MarketFeedParams =>
  Object.fromEntries(Object.entries(params).filter(([, text]) => text));

/** The feed's own parameters of a route; of one that is there twice the first counts. */
export function normalizeFeedParams(raw: Record<string, string | string[] | undefined>): MarketFeedParams {
  const params: MarketFeedParams = {};
  for (const name of FEED_PARAMS) {
    const [text] = [raw[name]].flat();
    if (text !== undefined) params[name] = text;
  }
  return params;
}

export const parseSegment = (text?: string): MarketSegment =>
  text === 'services' || text === 'jobs' ? text : 'products';

export const parseSort = (text?: string): MarketSort => MARKET_SORTS.find((sort) => sort === text) ?? 'newest';

function segmentKind(segment: string): 'service' | 'job' | 'equipment' {
  if (segment === 'services') return 'service';
  return segment === 'jobs' ? 'job' : 'equipment';
}

/** The whole number that a parameter begins with. */
export function leadingInteger(text = ''): number | null {
  const number = Number.parseInt(text, 10);
  return Number.isFinite(number) ? number : null;
}

export const filtersFromParams = (params: MarketFeedParams): MarketFeedFilters => ({
  kind: FEED_KINDS.find((kind) => kind === params.kind) ?? segmentKind(parseSegment(params.segment)),
  categoryId: leadingInteger(params.category),
  q: params.q || null,
  country: params.country || null,
  state: params.state || null,
  city: params.city || null,
  bodyType: params.body_type || null,
  make: params.make || null,
  model: params.model || null,
  vin: params.vin || null,
  priceMinCents: leadingInteger(params.price_min),
  priceMaxCents: leadingInteger(params.price_max),
  yearMin: leadingInteger(params.year_min),
  yearMax: leadingInteger(params.year_max),
  mileageMax: leadingInteger(params.mileage_max),
  condition: params.condition || null,
  techCondition: params.tech_condition || null,
  driverType: params.driver_type || null,
  employmentType: params.employment_type || null,
  homeTime: params.home_time || null,
  experience: leadingInteger(params.experience),
  payUnit: params.pay_unit || null,
  sort: parseSort(params.sort),
  promoted: params.promoted === '1',
});

export const activeFilterCount = (params: MarketFeedParams): number =>
  FILTER_PARAMS.filter((name) => params[name]).length + (parseSort(params.sort) === 'newest' ? 0 : 1);
