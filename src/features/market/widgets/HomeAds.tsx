/*
 * Draws one block of the marketplace: a card that invites to advertise, a few jobs, or a carousel
 * of promoted equipment or of services. A block that lists something turns the saved place into
 * filters, asks for a first page, and sifts the rows again before drawing them. Presses lead on
 * through the shared market links, to an item's page or to the feed behind "See all".
 */
import { useTexts } from '@/i18n/i18n';
import { promotionOf } from '../cards/cardRules';
import { JobListingCard } from '../cards/listCards';
import { MarketItemCard } from '../cards/MarketItemCard';
import { jobHeart, useJobFavoriteToggle } from '../favorites/queries';
import { AdvertiseCard, Block, Carousel } from '../home/blocks';
import { useFirstPage } from '../home/useFirstPage';
import { isJobRow, isListingSummary } from '../labels';
import { locationFilters } from '../location/location';
import { useMarketLocation } from '../location/useMarketLocation';
import { useMarketLinks } from '../useMarketLinks';

const MOST_IN_CAROUSEL = 8;
const MOST_JOBS = 3;

/**
 * `filters` go into the block's own request and `feed` into the route of the page behind "See
 * all". That is why `promoted` is a boolean in one and a string in the other.
 */
const CAROUSELS = {
  featured: { filters: { promoted: true }, feed: { segment: 'products', sort: 'relevance', promoted: '1' } },
  services: { filters: { kind: 'service' }, feed: { segment: 'services', kind: 'service' } },
} as const;

type CarouselName = keyof typeof CAROUSELS;

/**
 * A piece of the marketplace for a home page. It follows the saved place, and hides while it has nothing to show.
 * No screen shows it yet.
 */
export function HomeAds({ block }: { block: CarouselName | 'jobs' | 'advertise' }) {
  const { t } = useTexts();
  const { postListing } = useMarketLinks();
  if (block === 'advertise') {
    return (
      <AdvertiseCard title={t('home.ads.advertiseTitle')} body={t('home.ads.advertiseBody')} onPress={postListing} />
    );
  }
  // Each block is a component of its own, so its request is made only when that block is the one
  // shown. The advertising card makes none.
  return block === 'jobs' ? <JobsBlock /> : <CarouselBlock block={block} />;
}

function CarouselBlock({ block }: { block: CarouselName }) {
  const { t } = useTexts();
  const { openItem, openFeed } = useMarketLinks();
  const [location] = useMarketLocation();
  const { filters, feed } = CAROUSELS[block];
  // The block's filters are spread after the place's and win if both set the same key. Only
  // listing summaries are kept, and the featured block also drops those without a promotion, so
  // fewer than eight may remain of a longer page.
  const items = useFirstPage({ ...locationFilters(location), ...filters, sort: 'relevance' })
    .items.filter((item) => isListingSummary(item) && (block === 'services' || promotionOf(item)))
    .slice(0, MOST_IN_CAROUSEL);
  if (items.length === 0) return null;
  return (
    <Block
      title={t(`home.ads.${block}`)}
      tag={items.some(promotionOf) ? t('home.ads.sponsored') : undefined}
      link={{ label: t('home.ads.seeAll'), onPress: () => openFeed(feed) }}
    >
      <Carousel
        items={items}
        card={(item) => <MarketItemCard item={item} layout="grid" onPress={() => openItem(item)} />}
      />
    </Block>
  );
}

function JobsBlock() {
  const { t } = useTexts();
  const { openJob, openFeed } = useMarketLinks();
  const hearts = useJobFavoriteToggle();
  const [location] = useMarketLocation();
  // Only the state is taken from the place. One saved as a point with a radius leaves the jobs
  // unfiltered by place, and the request is then just `?kind=job`.
  const { state } = locationFilters(location);
  // Cut after the filter, so rows of another kind don't use up the three places.
  const jobs = useFirstPage({ kind: 'job', state }).items.filter(isJobRow).slice(0, MOST_JOBS);
  if (jobs.length === 0) return null;
  return (
    <Block
      title={t('home.ads.jobs')}
      link={{ label: t('home.ads.seeAll'), onPress: () => openFeed({ segment: 'jobs' }) }}
    >
      {jobs.map((job) => (
        <JobListingCard
          key={job.ulid}
          row={job}
          onPress={() => openJob(job.ulid)}
          onAction={() => openJob(job.ulid)}
          {...jobHeart(hearts, job)}
        />
      ))}
    </Block>
  );
}
