import { query } from '@/core/api/address';
import { type ApiRequestOptions, apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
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
export async function fetchMarketCategories(language: string, signal?: AbortSignal): Promise<MarketCategory[]> {
  const headers = { 'Accept-Language': language };
  return (await fetchList<{ data: MarketCategory[] }>('/api/v1/marketplace/categories', { headers, signal })).data;
}

/** An answer without a list doesn't come from our server, and must not look like an empty one. */
async function fetchList<Answer extends { data: unknown[] }>(path: string, options: ApiRequestOptions) {
  const answer = await apiFetch<Partial<Answer> | undefined>(path, options);
  if (!Array.isArray(answer?.data)) throw apiErrorFromResponse(500);
  return answer as Answer;
}
