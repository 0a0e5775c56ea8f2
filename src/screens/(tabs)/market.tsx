/*
 * Composes the market's front page: search, category tiles and blocks inside one refreshable
 * sheet. Searching and filtering happen elsewhere, as the hero only opens the feed or the filters,
 * both with the products segment.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { MarketSearchHero } from '@/features/market/feed/MarketSearchHero';
import { CategoryTiles } from '@/features/market/home/CategoryTiles';
import { MarketBlocks } from '@/features/market/home/MarketBlocks';
import { MarketShortcuts, POST_CLEARANCE, PostButton } from '@/features/market/home/marketButtons';
import { useMarketLinks } from '@/features/market/useMarketLinks';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, PullToRefresh, Screen, spacing } from '@/kit';

export default function MarketScreen() {
  const { t } = useTexts();
  const { openFeed, openFilters } = useMarketLinks();
  const pull = usePullRefresh();
  // The post button stands outside the sheet and so does not scroll with it; the `POST_CLEARANCE`
  // padding leaves room below the last block. An empty search is dropped by `q &&`, so submitting
  // a blank field opens no feed.
  return (
    <Screen>
      <AppHeader title={t('market.title')} right={<MarketShortcuts />} />
      <ContentSheet
        refreshControl={<PullToRefresh {...pull} />}
        contentStyle={{ gap: spacing.lg, paddingBottom: POST_CLEARANCE }}
      >
        <MarketSearchHero
          onSearch={(q) => q && openFeed({ segment: 'products', q })}
          onOpenFilters={() => openFilters({ segment: 'products' })}
        />
        <CategoryTiles />
        <MarketBlocks />
      </ContentSheet>
      <PostButton />
    </Screen>
  );
}
