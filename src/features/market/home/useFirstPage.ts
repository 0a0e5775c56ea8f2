import type { MarketFeedFilters } from '../filters';
import { useMarketFeed } from '../queries';
import type { MarketItem } from '../records';

/** The first page of a feed, for a block that hides while it has nothing. Only items of the filter's kind count. */
export function useFirstPage(filters: MarketFeedFilters) {
  const { data, isPending, error } = useMarketFeed(filters);
  const page: MarketItem[] = data?.pages[0]?.data ?? [];
  return { items: page.filter(({ kind }) => !filters.kind || kind === filters.kind), isPending, error };
}
