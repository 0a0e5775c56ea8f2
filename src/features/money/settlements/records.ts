/** Amounts are cents, rates cents per mile; the labels of periods are the server's finished texts. */

/** "pending", "approved" or "paid"; the server may add others. */
export type SettlementStatus = string;

export type SettlementWeek = {
  ulid: string;
  week_number: number;
  period_label: string;
  days_on_road?: number | null;
  number: string;
  net_cents: number;
  paid_at: string | null;
  status: SettlementStatus;
};

export type SettlementYear = {
  year: number;
  years: number[];
  rows: SettlementWeek[];
  totals: {
    net_cents: number;
    rpm_cents: number | null;
    paid_cents: number;
    pending_cents: number;
    days_on_road?: number | null;
  };
};

export type SettlementTrip = {
  id: string;
  /** The load number. */
  label: string | null;
  route: string;
  loads: number;
  /** Paid for a truck that was ordered and not used. */
  tonu: boolean;
  amount_cents: number;
  miles: number | null;
  rpm_cents: number | null;
};

export type SettlementItem = {
  id: string;
  section: 'earnings' | 'deductions' | 'reimbursements' | 'adjustments';
  description: string;
  /** With its sign. */
  amount_cents: number;
  load: string | null;
  route: string | null;
  miles: number | null;
  rpm_cents: number | null;
  /** What the amount is based on, in a few words. */
  inline: string | null;
  note: string | null;
};

export type SettlementFuelPurchase = {
  date: string;
  merchant: string | null;
  place: string | null;
  gallons: number | string | null;
  amount_cents: number;
  /** Set when the purchase was carried over from an earlier week. */
  late_from: unknown;
};

export type SettlementPayout = { date: string; amount_cents: number };

export type Settlement = {
  week_number: number;
  week_year: number;
  week_label: string;
  number: string;
  status: SettlementStatus;
  net_cents: number;
  gross_cents: number;
  deductions_cents: number;
  reimbursements_cents: number;
  rpm_cents: number | null;
  days_on_road?: number | null;
  loaded_miles: number;
  paid_loads: number;
  trips?: SettlementTrip[] | null;
  items: SettlementItem[];
  fuel_purchases: SettlementFuelPurchase[];
  payouts: SettlementPayout[];
  paid_at: string | null;
};

export type Form1099 = {
  /** The role that the payments were made for. */
  payee: string;
  statements: number;
  box1_cents: number;
  pending_cents: number;
  projected_cents: number;
  business_name?: string | null;
  name: string;
  tin_type: string | null;
  tin_last4: string | null;
  address?: string | null;
  w9_received_at: string | null;
  exempt: boolean;
  /** Codes of what the office still lacks. */
  issues: string[];
  items: { ulid: string; period_start: string; period_end: string; paid_at: string | null; net_cents: number }[];
};

export type TaxSummary = {
  year: number;
  years: number[];
  is_contractor: boolean;
  employment_type: string | null;
  is_current: boolean;
  /** From 0 to 1. */
  elapsed_share: number | string;
  /** From this total on a form is issued. */
  threshold_cents: number;
  ytd: { net_cents: number; statement_count: number };
  forms: Form1099[];
};
