/*
 * Shows four figures side by side: deadhead, distance, rate per mile and price. Miles and money
 * are turned into text first, with a dash for what is missing, so each cell only lays out a label
 * and a value.
 */
import { StyleSheet, View } from 'react-native';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, colors, distanceText, formatCents, spacing, wholeWords } from '@/kit';
import type { Load, Trip } from '../records';

type Figures = Pick<Load | Trip, 'rate_cents' | 'currency' | 'total_miles' | 'deadhead_miles' | 'rpm_cents'>;

/** What a load or a trip pays, and for how many miles. */
export function LoadMetrics({ figures, testID }: { figures: Figures; testID: string }) {
  const { t, language } = useTexts();
  // The loose check catches undefined and null alike, while 0 miles is still printed as a
  // distance.
  const miles = (count: number | null | undefined) => (count == null ? MISSING : distanceText(count, t, language));
  // Amounts are in cents, so 287 reads $2.87. An empty currency falls back to USD just as a
  // missing one does.
  const money = (cents: number | null | undefined) =>
    cents == null ? MISSING : formatCents(cents, figures.currency || 'USD', language);
  return (
    <View style={styles.row} testID={testID}>
      <Cell name="deadhead" label="home.deadhead" value={miles(figures.deadhead_miles)} />
      <Cell name="distance" label="home.distance" value={miles(figures.total_miles)} />
      <Cell name="rpm" label="home.rpm" value={money(figures.rpm_cents)} />
      <Cell name="price" label="home.price" value={money(figures.rate_cents)} color={colors.success} />
    </View>
  );
}

const MISSING = '—';

type CellProps = { name: string; label: TextKey; value: string; color?: string };

/**
 * The name steers the layout too: the first cell, deadhead, has no rule on its left, and price
 * takes 1.3 shares of 4.3. In a row 360 wide that is about 109 for the price and 84 for each of
 * the others.
 */
function Cell({ name, label, value, color }: CellProps) {
  const { t } = useTexts();
  return (
    <View
      style={[styles.cell, name === 'deadhead' ? null : styles.ruled, name === 'price' && styles.wide]}
      testID={`metric-${name}`}
    >
      <AppText variant="micro" align="center" {...wholeWords(t(label))} style={styles.label}>
        {t(label)}
      </AppText>
      <AppText
        variant="cardTitle"
        align="center"
        color={color}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.value}
      >
        {value}
      </AppText>
    </View>
  );
}

/**
 * The height of one line of a label; two of them, 28, are reserved in each cell.
 */
const LINE = 14;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { flex: 1, gap: spacing.xs, paddingHorizontal: spacing.xs },
  wide: { flex: 1.3 },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.hairline3 },
  // The values stand on one line, whichever label needs two. A long word may reach into the cell's padding.
  label: { maxWidth: '110%', marginHorizontal: -3, minHeight: 2 * LINE, fontSize: 10, lineHeight: LINE },
  value: { fontSize: 17 },
});
