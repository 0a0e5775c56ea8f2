import { useQuery } from '@tanstack/react-query';
import { fetchMarketFeed } from '@/features/market/api';
import { isListingSummary } from '@/features/market/labels';
import { findCategory } from '@/features/market/taxonomy/lookups';
import { useCategories } from '@/features/market/taxonomy/queries';
import type { MarketCategory } from '@/features/market/taxonomy/records';

export const REPAIR_SERVICES_SLUG = 'repair-services';

const RADIUS_MILES = 150;
const FRESH_MS = 300_000;

/** The first category of this name, a category before those below it. */
export const findCategoryBySlug = (categories: readonly MarketCategory[], slug: string): MarketCategory | null =>
  findCategory(categories, (category) => category.slug === slug) ?? null;

/** Repair services of the marketplace around a position, the nearest first; idle while the position is unknown. */
export function useNearbyRepair(lat: number | null, lng: number | null) {
  const categoryId = findCategoryBySlug(useCategories(), REPAIR_SERVICES_SLUG)?.id ?? null;
  const listings = useQuery({
    // Rounded, so that a truck that rolls a little keeps its list.
    queryKey: ['roadside', 'nearby', categoryId, lat?.toFixed(2), lng?.toFixed(2)],
    queryFn: async ({ signal }) => {
      const filters = { kind: 'service', categoryId, lat, lng, radius: RADIUS_MILES, sort: 'distance' } as const;
      const { data } = await fetchMarketFeed(filters, null, signal);
      return data.filter(isListingSummary).filter(({ kind }) => kind === 'service');
    },
    staleTime: FRESH_MS,
    enabled: lat !== null && lng !== null,
  });
  return { listings, categoryId };
}
