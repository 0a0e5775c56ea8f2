/*
 * Lists the seller's listings page by page under the status tabs, and hosts the sheets that a card
 * can open. The chosen tab steers the query, the list's filter and the words for an empty list.
 * Presses on a card come up to here and go on to the router, to useListingActions or into the
 * state that opens the boost sheet. Both sheets stand beside the list and not inside a card, so
 * they don't hang on a row staying drawn.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { distinct } from '@/core/api/records';
import { CursoredList } from '@/core/screen/CursoredList';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, ConfirmSheet, colors, EmptyState, layout, PackagePlus, Skeleton } from '@/kit';
import { rowsOf } from '../../pages';
import { useMyListings } from '../../sellerQueries';
import { BoostSheet } from './BoostSheet';
import type { MyListingTab } from './listingOffers';
import { MyListingCard } from './MyListingCard';
import { StatusTabs } from './StatusTabs';
import { useListingActions } from './useListingActions';

/** The seller's own listings by status, with what can be done to each. */
export function MyListings({ onCreate }: { onCreate: () => void }) {
  const { t } = useTexts();
  const router = useRouter();
  // The tab 'all' is no status, so the query gets null for it; the other tabs are passed as they
  // are.
  const [tab, setTab] = useState<MyListingTab>('all');
  // The ulid of the listing whose boost sheet is open, or null. One value serves the whole list,
  // so two sheets can't be open together.
  const [boosted, setBoosted] = useState<string | null>(null);
  // A listing can turn up on two pages if the list shifts between the reads. Its ulid is the row's
  // key, which must be unique, so the rows are made distinct by it below.
  const query = useMyListings(tab === 'all' ? null : tab);
  const { busy, start, showMenu, question } = useListingActions();
  return (
    <>
      <CursoredList
        query={query}
        items={distinct(rowsOf(query.data), ({ ulid }) => ulid)}
        keyExtractor={({ ulid }) => ulid}
        filter={tab}
        renderItem={(listing) => (
          <MyListingCard
            listing={listing}
            isBusy={busy.includes(listing.ulid)}
            onEdit={() => router.push({ pathname: '/market/my/new', params: { ulid: listing.ulid } })}
            onAction={(action) => start(listing, action)}
            onMore={() => showMenu(listing)}
            onBoost={() => setBoosted(listing.ulid)}
          />
        )}
        header={<StatusTabs value={tab} counts={query.data?.pages[0]?.counts} onChange={setTab} />}
        skeleton={<Loading />}
        empty={
          <EmptyState
            icon={<PackagePlus size={24} color={colors.muted} />}
            title={t(tab === 'all' ? 'market.my.empty.title' : 'market.my.emptyTab')}
            message={tab === 'all' ? t('market.my.empty.body') : undefined}
            action={<Button label={t('market.my.create')} onPress={onCreate} />}
          />
        }
        errorTitle={t('market.error')}
        bottomInset={useSafeAreaInsets().bottom}
      />
      {question ? <ConfirmSheet {...question} /> : null}
      {boosted ? <BoostSheet ulid={boosted} onClose={() => setBoosted(null)} /> : null}
    </>
  );
}

/**
 * Stands in while there are no listings to draw yet. The numbers in the array are nothing but keys
 * for two equal cards.
 */
const Loading = () => (
  <View style={layout.stack}>
    {[1, 2].map((card) => (
      <Card key={card} style={layout.stack}>
        <Skeleton width="75%" height={16} />
        <Skeleton width="40%" height={16} />
        <Skeleton width="55%" height={11} />
      </Card>
    ))}
  </View>
);
