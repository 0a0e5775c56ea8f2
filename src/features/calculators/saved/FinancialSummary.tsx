/*
 * Presents a calculated result under one chosen way of counting profit, with a control to switch
 * between them. The parent holds the chosen view: a press only reports the new one through
 * `onViewChange`, and the figures change when the `view` prop does. Profit, cost per mile and
 * break-even come from that view, while gross, the two revenue rates and the target stay the same.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AnimatedAmount, AppText, Card, colors, layout, NavyCard, SegmentedControl, spacing } from '@/kit';
import { spread } from '../shared/round';
import { formatPerMile } from './figures';
import type { ProfitView } from './records';

/**
 * The order here is the order of the segments.
 */
const VIEWS: ProfitView[] = ['operating', 'cash', 'economic'];

/** Rates are in thousandths of a cent per mile. */
export type FinancialResult = {
  /**
   * The base of the margin. At zero or below there is no margin to show.
   */
  grossCents: number;
  /**
   * Null means that there is no figure, and is shown as not available; 0 would be shown as money.
   */
  rpmAllMilesMilli: number | null;
  rpmLoadedMilli: number | null;
} & Record<ProfitView, { profitCents: number; cpmMilli: number | null; breakevenRpmMilli: number | null }>;

type FinancialSummaryProps = {
  result: FinancialResult;
  view: ProfitView;
  onViewChange: (view: ProfitView) => void;
  targetRpmMilli: number | null;
};

/** A result in one of the three ways to count profit. No screen shows it yet. */
export function FinancialSummary({ result, view, onViewChange, targetRpmMilli }: FinancialSummaryProps) {
  const { t, language } = useTexts();
  // The margin below multiplies by 1000 before the rounding division and divides by 10 after it,
  // which keeps one decimal. A profit of 10_000 on a gross of 30_000 gives 333, then 33.3.
  const { profitCents, cpmMilli, breakevenRpmMilli } = result[view];
  // To a tenth of a per cent.
  const pct = result.grossCents > 0 ? spread(profitCents * 1000, result.grossCents) / 10 : null;
  // The fallback also serves a rate that is null by nature, such as a target that was not set.
  const rate = (milli: number | null) => formatPerMile(milli, language) ?? t('calcV3.na');
  return (
    <View style={layout.stack}>
      <SegmentedControl
        surface="onLight"
        value={view}
        onChange={onViewChange}
        options={VIEWS.map((value) => ({ value, label: t(`calcV3.view.${value}`) }))}
      />
      <AppText variant="caption">{t(`calcV3.viewInfo.${view}`)}</AppText>
      <NavyCard>
        <AppText variant="micro" color={colors.onDarkMuted}>
          {t('calcV3.netProfit')}
        </AppText>
        <AnimatedAmount cents={profitCents} variant="hero" tone={profitCents >= 0 ? 'positive' : 'negative'} />
        <AppText variant="caption" color={colors.onDarkMuted}>
          {pct === null ? t('calcV3.na') : t('calcV3.margin', { pct })}
        </AppText>
      </NavyCard>
      <View style={styles.grid}>
        <Tile label={t('calcV3.cpm')} value={rate(cpmMilli)} />
        <Tile label={t('calcV3.breakeven')} value={rate(breakevenRpmMilli)} />
        <Tile label={t('calcV3.rpmAll')} value={rate(result.rpmAllMilesMilli)} />
        <Tile label={t('calcV3.rpmLoaded')} value={rate(result.rpmLoadedMilli)} />
        <Tile label={t('calcV3.targetRpm')} value={rate(targetRpmMilli)} />
        <Tile label={t('calcV3.margin_label')} value={pct === null ? t('calcV3.na') : `${pct}%`} />
      </View>
    </View>
  );
}

/**
 * The value arrives as finished text, so that a rate and a percentage can share the same tile.
 */
const Tile = ({ label, value }: { label: string; value: string }) => (
  <Card elevation="list" style={styles.tile}>
    <AppText variant="caption">{label}</AppText>
    <AppText variant="cardTitle">{value}</AppText>
  </Card>
);

/**
 * Two tiles of 45% fit in a row with the gap between them and grow to fill it; a third wraps onto
 * the next row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: { flexGrow: 1, flexBasis: '45%', gap: 2 },
});
