import { type QueryClient, queryOptions, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useMemo } from 'react';
import { isWithdrawn } from '@/core/api/errors';
import { isRefused, keeping } from '@/core/api/keptAnswers';
import { removeRow } from '@/core/api/rowEdits';
import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { freshToday } from '@/core/screen/useNow';
import { fetchAllLoads, fetchLoad, fetchLoadsMetrics } from './api';
import { hydrateLoad } from './hydrateLoad';
import { loadsKeys } from './keys';
import { asRows, forgetLoad, keepLoad, keptLoad } from './offline/keptLoads';
import { asLastListed, noteList } from './offline/lastList';
import { useOpenedLoads, useStopWork, withWaiting } from './offline/waiting';
import type { Load } from './records';
import { pickActiveLoads } from './selectLoads';

const listQuery = queryOptions({
  queryKey: loadsKeys.all,
  queryFn: ({ signal, client }) => {
    const showFirst = (loads: Load[]) => client.setQueryData(loadsKeys.firstPage, loads);
    return keeping(loadsKeys.all, fetchAllLoads(signal, showFirst), () => {
      noteList([]);
      client.removeQueries({ queryKey: loadsKeys.firstPage });
    });
  },
  staleTime: freshToday(30_000),
});

/** The app asks for the loads at its start. Home, which is there within this time, needn't ask again. */
const AHEAD_MS = 5000;

/** For the start of the app, before Home is drawn. */
export const askForLoads = (client: QueryClient): void => void client.prefetchQuery(listQuery);

/** The driver's loads, with the steps that the list doesn't hold yet. Reads nothing while it isn't `enabled`. */
export function useLoadsList(enabled = true) {
  // Not `isFetching`: each reading would then redraw all of Home twice.
  const { data: page, error, isPending, isError, refetch } = useQuery({ ...listQuery, enabled });
  const work = useStopWork(loadsKeys.all);
  const data = useMemo(() => page && { ...page, data: page.data.map((load) => withWaiting(load, work)) }, [page, work]);
  return { data, error, isPending, isError, refetch };
}

/** The list for a screen. Whatever is cached of the loads is read again when the screen comes into view. */
export function useLoads() {
  useRefreshOnFocus(loadsKeys.all, AHEAD_MS);
  return useLoadsList();
}

const NONE: Load[] = [];

/** The same list, reduced to the loads that the driver still works on. */
export function useActiveLoads() {
  const client = useQueryClient();
  // Ahead of the screen's other reads: only a few requests go out at a time, and the rest wait for those.
  useLayoutEffect(() => askForLoads(client), [client]);
  const { data, error, isPending, refetch } = useLoads();
  const early = useEarlyLoads();
  const listed = data?.data;
  useEffect(() => {
    if (listed) noteList(listed);
  }, [listed]);
  // A driver who may no longer read the list has no loads, whatever the phone remembers.
  const loads = useHydratedLoads(pickActiveLoads(listed ?? (isWithdrawn(error) ? NONE : early)));
  return { loads, isPending: isPending && loads.length === 0, error, refetch };
}

/**
 * What stands in until the whole list has been read: its first page, and the loads that were opened before. Without
 * signal those are the only way back to the work.
 */
function useEarlyLoads(): Load[] {
  const { data: first = [] } = useQuery<Load[]>({ queryKey: loadsKeys.firstPage, queryFn: skipToken });
  const work = useStopWork(loadsKeys.all);
  const opened = asLastListed(asRows(useOpenedLoads())).filter((load) => !first.some(({ ulid }) => ulid === load.ulid));
  return [...first.map((load) => withWaiting(load, work)), ...opened];
}

/** Takes a load out of its list at once: the signal may go before the list is read again. */
function dropFromList(client: QueryClient, ulid: string): void {
  const { keys, apply } = removeRow([loadsKeys.all, loadsKeys.firstPage], ulid);
  for (const queryKey of keys) {
    // The list keeps its age, or it would pass for one that was just read.
    const updatedAt = client.getQueryState(queryKey)?.dataUpdatedAt ?? 0;
    client.setQueryData(queryKey, (list: unknown) => apply(list)?.answer ?? list, { updatedAt });
  }
}

/** A load with the steps that the server's record doesn't hold yet. Reads nothing while the ulid is empty. */
export function useLoad(ulid: string) {
  const {
    data: load,
    error,
    isPending,
    isError,
    isSuccess,
    isFetching,
    failureReason,
    failureCount,
    refetch,
  } = useQuery({
    queryKey: loadsKeys.detail(ulid),
    queryFn: ({ signal, client }) =>
      keeping(loadsKeys.detail(ulid), fetchLoad(ulid, signal), () => {
        forgetLoad(ulid);
        dropFromList(client, ulid);
      }),
    staleTime: 30_000,
    enabled: ulid !== '',
    initialData: () => (isRefused(loadsKeys.detail(ulid)) ? undefined : keptLoad(ulid)),
    // It counts as old, so that the server is asked all the same.
    initialDataUpdatedAt: 0,
  });
  useEffect(() => {
    if (load) keepLoad(load);
  }, [load]);
  const work = useStopWork(loadsKeys.detail(ulid));
  const data = useMemo(() => load && withWaiting(load, work), [load, work]);
  return { data, error, isPending, isError, isSuccess, isFetching, failureReason, failureCount, refetch };
}

export const useLoadsMetrics = (period: string, offset: number) =>
  useQuery({
    queryKey: loadsKeys.metrics(period, offset),
    queryFn: ({ signal }) => fetchLoadsMetrics(period, offset, signal),
    staleTime: freshToday(30_000),
  });

/** The same rows as long as the loads are the same, so that a list draws only what has changed. */
export const useHydratedLoads = (loads: readonly Load[]) => useMemo(() => loads.map(hydrateLoad), [loads]);
