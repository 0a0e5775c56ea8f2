/*
 * Draws a pill with a plus sign and a label that floats over its parent. The label serves both as
 * the visible text and as the name for screen readers, while the press handler and the test id go
 * straight to the touchable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, colors, ctaGradient, Plus, radius, shadows, spacing, Touchable } from '@/kit';

type ComposeFabProps = { label: string; onPress: () => void; bottom: number; testID?: string };

/** Floats at the right edge, `bottom` above the system's own bar. */
export function ComposeFab({ label, bottom, ...button }: ComposeFabProps) {
  const insets = useSafeAreaInsets();
  // The inset is added here, so a caller leaves it out: with `bottom` 16 and an inset of 34 the
  // button stands 50 above its parent's lower edge.
  return (
    <Touchable
      aria-label={label}
      {...button}
      pressedOpacity={0.9}
      style={[styles.button, { bottom: bottom + insets.bottom }]}
    >
      <LinearGradient {...ctaGradient} style={styles.pill}>
        <Plus size={18} color={colors.onDark} strokeWidth={2.4} />
        <AppText variant="cardTitle" color={colors.onDark}>
          {label}
        </AppText>
      </LinearGradient>
    </Touchable>
  );
}

/**
 * The outer view carries the shadow, so it needs a background and the pill's radius of its own.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: spacing.screen,
    borderRadius: radius.full,
    backgroundColor: ctaGradient.colors[0],
    ...shadows.button,
  },
  pill: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
  },
});
