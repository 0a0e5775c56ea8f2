/*
 * Checks the market requests against a fake network: each call must reach the expected route with
 * the expected query and body, and thin answers must come back as usable values. Every test
 * follows the same order, answers first and calls after. All tests share the one network, and each
 * reads what it needs by route.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import * as api from './api';
import { M, page } from './market.testing';
import * as seller from './sellerApi';

const network = fakeNetwork();

// Each row holds the route, its query, the call and, for a request with a body, the JSON. The
// listing '../my' must arrive as ..%2Fmy, so an identifier can't climb to another path.
test.each<[string, string, () => Promise<unknown>, unknown?]>([
  [`GET ${M}/listings`, '?count=1', () => api.fetchMarketCount({})],
  [`GET ${M}/listings`, '?kind=service&count=1', () => api.fetchMarketCount({ kind: 'service' })],
  [`GET ${M}/listings/..%2Fmy`, '', () => api.fetchMarketListing('../my')],
  [`GET ${M}/favorites`, '?cursor=a%2Fb%3D', () => api.fetchMarketFavorites('a/b=')],
  [`GET ${M}/my/listings`, '', () => seller.fetchMyListings()],
  [`GET ${M}/my/listings`, '?status=draft&cursor=c', () => seller.fetchMyListings('c', undefined, 'draft')],
  [`POST ${M}/my/listings/L%3F/close`, '', () => seller.closeMyListing('L?')],
  [`DELETE ${M}/my/listings/L/photos/7`, '', () => seller.deleteListingPhoto('L', 7)],
  ['POST /api/v1/community/reports', '', () => api.reportMarketListing('L', ''), { type: 'listing', ulid: 'L' }],
])('%s%s', async (route, query, call, json = undefined) => {
  network.answer(route, page([]));
  await call();
  // Comparing the whole list also proves that the call sent one request, not two.
  expect(network.sentTo(route).map((sent) => [sent.query, sent.json])).toEqual([[query, json]]);
});

test('what an answer leaves out has its stand-in', async () => {
  for (const path of ['listings', 'favorites/count', 'recommended', 'plans'])
    network.answer(`GET ${M}/${path}`, { body: {} });
  const calls = [
    api.fetchMarketCount({}),
    api.fetchFavoritesCount(),
    api.fetchRecommended(),
    seller.fetchListingPlans(),
  ];
  // An unknown number of listings stays null, while an unknown number of favorites counts as 0.
  expect(await Promise.all(calls)).toEqual([null, 0, { data: [], basis: 'none' }, []]);
});

test.each<[string, () => Promise<unknown>]>([
  [`${M}/listings`, () => api.fetchMarketFeed({})],
  [`${M}/favorites`, () => api.fetchMarketFavorites()],
  ['/api/v1/personal/job-favorites', () => api.fetchJobFavorites()],
  [`${M}/my/listings`, () => seller.fetchMyListings()],
  [`${M}/my/leads`, () => seller.fetchMyMarketLeads()],
])('%s may leave out its rows when there are none', async (path, call) => {
  // The two answers are used up in order: the first call gets no data key, the second gets null.
  network.answer(`GET ${path}`, { body: {} }, { body: { data: null } });
  expect([await call(), await call()]).toEqual([{ data: [] }, { data: [] }]);
});

test('the job filters come bare or wrapped', async () => {
  const options = { home_time: [{ value: 'daily', label: 'Home daily' }] };
  // The same options come once at the top level and once under data, and both must read alike.
  network.answer(`GET ${M}/job-filters`, { body: options }, { body: { data: options } });
  expect([await api.fetchJobFilterOptions(), await api.fetchJobFilterOptions()]).toEqual([options, options]);
});
