import type { Translate } from '@/i18n/i18n';
import { formatCents } from '@/kit';
import type { UnitCostContribution } from '../costs/economics';
import type { OwnUnit, Truck } from '../records';

/** The payment of a truck on a loan or a lease, and how much of its price is paid where that is known. */
export function loanOf({ type, unit }: OwnUnit): { paymentCents: number; paidPct: number | null } | null {
  if (type !== 'truck' || (unit.ownership !== 'loan' && unit.ownership !== 'lease')) return null;
  const { loan_monthly_payment_cents: paymentCents, purchase_price_cents: price, loan_balance_cents: balance } = unit;
  if (paymentCents == null) return null;
  const paidPct = price && balance != null ? Math.round((Math.max(0, price - balance) * 100) / price) : null;
  return { paymentCents, paidPct };
}

/** "$426.92/wk fixed · $0.85/mi variable"; nothing for a unit without costs. */
export function costCaption(
  { fixedWeeklyCents, perMileCents }: UnitCostContribution,
  truck: Partial<Truck> | null,
  t: Translate,
  language: string,
): string | null {
  const money = (cents: number) => formatCents(cents, 'USD', language);
  const withoutFuel = perMileCents + (truck?.maintenance_per_mile_cents ?? 0);
  const fuelLoaded = truck?.fuel_loaded_per_mile_cents ?? 0;
  const loaded = withoutFuel + fuelLoaded;
  const empty = withoutFuel + (truck?.fuel_empty_per_mile_cents ?? fuelLoaded);
  if (fixedWeeklyCents <= 0 && loaded <= 0) return null;
  const week = money(fixedWeeklyCents);
  return fuelLoaded > 0 && loaded !== empty
    ? t('equipment.finance.costMetricsSplit', { week, loaded: money(loaded), empty: money(empty) })
    : t('equipment.finance.costMetrics', { week, mile: money(loaded) });
}
