import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, spacing } from '../theme/tokens';

type Figure = { label: string; value: ReactNode; color?: string };

type FiguresProps = {
  figures: Figure[];
  onDark?: boolean;
  /** In equal columns, under a rule and with rules between them. */
  divided?: boolean;
  labelsBelow?: boolean;
};

/** Characters that a third of a small phone's card holds. */
const COLUMN_LENGTH = 12;

/** A few labelled values side by side. */
export function Figures({ figures, onDark = false, divided = false, labelsBelow = false }: FiguresProps) {
  const rule = { borderColor: onDark ? colors.onDarkRule : colors.hairline };
  // Each value shrinks to fit by itself: in a crowded row all are small, or they would differ in size.
  const isCrowded =
    figures.length > 2 && figures.some(({ value }) => typeof value === 'string' && value.length > COLUMN_LENGTH);
  return (
    <View style={[styles.row, divided ? [styles.ruled, rule] : styles.spaced]}>
      {figures.map(({ label, value, color = onDark ? colors.onDark : colors.ink }, index) => (
        <View
          key={label}
          style={[
            styles.figure,
            labelsBelow && styles.reversed,
            divided && styles.column,
            divided && index > 0 && [styles.following, rule],
          ]}
        >
          <AppText
            variant={labelsBelow ? 'caption' : 'micro'}
            color={onDark ? colors.onDarkMuted : colors.muted3}
            numberOfLines={1}
          >
            {label}
          </AppText>
          {typeof value === 'string' ? (
            <AppText
              variant="bodyStrong"
              color={color}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={isCrowded && styles.small}
            >
              {value}
            </AppText>
          ) : (
            value
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: spacing.sm },
  // A figure that has no room goes under the others: an amount must not be cut off.
  spaced: { flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth },
  figure: { flexShrink: 1, gap: 2 },
  small: { fontSize: 12 },
  reversed: { flexDirection: 'column-reverse' },
  column: { flex: 1, alignItems: 'center' },
  following: { borderLeftWidth: StyleSheet.hairlineWidth },
});
