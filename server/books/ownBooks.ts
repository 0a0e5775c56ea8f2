import { randomUUID } from 'node:crypto';
import type { PersonalLoad } from '@/features/books/own/records';
import type { Person } from '../accounts/people';
import { keptForEach, type Run } from '../http/kept';
import { sampleBooks, sampleFuelLogs } from './sampleBooks';
import { NO_DETAILS, type Spending } from './spending';

export type OwnLoad = PersonalLoad;

export type OwnExpense = Spending & {
  personal_load: string | null;
  truck: string | null;
  trailer: string | null;
  reimbursed_at: string | null;
};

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
};

/** In each list, what was entered last stands first. */
export type Books = {
  loads: OwnLoad[];
  expenses: OwnExpense[];
  statements: OwnStatement[];
  /** By date: whether it was a whole day. */
  awayDays: Map<string, boolean>;
};

export const booksOf = keptForEach(
  ({ ownsEquipment }: Person): Books =>
    ownsEquipment ? sampleBooks() : { loads: [], expenses: [], statements: [], awayDays: new Map() },
);

export const fuelLogsOf = keptForEach(sampleFuelLogs);

type NewExpense = Pick<OwnExpense, 'category' | 'amount_cents' | 'expense_date'> & Partial<OwnExpense>;

/** Writes an expense into somebody's own books; `booksOf(…).expenses` lists them. */
export function addOwnExpense(run: Run, person: Person, given: NewExpense): OwnExpense {
  const unlinked = { personal_load: null, truck: null, trailer: null, reimbursed_at: null };
  const expense = { ulid: randomUUID(), ...NO_DETAILS, ...unlinked, ...given };
  booksOf(run, person).expenses.unshift(expense);
  return expense;
}

export const routeOf = ({ origin, destination }: OwnLoad) => [origin, destination].filter(Boolean).join(' → ');
