/*
 * The marketplace's reads and writes as hooks over the functions in api. A read takes its key from
 * marketKeys, so widgets that ask for the same thing share one cached answer, and code elsewhere
 * can invalidate it by that key. The writes go through useWrite.
 */
import { keepPreviousData, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { asFeed } from '@/core/api/feeds';
import { useWrite } from '@/core/api/useWrite';
import { marketChatKeys } from '@/features/chats/market/queries';
import {
  createMarketLead,
  fetchCompanyPage,
  fetchJobFilterOptions,
  fetchMarketCount,
  fetchMarketFeed,
  fetchMarketListing,
  fetchRecommended,
  reportMarketListing,
} from './api';
import type { MarketFeedFilters } from './filters';
import { marketKeys } from './keys';
import { pagedQuery } from './pages';
import type { JobFilterOptions, MarketLeadInput } from './records';

export const HOUR_MS = 3_600_000;

/**
 * The filters are part of the key, so a changed filter is a list of its own that starts at its
 * first page.
 */
export const useMarketFeed = (filters: MarketFeedFilters, enabled = true) =>
  useInfiniteQuery({
    ...pagedQuery(marketKeys.feed(filters), (cursor, signal) => fetchMarketFeed(filters, cursor, signal)),
    enabled,
    ...asFeed,
  });

export type FeedQuery = ReturnType<typeof useMarketFeed>;

/** The last filter's count stays while the next one's loads. */
export const useMarketCount = (filters: MarketFeedFilters) =>
  useQuery({
    queryKey: [...marketKeys.feed(filters), 'count'],
    // The key starts with the feed's own, so invalidating that feed reaches its count too.
    queryFn: ({ signal }) => fetchMarketCount(filters, signal),
    placeholderData: keepPreviousData,
  });

/**
 * With an empty ulid nothing is fetched and the data stays undefined.
 */
export const useMarketListing = (ulid: string) =>
  useQuery({
    queryKey: marketKeys.detail(ulid),
    queryFn: ({ signal }) => fetchMarketListing(ulid, signal),
    enabled: ulid !== '',
  });

/**
 * Fresh for five minutes, unless the server takes a new place: useMarketLocation then invalidates
 * this key, which overrules the stale time.
 */
export const useRecommended = () =>
  useQuery({
    queryKey: marketKeys.recommended,
    queryFn: ({ signal }) => fetchRecommended(signal),
    staleTime: 300_000,
    retry: false,
  });

export const useCompanyPage = (ulid: string) =>
  useQuery({
    queryKey: marketKeys.company(ulid),
    queryFn: ({ signal }) => fetchCompanyPage(ulid, signal),
    staleTime: 60_000,
    enabled: ulid !== '',
  });

/** Choices that the server hasn't sent are empty lists. */
export function useJobFilterOptions(): JobFilterOptions {
  // While loading and after a failure there is no data either, so callers get the same four empty
  // lists and need no check of their own.
  const { data } = useQuery({
    queryKey: marketKeys.jobFilters,
    queryFn: ({ signal }) => fetchJobFilterOptions(signal),
    staleTime: HOUR_MS,
    retry: false,
  });
  return {
    driver_type: data?.driver_type ?? [],
    employment_type: data?.employment_type ?? [],
    home_time: data?.home_time ?? [],
    pay_unit: data?.pay_unit ?? [],
  };
}

/** A message opens a conversation, which has to be among the chats when the buyer goes there. */
export const useCreateMarketLead = (ulid: string) =>
  useWrite((input: MarketLeadInput) => createMarketLead(ulid, input), marketChatKeys.all);

/**
 * The ulid comes with the call and not with the hook, so one hook can report any listing. Unlike a
 * lead, a report names no keys to useWrite.
 */
export const useReportMarketListing = () =>
  useWrite(({ ulid, reason }: { ulid: string; reason?: string }) => reportMarketListing(ulid, reason));
