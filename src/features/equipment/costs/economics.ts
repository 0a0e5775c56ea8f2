import { parseDate } from '@/kit';
import type { Truck } from '../records';
import type { Cost, CostBucket } from './costRecords';

/** What the figures read of a truck or a trailer. */
export type PricedUnit = Partial<
  Pick<Truck, 'loan_monthly_payment_cents' | 'ownership' | 'loan_payoff_on' | 'maintenance_per_mile_cents'>
>;

/** What one unit adds to the costs of the business, without the fuel and maintenance rates of a truck's record. */
export type UnitCostContribution = { fixedWeeklyCents: number; perMileCents: number };
export type FixedCostLine = { category: string; label: string | null; weeklyCents: number };

type Row = Partial<Cost>;
/** `rows` are the unit's own, active or not. */
type UnitWithRows = { rows: Row[]; unit: PricedUnit; isTruck: boolean; now: number };

/** An active row of one of these books the payment, so the one on the unit's record is not added again. */
export const PAYMENT_CATEGORIES = ['truck_payment', 'trailer_payment', 'trailer_lease'];

/** The words by which a label of the user's own names a yearly cost. */
export const ANNUAL_COST_WORDS = {
  registration: /regist|\birp\b/i,
  insurance: /insur/i,
  hut_2290: /hvut|2290|\bhut\b/i,
};
export type AnnualCost = keyof typeof ANNUAL_COST_WORDS;

/** The yearly costs that every unit of a kind has. */
export const annualCosts = (isTruck: boolean): AnnualCost[] =>
  isTruck ? ['registration', 'insurance', 'hut_2290'] : ['registration', 'insurance'];

const activeRows = (rows: Row[]) => rows.filter(({ active }) => active !== false);
const sum = (rows: Row[], centsOf: (row: Row) => number) => rows.reduce((total, row) => total + centsOf(row), 0);

const perMileOf = ({ measure, amount }: Row) => (measure === 'per_mile_cents' ? (amount ?? 0) : 0);
const weekOfDays = ({ measure, amount }: Row) => (measure === 'per_calendar_day' ? (amount ?? 0) * 7 : 0);
const weekOfPeriod = ({ measure, weekly_cents }: Row) =>
  (measure ?? 'fixed_cents') === 'fixed_cents' ? (weekly_cents ?? 0) : 0;

/** Whether the loan, lease or rent on the unit's record is still being paid. The payoff day counts to its end. */
export function isPaymentActive(unit: PricedUnit, isTruck: boolean, now: number): boolean {
  if (!((unit.loan_monthly_payment_cents ?? 0) > 0)) return false;
  if (isTruck && unit.ownership === 'owned') return false;
  const lastDay = parseDate(unit.loan_payoff_on?.slice(0, 10) ?? '');
  return !lastDay || lastDay.setHours(23, 59, 59) >= now;
}

/** A payment already returns the principal, so the depreciation of a financed unit doesn't count on top of it. */
function financingOf({ rows, unit, isTruck, now }: UnitWithRows) {
  const active = activeRows(rows);
  const hasPaymentRow = active.some(({ category }) => PAYMENT_CATEGORIES.includes(category ?? ''));
  const monthly = !hasPaymentRow && isPaymentActive(unit, isTruck, now) ? (unit.loan_monthly_payment_cents ?? 0) : 0;
  const weeklyPayment = Math.round((monthly * 12) / 52);
  const isFinanced = hasPaymentRow || weeklyPayment > 0;
  const leftOut = isFinanced ? active.filter(({ category }) => category === 'depreciation') : [];
  return { weeklyPayment, leftOut, counted: active.filter((row) => !leftOut.includes(row)) };
}

/** `bucket` is the unit's entry in the cost summary, which holds its fixed and per-mile rows but not those per day. */
export function unitEconContribution(
  input: UnitWithRows & { bucket: Partial<CostBucket> | null | undefined },
): UnitCostContribution {
  const { bucket, unit, isTruck } = input;
  const { weeklyPayment, leftOut, counted } = financingOf(input);
  const hasOwnRate = isTruck && typeof unit.maintenance_per_mile_cents === 'number';
  // The rate on the truck's record is added by the callers, in place of the rows for maintenance.
  const replaced = hasOwnRate ? counted.filter(({ category }) => category === 'maintenance') : [];
  // Subtracted from the summary's share alone: a summary that is missing or old must not lower the payment.
  const fixedShare = Math.max(0, (bucket?.fixed_weekly_cents ?? 0) - sum(leftOut, weekOfPeriod));
  return {
    fixedWeeklyCents: fixedShare + weeklyPayment + sum(counted, weekOfDays),
    perMileCents: Math.max(0, (bucket?.per_mile_cents ?? 0) - sum([...leftOut, ...replaced], perMileOf)),
  };
}

/** The lines behind the weekly fixed figure: the payment on the record first, then the rows in their order. */
export function unitFixedLines(input: UnitWithRows): FixedCostLine[] {
  const { weeklyPayment, counted } = financingOf(input);
  return [
    { category: input.isTruck ? 'truck_payment' : 'trailer_payment', label: null, weeklyCents: weeklyPayment },
    ...counted.map((row) => ({
      category: row.category ?? 'other',
      label: row.label ?? null,
      weeklyCents: weekOfDays(row) + weekOfPeriod(row),
    })),
  ].filter(({ weeklyCents }) => weeklyCents > 0);
}

/** The yearly costs for which the unit has no active row, by category or by label. */
export function missingAnnualCosts(rows: Row[], isTruck: boolean): AnnualCost[] {
  const active = activeRows(rows);
  return annualCosts(isTruck).filter(
    (key) => !active.some(({ category, label }) => category === key || ANNUAL_COST_WORDS[key].test(label ?? '')),
  );
}
