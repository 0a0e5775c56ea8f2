/*
 * Builds the addresses of the facility endpoints and sends the requests for reading facilities and
 * for writing, deleting or reporting a review. The facility paths grow from one base, and the
 * caller's abort signal is passed on with each request.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchBare, fetchList, type Page } from '@/core/api/records';
import type { Facility, FacilityDetail, FacilityFilter, FacilityReviewBody } from './records';

const FACILITIES = '/api/v1/community/facilities';

export const facilityPath = (ulid: string) => FACILITIES + apiPath`/${ulid}`;

export function fetchFacilities({ state, code, q }: FacilityFilter, signal?: AbortSignal) {
  // `||` turns an empty string into null, so a cleared search field and a missing filter give the
  // same address.
  const filter = query({ state: state || null, code: code || null, q: q || null });
  return fetchList<Page<Facility>>(FACILITIES + filter, { signal });
}

export const fetchFacility = (ulid: string, signal?: AbortSignal) =>
  fetchBare<FacilityDetail>(facilityPath(ulid), ({ aggregates }) => aggregates, { signal });

/**
 * The address names the facility and no review, so a first review and a later change go the same
 * way.
 */
export const upsertReview = (ulid: string, review: FacilityReviewBody, signal?: AbortSignal) =>
  apiFetch(`${facilityPath(ulid)}/review`, { method: 'PUT', json: review, signal });

export const deleteReview = (ulid: string, signal?: AbortSignal) =>
  apiFetch(`${facilityPath(ulid)}/review`, { method: 'DELETE', signal });

/**
 * An omitted reason becomes null, which keeps the key in the JSON body, where undefined would be
 * dropped.
 */
export const reportReview = (reviewUlid: string, reason: string | null = null, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/community/reviews/${reviewUlid}/report`, { json: { reason }, signal });
