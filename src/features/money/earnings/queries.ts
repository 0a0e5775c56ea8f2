/*
 * Reads a driver's earnings for one year and keeps each year in the cache under its own key. The
 * hook hands `useYearRead` a function that builds the query for a given year, not a finished
 * query, so that it can ask for more than one.
 */
import { queryOptions } from '@tanstack/react-query';
import { query } from '@/core/api/address';
import { fetchBare } from '@/core/api/records';
import { freshToday } from '@/core/screen/useNow';
import { useSession } from '@/core/session/useSession';
import { useYearRead } from '../shared/useYearRead';
import type { DriverEarnings } from './records';

export const moneyKeys = {
  all: ['money'] as const,
  // Null and undefined share the entry "current"; a year asked for by number has its own entry,
  // even if it's the same year.
  year: (year?: number | null) => ['money', 'earnings', year ?? 'current'] as const,
};

/** Without a year the server chooses one. */
export const fetchDriverEarnings = (year?: number | null, signal?: AbortSignal) =>
  fetchBare<DriverEarnings>(`/api/v1/driver/earnings${query({ year })}`, ({ weeks }) => Array.isArray(weeks), {
    signal,
  });

/** A company driver's year; nothing is asked for in personal mode. */
export function useDriverEarnings(year?: number) {
  const enabled = useSession().mode === 'company';
  const queryOf = (asked?: number) =>
    queryOptions({
      queryKey: moneyKeys.year(asked),
      queryFn: ({ signal }) => fetchDriverEarnings(asked, signal),
      staleTime: freshToday(60_000),
      enabled,
    });
  return useYearRead(queryOf, year);
}
