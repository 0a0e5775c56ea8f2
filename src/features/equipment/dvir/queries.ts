/*
 * Reads the inspection reports, as a list and one at a time, and puts those still waiting in the
 * outbox ahead of the server's first page. Waiting rows are shaped like the server's, so one list
 * can show both.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { keptCompanyAnswer } from '@/core/api/keptAnswers';
import { fetchBare, fetchList, type Page } from '@/core/api/records';
import type { QueueItem } from '@/outbox/items';
import { placeholders, useWaiting } from '@/outbox/waiting';
import type { Dvir, DvirDetail } from './records';

const all = ['dvirs'] as const;

/**
 * A detail key starts with the list's key, so invalidating `all` reaches the details as well.
 */
export const dvirKeys = { all, detail: (ulid: string) => [...all, ulid] as const };

/** The first page; no screen goes further back. */
export const fetchDvirs = (signal?: AbortSignal) => fetchList<Page<Dvir>>('/api/v1/driver/dvirs', { signal });

export const fetchDvir = (ulid: string, signal?: AbortSignal) =>
  fetchBare<DvirDetail>(apiPath`/api/v1/driver/dvirs/${ulid}`, (report) => report.ulid, { signal });

/**
 * Nothing is resolved in a report that is still waiting, so both counts are the number of its
 * defects: three defects give 3 and 3.
 */
const asRow = ({ payload }: QueueItem<'dvir'>): Omit<Dvir, 'ulid'> => ({
  unit_type: payload.unit_type,
  unit: payload.unit,
  inspection_type: payload.inspection_type,
  defect_count: payload.defects.length,
  open_defect_count: payload.defects.length,
  created_at: payload.confirmed_at,
});

const NO_PAGE: Page<Dvir> = { data: [], next_cursor: null, prev_cursor: null };

/**
 * The reports, those that wait in the outbox first (`isPlaceholder` tells them). With such a one there is `data` even
 * before the server has answered: `hasAnswer` says whether it has.
 */
export function useDvirs() {
  const read = useQuery({ ...keptCompanyAnswer(all, fetchDvirs), staleTime: 60_000 });
  const waiting = placeholders(useWaiting(all, 'dvir'), asRow);
  // With two rows waiting and no answer, `data` holds just those two; with none waiting it stays
  // undefined, which a screen can tell from an empty list.
  const page = read.data ?? NO_PAGE;
  return {
    data: waiting.length > 0 ? { ...page, data: [...waiting, ...page.data] } : read.data,
    hasAnswer: read.data !== undefined,
    isPending: read.isPending,
    isLoading: read.isLoading,
    isError: read.isError,
    error: read.error,
    refetch: read.refetch,
  };
}

export const useDvir = (ulid: string) =>
  useQuery({
    queryKey: dvirKeys.detail(ulid),
    queryFn: ({ signal }) => fetchDvir(ulid, signal),
    staleTime: 60_000,
    enabled: ulid !== '',
  });
