import { useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { useRouter } from '@/core/screen/useRouter';
import { useToday } from '@/core/screen/useToday';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { AcademyHomeCard } from '@/features/academy/AcademyHomeCard';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { FinanceSummaryCard } from '@/features/books/insights/FinanceSummaryCard';
import { usePersonalInsights } from '@/features/books/own/queries';
import { DrugTestAlertCard } from '@/features/equipment/drugTests/DrugTestAlertCard';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { useActiveLoads } from '@/features/loads/queries';
import { useDriverEarnings } from '@/features/money/earnings/queries';
import { YearMoneyCard } from '@/features/money/earnings/YearMoneyCard';
import { LiveEarningsCard } from '@/features/money/week/LiveEarningsCard';
import { LatestAnnouncementBanner } from '@/features/office/announcements/LatestAnnouncementBanner';
import { useAnnouncements } from '@/features/office/queries';
import { CommunityCard } from './cards/CommunityCard';
import { ExpiryAlertsCard } from './cards/ExpiryAlertsCard';
import { NoActiveLoad, RateConCard, ScheduleRow } from './cards/links';
import { PreTripCard } from './cards/PreTripCard';
import { StopReviewsCard } from './cards/StopReviewsCard';
import { CurrentTripHero } from './hero/CurrentTripHero';
import { loadInView } from './hero/heroModel';
import { HeroFailure, HeroSkeleton } from './hero/standIns';
import { LateTaps, Place } from './Place';
import { QuickActions } from './QuickActions';
import { Slot } from './Slot';
import { AddTruckCard } from './truck/AddTruckCard';
import { MyTruckCard } from './truck/MyTruckCard';

/** A driver's Home from top to bottom. Each card reads its own records, and draws nothing when it has nothing to say. */
export function HomeCards() {
  const router = useRouter();
  const isCompany = useSession().mode === 'company';
  const { canManageEquipment } = useCapabilities();
  const { loads, isPending, error, refetch } = useActiveLoads();
  const [paged, setPaged] = useState<HydratedLoad | null>(null);
  const current = loadInView(loads, paged);
  const hasNoLoad = !isPending && !current;
  // Somebody who drives for no company may be refused the list: no retry changes that.
  const hasFailed = error !== null && (isCompany || (error instanceof ApiError && error.isRetriable));
  const openLoad = (ulid: string) => router.push({ pathname: '/loads/[ulid]', params: { ulid } });
  return (
    <>
      <Place name="work" isWaiting={isPending}>
        <Slot step={0} when={isPending}>
          <HeroSkeleton />
        </Slot>
        {current ? (
          <>
            <Slot step={0}>
              <CurrentTripHero loads={loads} current={current} onOpen={openLoad} onPage={setPaged} />
            </Slot>
            <Slot step={1}>
              <QuickActions load={current} />
            </Slot>
          </>
        ) : null}
        <Slot step={0} when={hasNoLoad && hasFailed}>
          <HeroFailure onRetry={refetch} />
        </Slot>
        <Slot step={0} when={hasNoLoad}>
          <ThisWeek tone="dark" />
        </Slot>
      </Place>
      {isCompany ? <Announcement /> : null}
      <Slot step={1} when={isCompany}>
        <DrugTestAlertCard />
      </Slot>
      <Slot step={1} when={canManageEquipment}>
        <AddTruckCard />
      </Slot>
      <Slot step={2}>
        <MyTruckCard ownUnits={canManageEquipment} />
        <PreTripCard />
        <ScheduleRow />
      </Slot>
      <Place name="more work" isWaiting={isPending}>
        <Slot step={2} when={hasNoLoad}>
          <RateConCard />
        </Slot>
        <Slot step={2} when={current !== null}>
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
      <LateTaps />
    </>
  );
}

function ThisWeek({ tone }: { tone: 'dark' | 'light' }) {
  const router = useRouter();
  return <LiveEarningsCard tone={tone} onSetGoal={() => router.push('/weekly-goal')} testID="live-earnings" />;
}

function Announcement() {
  return (
    <Place name="announcement" isWaiting={useAnnouncements('driver').isPending}>
      <Slot step={1}>
        <LatestAnnouncementBanner />
      </Slot>
    </Place>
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
