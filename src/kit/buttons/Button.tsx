import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { wholeLongWord } from '../theme/fitting';
import { font } from '../theme/fonts';
import { colors, ctaGradient, radius, shadows } from '../theme/tokens';
import { Touchable } from './Touchable';
import { useOneAtATime } from './useOneAtATime';

export type ButtonVariant = 'primary' | 'secondary' | 'ink' | 'accent';

type ButtonProps = {
  label: string;
  /** Which of several with this label it is, for a screen reader. */
  about?: string | undefined;
  /** When it returns a promise, the button is deaf until that is settled. */
  onPress: () => unknown;
  variant?: ButtonVariant | undefined;
  disabled?: boolean | undefined;
  loading?: boolean | undefined;
  fullWidth?: boolean | undefined;
  trailingIcon?: ReactNode;
  /** In place of the primary button's own colours. */
  gradient?: LinearGradientProps['colors'] | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string | undefined;
};

/** As tall as the label, so that nothing below moves when the spinner takes its place. */
const SPINNER = 20;
const PADDING = 16;

/** The app's one push button. */
export function Button({
  label,
  about,
  onPress,
  variant = 'primary',
  disabled = false,
  loading = false,
  fullWidth = true,
  trailingIcon,
  gradient = ctaGradient.colors,
  style,
  testID,
}: ButtonProps) {
  const press = useOneAtATime(onPress);
  const isOff = disabled || loading;
  const color = variant === 'secondary' ? colors.ink : colors.onDark;
  const content = loading ? (
    <ActivityIndicator size={SPINNER} color={color} />
  ) : (
    <>
      <AppText color={color} {...wholeLongWord(label)} style={styles.label}>
        {label}
      </AppText>
      {trailingIcon}
    </>
  );
  return (
    <Touchable
      aria-label={label}
      aria-valuetext={about}
      aria-busy={loading}
      disabled={isOff}
      onPress={press}
      testID={testID}
      pressedOpacity={0.85}
      style={[
        styles.area,
        { alignSelf: fullWidth ? 'stretch' : 'flex-start' },
        (variant === 'primary' || variant === 'accent') && shadows.button,
        isOff && styles.off,
        style,
      ]}
    >
      {variant === 'primary' ? (
        <LinearGradient {...ctaGradient} colors={gradient} style={styles.body}>
          {content}
        </LinearGradient>
      ) : (
        <View style={[styles.body, styles[variant]]}>{content}</View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { borderRadius: radius.button, overflow: 'hidden' },
  off: { opacity: 0.5 },
  body: {
    // As tall as a neighbour whose label takes two lines.
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: SPINNER + 2 * PADDING,
    paddingVertical: PADDING,
    paddingHorizontal: 20,
    borderRadius: radius.button,
  },
  secondary: { backgroundColor: colors.surface, borderWidth: 1.5, borderColor: colors.hairline3 },
  ink: { backgroundColor: colors.ink },
  accent: { backgroundColor: colors.accentPurple },
  label: { ...font.bold, flexShrink: 1, fontSize: 15, textAlign: 'center' },
});
