import { useQuery } from '@tanstack/react-query';
import { useTexts } from '@/i18n/i18n';
import { fetchMarketCategories } from './api';
import type { MarketCategory } from './records';

const HOUR_MS = 3_600_000;
const NONE: MarketCategory[] = [];

/** The marketplace's categories; none until the server has told them. */
export function useCategories(): MarketCategory[] {
  const language = useTexts().language === 'uk' ? 'uk' : 'en';
  const { data = NONE } = useQuery({
    queryKey: ['market', 'categories', language],
    queryFn: ({ signal }) => fetchMarketCategories(language, signal),
    staleTime: HOUR_MS,
  });
  return data;
}
