import { useQuery } from '@tanstack/react-query';
import { fetchRows } from '@/core/api/records';

/** How many bank transactions wait to be filed; 0 while that is not known. */
export const useUnfiledCount = (): number =>
  useQuery({
    queryKey: ['bank', 'transactions', 'pending'],
    queryFn: ({ signal }) => fetchRows('/api/v1/personal/bank/transactions?status=pending', { signal }),
    staleTime: 30_000,
    select: (transactions) => transactions.length,
  }).data ?? 0;
