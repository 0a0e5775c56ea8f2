import { randomUUID } from 'node:crypto';
import { demoDateShift } from '@/demo/dates';
import type { Person } from '../account/people';
import { logbookOf } from '../equipment/logbook';
import { keptForEach, type Run } from '../http/kept';
import { latestFirst } from '../http/rows';
import type { Books, OwnExpense, OwnLoad, Spent } from './records';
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

/** The expense that a service of the logbook counts as; any other is maintenance. */
const UPKEEP: Record<string, string> = { tires: 'tires', repair: 'repairs', engine: 'repairs' };

/** Whoever enters a service as an expense too may choose any of these three. */
const kindOf = (category: string) => (/^(maintenance|repairs|tires)$/.test(category) ? 'upkeep' : category);

const unitOf = ({ truck, trailer }: Spent) => truck ?? trailer;

/** Takes the first row that fits out of the list, so that it stands for one other record and not for two alike. */
export function takeFirst<Row>(rows: Row[], fits: (row: Row) => boolean): boolean {
  const place = rows.findIndex(fits);
  if (place >= 0) rows.splice(place, 1);
  return place >= 0;
}

/**
 * What somebody has spent and not been paid back: the expenses, and what was noted about the truck (each fill-up, each
 * service) unless it was entered as an expense too.
 */
export function spentBy(run: Run, person: Person): Spent[] {
  const { expenses } = booksOf(run, person);
  // Within a day those that name their unit come first: a receipt without one fits the fill-up of any.
  const entered = latestFirst(
    expenses.toSorted((one, other) => Number(!unitOf(one)) - Number(!unitOf(other))),
    (expense) => expense.expense_date,
  );
  const takeExpenseFor = (noted: Spent) =>
    takeFirst(
      entered,
      (expense) =>
        kindOf(expense.category) === kindOf(noted.category) &&
        // The two dates may be a day apart: banks are late, and drivers mistake the day.
        [-1, 0, 1].some((days) => demoDateShift(noted.expense_date, days) === expense.expense_date) &&
        expense.amount_cents === noted.amount_cents &&
        (!unitOf(noted) || !unitOf(expense) || unitOf(noted) === unitOf(expense)),
    );
  const fillUps = fuelLogsOf(run, person).map(({ filled_at, amount_cents, truck }) => ({
    category: 'fuel',
    amount_cents,
    expense_date: filled_at,
    truck,
    trailer: null,
  }));
  const services = logbookOf(run, person).maintenance.map(({ service_type, equipable, cost_cents, performed_on }) => ({
    category: UPKEEP[service_type] ?? 'maintenance',
    amount_cents: cost_cents,
    expense_date: performed_on,
    truck: null,
    trailer: null,
    [equipable.type]: equipable.ulid,
  }));
  return [
    ...expenses.filter(({ reimbursed_at }) => !reimbursed_at),
    ...latestFirst([...fillUps, ...services], (noted) => noted.expense_date).filter((noted) => !takeExpenseFor(noted)),
  ];
}

export const routeOf = ({ origin, destination }: OwnLoad) => [origin, destination].filter(Boolean).join(' → ');
