/*
 * Draws a field to type in: a frame with label and note, a box that shows focus and error, and the
 * text input inside it. The field itself keeps only its focus and whether a masked text is
 * revealed. Handlers for typing, focus and blur are taken out of the props and wrapped, so that
 * the field's own work and the owner's handler both run. A form that is being sent makes the input
 * read-only.
 */
import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { typing } from '@/platform/ui/typing';
import { Touchable } from '../buttons/Touchable';
import { TouchMargin } from '../buttons/TouchMargin';
import { font } from '../theme/fonts';
import { Eye, EyeOff, type LucideIcon } from '../theme/icons';
import { colors, spacing } from '../theme/tokens';
import { borderOf, FieldFrame, type FieldFrameProps, fieldBox, noRing } from './FieldFrame';
import { useIsSending } from './FormFields';

export type TextFieldProps = FieldFrameProps &
  Omit<TextInputProps, 'style'> & {
    icon?: LucideIcon | undefined;
    variant?: 'outline' | 'filled' | undefined;
    /** Lets the user look at a masked text. */
    revealable?: boolean | undefined;
    inputStyle?: StyleProp<TextStyle>;
    ref?: Ref<TextInput>;
  };

/** A field for typed text. Everything that a text input takes goes through to it. */
export function TextField({
  label,
  error,
  hint,
  icon: Icon,
  variant = 'outline',
  secureTextEntry = false,
  revealable = false,
  onChangeText,
  onFocus,
  onBlur,
  containerStyle,
  inputStyle,
  ...input
}: TextFieldProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Starts as hidden on every mount, and counts only while secureTextEntry is set.
  const [isRevealed, setIsRevealed] = useState(false);
  // False outside a FormFields. While it is true, readOnly is spread after the owner's props and
  // overrides theirs; otherwise theirs stands. Blocking touches alone would not stop typing in an
  // input that already has the focus.
  const isSending = useIsSending();
  const isFilled = variant === 'filled';
  // Without masking there is nothing to reveal, so both props are needed.
  const hasToggle = revealable && secureTextEntry;
  // An undefined third argument falls back to the default of borderOf, so an outlined field rests
  // in hairline3 and a filled one in hairline. An error wins over focus.
  const borderColor = borderOf(error, isFocused, isFilled ? colors.hairline : undefined);
  return (
    <FieldFrame label={label} error={error} hint={hint} containerStyle={containerStyle}>
      <View style={[fieldBox, isFilled && styles.filled, isFilled && !isFocused && styles.resting, { borderColor }]}>
        {Icon ? (
          <View style={styles.icon}>
            <Icon size={19} color={isFocused ? colors.accentPurple : colors.muted3} strokeWidth={1.8} />
          </View>
        ) : null}
        <TextInput
          aria-label={input.accessibilityLabel ?? label}
          placeholderTextColor={colors.faint}
          {...input}
          {...(isSending && { readOnly: true })}
          secureTextEntry={secureTextEntry && !isRevealed}
          onChangeText={(text) => {
            // Comes before the owner's handler, and runs even if there is none.
            typing.notify();
            onChangeText?.(text);
          }}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, Icon && styles.afterIcon, hasToggle && styles.beforeToggle, inputStyle]}
        />
        {hasToggle ? <RevealToggle isRevealed={isRevealed} onPress={() => setIsRevealed(!isRevealed)} /> : null}
      </View>
    </FieldFrame>
  );
}

/**
 * Icon and label tell what a press will do, not how things are: an open eye and the "show" text
 * while the field is masked.
 */
function RevealToggle({ isRevealed, onPress }: { isRevealed: boolean; onPress: () => void }) {
  const { t } = useTexts();
  const Icon = isRevealed ? EyeOff : Eye;
  return (
    <Touchable
      aria-label={t(isRevealed ? 'auth.hidePassword' : 'auth.showPassword')}
      onPress={onPress}
      style={styles.toggle}
    >
      <Icon size={19} color={colors.muted3} strokeWidth={1.8} />
      <TouchMargin x={8} y={8} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  filled: { borderWidth: 1 },
  resting: { backgroundColor: colors.bgAlt },
  icon: { paddingLeft: spacing.md, paddingRight: 10 },
  input: {
    ...font.regular,
    flex: 1,
    // A browser gives an input a width of its own.
    minWidth: 0,
    paddingHorizontal: spacing.md,
    paddingVertical: 14,
    fontSize: 15,
    color: colors.ink,
    ...noRing,
  },
  afterIcon: { paddingLeft: 0, paddingRight: spacing.sm },
  beforeToggle: { paddingRight: 0 },
  toggle: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 12 },
});
