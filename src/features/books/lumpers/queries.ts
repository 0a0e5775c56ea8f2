import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchRows, holding, wholeRecord } from '@/core/api/records';
import { refreshRecords } from '@/core/api/refreshRecords';
import { useOptionalSession } from '@/core/session/useSession';
import { type ChoiceOption, dotted } from '@/kit';
import { placeholders, useWaiting } from '@/outbox/waiting';
import { monthOf, yearOf } from '../days';
import { asExpense, expenseOptionsQuery, linkableLoads, loadChoices } from '../expenses/queries';
import type { Expense, ExpenseLoad } from '../expenses/records';
import { personalKeys } from '../own/keys';
import { asOwnExpense, personalLoadsQuery } from '../own/lists';
import type { PersonalExpense } from '../own/records';
import { fromTo } from '../texts';
import { BASE_PATHS, entryOf, type LumperEntry, type LumperSource, type LumperSummary, lumperPath } from './entries';

type Stored = Expense | PersonalExpense;

const MOST_LOADS = 40;

/** Under the roots of the two kinds of expenses, so that whatever refreshes those refreshes the lumpers. */
const rootOf = (source: LumperSource) => [source === 'company' ? 'expenses' : 'personal', 'lumpers'] as const;

export const lumperKeys = {
  list: (source: LumperSource, year: number) => [...rootOf(source), year] as const,
  summary: (source: LumperSource, year: number) => [...rootOf(source), 'summary', year] as const,
  one: (source: LumperSource, ulid: string) => [...rootOf(source), 'one', ulid] as const,
};

type LumpersKey = ReturnType<typeof lumperKeys.list | typeof lumperKeys.summary>;

export const useLumperSource = (): LumperSource => (useOptionalSession()?.mode === 'personal' ? 'personal' : 'company');

/** The lumpers of the year in the outbox that the answer under a key doesn't hold. */
function useWaitingLumpers(source: LumperSource, queryKey: LumpersKey, year: number): LumperEntry[] {
  const items = useWaiting(queryKey, source === 'company' ? 'expense' : 'personal_expense');
  return placeholders(items, (item) => (item.kind === 'expense' ? asExpense(item) : asOwnExpense(item)))
    .filter((row) => row.category === 'lumper' && yearOf(row.expense_date) === year)
    .map((row) => entryOf(source, row));
}

/** `rows` begins with what still waits in the outbox, also while `read` has no answer. */
export function useLumpers(year: number) {
  const source = useLumperSource();
  const queryKey = lumperKeys.list(source, year);
  const read = useQuery({
    queryKey,
    queryFn: async ({ signal }) => {
      const records = await fetchRows<Stored>(BASE_PATHS[source] + query({ category: 'lumper', year }), { signal });
      return records.map((record) => entryOf(source, record));
    },
  });
  const waiting = useWaitingLumpers(source, queryKey, year);
  return { read, rows: [...waiting, ...(read.data ?? [])] };
}

/** One that waits is owed like those that the server knows. */
const withLumper = (summary: LumperSummary, { amount_cents, expense_date }: LumperEntry): LumperSummary => ({
  ...summary,
  count: summary.count + 1,
  total_cents: summary.total_cents + amount_cents,
  pending_cents: summary.pending_cents + amount_cents,
  by_month_cents: (summary.by_month_cents ?? []).map((cents, month) =>
    month === monthOf(expense_date) ? cents + amount_cents : cents,
  ),
});

/** The year's figures over all rows that `useLumpers` lists. */
export function useLumperSummary(year: number) {
  const source = useLumperSource();
  const queryKey = lumperKeys.summary(source, year);
  const path = `${BASE_PATHS[source]}/summary${query({ category: 'lumper', year })}`;
  const { data, error, refetch } = useQuery({
    queryKey,
    queryFn: async ({ signal }) =>
      wholeRecord<LumperSummary>(await fetchData(path, { signal }), holding('total_cents')),
  });
  const waiting = useWaitingLumpers(source, queryKey, year);
  return { data: data && waiting.reduce(withLumper, data), error, refetch };
}

export function useLumper(ulid: string) {
  const source = useLumperSource();
  return useQuery({
    queryKey: lumperKeys.one(source, ulid),
    queryFn: async ({ signal }) =>
      entryOf(source, wholeRecord<Stored>(await fetchData(lumperPath(source, ulid), { signal }), holding('ulid'))),
    enabled: ulid !== '',
  });
}

export const markReimbursed = ({ ulid, reimbursed }: { ulid: string; reimbursed: boolean }) =>
  apiFetch(apiPath`/api/v1/personal/expenses/${ulid}/reimbursed`, { json: { reimbursed } });

/** For own lumpers only. It counts as running until the lumper has been read again, and so shows its new status. */
export function useMarkReimbursed() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: markReimbursed,
    onSettled: (_answer, failure) => {
      const read = refreshRecords(client, personalKeys.all);
      // A failure is told at once.
      return failure ? undefined : read;
    },
  });
}

/** The loads that a lumper of this source can be linked to. One that still waits in the outbox is not among them. */
export function useLumperLoads(source: LumperSource, opened: ExpenseLoad | undefined): ChoiceOption[] {
  const isCompany = source === 'company';
  const options = useQuery({ ...expenseOptionsQuery, enabled: isCompany }).data;
  const own = useQuery({ ...personalLoadsQuery, staleTime: 300_000, enabled: !isCompany }).data;
  if (isCompany) return loadChoices(linkableLoads(options, opened));
  return (own?.data ?? [])
    .filter((load) => load.ulid)
    .slice(0, MOST_LOADS)
    .map((load) => ({
      value: load.ulid,
      label: dotted(fromTo(load.origin, load.destination), load.broker_or_carrier, load.load_date),
    }));
}
