/** Whatever else the server has put on a line goes back to it unchanged. */
export type StatementLine = {
  /** "load", "deduction" or "addition", which also gives the amount its direction. */
  kind: string;
  label: string;
  amount_cents: number;
  pickup_date?: string | null;
  delivery_date?: string | null;
  miles?: number | null;
};

/** What the server has read on the pages of a statement, or in an e-mail. */
export type StatementDraft = {
  recognized: boolean;
  carrier_name?: string | null;
  period_start?: string | null;
  period_end?: string | null;
  statement_date?: string | null;
  net_cents: number | null;
  gross_cents: number | null;
  deductions_cents: number | null;
  lines?: StatementLine[] | null;
};

/** `upload` is the server's own reference to the pages. */
export type StatementReading = { draft: StatementDraft | null; upload: unknown };

export type AiQuota = { available: boolean; remaining: number; limit: number };

export type StatementTotals = {
  periodStart: string;
  periodEnd: string;
  employerName: string;
  netCents: number;
  grossCents: number | null;
  deductionsCents: number | null;
};
