/*
 * Joins each list of the own books from two sources: the server's page and the entries of the same
 * kind in the outbox. The small mappers give a queued payload the shape of a server record,
 * without the `ulid` that it doesn't have yet, and `placeholders` turns them into rows.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { hasReceipt, type QueueItem } from '@/outbox/items';
import { placeholders, useWaiting } from '@/outbox/waiting';
import { fetchPersonalExpenses, fetchPersonalLoads, fetchPersonalStatements } from './api';
import { personalKeys } from './keys';
import type { PersonalExpense, PersonalLoad, PersonalStatement } from './records';

/** The lists of the own books. `rows` begins with what still waits in the outbox, also while `read` has no answer. */

const FRESH_MS = 60_000;

/**
 * The record holds miles as text, the payload as numbers. 0 becomes "0", and only a missing number
 * becomes null.
 */
const asLoad = ({ payload }: QueueItem<'personal_load'>): Omit<PersonalLoad, 'ulid'> => ({
  ...payload,
  total_miles: payload.total_miles?.toString() ?? null,
  deadhead_miles: payload.deadhead_miles?.toString() ?? null,
});

/**
 * The receipt is kept with the queue item, not in its payload, so the flag needs the whole item.
 * The lumper lists use this mapper too.
 */
export const asOwnExpense = (item: QueueItem<'personal_expense'>): Omit<PersonalExpense, 'ulid'> => ({
  ...item.payload,
  has_receipt: hasReceipt(item),
});

const asStatement = ({ payload }: QueueItem<'personal_statement'>): Omit<PersonalStatement, 'ulid'> => ({
  ...payload,
  gross_cents: payload.gross_cents ?? null,
  deductions_cents: payload.deductions_cents ?? null,
  source: 'manual',
});

/**
 * Shared with the lumper form, which spreads it and sets a longer `staleTime`. Both use the same
 * key and so the same cached page.
 */
export const personalLoadsQuery = queryOptions({
  queryKey: personalKeys.loads,
  queryFn: ({ signal }) => fetchPersonalLoads(signal),
  staleTime: FRESH_MS,
});

export function usePersonalLoads() {
  const read = useQuery(personalLoadsQuery);
  // Gets the key of the list so that an entry the cached answer already holds isn't shown twice.
  const waiting = useWaiting(personalKeys.loads, 'personal_load');
  // Callers that need a load the server can link to must use `read`, since `rows` also has the
  // waiting ones.
  return { read, rows: [...placeholders(waiting, asLoad), ...(read.data?.data ?? [])] };
}

/** No screen shows it yet. */
export function usePersonalExpenses() {
  const queryKey = personalKeys.expenses;
  const read = useQuery({ queryKey, queryFn: ({ signal }) => fetchPersonalExpenses(signal), staleTime: FRESH_MS });
  const waiting = useWaiting(queryKey, 'personal_expense');
  return { read, rows: [...placeholders(waiting, asOwnExpense), ...(read.data?.data ?? [])] };
}

export function usePersonalStatements() {
  const queryKey = personalKeys.statements;
  const read = useQuery({ queryKey, queryFn: ({ signal }) => fetchPersonalStatements(signal), staleTime: FRESH_MS });
  const waiting = useWaiting(queryKey, 'personal_statement');
  // Until the first answer the page is undefined, and the waiting statements stand alone.
  return { read, rows: [...placeholders(waiting, asStatement), ...(read.data?.data ?? [])] };
}
