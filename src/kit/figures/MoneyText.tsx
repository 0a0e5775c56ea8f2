import { type ColorValue, Text, useWindowDimensions } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { numberFormat } from '../format/formats';
import { AppText, type TextVariant } from '../theme/AppText';
import { typography } from '../theme/tokens';

export type MoneyTextProps = {
  cents: number | null;
  variant?: TextVariant | undefined;
  color?: ColorValue | undefined;
  /** Shows the minus sign of an amount that is stored without one. */
  negative?: boolean | undefined;
  /** Follows the cents, such as the period of a price. */
  suffix?: string | undefined;
  /** Leaves out the cents of an amount in whole dollars. */
  compact?: boolean | undefined;
  testID?: string | undefined;
};

/** An amount in dollars and smaller cents, as the app's language writes numbers. */
export function MoneyText({
  cents,
  variant = 'bodyStrong',
  color,
  negative = false,
  suffix = '',
  compact = false,
  testID,
}: MoneyTextProps) {
  const { language } = useTexts();
  const { fontScale } = useWindowDimensions();
  const amount = Math.round(cents ?? 0);
  const magnitude = Math.abs(amount);
  const sign = negative || amount < 0 ? '−' : '';
  const dollars = numberFormat(language).format(Math.floor(magnitude / 100));
  const rest = String(magnitude % 100).padStart(2, '0');
  const separator =
    numberFormat(language)
      .format(1.5)
      .replace(/[\d\s]/g, '') || '.';
  const tail = (compact && rest === '00' ? '' : separator + rest) + suffix;
  // On a phone, a text that may shrink is drawn somewhat smaller even where it fits.
  const isWide = fontScale > 1 || magnitude >= 100_000_00;
  const small = { fontSize: Math.max(9, typography[variant].fontSize - 2) };
  return (
    <AppText
      variant={variant}
      color={color}
      numberOfLines={1}
      adjustsFontSizeToFit={isWide}
      accessibilityLabel={`${sign}$${dollars}${tail}`}
      testID={testID}
    >
      {sign}
      {compact ? '$' : <Text style={small}>$ </Text>}
      {dollars}
      {tail ? <Text style={small}>{tail}</Text> : null}
    </AppText>
  );
}
