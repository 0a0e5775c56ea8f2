/*
 * Draws a button of an icon and a caption, meant to stand in a row with others like it. Pills grow
 * to fill what the row has left, and a label may shrink rather than push its neighbours out.
 */
import { StyleSheet } from 'react-native';
import { AppText, colors, type LucideIcon, radius, shadows, Touchable } from '@/kit';

/**
 * The label is both the visible caption and the name that screen readers announce.
 */
type ActionPillProps = { icon: LucideIcon; label: string; onPress: () => void; testID: string };

/** A short cut that shares its row with others, as wide as its label needs. */
export function ActionPill({ icon: Icon, label, onPress, testID }: ActionPillProps) {
  return (
    <Touchable aria-label={label} onPress={onPress} testID={testID} style={styles.pill}>
      <Icon size={16} color={colors.accentPurple} strokeWidth={2} />
      <AppText variant="caption" color={colors.ink} style={styles.label}>
        {label}
      </AppText>
    </Touchable>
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
  label: { flexShrink: 1 },
});
