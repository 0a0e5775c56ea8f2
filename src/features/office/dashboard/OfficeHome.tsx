import { FailedCard } from '@/core/screen/FailedCard';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { LoadingCard, OfficePage } from '../OfficePage';
import { useOfficeDashboard } from '../queries';
import { RenewalsGroup, TrucksGroup } from './FleetGroups';
import { AccountRow, AttentionChips, Tiles } from './Shortcuts';
import { WeekCard } from './WeekCard';

/** The fleet at a glance: the Home tab of the office view. */
export function OfficeHome() {
  const { t } = useTexts();
  const { activeCompany } = useSession();
  const { data, error, refetch } = useOfficeDashboard();
  return (
    <OfficePage title={activeCompany?.name ?? t('office.title')}>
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
      <Tiles />
      {data?.trucks?.length ? <TrucksGroup trucks={data.trucks} /> : null}
      {data?.renewals?.length ? <RenewalsGroup renewals={data.renewals} /> : null}
      <AccountRow />
    </OfficePage>
  );
}
