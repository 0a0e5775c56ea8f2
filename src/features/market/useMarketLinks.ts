/*
 * Gathers the marketplace's routes in one hook, so that components call a function instead of
 * spelling out a path and its params.
 */
import { useRouter } from '@/core/screen/useRouter';
import type { MarketFeedParams } from './feedParams';
import { isJobRow } from './labels';
import type { MarketItem } from './records';

/** The ways from one page of the marketplace to another. An item without a ulid opens nothing. */
export function useMarketLinks() {
  const router = useRouter();
  const openListing = (ulid: string) => {
    if (ulid) router.push({ pathname: '/market/[ulid]', params: { ulid } });
  };
  const openJob = (ulid: string) => {
    if (ulid) router.push({ pathname: '/jobs/[ulid]', params: { ulid } });
  };
  return {
    openListing,
    openJob,
    // Jobs have a page of their own, so the row decides which opener is called. Either way the
    // opener checks the ulid.
    openItem: (item: MarketItem) => (isJobRow(item) ? openJob : openListing)(item.ulid),
    openFeed: (params: MarketFeedParams) => router.push({ pathname: '/market/feed', params }),
    openFilters: (params: MarketFeedParams) => router.push({ pathname: '/market/filters', params }),
    postListing: () => router.push('/market/my/new'),
  };
}
