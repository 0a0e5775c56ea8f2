/*
 * Draws the options as segments on a common track, with the chosen one raised by a ground and a
 * shadow of its own. It holds no state: a press reports the option's value, and the raised segment
 * moves when the owner passes that value back.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { TouchMargin } from '../buttons/TouchMargin';
import { AppText } from '../theme/AppText';
import { font } from '../theme/fonts';
import { colors, radius, shadows } from '../theme/tokens';
import type { ChoiceProps } from './choices';

/** A compact switch between the units that an amount can be entered in. */
export function MeasureSwitcher<Value extends string>({ options, value, onChange, style }: ChoiceProps<Value>) {
  return (
    <View style={[styles.track, style]}>
      {options.map((option) => {
        // Without a match no segment is raised; there is no fallback to the first.
        const isSelected = option.value === value;
        return (
          <Touchable
            key={option.value}
            aria-selected={isSelected}
            aria-pressed={isSelected}
            onPress={() => onChange(option.value)}
            style={[styles.segment, isSelected && styles.selected]}
          >
            <AppText color={isSelected ? colors.inkAlt : colors.muted} style={styles.label}>
              {option.label}
            </AppText>
            <TouchMargin x={6} y={10} />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The segments must stay without `overflow: 'hidden'`, since their touch margin reaches 10 points
 * above and below them, which is beyond the track's padding of 3.
 */
const styles = StyleSheet.create({
  track: { flexDirection: 'row', gap: 2, padding: 3, borderRadius: radius.pill, backgroundColor: colors.chipBg },
  segment: {
    minWidth: 34,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 7,
    paddingHorizontal: 8,
    borderRadius: 13,
  },
  selected: { backgroundColor: colors.surface, ...shadows.list },
  label: { ...font.bold, fontSize: 12 },
});
