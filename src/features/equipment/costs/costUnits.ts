import type { Translate } from '@/i18n/i18n';
import { dollarsToCents, formatCents, numberFormat } from '@/kit';
import { checkAmount, checkRate, roundedRate } from '../editing/typedFields';
import type { Cost, CostInput } from './costRecords';

/** What a cost can be entered in. */
export const COST_UNITS = ['per_mile', 'per_day', 'per_week', 'per_month'] as const;

/** The last three aren't offered, but a row that was written elsewhere may have one, and keeps it. */
const FIELDS = {
  per_mile: { measure: 'per_mile_cents', frequency: 'weekly' },
  per_day: { measure: 'per_calendar_day', frequency: 'weekly' },
  per_week: { measure: 'fixed_cents', frequency: 'weekly' },
  per_month: { measure: 'fixed_cents', frequency: 'monthly' },
  per_quarter: { measure: 'fixed_cents', frequency: 'quarterly' },
  per_year: { measure: 'fixed_cents', frequency: 'annual' },
  of_gross: { measure: 'gross_bps', frequency: 'weekly' },
} as const;

export type CostUnit = keyof typeof FIELDS;

export function costUnitOf({ measure, frequency }: Partial<Cost>): CostUnit {
  if (measure === 'per_mile_cents') return 'per_mile';
  if (measure === 'per_calendar_day') return 'per_day';
  if (measure === 'gross_bps') return 'of_gross';
  if (frequency === 'monthly') return 'per_month';
  if (frequency === 'quarterly') return 'per_quarter';
  return frequency === 'annual' ? 'per_year' : 'per_week';
}

/** How a cost that is entered in this unit is stored. A row whose unit stays the same keeps its own frequency. */
export function costUnitFields(unit: CostUnit, row?: Cost): Pick<CostInput, 'measure' | 'frequency'> {
  const { measure, frequency } = FIELDS[unit];
  return { measure, frequency: (row && costUnitOf(row) === unit && row.frequency) || frequency };
}

export const isVariableRate = (row: Partial<Cost>): boolean => ['per_mile', 'per_day'].includes(costUnitOf(row));

/** By the mile, and of the gross, the amount is a rate. */
const isRate = (unit: CostUnit) => unit === 'per_mile' || unit === 'of_gross';

export const amountCheck = (unit: CostUnit) => (isRate(unit) ? checkRate : checkAmount);

/** The typed amount as a cost in this unit stores it; 0 for an empty field. */
export const amountIn = (text: string, unit: CostUnit): number =>
  (isRate(unit) ? roundedRate(text) : dollarsToCents(text)) ?? 0;

export const costUnitLabel = (unit: CostUnit, t: Translate) => t(`equipment.costs.unit.${unit}`);

/** "$50.00 $/wk". */
export function rateText(row: Cost, t: Translate, language: string): string {
  const unit = costUnitOf(row);
  const amount = row.amount ?? 0;
  const figure =
    unit === 'of_gross' ? numberFormat(language).format(amount / 100) : formatCents(amount, 'USD', language);
  return `${figure} ${costUnitLabel(unit, t)}`;
}
