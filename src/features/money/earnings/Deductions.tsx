/*
 * Lists the year's deductions with the amount, a bar for the share and a caption under each. The
 * dot and the bar of a row take the same colour from its key. Costs of operating also show their
 * price per mile; the others are marked as not being a cost.
 */
import { View } from 'react-native';
import { AppText, Card, layout, ProgressBar } from '@/kit';
import { CardTitle } from '../shared/CardTitle';
import { labelOf, useMoneyTexts } from '../shared/useMoneyTexts';
import { Dot } from './Dot';
import { deductionColor } from './deductionColor';
import type { DriverEarnings } from './records';

/** Where the year's deductions went. */
export function Deductions({ data: { deductions, totals } }: { data: DriverEarnings }) {
  const { t, dollars } = useMoneyTexts();
  if (deductions.length === 0) return null;
  // Compared with null below, so a cost of 0 is still shown and only a missing one is left out.
  const perMile = totals.cost_per_mile_cents;
  // The bars start at 2 percent so that a tiny share stays visible: 0.4 draws as 0.02, while 35
  // draws as 0.35. The caption keeps the real figure.
  return (
    <Card style={layout.stack}>
      <CardTitle
        title={t('money.costs.title')}
        right={
          perMile == null ? null : (
            <AppText variant="caption">{t('money.costs.perMile', { amount: dollars(perMile) })}</AppText>
          )
        }
      />
      {deductions.map(({ key, cents, share_pct: pct, per_mile_cents, operating }) => (
        <View key={key} style={layout.stackXs}>
          <View style={layout.rowSm}>
            <Dot color={deductionColor(key)} />
            <AppText style={layout.fill}>{labelOf('money.category', key, t)}</AppText>
            <AppText variant="bodyStrong">{dollars(cents)}</AppText>
          </View>
          <ProgressBar share={Math.max(2, pct) / 100} color={deductionColor(key)} />
          <AppText variant="caption">
            {operating
              ? t('money.costs.line', { pct, perMile: dollars(per_mile_cents) })
              : t('money.costs.notCost', { pct })}
          </AppText>
        </View>
      ))}
    </Card>
  );
}
