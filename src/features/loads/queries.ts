import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { fetchAllLoads, fetchLoad, fetchLoadsMetrics } from './api';
import { hydrateLoad } from './hydrateLoad';
import { loadsKeys } from './keys';
import { asRows } from './offline/keptLoads';
import { useKeepCopy, useKeptCopy } from './offline/useKeptCopy';
import { useOpenedLoads, useStopWork, withWaiting } from './offline/waiting';
import type { Load } from './records';
import { pickActiveLoads } from './selectLoads';

/** The driver's loads, with the steps that the list doesn't hold yet. Reads nothing while it isn't `enabled`. */
export function useLoadsList(enabled = true) {
  const {
    data: page,
    isPending,
    isError,
    isFetching,
    isRefetching,
    refetch,
  } = useQuery({
    queryKey: loadsKeys.all,
    queryFn: ({ signal }) => fetchAllLoads(signal),
    staleTime: 30_000,
    enabled,
  });
  const work = useStopWork(loadsKeys.all);
  const data = useMemo(() => page && { ...page, data: page.data.map((load) => withWaiting(load, work)) }, [page, work]);
  return { data, isPending, isError, isFetching, isRefetching, refetch };
}

/** The list for a screen. Whatever is cached of the loads is read again when the screen comes into view. */
export function useLoads() {
  useRefreshOnFocus(loadsKeys.all);
  return useLoadsList();
}

/**
 * The same list, reduced to the loads that the driver still works on. Until it has been read, those stand in that were
 * opened before: without signal they are the only way back to the work.
 */
export function useActiveLoads() {
  const { data, isPending, isError, isRefetching, refetch } = useLoads();
  const kept = useOpenedLoads();
  const loads = useHydratedLoads(pickActiveLoads(data?.data ?? asRows(kept)));
  return {
    loads,
    isPending: isPending && loads.length === 0,
    isError,
    isRefetching,
    refetch: () => void refetch(),
  };
}

/** A load with the steps that the server's record doesn't hold yet. Reads nothing while the ulid is empty. */
export function useLoad(ulid: string) {
  useKeptCopy(ulid);
  const {
    data: load,
    error,
    isPending,
    isError,
    isSuccess,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: loadsKeys.detail(ulid),
    queryFn: ({ signal }) => fetchLoad(ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });
  useKeepCopy(ulid, load, error);
  const work = useStopWork(loadsKeys.detail(ulid));
  const data = useMemo(() => load && withWaiting(load, work), [load, work]);
  return { data, isPending, isError, isSuccess, isFetching, refetch };
}

export const useLoadsMetrics = (period: string, offset: number) =>
  useQuery({
    queryKey: loadsKeys.metrics(period, offset),
    queryFn: ({ signal }) => fetchLoadsMetrics(period, offset, signal),
    staleTime: 30_000,
  });

/** The same rows as long as the loads are the same, so that a list draws only what has changed. */
export const useHydratedLoads = (loads: readonly Load[]) => useMemo(() => loads.map(hydrateLoad), [loads]);
