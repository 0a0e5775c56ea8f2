import { useIsMutating, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchData } from '@/core/api/records';

/** The user's weekly goal, and whether a push tells that it is near. */
export type PersonalSettings = {
  /** Null or 0 without a goal. */
  weekly_goal_cents: number | null;
  /** A push when the goal is near; on when the server says nothing. */
  goal_push_enabled?: boolean;
};

export const earningsKeys = {
  currentWeek: ['earnings', 'current-week'] as const,
  settings: ['earnings', 'settings'] as const,
};

const PATH = '/api/v1/personal/settings';

export const fetchSettings = (signal?: AbortSignal) => fetchData<PersonalSettings>(PATH, { signal });

/** Sends only what changes; the answer holds everything. */
export const updateSettings = (changes: Partial<PersonalSettings>) =>
  fetchData<PersonalSettings>(PATH, { method: 'PUT', json: changes });

export const useSettings = () =>
  useQuery({ queryKey: earningsKeys.settings, queryFn: ({ signal }) => fetchSettings(signal), staleTime: 300_000 });

/** Also a save of a form that has been closed since. */
export const useIsSavingSettings = () => useIsMutating({ mutationKey: earningsKeys.settings }) > 0;

export function useUpdateSettings() {
  const client = useQueryClient();
  return useMutation({
    mutationKey: earningsKeys.settings,
    mutationFn: updateSettings,
    onSuccess: async (settings) => {
      // A read that began before the write would bring the old goal back.
      await client.cancelQueries({ queryKey: earningsKeys.settings });
      client.setQueryData(earningsKeys.settings, settings);
    },
    onError: () => void client.invalidateQueries({ queryKey: earningsKeys.settings }),
    onSettled: () => void client.invalidateQueries({ queryKey: earningsKeys.currentWeek }),
  });
}
