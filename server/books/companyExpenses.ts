import { type Person, samplePeople } from '../account/people';
import { findPerson, type State } from '../account/state';
import { kept } from '../http/kept';
import { invalid } from '../http/refusal';
import { found } from '../http/rows';
import { sampleCompanyExpenses } from './sampleCompanyExpenses';

/** Of all companies, what was entered last first. */
export const allCompanyExpenses = kept(() => sampleCompanyExpenses(samplePeople()));

/** The expenses of all drivers of a company, each with its driver's name. */
export const companyExpensesOf = (state: State, company: string) =>
  allCompanyExpenses(state)
    .filter((expense) => expense.company === company)
    .map((expense) => ({
      ...expense,
      driver: findPerson(state, expense.driverId)?.name ?? null,
      has_receipt: expense.receipt !== null,
    }));

/** What the carrier pays back to one of its drivers. */
export const approvedFor = (state: State, company: string, { id }: Person) =>
  allCompanyExpenses(state).filter(
    (expense) => expense.company === company && expense.driverId === id && expense.status === 'approved',
  );

type Decision = { approve: boolean; note?: string | null | undefined };

/** The office's answer. An expense of another company is not found, and one that is decided stays so. */
export function decideExpense(state: State, company: string, ulid: string, { approve, note }: Decision) {
  const ofCompany = allCompanyExpenses(state).filter((expense) => expense.company === company);
  const expense = found(ofCompany, ulid);
  if (expense.status !== 'pending') throw invalid({ approve: ['This expense has been decided already.'] });
  expense.status = approve ? 'approved' : 'rejected';
  expense.reject_reason = approve ? null : (note ?? null);
  return expense;
}
