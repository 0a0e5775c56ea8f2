import type { PersonalLoad } from '@/features/books/own/records';
import type { Spending } from './spending';

export type OwnLoad = PersonalLoad;

export type OwnExpense = Spending & {
  personal_load: string | null;
  truck: string | null;
  trailer: string | null;
  reimbursed_at: string | null;
};

/** What the year's figures read of an expense. */
export type Spent = Pick<OwnExpense, 'category' | 'amount_cents' | 'expense_date' | 'truck' | 'trailer'>;

export type OwnStatement = {
  ulid: string;
  period_start: string;
  period_end: string;
  employer_name: string;
  net_cents: number;
  gross_cents: number | null;
  deductions_cents: number | null;
  source: string;
  files: { url: string }[];
};

export type FuelLog = Pick<Spending, 'ulid' | 'amount_cents' | 'receipt'> & {
  filled_at: string;
  gallons: number;
  odometer_miles: number | null;
  location: string | null;
  /** The owner's truck, if there was only one: a fill-up names none. */
  truck: string | null;
};

/** In each list, what was entered last stands first. */
export type Books = {
  loads: OwnLoad[];
  expenses: OwnExpense[];
  statements: OwnStatement[];
  /** By date: whether it was a whole day. */
  awayDays: Map<string, boolean>;
};

/** What a driver has paid for a carrier. `sendReceipt` answers with its photo. */
export type CompanyExpense = Spending & {
  /** The company's ulid; null when it was sent under none. */
  company: string | null;
  driverId: number;
  status: 'pending' | 'approved' | 'rejected';
  currency: string;
  reject_reason: string | null;
  load_number: string | null;
  /** The unit's number. */
  truck: string | null;
  created_at: string;
};
