import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { AppText } from '../theme/AppText';
import { colors, radius, spacing } from '../theme/tokens';

type ChipProps = {
  label: string;
  isOn: boolean;
  onPress: () => void;
  /** "radio" for one of several of which a single one is on. */
  role?: 'checkbox' | 'radio';
  /** Its colour while it is on. */
  color?: string | undefined;
  testID?: string | undefined;
};

/** Something that applies or doesn't, big enough for a cold, wet thumb. */
export const Chip = ({ label, isOn, onPress, role = 'checkbox', color = colors.accentPurple, testID }: ChipProps) => (
  <Touchable
    role={role}
    aria-checked={isOn}
    onPress={onPress}
    style={[styles.chip, isOn && { borderColor: color, backgroundColor: color }]}
    testID={testID}
  >
    <AppText variant="bodyStrong" color={isOn ? colors.onDark : colors.ink}>
      {label}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  chip: {
    minWidth: 64,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
});
