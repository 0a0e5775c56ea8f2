/*
 * Pins down how filters become the feed's query string, how route parameters become filters, and
 * which filters share a cache entry. The recurring theme is the difference between nothing and
 * zero: empty texts, nulls and the default sorting vanish, whereas 0 and false survive as values.
 */
import { activeFilterCount, filtersFromParams, type MarketFeedParams, normalizeFeedParams } from './feedParams';
import { feedQuery, type MarketFeedFilters } from './filters';
import { marketKeys } from './keys';

test('all parameters go out in their order, whatever the order of the filter', () => {
  // Listed in the reverse of the expected order, so the output can't be right merely by following
  // the object.
  const filters: MarketFeedFilters = {
    sort: 'price_asc',
    payUnit: 'per_mile',
    experience: 0,
    homeTime: 'daily',
    employmentType: 'full',
    driverType: 'solo',
    promoted: true,
    radius: 100,
    lng: -96.79699,
    lat: 32.77666,
    soldByOwner: true,
    hadAccident: false,
    color: 'red',
    techCondition: 'good',
    condition: 'used',
    mileageMax: 5,
    yearMax: 2020,
    yearMin: 2010,
    priceMaxCents: 900,
    priceMinCents: 0,
    vin: 'V1',
    model: 'LT',
    make: 'A&B',
    bodyType: 'box',
    city: 'El Paso',
    state: 'TX',
    country: 'US',
    q: 'day cab+',
    categoryId: 2,
    kind: 'all',
  };
  // Coordinates are rounded to four decimals with zeros kept, so -96.79699 becomes -96.7970. A
  // blank turns into "+", and a real plus has to be escaped as %2B to stay distinct.
  expect(feedQuery(filters, 'a/b=')).toBe(
    '?kind=all&category_id=2&q=day+cab%2B&country=US&state=TX&city=El+Paso&body_type=box&make=A%26B&model=LT&vin=V1' +
      '&price_min=0&price_max=900&year_min=2010&year_max=2020&mileage_max=5&condition=used&tech_condition=good' +
      '&color=red&had_accident=0&sold_by_owner=1&lat=32.7767&lng=-96.7970&radius=100&promoted=1&driver_type=solo' +
      '&employment_type=full&home_time=daily&experience=0&pay_unit=per_mile&sort=price_asc&cursor=a%2Fb%3D',
  );
});

// The position has no radius here, so neither coordinate goes out.
test('empty texts, half a position and the usual order are not sent', () => {
  expect(feedQuery({ q: '', kind: null, lat: 1, lng: 2, promoted: false, sort: 'newest' }, '')).toBe('');
});

// The query falls back where a value is unknown: "boats" gives the segment's own kind, and 12.5 is
// cut to 12. The count is separate from the query: the kind that a segment implies and the search
// text add nothing to it.
test.each<[MarketFeedParams, string, number]>([
  [{}, '?kind=equipment', 0],
  [{ segment: 'jobs', experience: '0' }, '?kind=job&experience=0', 1],
  [{ segment: 'services', kind: 'equipment_sale', category: '12.5' }, '?kind=equipment_sale&category_id=12', 2],
  [{ segment: 'services', kind: 'boats', price_min: 'cheap' }, '?kind=service', 2],
  [{ promoted: 'true', sort: 'oldest', q: 'lt', chip: 'x' }, '?kind=equipment&q=lt', 0],
  [{ promoted: '1', sort: 'year_desc', make: '' }, '?kind=equipment&promoted=1&sort=year_desc', 1],
])('the route %j asks for %s and counts %i', (params, query, count) => {
  expect([feedQuery(filtersFromParams(params)), activeFilterCount(params)]).toEqual([query, count]);
});

test('a parameter that is there twice counts once, and foreign ones not at all', () => {
  expect(normalizeFeedParams({ q: ['a', 'b'], layout: 'grid' })).toEqual({ q: 'a' });
});

test('filters share a cache entry only when they ask for the same', () => {
  expect(marketKeys.feed({ kind: 'job', sort: 'newest', q: '', city: null })).toEqual(marketKeys.feed({ kind: 'job' }));
  // A search for the word "newest" must not be mistaken for the default sorting, nor 0 years for
  // no restriction.
  for (const filters of [{ q: 'newest' }, { experience: 0 }]) {
    expect(marketKeys.feed(filters)).not.toEqual(marketKeys.feed({}));
  }
});
