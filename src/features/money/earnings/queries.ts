import { useQuery } from '@tanstack/react-query';
import { query } from '@/core/api/address';
import { useSession } from '@/core/session/useSession';
import { fetchWithList } from '../shared/fetchWithList';
import type { DriverEarnings } from './records';

export const moneyKeys = {
  all: ['money'] as const,
  year: (year?: number | null) => ['money', 'earnings', year ?? 'current'] as const,
};

/** Without a year the server chooses one. */
export const fetchDriverEarnings = (year?: number | null, signal?: AbortSignal) =>
  fetchWithList<DriverEarnings>(`/api/v1/driver/earnings${query({ year })}`, 'weeks', signal);

/** A company driver's year; nothing is asked for in personal mode. */
export const useDriverEarnings = (year?: number | null) =>
  useQuery({
    queryKey: moneyKeys.year(year),
    queryFn: ({ signal }) => fetchDriverEarnings(year, signal),
    staleTime: 60_000,
    enabled: useSession().mode === 'company',
  });
