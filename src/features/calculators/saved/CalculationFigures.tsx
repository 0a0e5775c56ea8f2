/*
 * Shows the stored result of a calculation: badges, the economic profit in large type, then rows
 * for the other figures. Nothing is worked out here; values from `result_payload` are only
 * formatted. Money goes through `amount` and per-mile rates through `rate`, and the two treat a
 * missing figure differently.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Badge, Card, colors, dotted, NavyCard, spacing } from '@/kit';
import { AutoRow } from '../shared/AutoRow';
import { useFormats } from '../shared/useFormats';
import { formatPerMile } from './figures';
import { KindBadge } from './KindBadge';
import { type Calculation, numberOr, type ProfitView } from './records';

export function CalculationFigures({ calculation }: { calculation: Calculation }) {
  const { t, language, money } = useFormats();
  // The empty object lets a record without a result still be drawn: the four parts are then
  // undefined, and the optional chaining below carries that on to the formatters.
  const { gross_cents, profit, rpm, fleet } = calculation.result_payload ?? {};
  // A missing or null amount is written as zero money.
  const amount = (cents: unknown) => money(numberOr(cents, 0));
  // A missing rate is written as not available, but a rate of 0 is a real figure and stays
  // "$0.00", because `??` replaces only null and undefined. For example, 250_000 becomes "$2.50".
  const rate = (milli: number | null | undefined) => formatPerMile(milli, language) ?? t('calcV3.na');
  const net = (view: ProfitView) => dotted(t('calcV3.netProfit'), t(`calcV3.view.${view}`));
  return (
    <>
      <View style={styles.badges}>
        <KindBadge kind={calculation.kind} />
        <Badge>{`v${String(calculation.formula_version ?? '').replace(/^v/, '')}`}</Badge>
      </View>
      <NavyCard testID="calculation-net">
        <AppText variant="micro" color={colors.onDarkMuted}>
          {net('economic')}
        </AppText>
        <AppText variant="h1" color={colors.onDark}>
          {amount(profit?.economic_profit_cents)}
        </AppText>
      </NavyCard>
      <Card style={styles.rows} testID="calculation-figures">
        <AutoRow label={t('calcV3.gross')} value={amount(gross_cents)} />
        <AutoRow label={net('operating')} value={amount(profit?.operating_profit_cents)} divider />
        <AutoRow label={net('cash')} value={amount(profit?.cash_profit_cents)} divider />
        <AutoRow label={t('calcV3.rpmAll')} value={rate(rpm?.all_miles_rpm_milli)} divider />
        <AutoRow label={t('calcV3.rpmLoaded')} value={rate(rpm?.loaded_rpm_milli)} divider />
        <AutoRow label={t('calcV3.view.economic')} value={amount(fleet?.economic_cents)} divider />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', gap: spacing.sm },
  rows: { paddingVertical: spacing.xs },
});
