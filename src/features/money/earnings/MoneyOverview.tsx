/*
 * Reads one year of earnings and draws one of three columns: placeholders or a failure, an empty
 * year, or the full set of cards. The tabs, if given, stay on top in each of them, so the user can
 * always move on. The full column hands the same data to its cards, apart from MoneyPulseCard,
 * which reads its own.
 */
import { View } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { EmptyState, FileText, Landmark, ListRow, layout, NavyCard, Receipt, radius, Skeleton, Wallet } from '@/kit';
import { RowsCard } from '../shared/RowsCard';
import { Advice } from './Advice';
import { Deductions } from './Deductions';
import { MoneyPulseCard } from './MoneyPulseCard';
import { NetHeroCard, type NetHeroCardProps, NetYearPicker } from './NetHeroCard';
import { NetTrend } from './NetTrend';
import { OwnerCostsCards } from './OwnerCostsCards';
import { PnlCard } from './PnlCard';
import { useDriverEarnings } from './queries';
import type { DriverEarnings } from './records';

/**
 * The data comes from the query here, so callers don't pass it. Without a year the choice is left
 * to useDriverEarnings.
 */
type MoneyOverviewProps = Omit<NetHeroCardProps, 'data'> & { year?: number | undefined };

/** One year of a company driver's money, as a column of cards. */
export function MoneyOverview({ year, onYearChange, tabs, onOpenSettlements }: MoneyOverviewProps) {
  const { t } = useTexts();
  const read = useDriverEarnings(year);
  const { data } = read;

  /** Above a year that has no figures: the tabs, and the way to another year. */
  const headWith = (choice: Pick<DriverEarnings, 'year' | 'years'> | null) =>
    choice && choice.years.length > 1 && onYearChange ? (
      <NavyCard header={tabs}>
        <NetYearPicker data={choice} onYearChange={onYearChange} />
      </NavyCard>
    ) : tabs ? (
      <NavyCard header={tabs} />
    ) : null;

  // A failed read can still carry the years to choose from, so the user can leave a year that
  // won't load. With years 2024 and 2023 and an onYearChange the picker appears; with a single
  // year, or null, only the tabs do.
  if (!data) {
    return (
      <View style={layout.stack}>
        {headWith(read.failedChoice)}
        <Unread read={read} title="money.error">
          {[160, 120].map((height) => (
            <Skeleton key={height} height={height} radius={radius.card} />
          ))}
        </Unread>
      </View>
    );
  }
  // Checked before the full column, so a year without settled weeks gets an explanation instead of
  // a row of zeros. The picker and the links stay within reach.
  if (data.totals.count === 0) {
    return (
      <View style={layout.stack}>
        {headWith(data)}
        <EmptyState title={t('money.empty')} message={t('money.emptyBody')} />
        <Links />
      </View>
    );
  }
  // The cards for the trend, deductions, owner costs, profit and tips return null when they have
  // nothing to show, so no conditions are needed here.
  return (
    <View style={layout.stack}>
      <NetHeroCard data={data} onYearChange={onYearChange} tabs={tabs} onOpenSettlements={onOpenSettlements} />
      <MoneyPulseCard />
      <NetTrend data={data} />
      <Deductions data={data} />
      <OwnerCostsCards costs={data.owner_costs} />
      <PnlCard pnl={data.pnl} year={data.year} />
      <Advice advice={data.advice} />
      <Links />
    </View>
  );
}

/**
 * Used under both an empty and a full year. The last row has no divider because nothing follows
 * it.
 */
function Links() {
  const { t } = useTexts();
  const { push } = useRouter();
  return (
    <RowsCard>
      <ListRow divider icon={FileText} label={t('money.links.settlements')} onPress={() => push('/statements')} />
      <ListRow divider icon={Landmark} label={t('money.links.form1099')} onPress={() => push('/form-1099')} />
      <ListRow divider icon={Receipt} label={t('money.links.expenses')} onPress={() => push('/expenses')} />
      <ListRow icon={Wallet} label={t('money.links.bank')} onPress={() => push('/bank')} />
    </RowsCard>
  );
}
