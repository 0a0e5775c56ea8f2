/** What a company driver has paid for the carrier. */
export type Expense = {
  ulid: string;
  category: string;
  /** "pending", "approved" or "rejected". */
  status: string;
  amount_cents: number;
  currency?: string | null;
  expense_date: string;
  vendor: string | null;
  notes: string | null;
  reject_reason: string | null;
  /** The load as the server names it. */
  load: string | null;
  has_receipt: boolean;
  reference_number?: string | null;
  payment_method?: string | null;
  location_address?: string | null;
};

/** A load that an expense can be linked to. */
export type ExpenseLoad = { ulid: string; load_number: string | null; route: string | null; date?: string | null };

/** What a new expense may be linked to. */
export type ExpenseOptions = {
  loads: ExpenseLoad[];
  trucks: { ulid: string; unit_number: string }[];
};

export type ExpenseSummary = {
  total_cents: number;
  count: number;
  pending_cents: number;
  approved_cents: number;
  rejected_cents: number;
  /** January first. */
  by_month_cents: number[];
};
