/*
 * Draws options as small pills, the chosen one on a gradient and the others on a plain ground. The
 * choice belongs to the owner: a press hands the option's value to `onChange`, and the pill
 * changes when the new `value` comes back.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { TouchMargin } from '../buttons/TouchMargin';
import { AppText } from '../theme/AppText';
import { font } from '../theme/fonts';
import { colors, ctaGradient, radius } from '../theme/tokens';
import type { ChoiceProps } from './choices';

/** A row of chips to pick one period, kind or radius from. */
export function FrequencyChips<Value extends string>({ options, value, onChange, style }: ChoiceProps<Value>) {
  return (
    <View style={[styles.row, style]}>
      {options.map((option) => {
        // A `value` that is in none of the options leaves them all unselected.
        const isSelected = option.value === value;
        const label = (
          <AppText color={isSelected ? colors.onDark : colors.muted} style={styles.label}>
            {option.label}
          </AppText>
        );
        // A press on the selected chip is reported as well, so `onChange` has to bear the same
        // value twice.
        return (
          <Touchable
            key={option.value}
            aria-selected={isSelected}
            aria-pressed={isSelected}
            onPress={() => onChange(option.value)}
          >
            {isSelected ? (
              <LinearGradient {...ctaGradient} style={styles.fill}>
                {label}
              </LinearGradient>
            ) : (
              <View style={[styles.fill, styles.unselected]}>{label}</View>
            )}
            <TouchMargin x={8} y={8} />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * `overflow` belongs to the fill and not to the Touchable around it, where it would cut off the
 * touch margin.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  fill: {
    minWidth: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
  unselected: { backgroundColor: colors.chipBg },
  label: { ...font.bold, fontSize: 12 },
});
