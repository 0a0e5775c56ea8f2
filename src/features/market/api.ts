import { query } from '@/core/api/address';
import { fetchList, fetchRows } from '@/core/api/records';
import type { MarketCategory, MarketFeedFilters, MarketFeedPage } from './records';

/** The feed's query. A place counts only with its radius. */
export function feedQuery(filters: MarketFeedFilters, cursor?: string | null): string {
  const { kind, categoryId, lat, lng, radius, sort } = filters;
  const isAround = typeof lat === 'number' && typeof lng === 'number' && typeof radius === 'number';
  return query({
    kind: kind || null,
    category_id: categoryId,
    ...(isAround && { lat: lat.toFixed(4), lng: lng.toFixed(4), radius }),
    sort: sort === 'newest' ? null : sort,
    cursor: cursor || null,
  });
}

export const fetchMarketFeed = (filters: MarketFeedFilters, cursor?: string | null, signal?: AbortSignal) =>
  fetchList<MarketFeedPage>(`/api/v1/marketplace/listings${feedQuery(filters, cursor)}`, { signal });

/** The tree of categories, with its names in this language. */
export const fetchMarketCategories = (language: string, signal?: AbortSignal) =>
  fetchRows<MarketCategory>('/api/v1/marketplace/categories', { headers: { 'Accept-Language': language }, signal });
