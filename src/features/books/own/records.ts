/** An owner-operator's own books, as the server sends them. */

export const LOAD_STATUSES = ['delivered', 'planned', 'cancelled'] as const;
/**
 * Taken from the array, so a status added there belongs to the type at once.
 */
export type LoadStatus = (typeof LOAD_STATUSES)[number];

export type PersonalLoad = {
  ulid: string;
  load_date: string;
  origin: string | null;
  destination: string | null;
  broker_or_carrier: string | null;
  /**
   * Whole cents: 125000 is $1,250.00.
   */
  rate_cents: number;
  /** Numbers written as texts: "452". */
  total_miles: string | null;
  deadhead_miles: string | null;
  /**
   * Wider than `LoadStatus`: the compiler accepts any text here, so check it against
   * `LOAD_STATUSES` before using it as one.
   */
  status: string;
  notes: string | null;
};

export type PersonalExpense = {
  ulid: string;
  category: string;
  amount_cents: number;
  expense_date: string;
  /** The ulid of its load. */
  personal_load: string | null;
  /**
   * May be missing as well as null, like the other optional fields below; treat both as unknown.
   */
  personal_load_label?: string | null;
  notes: string | null;
  has_receipt?: boolean;
  vendor?: string | null;
  reference_number?: string | null;
  payment_method?: string | null;
  location_address?: string | null;
  reimbursed_at?: string | null;
};

export type PersonalStatement = {
  ulid: string;
  period_start: string;
  period_end: string;
  employer_name: string;
  net_cents: number;
  gross_cents: number | null;
  deductions_cents: number | null;
  source: 'manual' | 'linked';
  files?: { url: string }[];
};

/**
 * Both the selection and its gross can be missing or null, so a reader has to get past each of
 * them.
 */
export type PersonalStatementSummary = { selection?: { gross_cents?: number | null } | null };

export type PerDiemSummary = { amount_cents: number; full_days: number; partial_days: number };

/**
 * Months count from 1 here, but from 0 in the per diem calendar's `MonthGrid`: February is 2 here
 * and 1 there.
 */
export type InsightsMonth = {
  /** 1 to 12. */
  month: number;
  gross_cents: number;
  expenses_cents?: number | null;
  net_cents?: number | null;
  statements_cents?: number | null;
  loads_cents?: number | null;
};

/** The figures of one calendar year. */
export type PersonalInsights = {
  gross_cents?: number | null;
  /** "statements", or anything else for a gross that comes from own loads. */
  gross_source?: string;
  expenses_total_cents?: number | null;
  expenses_by_category?: Record<string, number> | null;
  expenses_fixed_cents?: number | null;
  expenses_variable_cents?: number | null;
  expenses_fixed_pct?: number | null;
  expenses_by_unit?: { ulid: string; unit_number: string; expenses_cents: number }[] | null;
  total_miles?: number | null;
  rpm_cents?: number | null;
  cpm_cents?: number | null;
  rpm_vs_cpm_cents?: number | null;
  per_diem?: PerDiemSummary | null;
  /**
   * The one field that is required; the other figures may be missing or null, which is not the
   * same as zero.
   */
  monthly: InsightsMonth[];
  disclaimer?: string | null;
};

/**
 * A day with `full_day` false is a partial day. An unmarked day isn't in the list at all.
 */
export type AwayDay = { date: string; full_day: boolean };

export type AwayDaysYear = { days: AwayDay[]; per_diem?: PerDiemSummary | null; disclaimer?: string | null };

export type TaxPackage = {
  ulid: string;
  year: number;
  /**
   * The last two end the polling in `useTaxPackage`; the first two keep it going.
   */
  status: 'pending' | 'processing' | 'ready' | 'failed';
  /**
   * Can be missing or null whatever the status, so check it before offering the download.
   */
  download_url?: string | null;
};
