import { useRouter } from '@/core/screen/useRouter';
import { useToday } from '@/core/screen/useToday';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { AcademyHomeCard } from '@/features/academy/AcademyHomeCard';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { FinanceSummaryCard } from '@/features/books/insights/FinanceSummaryCard';
import { usePersonalInsights } from '@/features/books/own/queries';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { useDriverEarnings } from '@/features/money/earnings/queries';
import { YearMoneyCard } from '@/features/money/earnings/YearMoneyCard';
import { CommunityCard } from './cards/CommunityCard';
import { ExpiryAlertsCard } from './cards/ExpiryAlertsCard';
import { NoActiveLoad, RateConCard } from './cards/links';
import { StopReviewsCard } from './cards/StopReviewsCard';
import { Place } from './Place';
import { Slot } from './Slot';
import { ThisWeek } from './ThisWeek';

type MoreCardsProps = { load: HydratedLoad | null; isPending: boolean; hasFailed: boolean };

/** What lies below the screen's edge when Home opens. */
export function MoreCards({ load, isPending, hasFailed }: MoreCardsProps) {
  const isCompany = useSession().mode === 'company';
  const { canManageEquipment } = useCapabilities();
  const hasNoLoad = !isPending && !load;
  return (
    <>
      <Place name="more work" isWaiting={isPending}>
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
      {canManageEquipment ? <ExpiryAlertsCard /> : null}
      <CommunityCard />
      <Academy />
      <StopReviewsCard />
    </>
  );
}

function ThisYear() {
  const router = useRouter();
  const { data, isPending } = useDriverEarnings();
  return (
    <Place name="year" isWaiting={isPending}>
      {data?.totals.count ? (
        <Slot step={2}>
          <YearMoneyCard data={data} onPress={() => router.push('/(tabs)/activity')} testID="home-year-money" />
        </Slot>
      ) : null}
    </Place>
  );
}

function Finance({ showBreakeven }: { showBreakeven: boolean }) {
  return (
    <Place name="finance" isWaiting={usePersonalInsights(useToday().getFullYear()).isPending}>
      <Slot>
        <FinanceSummaryCard showBreakeven={showBreakeven} staggerIndex={2} testID="home-finance" />
      </Slot>
    </Place>
  );
}

function Academy() {
  return (
    <Place name="academy" isWaiting={useAcademyCatalog().isPending}>
      <Slot>
        <AcademyHomeCard />
      </Slot>
    </Place>
  );
}
