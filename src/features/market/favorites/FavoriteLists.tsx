/*
 * Shows the user's saved listings and saved jobs in two tabs, each a paged list under the same
 * header. The rows of all loaded pages are joined and made distinct by ulid, which is also the
 * list key. Removing a listing edits the cached list at once, so its card goes; a job's heart only
 * flips, and its card stays until the list is read again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { distinct } from '@/core/api/records';
import { CursoredList } from '@/core/screen/CursoredList';
import { useTexts } from '@/i18n/i18n';
import { colors, EmptyState, Heart, NavyCard, SegmentedControl, spacing, useBins } from '@/kit';
import { CardSkeletons } from '../cards/ListingCardSkeleton';
import { JobListingCard } from '../cards/listCards';
import { MarketItemCard } from '../cards/MarketItemCard';
import { rowsOf } from '../pages';
import type { JobRow, ListingSummary } from '../records';
import { useMarketLinks } from '../useMarketLinks';
import { GoneFavoriteCard } from './GoneFavoriteCard';
import {
  jobHeart,
  useJobFavorites,
  useJobFavoriteToggle,
  useMarketFavorites,
  useToggleMarketFavorite,
} from './queries';

const TABS = ['listings', 'jobs'] as const;
type Tab = (typeof TABS)[number];

type Entry = { listing: ListingSummary; isGone: boolean };

/** The saved listings and the saved jobs. Both load at once, so that the other tab is there when it is pressed. */
export function FavoriteLists({ firstTab }: { firstTab: Tab }) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  // `firstTab` counts for the first render only; a later change of the prop doesn't move the user
  // to another tab.
  const [tab, setTab] = useState(firstTab);
  const { openListing, openJob } = useMarketLinks();
  const listings = useMarketFavorites();
  const jobs = useJobFavorites();
  const { mutate } = useToggleMarketFavorite();
  const jobHearts = useJobFavoriteToggle();
  const tapBin = useBins(rowsOf(listings.data).length);

  const options = TABS.map((value) => ({ value, label: t(`market.favorites.tabs.${value}`) }));
  const header = (
    <NavyCard style={styles.tabs}>
      <SegmentedControl options={options} value={tab} onChange={setTab} />
    </NavyCard>
  );
  const empty = (texts: 'empty' | 'jobsEmpty') => (
    <EmptyState
      icon={<Heart size={24} color={colors.muted} />}
      title={t(`market.favorites.${texts}.title`)}
      message={t(`market.favorites.${texts}.body`)}
    />
  );

  // A row in this list is a saved job, so `favorited` is set to true whatever the row says.
  // `jobHeart` still puts taps made on this screen first: after a removal the heart is off
  // although true is passed in.
  const jobCard = (job: JobRow) => {
    const open = () => openJob(job.ulid);
    return (
      <JobListingCard row={job} onPress={open} onAction={open} {...jobHeart(jobHearts, { ...job, favorited: true })} />
    );
  };

  const listingCard = ({ listing, isGone }: Entry) => {
    // `favorited: true` is the state before the tap, which makes the mutation a removal.
    const remove = () => tapBin(() => mutate({ listing, favorited: true }));
    if (isGone) return <GoneFavoriteCard title={listing.title} onRemove={remove} />;
    return (
      <MarketItemCard item={listing} onPress={() => openListing(listing.ulid)} favorited onToggleFavorite={remove} />
    );
  };

  // The hooks all stand above this branch, so they run in the same order on either tab.
  if (tab === 'jobs') {
    return (
      <CursoredList
        query={jobs}
        items={distinct(rowsOf(jobs.data), ({ ulid }) => ulid)}
        keyExtractor={({ ulid }) => ulid}
        renderItem={jobCard}
        header={header}
        skeleton={<CardSkeletons count={2} />}
        empty={empty('jobsEmpty')}
        bottomInset={bottom}
        errorTitle={t('market.error')}
      />
    );
  }
  // An entry without a listing has no ulid to serve as key or to be removed by, so it is dropped.
  // Only an `available` of exactly false makes a listing gone; null or a missing value keeps the
  // ordinary card.
  const entries = rowsOf(listings.data).flatMap(({ listing, available }) =>
    listing ? { listing, isGone: available === false } : [],
  );
  return (
    <CursoredList
      query={listings}
      items={distinct(entries, ({ listing }) => listing.ulid)}
      keyExtractor={({ listing }) => listing.ulid}
      renderItem={listingCard}
      header={header}
      skeleton={<CardSkeletons count={3} />}
      empty={empty('empty')}
      bottomInset={bottom}
      errorTitle={t('market.error')}
    />
  );
}

const styles = StyleSheet.create({ tabs: { marginBottom: spacing.md } });
