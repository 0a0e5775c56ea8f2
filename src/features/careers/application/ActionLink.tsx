/*
 * Draws a tinted button with an icon and a label side by side; what is added is up to the caller's
 * `onPress`. `flexGrow` lets links that share a row fill its width, and `flexShrink` on the label
 * lets a long text give way beside the icon.
 */
import { StyleSheet } from 'react-native';
import { AppText, colors, type LucideIcon, radius, spacing, Touchable } from '@/kit';

type ActionLinkProps = { label: string; icon: LucideIcon; onPress: () => void; testID: string };

/** Adds something to a form: a row, a photo, a file. */
export const ActionLink = ({ label, icon: Icon, onPress, testID }: ActionLinkProps) => (
  <Touchable onPress={onPress} style={styles.link} testID={testID}>
    <Icon size={18} color={colors.accentPurple} />
    <AppText variant="cardTitle" color={colors.accentPurple} style={styles.label}>
      {label}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: {
    minHeight: 48,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.button,
    backgroundColor: colors.indigoTint,
  },
  label: { flexShrink: 1 },
});
