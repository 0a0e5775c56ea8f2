import { type ColorValue, StyleSheet, Text } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { formatCents } from '../format/money';
import { useCounting } from '../motion/useCounting';
import { font } from '../theme/fonts';
import { colors } from '../theme/tokens';

const COUNT_MS = 320;
/** A phone that enlarges its texts a lot would push the last digits of a large amount off the card. */
const LARGE_TEXT_SCALE = 1.2;

const TONES = { positive: colors.success, negative: colors.danger2, neutral: colors.ink } as const;

type AnimatedAmountProps = {
  cents: number;
  currency?: string | undefined;
  variant?: 'display' | 'hero' | 'regular' | undefined;
  tone?: keyof typeof TONES | undefined;
  /** In place of the tone's colour. */
  color?: ColorValue | undefined;
  align?: 'left' | 'center' | 'right' | undefined;
  testID?: string | undefined;
};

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
  const { language } = useTexts();
  const shown = useCounting(cents, COUNT_MS);
  return (
    <Text
      style={[styles.amount, styles[variant], { color, textAlign: align }]}
      numberOfLines={1}
      maxFontSizeMultiplier={variant === 'regular' ? null : LARGE_TEXT_SCALE}
      accessibilityLabel={formatCents(cents, currency, language)}
      testID={testID}
    >
      {formatCents(shown, currency, language)}
    </Text>
  );
}

const styles = StyleSheet.create({
  amount: { ...font.bold, fontVariant: ['tabular-nums'] },
  display: { fontSize: 52, letterSpacing: -1.5 },
  hero: { fontSize: 40, letterSpacing: -1 },
  regular: { fontSize: 18 },
});
