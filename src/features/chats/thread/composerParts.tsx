/*
 * The parts from which a composer is built: a strip that fits its lower padding to the keyboard, a
 * text field that grows, and a round button. The text belongs to the caller, who passes `value`
 * and gets each change back; only the keyboard's state is kept here.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { colors, font, type LucideIcon, layout, radius, spacing, Touchable } from '@/kit';
import { growingField } from '@/platform/ui/growingField';
import { typing } from '@/platform/ui/typing';
import { palette } from './palette';

/**
 * Starts as down and follows the keyboard's own events from then on.
 */
function useIsKeyboardUp(): boolean {
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setIsUp(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setIsUp(false));
    // Without this the listeners would outlive the composer and go on setting its state.
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return isUp;
}

/** `restingRoom` is left under the controls, besides the system's own bar, while the keyboard is down. */
export function ComposerStrip({ restingRoom = 0, children }: { restingRoom?: number; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  // With the keyboard up, the system's bar needs no room. At rest, a `restingRoom` of 10 and an
  // inset of 34 leave 44, provided `spacing.sm` is no more than 34.
  const paddingBottom = useIsKeyboardUp() ? spacing.md : restingRoom + Math.max(bottom, spacing.sm);
  return (
    <View style={[styles.strip, { paddingBottom }]}>
      <View style={styles.controls}>{children}</View>
    </View>
  );
}

type MessageFieldProps = { value: string; onChangeText: (text: string) => void; testID: string };

/**
 * `onChangeText` is taken out of `field` and set after both spreads, so that the version with
 * `typing.notify` is the one that counts.
 */
export function MessageField({ onChangeText, ...field }: MessageFieldProps) {
  const { t } = useTexts();
  return (
    <TextInput
      {...field}
      {...growingField.props}
      onChangeText={(text) => {
        typing.notify();
        onChangeText(text);
      }}
      multiline
      placeholder={t('chats.typeMessage')}
      aria-label={t('chats.typeMessage')}
      placeholderTextColor={colors.muted3}
      style={[styles.field, growingField.style]}
    />
  );
}

type RoundButtonProps = {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  dimmed?: boolean;
  testID: string;
};

/**
 * `dimmed` changes the look only: such a button still takes taps unless `disabled` is passed too.
 */
export const RoundButton = ({ icon: Icon, label, dimmed = false, ...button }: RoundButtonProps) => (
  <Touchable aria-label={label} {...button} style={[layout.centred, styles.round, dimmed && styles.dimmed]}>
    <Icon size={20} color={colors.onDark} />
  </Touchable>
);

/**
 * One line of 22 with twice 11 of padding makes the field 44 high, the same as a round button. As
 * it grows towards 120, `flex-end` keeps the buttons at its lower edge.
 */
const styles = StyleSheet.create({
  strip: {
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.hairline3,
    backgroundColor: colors.surface,
  },
  controls: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  field: {
    ...font.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingVertical: 11,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: colors.chipBg,
    color: colors.ink,
    fontSize: 16,
    lineHeight: 22,
  },
  round: {
    width: 44,
    height: 44,
    borderRadius: radius.full,
    backgroundColor: palette.send,
  },
  dimmed: { opacity: 0.5 },
});
