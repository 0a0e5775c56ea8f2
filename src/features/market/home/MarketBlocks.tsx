import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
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

const MOST_IN_CAROUSEL = 10;
const MOST_JOBS = 3;

/** What the Market tab offers around the saved place. A block without items is left out. */
export function MarketBlocks() {
  const { t } = useTexts();
  const { openItem, openFeed, postListing } = useMarketLinks();
  const [location] = useMarketLocation();
  const place = locationFilters(location);
  const { data: picks } = useRecommended();
  const forSale = useFirstPage({ ...place, kind: 'equipment_sale', sort: 'relevance' }).slice(0, MOST_IN_CAROUSEL);
  const jobs = useFirstPage({ ...place, kind: 'job', sort: 'newest' }).slice(0, MOST_JOBS);
  const businesses = useFirstPage({ ...place, kind: 'service', sort: 'relevance' }).slice(0, MOST_IN_CAROUSEL);
  const hearts = useListingHearts('loaded');
  const jobHearts = useJobFavoriteToggle();

  const cardIn = (layout: CardLayout) => (item: MarketItem) => (
    <MarketItemCard
      item={item}
      layout={layout}
      onPress={() => openItem(item)}
      onAction={() => openItem(item)}
      {...(isJobRow(item)
        ? jobHeart(jobHearts, item)
        : { favorited: hearts.isFavorite(item.ulid), onToggleFavorite: () => hearts.toggle(item) })}
    />
  );
  const seeAll = (params: MarketFeedParams) => ({ label: t('market.home.seeAll'), onPress: () => openFeed(params) });

  return (
    <>
      {picks && picks.data.length > 0 && picks.basis !== 'none' && (
        <Block title={t(picks.basis === 'history' ? 'market.home.recommended' : 'market.home.nearYou')}>
          <Carousel items={picks.data.slice(0, MOST_IN_CAROUSEL)} card={cardIn('grid')} />
        </Block>
      )}
      {forSale.length > 0 && (
        <Block
          title={t('market.sections.sale')}
          link={seeAll({ segment: 'products', kind: 'equipment_sale', sort: 'relevance' })}
        >
          <Carousel items={forSale} card={cardIn('grid')} />
        </Block>
      )}
      {jobs.length > 0 && (
        <Block title={t('market.home.ads.jobs')} link={seeAll({ segment: 'jobs' })}>
          {jobs.map((job) => (
            <View key={job.ulid}>{cardIn('list')(job)}</View>
          ))}
        </Block>
      )}
      {businesses.length > 0 && (
        <Block title={t('market.home.ads.businesses')} link={seeAll({ segment: 'services', kind: 'service' })}>
          <Carousel items={businesses} card={cardIn('list')} isWide />
        </Block>
      )}
      <AdvertiseCard title={t('market.home.ads.title')} body={t('market.home.ads.body')} onPress={postListing} />
      <Block title={t('market.home.latest')} testID="market-latest">
        <LatestListings location={location} cardIn={cardIn} />
      </Block>
    </>
  );
}
