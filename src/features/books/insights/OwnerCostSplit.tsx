/*
 * Draws fixed and variable costs as a two-part bar with a legend line for each, then lists the
 * units by cost. The bar's widths come from the cent amounts, while the percentages in the legend
 * come from the server's fixed share.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, Card, colors, dotted, layout, radius } from '@/kit';
import { LegendLine } from '../LegendLine';
import type { PersonalInsights } from '../own/records';

/** Fixed against variable costs, and what each unit has cost. */
export function OwnerCostSplit({ insights }: { insights: PersonalInsights }) {
  const { t, language } = useTexts();
  // A missing amount counts as 0, and a 0 gets a flex of 1 in the bar. So 900 against 0 leaves a
  // sliver for the second part, and 0 against 0 draws two equal halves.
  const fixed = insights.expenses_fixed_cents ?? 0;
  const variable = insights.expenses_variable_cents ?? 0;
  // The variable share is the rest of 100: a fixed 40 gives 60. When it is null, both labels go
  // without a percentage.
  const percent = insights.expenses_fixed_pct;
  // Copied before sorting, because `sort` works in place and would reorder the array inside
  // `insights`.
  const units = [...(insights.expenses_by_unit ?? [])].sort((a, b) => b.expenses_cents - a.expenses_cents);
  if (fixed === 0 && variable === 0 && units.length === 0) return null;
  return (
    <Card style={layout.stack} testID="insights-split">
      <AppText variant="cardTitle">{t('insights.fixedVariable')}</AppText>
      <View style={styles.bar}>
        <View style={{ flex: fixed || 1, backgroundColor: colors.accentPurple }} />
        <View style={{ flex: variable || 1, backgroundColor: colors.accentPurple2 }} />
      </View>
      <LegendLine
        color={colors.accentPurple}
        label={dotted(t('insights.fixed'), percent != null && `${percent}%`)}
        value={amountOrDash(fixed, language)}
      />
      <LegendLine
        color={colors.accentPurple2}
        label={dotted(t('insights.variable'), percent != null && `${100 - percent}%`)}
        value={amountOrDash(variable, language)}
      />
      {units.length > 0 ? <AppText variant="micro">{t('insights.byUnit')}</AppText> : null}
      {units.map((unit) => (
        <LegendLine key={unit.ulid} label={unit.unit_number} value={amountOrDash(unit.expenses_cents, language)} />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 2, height: 10, borderRadius: radius.full, overflow: 'hidden' },
});
