import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';

/** How many bank transactions wait to be filed; 0 while that is not known. */
export const useUnfiledCount = (): number =>
  useQuery({
    queryKey: ['bank', 'transactions', 'pending'],
    queryFn: ({ signal }) =>
      apiFetch<{ data: unknown[] }>('/api/v1/personal/bank/transactions?status=pending', { signal }),
    staleTime: 30_000,
    select: ({ data }) => data.length,
  }).data ?? 0;
