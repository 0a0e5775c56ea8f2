/*
 * Reads what the careers screens show about connections, invites, recommendations and interest in
 * the profile. The query keys and the base path are exported from here because the mutations name
 * the same ones. Plain lists share `rowsOf`, and a hook adds its own freshness or condition on
 * top.
 */
import { type QueryKey, useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { fetchOne, fetchRecordOrNone, fetchRows } from '@/core/api/records';
import { coreSupports } from '@/core/api/support';
import type {
  Connection,
  ContactStatus,
  InviteInfo,
  JoinedInvitee,
  ProfileInterest,
  ReceivedRecommendation,
  Recommendation,
} from './records';

/**
 * TanStack Query matches keys by their beginning, so `root` covers the entries that start with
 * `connections`. `inviteCode` starts with `invite` and therefore lies outside it.
 */
export const connectionKeys = {
  root: ['connections'] as const,
  requests: ['connections', 'requests'] as const,
  list: ['connections', 'list'] as const,
  // The numbers become one string, so `['1', '2']` gives `1,2`. The order counts: the same numbers
  // the other way round are another cache entry.
  statuses: (phones: readonly string[]) => ['connections', 'statuses', phones.join(',')] as const,
  inviteCode: ['invite', 'code'] as const,
};

export const RECEIVED_KEY = ['network', 'recommendations'] as const;

export const CONNECTIONS = '/api/v1/driver/connections';

/**
 * The row type can't be inferred from a path, so the caller has to name it. The signal lets a
 * query that is no longer wanted cancel its request.
 */
const rowsOf = <Row>(queryKey: QueryKey, path: string) => ({
  queryKey,
  queryFn: ({ signal }: { signal: AbortSignal }) => fetchRows<Row>(path, { signal }),
});

export const useInviteCode = () =>
  useQuery({
    queryKey: connectionKeys.inviteCode,
    // The cache holds the bare code, not the record around it, and never counts it as stale.
    queryFn: async ({ signal }) => (await fetchOne<{ code: string }>('/api/v1/me/invite-code', { signal })).code,
    staleTime: Number.POSITIVE_INFINITY,
  });

export const useJoinedInvitees = () =>
  useQuery({ ...rowsOf<JoinedInvitee>(['invite', 'joined'], '/api/v1/me/invites'), staleTime: 60_000 });

/** Needs no account. */
export const useInviteInfo = (code: string) =>
  useQuery({
    queryKey: ['invite', 'info', code],
    // Sent with `auth: false`, as the code may be opened by somebody who hasn't signed in.
    queryFn: async ({ signal }) => fetchOne<InviteInfo>(apiPath`/api/v1/invites/${code}`, { auth: false, signal }),
    staleTime: Number.POSITIVE_INFINITY,
    enabled: code !== '',
  });

/**
 * Stays idle for an empty list of numbers, and where the server has no support for connections.
 */
export const useContactStatuses = (phones: readonly string[]) =>
  useQuery({
    queryKey: connectionKeys.statuses(phones),
    queryFn: () => fetchRows<ContactStatus>('/api/v1/driver/invites/lookup', { json: { phones } }),
    staleTime: 30_000,
    enabled: phones.length > 0 && coreSupports('connections'),
  });

export const useConnectionRequests = () =>
  useQuery({
    ...rowsOf<Connection>(connectionKeys.requests, `${CONNECTIONS}/requests`),
    staleTime: 15_000,
    enabled: coreSupports('connections'),
  });

export const useConnections = () =>
  useQuery({ ...rowsOf<Connection>(connectionKeys.list, CONNECTIONS), staleTime: 30_000 });

/** What the user has written about a connection; null when nothing yet. */
export const useMyRecommendation = (userUlid: string) =>
  useQuery({
    queryKey: ['connections', 'recommendation', userUlid],
    // The key starts with `connections`, so a write that names `connectionKeys.root` covers this
    // one too, although it isn't listed there.
    queryFn: async ({ signal }) =>
      fetchRecordOrNone<Partial<Recommendation>>(CONNECTIONS + apiPath`/${userUlid}/recommendation`, { signal }),
    enabled: userUlid !== '',
  });

export const useReceivedRecommendations = () =>
  useQuery(rowsOf<ReceivedRecommendation>(RECEIVED_KEY, '/api/v1/personal/recommendations'));

export const useProfileInterest = () =>
  useQuery(rowsOf<ProfileInterest>(['network', 'interest'], '/api/v1/personal/resume/interest'));
