/*
 * Draws the fill-ups as one list, with the figures above them and the state of the read below.
 * Rows and figures come from one hook, which puts entries still waiting in the outbox before the
 * server's. What the header and the empty state may claim depends on whether the server has
 * answered.
 */
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  amountOrDash,
  Card,
  colors,
  dotted,
  EmptyState,
  Fuel,
  formatDate,
  IconTile,
  layout,
  numberFormat,
  spacing,
  useBusy,
} from '@/kit';
import { Figure } from '../Figure';
import { type FuelLog, type FuelStats, useFuelLogs } from './fuelLogs';

/**
 * The same minimum and maximum fix the number of decimals: with one, 100 reads 100.0 and 6.84
 * reads 6.8; with none, 100.4 reads 100.
 */
const rounded = (value: number, decimals: number, language: string) =>
  numberFormat(language, { minimumFractionDigits: decimals, maximumFractionDigits: decimals }).format(value);

/** The three figures over all fill-ups, and each of them. */
export function FuelList() {
  const { t } = useTexts();
  const { read, rows, stats } = useFuelLogs();
  // The spinner follows this pull and not `read.isFetching`, which is also true for reads nobody
  // pulled for.
  const [isRefreshing, refresh] = useBusy(() => read.refetch());
  const empty = (
    <EmptyState icon={<Fuel size={24} color={colors.muted} />} title={t('fuel.empty')} message={t('fuel.emptyHint')} />
  );
  // Before an answer, waiting rows are enough for the header, whose figures then count just those
  // rows. The empty state needs an answer, because after a failed read nobody knows whether there
  // are fill-ups.
  return (
    <List
      data={rows}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => <FuelCard log={item} />}
      ListHeaderComponent={read.data || rows.length > 0 ? <StatsCard stats={stats} /> : null}
      ListEmptyComponent={read.data ? empty : null}
      ListFooterComponent={
        <View style={rows.length > 0 && styles.belowRows}>
          <Unread read={read} />
        </View>
      }
      topInset={0}
      refreshing={isRefreshing}
      onRefresh={refresh}
    />
  );
}

/**
 * Even an answer may come without stats. `== null` catches both null and undefined, so an average
 * of 0 would still be shown as a number.
 */
function StatsCard({ stats }: { stats: FuelStats | null | undefined }) {
  const { t, language } = useTexts();
  return (
    <Card style={[layout.row, styles.aboveRows]} testID="fuel-stats">
      <Figure label={t('fuel.mpg')} value={stats?.avg_mpg == null ? '—' : rounded(stats.avg_mpg, 1, language)} />
      <Figure label={t('fuel.costMile')} value={amountOrDash(stats?.cost_per_mile_cents, language)} />
      <Figure label={t('fuel.gallons')} value={rounded(stats?.total_gallons ?? 0, 0, language)} />
    </Card>
  );
}

function FuelCard({ log }: { log: FuelLog }) {
  const { t, language } = useTexts();
  // `false` when unknown, as for a fill-up that still waits; the line is then "42.5 gal" with no
  // second part.
  const mpg = log.mpg != null && `${rounded(log.mpg, 1, language)} ${t('fuel.mpgShort')}`;
  return (
    <Card elevation="list" style={layout.row} testID="fuel-card">
      <IconTile icon={Fuel} color={colors.accentPurple} background={colors.indigoTint} />
      <View style={layout.texts}>
        <AppText variant="cardTitle">{dotted(`${rounded(log.gallons, 1, language)} ${t('fuel.gal')}`, mpg)}</AppText>
        <AppText variant="caption">{dotted(formatDate(log.filled_at, language), log.location)}</AppText>
      </View>
      <AppText variant="cardTitle">{amountOrDash(log.amount_cents, language)}</AppText>
    </Card>
  );
}

const styles = StyleSheet.create({ aboveRows: { marginBottom: spacing.md }, belowRows: { marginTop: spacing.md } });
