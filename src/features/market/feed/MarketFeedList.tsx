/*
 * Flattens the loaded pages of a feed into distinct items, groups them into rows and draws these
 * in a cursored list. Jobs and listings share the list but differ in where a press leads and in
 * who keeps their hearts: jobs use a toggle from this component, listings use what the caller
 * passes. Rows are arrays, and an empty one marks the place of the caller's own element. While too
 * few items pass the filter, further pages are requested without any scrolling.
 */
import { memo, type ReactElement } from 'react';
import { distinct } from '@/core/api/records';
import { CursoredList } from '@/core/screen/CursoredList';
import { useTexts } from '@/i18n/i18n';
import { colors, EmptyState, Store } from '@/kit';
import type { CardLayout } from '../cards/cardRules';
import { CardSkeletons } from '../cards/ListingCardSkeleton';
import { MarketItemCard } from '../cards/MarketItemCard';
import { useJobFavoriteToggle } from '../favorites/queries';
import { isJobRow } from '../labels';
import { rowsOf, useMorePages } from '../pages';
import type { FeedQuery } from '../queries';
import type { MarketItem } from '../records';
import { CardPair } from './CardPair';
import { type FeedRow, feedRows, isPhotoCard, rowKey, withInterstitial } from './feedRows';

/** With fewer there may be nothing to scroll, and so nothing that would ask for the next page. */
const MIN_FEED_ITEMS = 8;

type MarketFeedListProps = {
  feed: FeedQuery;
  onOpenListing: (ulid: string) => void;
  onOpenJob: (ulid: string) => void;
  /** Only the items that pass it are shown. */
  filterItem?: ((item: MarketItem) => boolean) | undefined;
  isFavorite?: (ulid: string) => boolean;
  /** Without it listings have no heart; jobs always have theirs. */
  onToggleFavorite?: (listing: MarketItem, favorited: boolean) => void;
  header?: ReactElement;
  filter: string;
  bottomInset?: number;
  emptyAction?: ReactElement;
  layout?: CardLayout;
  /** One row of the caller's, after so many rows of the feed. */
  interstitial?: { after: number; element: ReactElement } | null;
};

/**
 * The callbacks take the item or its ulid as an argument, so one function can serve all the cards.
 * A closure made for each card would be a new prop on every draw and defeat `memo`.
 */
type FeedCardProps = {
  item: MarketItem;
  layout: CardLayout;
  favorited: boolean | undefined;
  onOpen: (ulid: string) => void;
  onToggle: ((item: MarketItem, favorited: boolean) => void) | undefined;
};

/** Each page that arrives makes the list anew: a card that stays the same isn't drawn again. */
const FeedCard = memo(function FeedCard({ item, layout, favorited = false, onOpen, onToggle }: FeedCardProps) {
  // An item with an empty ulid can't be opened; the press does nothing.
  const open = () => item.ulid && onOpen(item.ulid);
  // Passes on the state as it is drawn now, not the one wanted after the press.
  const toggle = onToggle && (() => onToggle(item, favorited));
  return (
    <MarketItemCard
      item={item}
      layout={layout}
      onPress={open}
      onAction={open}
      favorited={favorited}
      onToggleFavorite={toggle}
    />
  );
});

/** The endless list of a feed. */
export function MarketFeedList(props: MarketFeedListProps) {
  const { feed, onOpenListing, onOpenJob, filterItem, isFavorite, onToggleFavorite, interstitial } = props;
  const { header, filter, bottomInset, emptyAction, layout = 'list' } = props;
  const { t } = useTexts();
  const jobHearts = useJobFavoriteToggle();
  // Duplicates go first, because neighbouring pages may repeat an item: pages of J1 and then J1,
  // J2 show J1, J2. Without `filterItem` everything passes.
  const items = distinct(rowsOf(feed.data), ({ ulid }) => ulid).filter((item) => filterItem?.(item) ?? true);
  // Rows are rebuilt from all the items, so in a grid a photo card left alone at the end of one
  // page can still pair with the first of the next.
  const rows = feedRows(items, layout);
  // Counts items after the filter, not rows. A page of one truck and one job counts as 1 in the
  // jobs feed, and the next page is wanted at once.
  useMorePages(feed, items.length < MIN_FEED_ITEMS);

  const card = (item: MarketItem) => {
    const ways = isJobRow(item)
      ? { onOpen: onOpenJob, favorited: jobHearts.isFavorite(item), onToggle: jobHearts.toggle }
      : { onOpen: onOpenListing, favorited: isFavorite?.(item.ulid), onToggle: onToggleFavorite };
    return <FeedCard item={item} layout={layout} {...ways} />;
  };

  // A photo card in a grid goes through `CardPair` even when its row holds no second one; services
  // and jobs are drawn directly.
  const drawRow = (row: FeedRow) => {
    const [first] = row;
    if (!first) return <>{interstitial?.element}</>;
    return layout === 'grid' && isPhotoCard(first) ? <CardPair row={row} card={card} /> : card(first);
  };

  // An interstitial is never added to an empty list, so "no results" still counts as empty.
  // `filter` identifies the query to the list as a string.
  return (
    <CursoredList
      query={feed}
      items={interstitial ? withInterstitial(rows, interstitial.after) : rows}
      keyExtractor={rowKey}
      filter={filter}
      getItemType={(row) => (row.length === 0 ? 'interstitial' : 'cards')}
      renderItem={drawRow}
      header={header}
      bottomInset={bottomInset}
      skeleton={<CardSkeletons count={4} />}
      errorTitle={t('market.error')}
      empty={
        <EmptyState
          icon={<Store size={24} color={colors.muted} />}
          title={t('market.empty.title')}
          message={t('market.empty.body')}
          action={emptyAction}
        />
      }
      testID="market-feed"
    />
  );
}
