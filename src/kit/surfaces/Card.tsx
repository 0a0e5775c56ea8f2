/*
 * Draws a rounded panel, by default padded and with the "card" shadow. The caller's `style` comes
 * last and wins over both, and all other view props pass through to the `View`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors, radius, shadows } from '../theme/tokens';

export type CardProps = ViewProps & {
  elevation?: keyof typeof shadows | 'none' | undefined;
  padded?: boolean | undefined;
};

/** A white panel. */
export function Card({ elevation = 'card', padded = true, style, ...rest }: CardProps) {
  return (
    <View
      {...rest}
      style={[styles.panel, padded && styles.padded, elevation === 'none' ? null : shadows[elevation], style]}
    />
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.surface, borderRadius: radius.card },
  padded: { padding: 16 },
});
