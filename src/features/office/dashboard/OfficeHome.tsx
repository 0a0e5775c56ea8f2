/*
 * Puts the Home tab together from two reads. The dashboard feeds the week card, the chips, the
 * trucks and the renewals; the approvals are read as well because the first place waits on both.
 * The tiles and the account row depend on no read, so they are there when the dashboard fails.
 */
import { FailedCard } from '@/core/screen/FailedCard';
import { Place, Places } from '@/core/screen/Place';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { spacing } from '@/kit';
import { LoadingCard, OfficePage } from '../OfficePage';
import { useApprovals, useOfficeDashboard } from '../queries';
import { RenewalsGroup, TrucksGroup } from './FleetGroups';
import { AccountRow, AttentionChips, Tiles } from './Shortcuts';
import { WeekCard } from './WeekCard';

/** The fleet at a glance: the Home tab of the office view. */
export function OfficeHome() {
  const { t } = useTexts();
  const { activeCompany } = useSession();
  const dashboard = useOfficeDashboard();
  // `data` is tested before `error` below, so figures that are already there are not replaced by a
  // failure card.
  const { data, error, refetch } = dashboard;
  const approvals = useApprovals();
  // Shared by the places that show dashboard data. The first one spreads it and then sets `reads`
  // again; the order matters, as the later prop wins and adds the approvals.
  const place = { reads: [dashboard], gap: spacing.md };
  // Without an active company the title falls back to a general one.
  return (
    <OfficePage title={activeCompany?.name ?? t('office.title')}>
      <Places>
        <Place name="office week" usualHeight={220} {...place} reads={[dashboard, approvals]}>
          {data?.kpis ? (
            <WeekCard kpis={data.kpis} canSeeMoney={data.can_see_money} />
          ) : error ? (
            <FailedCard error={error} onRetry={refetch} />
          ) : (
            <LoadingCard
              bars={[
                ['40%', 14],
                ['70%', 28],
                ['90%', 14],
              ]}
              testID="office-skeleton"
            />
          )}
          {data?.attention ? <AttentionChips attention={data.attention} /> : null}
        </Place>
        <Place gap={spacing.md}>
          <Tiles />
        </Place>
        <Place name="office fleet" usualHeight={560} standIn={<LoadingCard />} {...place}>
          {data?.trucks?.length ? <TrucksGroup trucks={data.trucks} /> : null}
          {data?.renewals?.length ? <RenewalsGroup renewals={data.renewals} /> : null}
        </Place>
        <AccountRow />
      </Places>
    </OfficePage>
  );
}
