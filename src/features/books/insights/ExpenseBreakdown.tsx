/*
 * Draws expenses by category as a ring with a legend. One sorted array feeds both, so their order
 * and colors agree. The total inside the ring has its own field and isn't summed from the
 * segments.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, Card, DonutChart, layout, spacing } from '@/kit';
import { LegendLine } from '../LegendLine';
import { personalCategoryColor, personalCategoryLabel } from '../own/categories';
import type { PersonalInsights } from '../own/records';

export function ExpenseBreakdown({ insights }: { insights: PersonalInsights }) {
  const { t, language } = useTexts();
  // Sorting comes before the colors, because the color depends on the place. Of fuel 500, tolls 0
  // and food 900, tolls drop out, food gets place 0 and fuel place 1.
  const segments = Object.entries(insights.expenses_by_category ?? {})
    .filter(([, cents]) => cents > 0)
    .sort(([, a], [, b]) => b - a)
    .map(([key, value], place) => ({ key, value, color: personalCategoryColor(key, place) }));
  // Also the way out when the categories are missing altogether.
  if (segments.length === 0) return null;
  return (
    <Card style={layout.stack} testID="insights-categories">
      <AppText variant="cardTitle">{t('insights.expensesByCategory')}</AppText>
      <View style={[layout.row, styles.wrapping]}>
        <DonutChart segments={segments} size={128} strokeWidth={16}>
          <AppText variant="caption">{t('personal.expenses')}</AppText>
          <AppText variant="label" numberOfLines={1} adjustsFontSizeToFit style={styles.total}>
            {amountOrDash(insights.expenses_total_cents, language)}
          </AppText>
        </DonutChart>
        <View style={styles.legend}>
          {segments.map(({ key, value, color }) => (
            <LegendLine
              key={key}
              color={color}
              label={personalCategoryLabel(key, t)}
              value={amountOrDash(value, language)}
            />
          ))}
        </View>
      </View>
    </Card>
  );
}

/**
 * A ring of 128 with a stroke of 16 on both sides leaves 96 inside, so a total of at most 88 keeps
 * clear of it.
 */
const styles = StyleSheet.create({
  // On a narrow phone the legend goes under the ring, where its names have room.
  wrapping: { flexWrap: 'wrap', justifyContent: 'center' },
  // Within the ring.
  total: { maxWidth: 88 },
  legend: { flexGrow: 1, flexBasis: 180, gap: spacing.sm },
});
