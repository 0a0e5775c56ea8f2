import { queryOptions, useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { ApiError } from '@/core/api/errors';
import { useOptionalSession } from './useSession';

/** The counts behind the tab badges, and what the account lacks. */
export type AccountBadges = {
  /** The number on the app's icon. */
  app_badge: number;
  notifications: { unread: number; loads: number; statements: number };
  account: {
    attention: boolean;
    /** An empty list may come as null. */
    profile_missing?: string[] | null;
    documents_missing?: string[] | null;
    documents_expired?: string[] | null;
  };
};

export const badgesKeys = { all: ['badges'] as const };

/** Null when the server has none for this user. */
export async function fetchBadges(signal?: AbortSignal): Promise<AccountBadges | null> {
  try {
    const badges = await apiFetch<AccountBadges | undefined>('/api/v1/me/badges', { signal });
    if (!badges?.notifications || !badges.account) throw new TypeError('The answer holds no badges.');
    return badges;
  } catch (error) {
    if (error instanceof ApiError && error.kind === 'not_found') return null;
    throw error;
  }
}

const badgesQuery = queryOptions({
  queryKey: badgesKeys.all,
  queryFn: ({ signal }) => fetchBadges(signal),
  staleTime: 30_000,
  refetchInterval: 120_000,
  // Also when the counts are fresh: something may have come while the app was away.
  refetchOnWindowFocus: 'always',
});

const useEnabled = () => useOptionalSession()?.status === 'ready';

export const useAppBadges = () => useQuery({ ...badgesQuery, enabled: useEnabled() });

/** Whether the account needs the user's attention; false while that is not known. */
export const useAccountAttention = (): boolean =>
  useQuery({ ...badgesQuery, enabled: useEnabled(), select: (badges) => badges?.account.attention === true }).data ??
  false;
