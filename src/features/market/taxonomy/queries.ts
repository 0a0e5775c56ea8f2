/*
 * Gives components the categories and regions through React Query, which caches them and shares
 * them between callers. Callers see no loading or error state, since missing data and an empty
 * answer both give way to the built-in list.
 */
import { useQuery } from '@tanstack/react-query';
import { useTexts } from '@/i18n/i18n';
import { fetchMarketCategories, fetchMarketRegions } from '../api';
import { marketTaxonomyKeys } from '../keys';
import { HOUR_MS } from '../queries';
import { FALLBACK_CATEGORIES, FALLBACK_REGIONS } from './fallbacks';
import type { MarketCategory, MarketRegion } from './records';

/** The server's categories, or the built-in ones until it has told any. It names them in two languages only. */
export function useCategories(): MarketCategory[] {
  // Spanish, for one, asks for English and so shares its cache entry.
  const language = useTexts().language === 'uk' ? 'uk' : 'en';
  const { data } = useQuery({
    queryKey: marketTaxonomyKeys.categories(language),
    queryFn: ({ signal }) => fetchMarketCategories(language, signal),
    staleTime: HOUR_MS,
  });
  return data?.length ? data : FALLBACK_CATEGORIES;
}

/**
 * The key holds no language, so one entry serves them all, and it stays fresh for a day.
 */
export function useRegions(): MarketRegion[] {
  const { data } = useQuery({
    queryKey: marketTaxonomyKeys.regions,
    queryFn: ({ signal }) => fetchMarketRegions(signal),
    staleTime: 24 * HOUR_MS,
  });
  return data?.length ? data : FALLBACK_REGIONS;
}
