import type { UnitRef } from '@/wallet/records';
import type { UnitType } from '../records';

/** What the inline editor of a cost offers. */
export const MEASURES = ['fixed_cents', 'gross_bps', 'per_mile_cents'] as const;
export const FREQUENCIES = ['weekly', 'monthly', 'quarterly', 'annual'] as const;

/** An amount per period, per mile or per day, or a share of the gross in hundredths of a per cent. */
export type Measure = (typeof MEASURES)[number] | 'per_calendar_day';
export type Frequency = (typeof FREQUENCIES)[number];

type CostFields = {
  category: string;
  /** Shown in place of the category. */
  label: string | null;
  measure: Measure;
  amount: number;
  /** The period of a fixed amount. */
  frequency: Frequency;
  active: boolean;
  /** The days that a fixed amount pays for. */
  starts_on?: string | null;
  ends_on?: string | null;
};

/** A recurring cost of one unit, or of the business. Without a measure it is fixed, and it counts unless inactive. */
export type Cost = Omit<CostFields, 'measure' | 'active'> &
  Partial<Pick<CostFields, 'measure' | 'active'>> & {
    ulid: string;
    equipable: UnitRef | null;
    /** What a fixed amount comes to; null for other measures. */
    weekly_cents: number | null;
    monthly_cents: number | null;
  };

export type CostInput = CostFields & { equipable_type?: UnitType; equipable?: string };

export type CostBucket = {
  fixed_weekly_cents: number;
  fixed_monthly_cents: number;
  per_mile_cents: number;
  gross_bps: number;
};

type UnitCosts = CostBucket & UnitRef & { unit_number: string };
export type CostSummary = { units: UnitCosts[]; business: CostBucket; fleet: CostBucket };

/** Null when the summary has not come yet or doesn't know the unit: it then costs nothing. */
export const unitCosts = (summary: CostSummary | null | undefined, ulid: string): UnitCosts | null =>
  summary?.units.find((unit) => unit.ulid === ulid) ?? null;

export const costsOfUnit = (costs: Cost[], ulid: string): Cost[] =>
  costs.filter(({ equipable }) => equipable?.ulid === ulid);
