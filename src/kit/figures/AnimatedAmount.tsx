import { useState } from 'react';
import { type ColorValue, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import Animated, { Easing, useAnimatedProps } from 'react-native-reanimated';
import { formatCents } from '../format/money';
import { useFollowing } from '../motion/useFollowing';
import { font } from '../theme/fonts';
import { colors } from '../theme/tokens';

const COUNT_MS = 320;
/** A phone that enlarges its texts a lot would push the last digits of a large amount off the card. */
const LARGE_TEXT_SCALE = 1.2;
const easeOut = Easing.out(Easing.cubic);

const TONES = { positive: colors.success, negative: colors.danger2, neutral: colors.ink } as const;

export type AnimatedAmountProps = {
  cents: number;
  currency?: string | undefined;
  variant?: 'display' | 'hero' | 'regular' | undefined;
  tone?: keyof typeof TONES | undefined;
  /** In place of the tone's colour. */
  color?: ColorValue | undefined;
  align?: 'left' | 'center' | 'right' | undefined;
  testID?: string | undefined;
};

const AnimatedInput = Animated.createAnimatedComponent(TextInput);

/** The same text in every language: the phone's locale data is out of reach while the amount counts. */
function amountText(cents: number): string {
  'worklet';
  const rounded = Math.round(cents);
  const magnitude = Math.abs(rounded);
  const dollars = String(Math.floor(magnitude / 100)).replace(/\B(?=(\d{3})+$)/g, ',');
  return `${rounded < 0 ? '-' : ''}$${dollars}.${String(magnitude % 100).padStart(2, '0')}`;
}

/** A large amount that counts from its old value to its new one. */
export function AnimatedAmount({
  cents,
  currency = 'USD',
  variant = 'regular',
  tone = 'neutral',
  color = TONES[tone],
  align = 'left',
  testID,
}: AnimatedAmountProps) {
  const shown = useFollowing(cents, COUNT_MS, easeOut);
  const [firstText] = useState(() => amountText(cents));
  const animatedProps = useAnimatedProps<TextInputProps & { text: string }>(() => ({ text: amountText(shown.get()) }));
  const look = [styles.amount, styles[variant], { color, textAlign: align }];
  const maxFontSizeMultiplier = variant === 'regular' ? null : LARGE_TEXT_SCALE;
  return (
    <View style={styles.still}>
      {/* Gives the amount its room: the field's own text changes without a layout. */}
      <Text style={[look, styles.room]} numberOfLines={1} maxFontSizeMultiplier={maxFontSizeMultiplier} aria-hidden>
        {amountText(cents)}
      </Text>
      <AnimatedInput
        animatedProps={animatedProps}
        defaultValue={firstText}
        editable={false}
        focusable={false}
        underlineColorAndroid="transparent"
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={[look, styles.field]}
        accessibilityRole="text"
        accessibilityLabel={formatCents(cents, currency)}
        testID={testID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  room: { opacity: 0 },
  field: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, padding: 0 },
  amount: { ...font.bold, fontVariant: ['tabular-nums'] },
  display: { fontSize: 52, letterSpacing: -1.5 },
  hero: { fontSize: 40, letterSpacing: -1 },
  regular: { fontSize: 18 },
});
