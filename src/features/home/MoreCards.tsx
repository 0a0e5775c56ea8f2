/*
 * Shows the cards in the lower part of Home, given the load in view and the state of its query by
 * the parent. That load decides between the rate con card and this week's earnings. A company
 * driver then gets the year's money, others the finance summary. The sections with reads of their
 * own are small components, so a hook runs only where its section is mounted.
 */
import { Place } from '@/core/screen/Place';
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { AcademyHomeCard } from '@/features/academy/AcademyHomeCard';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { yearOf } from '@/features/books/days';
import { FinanceSummaryCard } from '@/features/books/insights/FinanceSummaryCard';
import { usePersonalInsights } from '@/features/books/own/queries';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { useDriverEarnings } from '@/features/money/earnings/queries';
import { YearMoneyCard } from '@/features/money/earnings/YearMoneyCard';
import { CommunityCard } from './cards/CommunityCard';
import { ExpiryAlertsCard } from './cards/ExpiryAlertsCard';
import { NoActiveLoad, RateConCard } from './cards/links';
import { StopReviewsCard } from './cards/StopReviewsCard';
import { Slot } from './Slot';
import { ThisWeek } from './ThisWeek';

type MoreCardsProps = { load: HydratedLoad | null; isPending: boolean; hasFailed: boolean };

/** What lies below the screen's edge when Home opens. */
export function MoreCards({ load, isPending, hasFailed }: MoreCardsProps) {
  const isCompany = useSession().mode === 'company';
  const { canManageEquipment } = useCapabilities();
  // With a load, ThisWeek stands here in its light tone; without one HomeCards shows the dark one
  // at the top, so the two don't appear together. After a failure RateConCard still shows, but
  // NoActiveLoad doesn't: a failed read can't tell that there is no load.
  const hasNoLoad = !isPending && !load;
  return (
    <>
      <Place name="more work" reads={[{ isPending, error: hasFailed }]}>
        <Slot step={2} when={hasNoLoad}>
          <RateConCard />
        </Slot>
        <Slot step={2} when={load !== null}>
          <ThisWeek tone="light" />
        </Slot>
        <Slot step={1} when={hasNoLoad && isCompany && !hasFailed}>
          <NoActiveLoad />
        </Slot>
      </Place>
      {isCompany ? <ThisYear /> : <Finance showBreakeven={canManageEquipment} />}
      <Place>{canManageEquipment ? <ExpiryAlertsCard /> : null}</Place>
      <CommunityCard />
      <Academy />
      <Place>
        <StopReviewsCard />
      </Place>
    </>
  );
}

/**
 * Draws no card until the earnings are there, nor when their count is 0. The Place is mounted all
 * the same and follows the query.
 */
function ThisYear() {
  const router = useRouter();
  const earnings = useDriverEarnings();
  const { data } = earnings;
  return (
    <Place name="year" reads={[earnings]}>
      {data?.totals.count ? (
        <Slot step={2}>
          <YearMoneyCard data={data} onPress={() => router.push('/(tabs)/activity')} testID="home-year-money" />
        </Slot>
      ) : null}
    </Place>
  );
}

/**
 * The year comes from useToday, so the insights are asked for by the current year and not a fixed
 * one.
 */
function Finance({ showBreakeven }: { showBreakeven: boolean }) {
  return (
    <Place name="finance" reads={[usePersonalInsights(yearOf(useToday()))]}>
      <Slot>
        <FinanceSummaryCard showBreakeven={showBreakeven} staggerIndex={2} testID="home-finance" />
      </Slot>
    </Place>
  );
}

function Academy() {
  return (
    <Place name="academy" reads={[useAcademyCatalog()]}>
      <Slot>
        <AcademyHomeCard />
      </Slot>
    </Place>
  );
}
