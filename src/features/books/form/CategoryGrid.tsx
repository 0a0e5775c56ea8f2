/*
 * Draws the expense categories as a grid of tiles that works as one radio group. The choice lives
 * with the caller: a press reports the tile's key through onChange, and the tile is marked once
 * that key comes back as `value`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  type ChoiceOption,
  colors,
  type LucideIcon,
  layout,
  radius,
  spacing,
  Touchable,
  wholeWords,
} from '@/kit';

export type CategoryOption = ChoiceOption & { icon: LucideIcon };

type CategoryGridProps = { options: CategoryOption[]; value: string; onChange: (key: string) => void };

export function CategoryGrid({ options, value, onChange }: CategoryGridProps) {
  const { t } = useTexts();
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.category.label')}</AppText>
      <View role="radiogroup" aria-label={t('expenses.category.label')} style={styles.grid}>
        {options.map(({ value: key, label, icon: Icon }) => {
          // Icon and label share this colour, which has to change along with the tile's background
          // to stay readable. When `value` matches no option, no tile is marked.
          const color = key === value ? colors.onDark : colors.ink;
          return (
            <Touchable
              key={key}
              role="radio"
              aria-label={label}
              aria-checked={key === value}
              onPress={() => onChange(key)}
              style={styles.cell}
            >
              <View style={[styles.tile, key === value && styles.chosen]}>
                <Icon size={21} color={color} />
                <AppText variant="caption" color={color} align="center" {...wholeWords(label)} style={styles.label}>
                  {label}
                </AppText>
              </View>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * A quarter of the width each puts four tiles in a row, so the eight categories of the company
 * form fill two rows. The padding of 2 leaves 4 between neighbours, and the margin of -2 cancels
 * it at the outer edge, which keeps the tiles in line with the label above.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  cell: { width: '25%', padding: 2 },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: 68,
    paddingVertical: spacing.sm,
    borderRadius: radius.cardSm,
    backgroundColor: colors.chipBg,
  },
  chosen: { backgroundColor: colors.accentPurple },
  // "Maintenance" has to fit a quarter of a small phone.
  label: { fontSize: 11, letterSpacing: -0.2 },
});
