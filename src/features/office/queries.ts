import { useQuery } from '@tanstack/react-query';
import { useSession } from '@/core/session/useSession';
import { reloadFailedPictures } from '@/platform/ui/Picture';
import { fetchAnnouncements, fetchApprovals, fetchMyAdvances, fetchOfficeDashboard } from './api';
import { officeKeys } from './keys';
import type { AnnouncementScope } from './records';

/** Asked for in the office view only. */
export const useOfficeDashboard = () =>
  useQuery({
    queryKey: officeKeys.dashboard,
    queryFn: ({ signal }) => fetchOfficeDashboard(signal),
    staleTime: 60_000,
    refetchInterval: 120_000,
    enabled: useSession().officeView,
  });

/** Asked for in the office view only. As often as the dashboard, which names their number. */
export const useApprovals = () =>
  useQuery({
    queryKey: officeKeys.approvals,
    queryFn: async ({ signal }) => {
      const approvals = await fetchApprovals(signal);
      reloadFailedPictures();
      return approvals;
    },
    staleTime: 30_000,
    refetchInterval: 120_000,
    enabled: useSession().officeView,
  });

/** How many requests wait, wherever that is told: as many as the list shows. Null while that isn't known. */
export function useApprovalCount(): number | null {
  const { data } = useApprovals();
  return data ? data.expenses.length + data.advances.length : null;
}

export function useAnnouncements(scope: AnnouncementScope) {
  const { officeView, mode } = useSession();
  return useQuery({
    queryKey: officeKeys.announcements(scope),
    queryFn: ({ signal }) => fetchAnnouncements(scope, signal),
    staleTime: 60_000,
    enabled: scope === 'office' ? officeView : mode === 'company',
  });
}

/** Asked for only by somebody who drives for the company: for anybody else it stays pending, but never `isLoading`. */
export const useMyAdvances = () =>
  useQuery({
    queryKey: officeKeys.advances,
    queryFn: ({ signal }) => fetchMyAdvances(signal),
    staleTime: 30_000,
    enabled: useSession().mode === 'company',
  });
