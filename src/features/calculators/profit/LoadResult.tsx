/*
 * Renders one priced load: the verdict, then its rate per mile against break-even, then the sums
 * behind both. The amounts arrive finished from `analyzeLoad`, and only the distance between the
 * two rates is worked out here.
 */
import { View } from 'react-native';
import { AppText, BreakevenBar, Card, Figures, layout, VerdictCard } from '@/kit';
import { AutoRow } from '../shared/AutoRow';
import { useFormats } from '../shared/useFormats';
import type { LoadAnalysis } from './engine';

export function LoadResult({ load }: { load: LoadAnalysis }) {
  const { t, language, money, cost, perMile } = useFormats();
  // The distance to break-even subtracts two rates that are already rounded, so it agrees with the
  // figures below it: 238 less 179 gives 59. In the rows, the extras are a part of all costs and
  // are not taken off again: 190,000 less 143,500 leaves 46,500, with 8,000 of extras inside the
  // costs.
  const { verdict, rpmCents, breakevenRpmCents, netFullCents } = load;
  return (
    <>
      <VerdictCard
        verdict={verdict}
        netCents={netFullCents}
        verdictLabel={t(`profit.verdict.${verdict}`)}
        netLabel={t('profit.trueNet')}
        deltaLabel={t('profit.vsBreakeven', { delta: perMile(rpmCents - breakevenRpmCents) })}
        testID="load-verdict"
      />
      <Card style={layout.stack} testID="load-breakdown">
        <View>
          <BreakevenBar rpmCents={rpmCents} breakevenRpmCents={breakevenRpmCents} locale={language} />
          <Figures
            divided
            labelsBelow
            figures={[
              { label: t('profit.loadRpm'), value: perMile(rpmCents) },
              { label: t('profit.breakeven'), value: perMile(breakevenRpmCents) },
            ]}
          />
        </View>
        <View>
          <AutoRow part="total" label={t('profit.revenue')} value={money(load.revenueCents)} divider />
          <AutoRow part="term" label={t('profit.allCosts')} value={cost(load.fullCostCents)} divider />
          <AutoRow part="term" label={t('profit.ofThemExtras')} value={money(load.extrasCents)} divider />
          <AutoRow part="total" label={t('profit.trueNet')} value={money(netFullCents)} divider />
          <AutoRow part="term" label={t('profit.directNet')} value={money(load.netMarginalCents)} divider />
          <AppText variant="caption">{t('profit.verdictHint')}</AppText>
        </View>
      </Card>
    </>
  );
}
