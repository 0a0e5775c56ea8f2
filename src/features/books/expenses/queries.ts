import { queryOptions, useQuery } from '@tanstack/react-query';
import { type ChoiceOption, dotted } from '@/kit';
import { hasReceipt, type QueueItem } from '@/outbox/items';
import { isPlaceholder, placeholders, useWaiting } from '@/outbox/waiting';
import { yearOf } from '../days';
import { fetchExpense, fetchExpenseOptions, fetchExpenseSummary, fetchExpenses, fetchExpensesBy } from './api';
import type { Expense, ExpenseLoad, ExpenseOptions } from './records';

export const expensesKeys = {
  /** Also the key of the list. */
  all: ['expenses'],
  options: ['expenses', 'options'],
  by: (category: string, year: number) => ['expenses', 'by', category, year] as const,
  summary: (category: string, year: number) => ['expenses', 'summary', category, year] as const,
  one: (ulid: string) => ['expenses', 'one', ulid] as const,
} as const;

/** An expense in the outbox, as the server will list it. */
export const asExpense = (item: QueueItem<'expense'>): Omit<Expense, 'ulid'> => ({
  ...item.payload,
  status: 'pending',
  currency: 'USD',
  reject_reason: null,
  load: item.loadNumber ?? item.payload.load,
  has_receipt: hasReceipt(item),
});

/** `rows` begins with what still waits in the outbox, also while `read` has no answer. */
export function useExpenses() {
  const read = useQuery({ queryKey: expensesKeys.all, queryFn: ({ signal }) => fetchExpenses(signal) });
  const waiting = useWaiting(expensesKeys.all, 'expense');
  return { read, rows: [...placeholders(waiting, asExpense), ...(read.data?.data ?? [])] };
}

/** No screen shows it yet. */
export function useExpensesBy(category: string, year: number) {
  const queryKey = expensesKeys.by(category, year);
  const read = useQuery({ queryKey, queryFn: ({ signal }) => fetchExpensesBy(category, year, signal) });
  const waiting = placeholders(useWaiting(queryKey, 'expense'), asExpense).filter(
    (row) => row.category === category && yearOf(row.expense_date) === year,
  );
  return { read, rows: [...waiting, ...(read.data?.data ?? [])] };
}

export const expenseOptionsQuery = queryOptions({
  queryKey: expensesKeys.options,
  queryFn: ({ signal }) => fetchExpenseOptions(signal),
  staleTime: 300_000,
});

export const useExpenseOptions = () => useQuery(expenseOptionsQuery);

/** The server's loads, and the one that the form was opened from: without signal that is the only one known. */
export function linkableLoads(options: ExpenseOptions | undefined, opened: ExpenseLoad | undefined): ExpenseLoad[] {
  const loads = options?.loads ?? [];
  return opened && !loads.some(({ ulid }) => ulid === opened.ulid) ? [opened, ...loads] : loads;
}

export const loadChoices = (loads: readonly ExpenseLoad[]): ChoiceOption[] =>
  loads.map(({ ulid, load_number, route, date }) => ({
    value: ulid,
    label: dotted(load_number, route, date),
  }));

/** No screen shows it yet. */
export const useExpenseSummary = (category: string, year: number) =>
  useQuery({
    queryKey: expensesKeys.summary(category, year),
    queryFn: ({ signal }) => fetchExpenseSummary(year, category, signal),
  });

/** No screen shows it yet. */
export const useExpense = (ulid: string) =>
  useQuery({
    queryKey: expensesKeys.one(ulid),
    queryFn: ({ signal }) => fetchExpense(ulid, signal),
    enabled: ulid !== '' && !isPlaceholder(ulid),
  });
