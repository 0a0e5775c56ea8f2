/*
 * Shows one market listing, or a placeholder, a notice that it is gone, or an error with a retry.
 * A listing in hand goes to its own page; the other states share the frame below.
 */
import { ApiError } from '@/core/api/errors';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { ListingPage } from '@/features/market/listing/ListingPage';
import { useMarketListing } from '@/features/market/queries';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, ContentSheet, colors, EmptyState, layout, PackageX, radius, Screen, Skeleton } from '@/kit';

export default function MarketListingScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const { data, error, isPending, refetch } = useMarketListing(ulid);
  // Tested before the error, so a listing that was read stays on screen whatever `error` holds.
  // The key gives each listing a page with fresh state.
  if (data?.ulid) return <ListingPage key={ulid} listing={data} onBack={close} />;
  // An empty `ulid` counts as gone, since there is nothing to read. Other errors may pass, so they
  // get the retry instead.
  const isGone = ulid === '' || (error instanceof ApiError && error.kind === 'not_found');

  const failure = isGone ? (
    <EmptyState
      icon={<PackageX size={24} color={colors.muted} />}
      title={t('market.unavailable.title')}
      message={t('market.unavailable.body')}
      action={<Button variant="secondary" label={t('common.back')} onPress={close} />}
    />
  ) : (
    <FailedRead title={t('market.error')} error={error} onRetry={() => refetch()} />
  );
  // `isGone` is tested as well because a read without a `ulid` may stay pending, and the skeletons
  // would then never give way to the notice.
  return (
    <Screen>
      <AppHeader title={t('market.listingTitle')} onBack={close} />
      <ContentSheet contentStyle={layout.stack}>
        {isPending && !isGone ? (
          <>
            <Skeleton height={240} radius={radius.card} />
            <Skeleton height={20} width="80%" />
            <Skeleton height={20} width="45%" />
          </>
        ) : (
          <Card>{failure}</Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
