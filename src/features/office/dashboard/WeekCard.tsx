/*
 * Sums up the week in one card. Each amount goes through `money`, which gives a formatted text or
 * null, and the layout then asks only whether there is a text. Loads and miles are shown to
 * everybody who sees the card.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, formatCents, layout, numberFormat, spacing } from '@/kit';
import type { OfficeKpis } from '../records';

export function WeekCard({ kpis, canSeeMoney }: { kpis: OfficeKpis; canSeeMoney: boolean }) {
  const { t, language } = useTexts();
  /** Null for an amount that is missing, and for every amount that this member may not see. */
  const money = (cents: number | null) =>
    canSeeMoney && typeof cents === 'number' ? formatCents(cents, 'USD', language) : null;
  // Zero cents become "$0.00", a text that counts as true, so a week without revenue is shown as
  // such; only null hides the figure. Last week's amount hangs on this one and goes with it.
  const revenue = money(kpis.revenue_cents);
  const lastWeek = money(kpis.prev_revenue_cents);
  // Where there is no rate, the number of loads on the road takes the third place, so the row
  // always has three figures.
  const rate = money(kpis.rpm_cents);
  const pay = money(kpis.driver_pay_cents);
  // Pay and expenses share one sentence, so it is left out when either is null.
  const expenses = money(kpis.expenses_cents);
  return (
    <Card elevation="feature" style={layout.stack} testID="office-week">
      <AppText variant="micro">{t('office.thisWeek')}</AppText>
      {revenue ? (
        <View>
          <AppText variant="h1" testID="office-revenue">
            {revenue}
          </AppText>
          {lastWeek ? <AppText variant="caption">{t('office.lastWeek', { amount: lastWeek })}</AppText> : null}
        </View>
      ) : null}
      <View style={styles.figures}>
        <Kpi label={t('office.kpi.loads')} value={String(kpis.loads)} />
        <Kpi label={t('office.kpi.miles')} value={numberFormat(language).format(Math.round(kpis.miles))} />
        {rate ? (
          <Kpi label={t('office.kpi.rpm')} value={rate} />
        ) : (
          <Kpi label={t('office.kpi.onRoad')} value={String(kpis.in_transit)} />
        )}
      </View>
      {pay && expenses ? <AppText variant="caption">{t('office.payExpenses', { pay, expenses })}</AppText> : null}
    </Card>
  );
}

/**
 * The value comes in as finished text: miles are rounded first, so 1234.5 reads "1,235" in
 * English.
 */
const Kpi = ({ label, value }: { label: string; value: string }) => (
  <View style={layout.texts}>
    <AppText variant="micro">{label}</AppText>
    <AppText variant="cardTitle">{value}</AppText>
  </View>
);

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: spacing.sm },
});
