/*
 * Builds the body of the Market tab: up to four blocks of offers, then an advertising card and the
 * latest listings. The saved location becomes one set of filters for the three feed reads, and
 * LatestListings derives the same set for itself, while the recommendations are read without
 * filters. Each read serves twice: its items fill a block, and its pending and error state goes to
 * Offers, which reserves the place on the page. The cards of all blocks come from cardIn, so a
 * press or a heart works alike wherever an item turns up.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Place, Places } from '@/core/screen/Place';
import { useTexts } from '@/i18n/i18n';
import { radius, Skeleton, spacing } from '@/kit';
import type { CardLayout } from '../cards/cardRules';
import { MarketItemCard } from '../cards/MarketItemCard';
import { jobHeart, useJobFavoriteToggle } from '../favorites/queries';
import { useListingHearts } from '../favorites/useListingHearts';
import type { MarketFeedParams } from '../feedParams';
import { isJobRow } from '../labels';
import { locationFilters } from '../location/location';
import { useMarketLocation } from '../location/useMarketLocation';
import { useRecommended } from '../queries';
import type { MarketItem } from '../records';
import { useMarketLinks } from '../useMarketLinks';
import { AdvertiseCard, Block, Carousel } from './blocks';
import { LatestListings } from './LatestListings';
import { useFirstPage } from './useFirstPage';

/**
 * The first page may bring more than this; the rest is reached through the block's link, where it
 * has one.
 */
const MOST_IN_CAROUSEL = 10;
const MOST_JOBS = 3;

/** What the Market tab offers around the saved place. A block without items is left out. */
export function MarketBlocks() {
  const { t } = useTexts();
  const { openItem, openFeed, postListing } = useMarketLinks();
  const [location] = useMarketLocation();
  // Spread into each filter below, so a change of the saved place changes all three feed reads at
  // once.
  const place = locationFilters(location);
  const recommended = useRecommended();
  // Undefined until the read has succeeded. Items alone aren't enough to show them: with the basis
  // "none" the block stays out, "history" gives it the title of recommendations, and any other
  // basis the title for things nearby.
  const picks = recommended.data;
  // useFirstPage drops items of another kind, so this block stays hidden if the server answers
  // with, say, jobs only.
  const forSale = useFirstPage({ ...place, kind: 'equipment_sale', sort: 'relevance' });
  const jobs = useFirstPage({ ...place, kind: 'job', sort: 'newest' });
  const businesses = useFirstPage({ ...place, kind: 'service', sort: 'relevance' });
  const hearts = useListingHearts('loaded');
  const jobHearts = useJobFavoriteToggle();

  // Takes the layout first and the item second, so that cardIn('grid') can be handed on as the
  // card function of a carousel or a pair.
  const cardIn = (layout: CardLayout) => (item: MarketItem) => {
    const open = () => openItem(item);
    // The state at the time of rendering. The toggle below gets the same value that the heart
    // shows, so a press reverses what the user sees.
    const favorited = hearts.isFavorite(item.ulid);
    // Jobs have their own favorites, apart from those of listings. Sending a job through the
    // listing hearts would reach the wrong list.
    const heart = isJobRow(item)
      ? jobHeart(jobHearts, item)
      : { favorited, onToggleFavorite: () => hearts.toggle(item, favorited) };
    return <MarketItemCard item={item} layout={layout} onPress={open} onAction={open} {...heart} />;
  };
  // The feed opens with exactly these params. The saved place isn't among them.
  const seeAll = (params: MarketFeedParams) => ({ label: t('market.home.seeAll'), onPress: () => openFeed(params) });

  return (
    <Places>
      <Offers name="picks" read={recommended} usualHeight={270}>
        {picks && picks.data.length > 0 && picks.basis !== 'none' && (
          <Block title={t(picks.basis === 'history' ? 'market.home.recommended' : 'market.home.nearYou')}>
            <Carousel items={picks.data.slice(0, MOST_IN_CAROUSEL)} card={cardIn('grid')} />
          </Block>
        )}
      </Offers>
      <Offers name="for sale" read={forSale} usualHeight={288}>
        {forSale.items.length > 0 && (
          <Block
            title={t('market.sections.sale')}
            link={seeAll({ segment: 'products', kind: 'equipment_sale', sort: 'relevance' })}
            testID="market-for-sale"
          >
            <Carousel items={forSale.items.slice(0, MOST_IN_CAROUSEL)} card={cardIn('grid')} />
          </Block>
        )}
      </Offers>
      <Offers name="jobs" read={jobs} usualHeight={900}>
        {jobs.items.length > 0 && (
          <Block title={t('market.home.ads.jobs')} link={seeAll({ segment: 'jobs' })}>
            {jobs.items.slice(0, MOST_JOBS).map((job) => (
              <View key={job.ulid}>{cardIn('list')(job)}</View>
            ))}
          </Block>
        )}
      </Offers>
      <Offers name="businesses" read={businesses} usualHeight={205}>
        {businesses.items.length > 0 && (
          <Block title={t('market.home.ads.businesses')} link={seeAll({ segment: 'services', kind: 'service' })}>
            <Carousel items={businesses.items.slice(0, MOST_IN_CAROUSEL)} card={cardIn('list')} isWide />
          </Block>
        )}
      </Offers>
      <View style={styles.parts}>
        <AdvertiseCard title={t('market.home.ads.title')} body={t('market.home.ads.body')} onPress={postListing} />
        <Block title={t('market.home.latest')} testID="market-latest">
          <LatestListings location={location} cardIn={cardIn} />
        </Block>
      </View>
    </Places>
  );
}

/**
 * Everything except name and read is passed straight on to Place, the children included.
 */
type OffersProps = {
  name: string;
  /**
   * The part that useRecommended and useFirstPage have in common, so either result fits as it is.
   */
  read: { isPending: boolean; error: unknown };
  usualHeight: number;
  /**
   * False when the block has nothing to show; the place itself is still rendered around it.
   */
  children: ReactNode;
};

/** One of the blocks, in the place that the phone keeps for it. */
const Offers = ({ name, read, ...place }: OffersProps) => (
  <Place
    name={`market ${name}`}
    reads={[read]}
    gap={GAP}
    standIn={<Skeleton radius={radius.card} style={styles.standIn} />}
    {...place}
  />
);

/**
 * Offers, above, may use this although it is declared later: it reads the value when it renders,
 * and by then the whole module has run.
 */
const GAP = spacing.lg;

const styles = StyleSheet.create({
  parts: { gap: GAP },
  standIn: { flexGrow: 1, maxHeight: 252 },
});
