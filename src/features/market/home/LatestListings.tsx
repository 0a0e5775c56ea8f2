/*
 * Shows the newest listings around a place, and speaks for the whole tab when there are none. One
 * feed read decides the outcome, tested in this order: skeletons while it is pending, then,
 * without items, either a failure with a retry or an empty state, and otherwise rows of cards with
 * a button to the full feed. The caller hands in cardIn, so the cards here get the same presses
 * and hearts as those in the other blocks.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, EmptyState } from '@/kit';
import type { CardLayout } from '../cards/cardRules';
import { CardSkeletons } from '../cards/ListingCardSkeleton';
import { CardPair } from '../feed/CardPair';
import { feedRows, isPhotoCard, rowKey } from '../feed/feedRows';
import { locationFilters, type MarketLocation } from '../location/location';
import { rowsOf } from '../pages';
import { useMarketFeed } from '../queries';
import type { MarketItem } from '../records';
import { useMarketLinks } from '../useMarketLinks';

/**
 * Counts items, not rows: the cut is made before feedRows groups them.
 */
const MOST = 12;

type LatestListingsProps = {
  location: MarketLocation;
  cardIn: (layout: CardLayout) => (item: MarketItem) => ReactNode;
};

/** The one block of the tab that also tells when the marketplace is empty or can't be reached. */
export function LatestListings({ location, cardIn }: LatestListingsProps) {
  const { t } = useTexts();
  const { openFeed } = useMarketLinks();
  const { data, isPending, error } = useMarketFeed({ ...locationFilters(location), sort: 'newest' });
  const { onRefresh } = usePullRefresh();
  const items = rowsOf(data).slice(0, MOST);

  if (isPending) return <CardSkeletons count={2} />;
  // The error is looked at only when there are no items, so listings already at hand stay on the
  // screen even if the read reports a failure.
  if (items.length === 0) {
    // Outside the nationwide mode the hint can put the emptiness down to the chosen place.
    const hint = t(location.mode === 'nationwide' ? 'market.home.emptyHint' : 'market.home.emptyNearHint');
    return (
      <Card elevation="list" padded={false}>
        {error ? (
          // The blocks above have failed with it, and have no button of their own.
          <FailedRead title={t('market.error')} error={error} onRetry={onRefresh} />
        ) : (
          <EmptyState title={t('market.home.emptyTitle')} message={hint} />
        )}
      </Card>
    );
  }
  return (
    <>
      {feedRows(items, 'grid').map((row) => (
        <View key={rowKey(row)}>
          {isPhotoCard(row[0]) ? <CardPair row={row} card={cardIn('grid')} /> : row[0] && cardIn('list')(row[0])}
        </View>
      ))}
      <Button
        variant="secondary"
        label={t('market.home.allListings')}
        onPress={() => openFeed({ segment: 'products', sort: 'newest' })}
      />
    </>
  );
}
