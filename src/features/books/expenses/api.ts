import { apiPath, protectedSource, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchList, type Page } from '@/core/api/records';
import { holding } from '../answers';
import type { Expense, ExpenseOptions, ExpenseSummary } from './records';

export const EXPENSES_PATH = '/api/v1/driver/expenses';

export const fetchExpenses = (signal?: AbortSignal) => fetchList<Page<Expense>>(EXPENSES_PATH, { signal });

export const fetchExpensesBy = (category?: string, year?: number, signal?: AbortSignal) =>
  fetchList<Page<Expense>>(EXPENSES_PATH + query({ category, year }), { signal });

export const fetchExpenseSummary = async (year: number, category?: string, signal?: AbortSignal) =>
  holding<ExpenseSummary>(
    await fetchData(`${EXPENSES_PATH}/summary${query({ year, category })}`, { signal }),
    'total_cents',
  );

export const fetchExpense = async (ulid: string, signal?: AbortSignal) =>
  holding<Expense>(await fetchData(EXPENSES_PATH + apiPath`/${ulid}`, { signal }), 'ulid');

export async function fetchExpenseOptions(signal?: AbortSignal): Promise<ExpenseOptions> {
  const answer = await apiFetch(`${EXPENSES_PATH}/options`, { signal });
  const { loads = [], trucks = [] } = holding<Partial<ExpenseOptions>>(answer, 'loads', 'trucks');
  return { loads, trucks };
}

export const expenseReceiptSource = (ulid: string) => protectedSource(EXPENSES_PATH + apiPath`/${ulid}/receipt`);

export const expensePdfPath = (ulid: string) => EXPENSES_PATH + apiPath`/${ulid}/pdf`;
