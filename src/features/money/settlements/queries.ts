/*
 * Connects the settlement requests to the query cache. The list and the tax summary are chosen by
 * year and go through `useYearRead`, while a single settlement is an ordinary query by ULID.
 */
import { queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { freshToday } from '@/core/screen/useNow';
import { useYearRead } from '../shared/useYearRead';
import { emailSettlement, fetchSettlement, fetchSettlements, fetchTaxSummary } from './api';

/**
 * Every key starts with "settlements", so invalidating `all` reaches the years, the details and
 * the tax summaries by prefix.
 */
export const statementsKeys = {
  all: ['settlements'] as const,
  // "latest" and a year given by number are separate entries, even when the server answers both
  // with the same year.
  year: (year?: number) => ['settlements', 'year', year ?? 'latest'] as const,
  detail: (ulid: string) => ['settlements', 'detail', ulid] as const,
  tax: (year?: number) => ['settlements', '1099', year ?? 'latest'] as const,
};

const settlementsOf = (year?: number) =>
  queryOptions({
    queryKey: statementsKeys.year(year),
    queryFn: ({ signal }) => fetchSettlements(year, signal),
    staleTime: 60_000,
  });

export const useSettlements = (year?: number) => useYearRead(settlementsOf, year);

/**
 * An empty ULID sends no request, so the hook can be called before there is one.
 */
export const useSettlement = (ulid: string) =>
  useQuery({
    queryKey: statementsKeys.detail(ulid),
    queryFn: ({ signal }) => fetchSettlement(ulid, signal),
    staleTime: 60_000,
    enabled: ulid !== '',
  });

const taxSummaryOf = (year?: number) =>
  queryOptions({
    queryKey: statementsKeys.tax(year),
    queryFn: ({ signal }) => fetchTaxSummary(year, signal),
    staleTime: freshToday(300_000),
  });

export const useTaxSummary = (year?: number) => useYearRead(taxSummaryOf, year);

/**
 * The ULID is fixed by the hook, so `mutate` takes no argument. Nothing in the cache is changed
 * afterwards.
 */
export const useEmailSettlement = (ulid: string) => useMutation({ mutationFn: () => emailSettlement(ulid) });
