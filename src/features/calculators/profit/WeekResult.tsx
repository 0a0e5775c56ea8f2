/*
 * Renders a priced week: the net with its averages, the rate per mile against break-even, the rate
 * that a target needs, and a breakdown from gross to net. It takes only a week that exists, so the
 * caller has to deal with the null that `priceForm` gives for an unfinished form.
 */
import { View } from 'react-native';
import { AnimatedAmount, AppText, BreakevenBar, Card, Figures, Group, layout } from '@/kit';
import { AutoRow } from '../shared/AutoRow';
import { tintedBox } from '../shared/tintedBox';
import { useFormats } from '../shared/useFormats';
import type { PricedForm } from './profitForm';

/**
 * Label and field of each cost row, in display order. Together these fields make up the whole cost
 * of the week, so the gross less these rows gives the net; a new cost term in `weekProjection`
 * needs a row here too. `as const` keeps the names literal, which lets `week[cents]` and
 * `t(label)` be type-checked.
 */
const COSTS = [
  ['profit.fuel', 'fuelCents'],
  ['profit.fixed', 'fixedCents'],
  ['profit.perMileCosts', 'perMileCents'],
  ['profit.pctGross', 'grossPctCents'],
  ['profit.perLoad', 'perLoadCents'],
] as const;

export function WeekResult({ week }: { week: NonNullable<PricedForm['week']> }) {
  const { t, language, money, cost, perMile } = useFormats();
  // Either rate can be null. Break-even has none when the share of the gross takes everything, and
  // then a dash replaces the figure and the bar is left out. The target rate is also null when no
  // target was typed, which hides its line. A net of exactly 0 takes the positive tone.
  const { netCents, breakevenRpmCents, targetRpmCents } = week;
  return (
    <>
      <Card elevation="feature" style={layout.stack} testID="week-result">
        <View>
          <AppText variant="micro">{t('profit.weeklyNet')}</AppText>
          <AnimatedAmount
            cents={netCents}
            variant="hero"
            tone={netCents >= 0 ? 'positive' : 'negative'}
            testID="week-net"
          />
          <Figures
            divided
            labelsBelow
            figures={[
              { label: t('profit.monthly'), value: money(week.monthlyNetCents) },
              { label: t('profit.yearly'), value: money(week.yearlyNetCents) },
              { label: t('profit.perDay'), value: money(week.netPerDayCents) },
            ]}
          />
          <Figures
            divided
            labelsBelow
            figures={[
              { label: t('profit.profitPerMile'), value: perMile(week.profitPerMileCents) },
              { label: t('profit.costPerMile'), value: perMile(week.costPerMileCents) },
              { label: t('profit.breakeven'), value: breakevenRpmCents === null ? '—' : perMile(breakevenRpmCents) },
            ]}
          />
        </View>
        {breakevenRpmCents === null ? null : (
          <BreakevenBar
            rpmCents={week.rpmCents}
            breakevenRpmCents={breakevenRpmCents}
            locale={language}
            testID="week-breakeven"
          />
        )}
        {targetRpmCents === null ? null : (
          <AppText variant="bodyStrong" style={tintedBox} testID="week-target">
            {t('profit.targetNeeds', { net: money(week.targetCents), rpm: perMile(targetRpmCents) })}
          </AppText>
        )}
      </Card>
      <Group title={t('profit.breakdown')} aside={money(week.grossCents)} testID="week-breakdown">
        <AutoRow part="total" label={t('profit.gross')} value={money(week.grossCents)} />
        {COSTS.map(([label, cents]) => (
          <AutoRow key={label} part="term" label={t(label)} value={cost(week[cents])} divider />
        ))}
        <AutoRow part="total" label={t('profit.net')} value={money(netCents)} divider />
      </Group>
    </>
  );
}
