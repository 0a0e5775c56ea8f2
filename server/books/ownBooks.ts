import { randomUUID } from 'node:crypto';
import type { Person } from '../account/people';
import { keptForEach, type Run } from '../http/kept';
import type { Books, OwnExpense, OwnLoad } from './records';
import { sampleBooks, sampleFuelLogs } from './sampleBooks';
import { NO_DETAILS } from './spending';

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
