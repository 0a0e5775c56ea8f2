import { queryOptions, useQuery } from '@tanstack/react-query';
import { fetchBankAccounts, fetchTransactions } from './api';

export const bankKeys = {
  accounts: ['bank', 'accounts'] as const,
  /** Both lists. */
  transactions: ['bank', 'transactions'] as const,
  inbox: ['bank', 'transactions', 'pending'] as const,
  /** The list of all transactions; in other features, `all` stands for the whole feature. */
  all: ['bank', 'transactions', 'all'] as const,
};

export const useBankAccounts = () =>
  useQuery({ queryKey: bankKeys.accounts, queryFn: ({ signal }) => fetchBankAccounts(signal), staleTime: 60_000 });

export const useBankTransactions = () =>
  useQuery({
    queryKey: bankKeys.all,
    queryFn: ({ signal }) => fetchTransactions(undefined, signal),
    staleTime: 30_000,
  });

/** One entry for the inbox, the tab's badge and every count, so that a filing changes all of them at once. */
const inbox = queryOptions({
  queryKey: bankKeys.inbox,
  queryFn: ({ signal }) => fetchTransactions('pending', signal),
  staleTime: 30_000,
});

export const useInbox = () => useQuery(inbox);

/** How many bank transactions wait to be filed; 0 while that is not known. */
export const useUnfiledCount = (): number => useQuery({ ...inbox, select: ({ data }) => data.length }).data ?? 0;
