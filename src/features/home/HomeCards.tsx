/*
 * Lays out Home as places and slots, from the current load down to the cards put off by Later. The
 * active loads are read once here: the load in view feeds the hero and its shortcuts, and goes on
 * to MoreCards together with the pending and failed states. Company mode and the right to manage
 * equipment decide which of the other cards are mounted.
 */
import { useState } from 'react';
import { Place, Places } from '@/core/screen/Place';
import { ShortFailure } from '@/core/screen/ShortFailure';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { useMeansNone } from '@/core/session/useMeansNone';
import { useSession } from '@/core/session/useSession';
import { DrugTestAlertCard } from '@/features/equipment/drugTests/DrugTestAlertCard';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { loadsKeys } from '@/features/loads/keys';
import { useActiveLoads } from '@/features/loads/queries';
import { LatestAnnouncementBanner } from '@/features/office/announcements/LatestAnnouncementBanner';
import { useAnnouncements } from '@/features/office/queries';
import { useTexts } from '@/i18n/i18n';
import { Later } from '@/kit';
import { ScheduleRow } from './cards/links';
import { PreTripCard } from './cards/PreTripCard';
import { CurrentTripHero } from './hero/CurrentTripHero';
import { loadInView } from './hero/heroModel';
import { HeroSkeleton, TRIP_HEIGHT } from './hero/standIns';
import { MoreCards } from './MoreCards';
import { QuickActions } from './QuickActions';
import { Slot } from './Slot';
import { ThisWeek } from './ThisWeek';
import { AddTruckCard } from './truck/AddTruckCard';
import { MyTruckCard } from './truck/MyTruckCard';

/** A driver's Home from top to bottom. Each card reads its own records, and draws nothing when it has nothing to say. */
export function HomeCards() {
  const { t } = useTexts();
  const router = useRouter();
  const isCompany = useSession().mode === 'company';
  const { canManageEquipment } = useCapabilities();
  const { loads, isPending, error, refetch } = useActiveLoads();
  // The load the hero was last paged to, null until then. It is kept here and not in the hero,
  // because the shortcuts and MoreCards must follow the same load.
  const [paged, setPaged] = useState<HydratedLoad | null>(null);
  const current = loadInView(loads, paged);
  // Also true after a failed read that left no load, so ThisWeek then stands under the failure.
  // While the first read is pending it is false, and neither appears.
  const hasNoLoad = !isPending && !current;
  // An error that useMeansNone accepts counts as having no loads: the driver sees the cards for an
  // empty day and no failure.
  const isNone = useMeansNone(error, loadsKeys.all);
  // The failure card also needs hasNoLoad, so a failed refetch leaves a load that is already in
  // view alone.
  const hasFailed = error !== null && !isNone;
  const openLoad = (ulid: string) => router.push({ pathname: '/loads/[ulid]', params: { ulid } });
  return (
    <Places>
      <Place name="work" reads={[{ isPending, error: hasFailed }]} usualHeight={TRIP_HEIGHT} standIn={<HeroSkeleton />}>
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
          <ShortFailure title={t('loads.error')} onRetry={refetch} testID="home-loads-failure" />
        </Slot>
        <Slot step={0} when={hasNoLoad}>
          <ThisWeek tone="dark" />
        </Slot>
      </Place>
      {isCompany ? <Announcement /> : null}
      <Place>
        <Slot step={1} when={isCompany}>
          <DrugTestAlertCard />
        </Slot>
      </Place>
      <Place>
        <Slot step={1} when={canManageEquipment}>
          <AddTruckCard />
        </Slot>
      </Place>
      <Place>
        <Slot step={2}>
          <MyTruckCard ownUnits={canManageEquipment} />
        </Slot>
      </Place>
      <Place>
        <Slot step={2}>
          <PreTripCard />
        </Slot>
      </Place>
      <Slot step={2}>
        <ScheduleRow />
      </Slot>
      <Later>
        <MoreCards load={current} isPending={isPending} hasFailed={hasFailed} />
      </Later>
    </Places>
  );
}

/**
 * A component of its own, so that the announcements are read for a company driver only; a hook in
 * HomeCards would run for everybody.
 */
function Announcement() {
  return (
    <Place name="announcement" reads={[useAnnouncements('driver')]}>
      <Slot step={1}>
        <LatestAnnouncementBanner />
      </Slot>
    </Place>
  );
}
