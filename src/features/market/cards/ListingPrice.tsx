/*
 * Shows a price in cents as money with the suffix of its period, or a translated text in the same
 * variant and color when there is no price.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, MoneyText, type MoneyTextProps } from '@/kit';
import { pricePeriodSuffix } from '../labels';

type ListingPriceProps = Pick<MoneyTextProps, 'variant' | 'color' | 'compact'> & {
  cents: number | null | undefined;
  period?: string | null | undefined;
};

/** A price with its period of rent or lease, or "Price on request". */
export function ListingPrice({ cents, period, variant = 'bodyStrong', color, compact }: ListingPriceProps) {
  const { t } = useTexts();
  // The loose comparison catches undefined as well as null, but not 0, which is a price and shows
  // as $0.
  if (cents == null) {
    return (
      <AppText variant={variant} color={color} numberOfLines={1} adjustsFontSizeToFit>
        {t('market.priceOnRequest')}
      </AppText>
    );
  }
  return (
    <MoneyText cents={cents} variant={variant} color={color} compact={compact} suffix={pricePeriodSuffix(period, t)} />
  );
}
