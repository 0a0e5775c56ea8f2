/*
 * Reads an owner-operator's books through React Query. Every hook pairs a key from `personalKeys`
 * with a fetch that takes the query's abort signal, so a read that is no longer wanted can be
 * cancelled. What a fetch depends on is also in its key, which keeps years, employers and packages
 * apart in the cache.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { freshToday } from '@/core/screen/useNow';
import {
  fetchAwayDays,
  fetchPersonalInsights,
  fetchPersonalStatementSelection,
  fetchPersonalStatementSummary,
  fetchTaxPackage,
  fetchTaxPackages,
} from './api';
import { personalKeys } from './keys';
import type { TaxPackage } from './records';

/**
 * Milliseconds between two looks at a tax package that isn't finished.
 */
const POLL_MS = 2500;

/** No screen shows it yet. */
export const usePersonalStatementSummary = (year?: number) =>
  useQuery({
    queryKey: personalKeys.statementSummary(year),
    queryFn: ({ signal }) => fetchPersonalStatementSummary(year, signal),
    staleTime: 300_000,
  });

export const usePersonalStatementSelection = (employer: string | null, count = 8) =>
  useQuery({
    queryKey: personalKeys.statementSelection(employer, count),
    queryFn: ({ signal }) => fetchPersonalStatementSelection(employer, count, signal),
    staleTime: 60_000,
  });

export const usePersonalInsights = (year: number) =>
  useQuery({
    queryKey: personalKeys.insights(year),
    queryFn: ({ signal }) => fetchPersonalInsights(year, signal),
    staleTime: freshToday(300_000),
  });

/**
 * `useAwayDaysEditor` changes the cached answer under this same key, which is how a tap shows
 * before the server has replied.
 */
export const useAwayDays = (year: number) =>
  useQuery({
    queryKey: personalKeys.awayDays(year),
    queryFn: ({ signal }) => fetchAwayDays(year, signal),
    staleTime: 60_000,
  });

export const useTaxPackages = () =>
  useQuery({ queryKey: personalKeys.taxPackages, queryFn: ({ signal }) => fetchTaxPackages(signal) });

/**
 * Undefined counts as unfinished, so polling goes on when the first request has brought no data.
 */
export const isFinished = (taxPackage: TaxPackage | undefined): boolean =>
  taxPackage?.status === 'ready' || taxPackage?.status === 'failed';

/** Asks again and again, also after a failed request, until the package is ready or has failed. */
export const useTaxPackage = (ulid: string | null) =>
  useQuery({
    queryKey: personalKeys.taxPackage(ulid),
    queryFn: ulid ? ({ signal }) => fetchTaxPackage(ulid, signal) : skipToken,
    refetchInterval: ({ state }) => (isFinished(state.data) ? false : POLL_MS),
  });
