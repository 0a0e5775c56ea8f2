import { colors, formatCents, formatMiles } from '@/kit';
import { round } from '../shared/round';
import { numberOr, type VarianceRow } from './records';

/** From thousandths of a cent per mile; null where there is no figure. */
export const formatPerMile = (milli: number | null | undefined, language: string): string | null =>
  typeof milli === 'number' ? formatCents(round(milli / 1000), 'USD', language) : null;

/** "+$120.00 (5%)". The one metric that counts miles isn't shown as money. */
export function formatVariance({ metric, variance_amount, variance_percent }: VarianceRow, language: string): string {
  const amount = numberOr(variance_amount, 0);
  const written = metric === 'total_miles' ? formatMiles(amount, language) : formatCents(amount, 'USD', language);
  return `${amount >= 0 ? '+' : ''}${written}${variance_percent == null ? '' : ` (${variance_percent}%)`}`;
}

/** The server doesn't say whether a plus on a cost is an overrun or a saving, so a cost is neither praised nor blamed. */
export function varianceColor({ metric, variance_amount }: VarianceRow): string {
  if (metric?.endsWith('_cost_cents')) return colors.ink;
  return numberOr(variance_amount, 0) >= 0 ? colors.success : colors.danger2;
}
