/*
 * Reads expenses, their yearly summary and the form's options from the driver's API. Each fetch
 * function takes an AbortSignal, which the queries pass on so that a read nobody needs can be
 * cancelled. Single records go through wholeRecord together with the fields that they are expected
 * to hold.
 */
import { apiPath, protectedSource, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchList, holding, type Page, wholeRecord } from '@/core/api/records';
import type { Expense, ExpenseOptions, ExpenseSummary } from './records';

export const EXPENSES_PATH = '/api/v1/driver/expenses';

export const fetchExpenses = (signal?: AbortSignal) => fetchList<Page<Expense>>(EXPENSES_PATH, { signal });

export const fetchExpensesBy = (category?: string, year?: number, signal?: AbortSignal) =>
  fetchList<Page<Expense>>(EXPENSES_PATH + query({ category, year }), { signal });

/**
 * The year comes first and is required, while fetchExpensesBy takes the category first.
 */
export const fetchExpenseSummary = async (year: number, category?: string, signal?: AbortSignal) =>
  wholeRecord<ExpenseSummary>(
    await fetchData(`${EXPENSES_PATH}/summary${query({ year, category })}`, { signal }),
    holding('total_cents'),
  );

export const fetchExpense = async (ulid: string, signal?: AbortSignal) =>
  wholeRecord<Expense>(await fetchData(EXPENSES_PATH + apiPath`/${ulid}`, { signal }), holding('ulid'));

/**
 * `loads` and `trucks` stand at the top level of this answer. A list that is undefined becomes an
 * empty one, so callers can map over both.
 */
export async function fetchExpenseOptions(signal?: AbortSignal): Promise<ExpenseOptions> {
  const answer = await apiFetch(`${EXPENSES_PATH}/options`, { signal });
  const { loads = [], trucks = [] } = wholeRecord<Partial<ExpenseOptions>>(answer, holding('loads', 'trucks'));
  return { loads, trucks };
}

/** No screen shows it yet. */
export const expenseReceiptSource = (ulid: string) => protectedSource(EXPENSES_PATH + apiPath`/${ulid}/receipt`);

/** No screen shows it yet. */
export const expensePdfPath = (ulid: string) => EXPENSES_PATH + apiPath`/${ulid}/pdf`;
