import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { useSession } from '@/core/session/useSession';

/** What the drivers of the company wait for a decision on. */
export type OfficeApprovals = { expenses: unknown[]; advances: unknown[] };

async function fetchApprovals(signal: AbortSignal): Promise<OfficeApprovals> {
  const answer = await apiFetch<Partial<OfficeApprovals> | undefined>('/api/v1/office/approvals', { signal });
  return { expenses: answer?.expenses ?? [], advances: answer?.advances ?? [] };
}

/** Asked for in the office view only. */
export const useApprovals = () =>
  useQuery({
    queryKey: ['office', 'approvals'],
    queryFn: ({ signal }) => fetchApprovals(signal),
    staleTime: 30_000,
    enabled: useSession().officeView,
  });
