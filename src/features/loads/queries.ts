import { queryOptions, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { fetchAllLoads, fetchLoad, fetchLoadsMetrics } from './api';
import { hydrateLoad } from './hydrateLoad';
import { loadsKeys } from './keys';
import { asRows, useKeptLoads } from './offline/keptLoads';
import { useKeepCopy, useKeptCopy } from './offline/useKeptCopy';
import type { Load } from './records';
import { pickActiveLoads } from './selectLoads';

export const allLoadsQuery = queryOptions({
  queryKey: loadsKeys.all,
  queryFn: ({ signal }) => fetchAllLoads(signal),
  staleTime: 30_000,
});

/** All loads of the driver. Whatever is cached of them is read again when the screen comes into view. */
export function useLoads() {
  useRefreshOnFocus(loadsKeys.all);
  return useQuery(allLoadsQuery);
}

/**
 * The same list, reduced to the loads that the driver still works on. Until it has been read, those stand in that were
 * opened before: without signal they are the only way back to the work.
 */
export function useActiveLoads() {
  const { data, isPending, isError, isRefetching, refetch } = useLoads();
  const kept = useKeptLoads();
  const loads = useHydratedLoads(pickActiveLoads(data?.data ?? asRows(kept)));
  return {
    loads,
    isPending: isPending && loads.length === 0,
    isError,
    isRefetching,
    refetch: () => void refetch(),
  };
}

/** Reads nothing while the ulid is empty. */
export function useLoad(ulid: string) {
  useKeptCopy(ulid);
  const query = useQuery({
    queryKey: loadsKeys.detail(ulid),
    queryFn: ({ signal }) => fetchLoad(ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });
  useKeepCopy(ulid, query.data, query.error);
  return query;
}

export const useLoadsMetrics = (period: string, offset: number) =>
  useQuery({
    queryKey: loadsKeys.metrics(period, offset),
    queryFn: ({ signal }) => fetchLoadsMetrics(period, offset, signal),
    staleTime: 30_000,
  });

/** The same rows as long as the loads are the same, so that a list draws only what has changed. */
export const useHydratedLoads = (loads: readonly Load[]) => useMemo(() => loads.map(hydrateLoad), [loads]);
