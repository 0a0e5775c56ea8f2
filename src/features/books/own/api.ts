/*
 * Holds the requests for the user's own books: loads, expenses, statements, insights, away days
 * and tax packages. Reads take an optional abort signal, so that a query can cancel them, and most
 * name through `holding` the fields that an answer has to carry. Lists come back as a page with
 * its rows under `data`. Insights alone are reshaped here, because a month may be sent without its
 * gross.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchBare, fetchList, holding, type Page, wholeRecord } from '@/core/api/records';
import type {
  AwayDay,
  AwayDaysYear,
  InsightsMonth,
  PersonalExpense,
  PersonalInsights,
  PersonalLoad,
  PersonalStatement,
  PersonalStatementSummary,
  TaxPackage,
} from './records';

/**
 * Also the path by which the expense form identifies itself to `useExpenseForm`.
 */
export const PERSONAL_EXPENSES_PATH = '/api/v1/personal/expenses';
export const STATEMENTS_PATH = '/api/v1/personal/statements';
const AWAY_DAYS = '/api/v1/personal/away-days';
const TAX_PACKAGES = '/api/v1/personal/tax-packages';

export const fetchPersonalLoads = (signal?: AbortSignal) =>
  fetchList<Page<PersonalLoad>>('/api/v1/personal/loads', { signal });

export const fetchPersonalExpenses = (signal?: AbortSignal) =>
  fetchList<Page<PersonalExpense>>(PERSONAL_EXPENSES_PATH, { signal });

export const fetchPersonalStatements = (signal?: AbortSignal) =>
  fetchList<Page<PersonalStatement>>(STATEMENTS_PATH, { signal });

/**
 * `filter` is a finished query string, appended as it is. Both kinds of summary share this path
 * and differ in their filter alone.
 */
const fetchSummary = (filter: string, signal: AbortSignal | undefined) =>
  fetchBare<PersonalStatementSummary>(`${STATEMENTS_PATH}/summary${filter}`, holding('selection'), { signal });

export const fetchPersonalStatementSummary = (year?: number, signal?: AbortSignal) =>
  fetchSummary(query({ year }), signal);

/** The totals of the last so many statements, of one employer or of all. */
export const fetchPersonalStatementSelection = (employer: string | null, last: number, signal?: AbortSignal) =>
  fetchSummary(query({ last, employer: employer || null }), signal);

/**
 * The month as it is sent, where the gross may be missing or null. `InsightsMonth` promises a
 * number, so this type stays inside the file.
 */
type SentMonth = Omit<InsightsMonth, 'gross_cents'> & { gross_cents?: number | null };
type SentInsights = Omit<PersonalInsights, 'monthly'> & { monthly?: SentMonth[] | null };

/** Every month comes out with a gross: its own, else that of its statements, else that of its loads. */
export async function fetchPersonalInsights(year: number, signal?: AbortSignal): Promise<PersonalInsights> {
  const answer = await apiFetch(`/api/v1/personal/insights${query({ year })}`, { signal });
  const insights = wholeRecord<SentInsights>(
    answer,
    holding('gross_cents', 'expenses_total_cents', 'per_diem', 'monthly'),
  );
  // `??` keeps a gross of 0 that was sent, while `||` passes over a 0 from the statements. No
  // gross, statements 0 and loads 120,000 give 120,000; a gross of 0 with statements of 50,000
  // stays 0.
  const monthly = (insights.monthly ?? []).map((month) => ({
    ...month,
    gross_cents: month.gross_cents ?? (month.statements_cents || month.loads_cents || 0),
  }));
  return { ...insights, monthly };
}

export const fetchAwayDays = (year: number, signal?: AbortSignal) =>
  fetchBare<AwayDaysYear>(AWAY_DAYS + query({ year }), holding('days'), { signal });

/**
 * A body without a method goes out as POST.
 */
export const upsertAwayDays = (json: { days: AwayDay[] }) => apiFetch(AWAY_DAYS, { json });

/**
 * The method must be named, since the dates travel in a body, which would otherwise make it a POST
 * that adds days.
 */
export const deleteAwayDays = (dates: string[]) => apiFetch(AWAY_DAYS, { method: 'DELETE', json: { dates } });

export const fetchTaxPackages = (signal?: AbortSignal) => fetchList<Page<TaxPackage>>(TAX_PACKAGES, { signal });

/**
 * Posts to the path that the list is read from, and needs a `ulid` in the answer so that the
 * package can be fetched afterwards.
 */
export const createTaxPackage = (year: number) =>
  fetchBare<TaxPackage>(TAX_PACKAGES, holding('ulid'), { json: { year } });

export const fetchTaxPackage = (ulid: string, signal?: AbortSignal) =>
  fetchBare<TaxPackage>(TAX_PACKAGES + apiPath`/${ulid}`, holding('ulid'), { signal });
