/*
 * A small bordered button that shows its icon if it has one, and its label otherwise. The label is
 * there for a screen reader in both cases, with the listing's title as the value.
 */
import { StyleSheet } from 'react-native';
import { AppText, colors, type LucideIcon, spacing, Touchable, TouchMargin } from '@/kit';

type SmallActionProps = {
  label: string;
  /** The listing's title. */
  about: string;
  /** Shown in place of the label, in a square. */
  icon?: LucideIcon;
  /**
   * Dims the button and blocks presses; a caller that leaves it out gets a button that stays
   * enabled.
   */
  isBusy?: boolean;
  onPress: () => void;
};

export const SmallAction = ({ label, about, icon: Icon, isBusy = false, onPress }: SmallActionProps) => (
  <Touchable
    aria-label={label}
    aria-valuetext={about}
    disabled={isBusy}
    onPress={onPress}
    style={[styles.button, Icon ? styles.square : styles.wide, isBusy && styles.dimmed]}
  >
    {Icon ? (
      <Icon size={18} color={colors.ink} />
    ) : (
      <AppText variant="label" color={colors.accentPurple}>
        {label}
      </AppText>
    )}
    <TouchMargin x={Icon ? 7 : 4} y={7} />
  </Touchable>
);

/**
 * The auto margin of `square` pushes an icon button to the far end of its row, away from the
 * labelled ones.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.hairline3,
    borderRadius: 10,
  },
  wide: { minWidth: 64, paddingHorizontal: spacing.md },
  square: { width: 34, marginLeft: 'auto' },
  dimmed: { opacity: 0.6 },
});
