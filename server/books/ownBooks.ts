import { randomUUID } from 'node:crypto';
import type { Person } from '../account/people';
import { garageOf, onlyTruck } from '../equipment/garage';
import { keptForEach, type Run } from '../http/kept';
import type { Books, FuelLog, OwnExpense, OwnLoad, Spent } from './records';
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

/** What somebody has spent: the expenses, and each fill-up of the fuel log that isn't among them. */
export function spentBy(run: Run, person: Person): Spent[] {
  const { expenses } = booksOf(run, person);
  const isEntered = ({ filled_at, amount_cents }: FuelLog) =>
    expenses.some(
      (expense) =>
        expense.category === 'fuel' && expense.expense_date === filled_at && expense.amount_cents === amount_cents,
    );
  const truck = onlyTruck(garageOf(run, person))?.ulid ?? null;
  const fillUps = fuelLogsOf(run, person).filter((log) => !isEntered(log));
  return [
    ...expenses,
    ...fillUps.map(({ filled_at, amount_cents }) => ({
      ...{ category: 'fuel', amount_cents, expense_date: filled_at },
      ...{ truck, trailer: null },
    })),
  ];
}

export const routeOf = ({ origin, destination }: OwnLoad) => [origin, destination].filter(Boolean).join(' → ');
