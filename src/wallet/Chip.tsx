/*
 * Draws a pill-shaped toggle that screen readers meet as a checkbox. It holds no state: the caller
 * passes `isOn` and has to change it in `onPress`, or a press shows only as a moment of lower
 * opacity.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText, colors, radius, spacing } from '@/kit';

type ChipProps = { label: string; isOn: boolean; onPress: () => void; testID: string };

/** One of several things that apply or don't. */
export const Chip = ({ label, isOn, onPress, testID }: ChipProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isOn}
    onPress={onPress}
    style={({ pressed }) => [styles.chip, isOn && styles.on, pressed && styles.pressed]}
    testID={testID}
  >
    <AppText variant="label" color={isOn ? colors.onDark : colors.ink}>
      {label}
    </AppText>
  </Pressable>
);

/**
 * In the chip's style array a later entry wins, so `on` has to follow `chip` to replace its border
 * and background colours.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  on: { borderColor: colors.accentPurple, backgroundColor: colors.accentPurple },
  pressed: { opacity: 0.7 },
});
