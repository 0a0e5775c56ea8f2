/*
 * Joins the facility requests to the query cache. Reads are kept under the keys built here and
 * count as fresh for a minute, and the two writes to a review hand `useWrite` the detail key of
 * the facility they change.
 */
import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { deleteReview, fetchFacilities, fetchFacility, reportReview, upsertReview } from './api';
import type { FacilityFilter, FacilityReviewBody } from './records';

export const facilitiesKeys = {
  // Missing parts become empty strings, so an absent, null or empty filter value leads to the same
  // cache entry.
  list: ({ state, code, q }: FacilityFilter) => ['facilities', 'list', state ?? '', code ?? '', q ?? ''] as const,
  detail: (ulid: string) => ['facilities', 'detail', ulid] as const,
};

export const useFacilities = (filter: FacilityFilter, enabled = true) =>
  useQuery({
    queryKey: facilitiesKeys.list(filter),
    queryFn: ({ signal }) => fetchFacilities(filter, signal),
    staleTime: 60_000,
    enabled,
  });

/**
 * An empty ulid names no facility, so it switches the read off.
 */
export const useFacility = (ulid: string) =>
  useQuery({
    queryKey: facilitiesKeys.detail(ulid),
    queryFn: ({ signal }) => fetchFacility(ulid, signal),
    staleTime: 60_000,
    enabled: ulid !== '',
  });

export const useSubmitReview = (ulid: string) =>
  useWrite((review: FacilityReviewBody) => upsertReview(ulid, review), facilitiesKeys.detail(ulid));

export const useDeleteReview = (ulid: string) =>
  useWrite<void, unknown>(() => deleteReview(ulid), facilitiesKeys.detail(ulid));

/**
 * No key is handed over here, unlike in the review's own writes.
 */
export const useReportReview = () =>
  useWrite(({ reviewUlid, reason }: { reviewUlid: string; reason?: string }) => reportReview(reviewUlid, reason));
