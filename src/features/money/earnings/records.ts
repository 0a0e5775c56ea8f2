/** Amounts are cents; percentages are shown as the server sends them. */

export type EarningsTotals = {
  /** Settlements in the year. */
  count: number;
  net_cents: number;
  gross_cents: number;
  /** Positive. */
  deductions_cents: number;
  loaded_miles: number;
  rpm_cents: number | null;
  cost_per_mile_cents: number | null;
};

export type EarningsWeek = {
  week_number: number | null;
  week_label: string;
  period_start: string;
  gross_cents: number;
  deductions_cents: number;
  /** Below zero when more was deducted than earned. */
  net_cents: number;
};

export type DeductionShare = {
  key: string;
  cents: number;
  share_pct: number;
  per_mile_cents: number | null;
  /** False for a repayment, which is no cost. */
  operating: boolean;
};

export type OwnerCostLine = { key: string; cents: number; per_mile_cents: number | null };

export type DepreciationUnit = { label: string; cents: number };

export type DepreciationSummary = {
  units: DepreciationUnit[];
  total_cents: number;
  per_mile_cents: number | null;
  needs_setup: boolean;
};

/** What the truck costs the driver outside the settlements. */
export type OwnerCosts = {
  owner_operator: boolean;
  total_cents: number;
  lines: OwnerCostLine[];
  depreciation: DepreciationSummary;
};

export type ProfitAndLoss = {
  /** "1099" for the driver's 1099 compensation, anything else for gross revenue. */
  revenue_basis: string;
  revenue_cents: number;
  gross_cents: number | null;
  carrier_fee_cents: number | null;
  groups: { group: string; cents: number }[];
  expenses: { group: string; key: string; cents: number }[];
  depreciation_missing: boolean;
  profit_cents: number;
  margin_pct: number | null;
  profit_per_mile_cents: number | null;
  /** For trucks and trailers, with the loans' principal. */
  payments_cents: number;
  cash_after_cents: number;
};

export type EarningsAdvice = { key: string; params?: Record<string, unknown> | null; tone: string };

export type DriverEarnings = {
  year: number;
  years: number[];
  totals: EarningsTotals;
  /** Oldest first. */
  weeks: EarningsWeek[];
  deductions: DeductionShare[];
  owner_costs?: OwnerCosts | null;
  pnl?: ProfitAndLoss | null;
  advice: EarningsAdvice[];
  /** Approved and not paid out. */
  awaiting_payout: { count: number; net_cents: number };
  /** Delivered and on no settlement. */
  unsettled: { count: number; gross_cents: number };
  last_statement: { ulid: string; paid_at: string | null; week_label: string; net_cents: number } | null;
};
