/*
 * Spreads the weekly fixed costs over the given miles for the headline, then over four set
 * mileages for comparison. Both go through `spread`, so a cell agrees with the headline when the
 * miles are the same.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout, radius, spacing } from '@/kit';
import { spread } from '../shared/round';
import { useFormats } from '../shared/useFormats';

/**
 * A cell is highlighted only on an exact match: with 2,200 miles none is, and only the headline
 * shows that week.
 */
const MILEAGES = [1500, 2000, 2500, 3000];

/** How much of the fixed costs each mile carries, in this week and in shorter and longer ones. */
export function MileageShares({ weeklyCents, weekMiles }: { weeklyCents: number; weekMiles: number }) {
  const { t, money, perMile, grouped } = useFormats();
  return (
    <View style={layout.stackSm}>
      <AppText variant="bodyStrong">
        {t('profit.fixedCosts.atMiles', { cpm: perMile(spread(weeklyCents, weekMiles)), miles: grouped(weekMiles) })}
      </AppText>
      <View style={styles.cells}>
        {MILEAGES.map((miles) => (
          <View key={miles} style={[styles.cell, miles === weekMiles && styles.current]} testID={`mileage-${miles}`}>
            <AppText variant="caption" align="center" style={styles.miles}>
              {t('profit.fixedCosts.miWeek', { miles: grouped(miles) })}
            </AppText>
            <AppText variant="bodyStrong" color={miles === weekMiles ? colors.accentPurple : colors.ink}>
              {money(spread(weeklyCents, miles))}
            </AppText>
          </View>
        ))}
      </View>
      <AppText variant="caption">{t('profit.fixedCosts.sensHint')}</AppText>
    </View>
  );
}

/**
 * `space-between` keeps the amounts level when one caption wraps. `current` must follow `cell` in
 * the style array, or its background would be overridden.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: spacing.xs },
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 2,
    paddingVertical: spacing.sm,
    borderRadius: radius.cardSm,
    backgroundColor: colors.bgAlt,
  },
  current: { backgroundColor: colors.indigoTint },
  miles: { fontSize: 11 },
});
