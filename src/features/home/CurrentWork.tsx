/*
 * Shows the active loads grouped by trip, with the shortcuts for the first group right under its
 * card. Without a group it shows a skeleton, a failure with a retry, or the rows for a driver who
 * has no load.
 */
import { useSession } from '@/core/session/useSession';
import { GroupCard, groupKey } from '@/features/loads/cards/GroupCard';
import { LoadCardSkeleton } from '@/features/loads/cards/LoadCardSkeleton';
import { LoadsFailure } from '@/features/loads/cards/LoadsFailure';
import { useActiveLoads } from '@/features/loads/queries';
import { groupByTrip } from '@/features/loads/trips';
import { useTexts } from '@/i18n/i18n';
import { Card, spacing, Truck } from '@/kit';
import { HomeRow } from './HomeRow';
import { QuickActions } from './QuickActions';
import { RateConRow } from './RateConRow';

/** The loads that the driver works on, the first with its shortcuts. */
export function CurrentWork() {
  const { loads, isPending, isError, isRefetching, refetch } = useActiveLoads();
  const [first, ...others] = groupByTrip(loads);
  // Loads that are there win over an error: a failed refetch doesn't replace the cards.
  if (!first) {
    // A retry after an error shows the skeleton again, not the failure that was just pressed.
    if (isPending || (isError && isRefetching)) return <LoadCardSkeleton testID="home-hero-skeleton" />;
    return isError ? <LoadsFailure onRetry={refetch} /> : <NoActiveLoad />;
  }
  // For a trip the shortcuts act on its first leg; a trip without legs gets none.
  const load = first.kind === 'trip' ? first.trip.legs[0] : first.load;
  return (
    <>
      <GroupCard group={first} />
      {load ? <QuickActions load={load} /> : null}
      {others.map((group) => (
        <GroupCard key={groupKey(group)} group={group} />
      ))}
    </>
  );
}

function NoActiveLoad() {
  const { t } = useTexts();
  // Only a company assigns loads.
  const isAssigned = useSession().mode === 'company';
  return (
    <Card padded={false} style={{ paddingHorizontal: spacing.screen }}>
      {isAssigned ? (
        <HomeRow icon={Truck} label={t('home.noCompanyLoad')} opens="/(tabs)/loads" testID="home-no-load" />
      ) : null}
      <RateConRow />
    </Card>
  );
}
