import { Pressable, StyleSheet } from 'react-native';
import { AppText, colors, type LucideIcon, radius, shadows } from '@/kit';

type ActionPillProps = { icon: LucideIcon; label: string; onPress: () => void; testID: string };

/** A short cut that shares its row with others, as wide as its label needs. */
export function ActionPill({ icon: Icon, label, onPress, testID }: ActionPillProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <Icon size={16} color={colors.accentPurple} strokeWidth={2} />
      <AppText variant="caption" color={colors.ink} style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexGrow: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: radius.button,
    backgroundColor: colors.surface,
    ...shadows.list,
  },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1 },
});
