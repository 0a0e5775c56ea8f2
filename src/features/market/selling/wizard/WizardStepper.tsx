/*
 * Draws the wizard's progress as a row of numbered dots joined by lines, all worked out from two
 * numbers, with no state of its own. It is hidden from screen readers, which get the same from the
 * words above it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Check, colors, spacing } from '@/kit';

const UNLIT = 'rgba(255,255,255,0.16)';

/** A dot for each step, on a navy card. `current` counts from 0. The line above it says the same in words. */
export function WizardStepper({ count, current }: { count: number; current: number }) {
  const positions = Array.from({ length: count }, (_, position) => position);
  return (
    <View aria-hidden style={styles.row}>
      {positions.map((position) => {
        // The line before a dot shares its paint, so the lit track ends at the current dot. With
        // `current` 2, dots 0 and 1 are lit and checked, dot 2 is lit and reads 3, and the rest
        // stay unlit.
        const paint = { backgroundColor: position <= current ? colors.accentPurple : UNLIT };
        return (
          <View key={position} style={position > 0 && styles.cell}>
            {position > 0 ? <View style={[styles.line, paint]} /> : null}
            <View style={[styles.dot, paint]}>
              {position < current ? (
                <Check size={13} color={colors.onDark} strokeWidth={3} />
              ) : (
                <AppText variant="badge" color={position === current ? colors.onDark : colors.onDarkMuted}>
                  {position + 1}
                </AppText>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: spacing.md },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 2, marginHorizontal: 2, borderRadius: 1 },
  dot: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
});
