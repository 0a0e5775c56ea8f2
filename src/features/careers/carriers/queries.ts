/*
 * Reads and writes carriers, their policies and the driver's review of a carrier. The fetch
 * functions build an address and pass on the abort signal, and the query hooks wrap them with a
 * cache key and a guard against empty ids. The write hooks are given the key of the data they
 * change, so keys and hooks have to stay in step.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchOne, fetchRecordOrNone, fetchRows } from '@/core/api/records';
import { useRecordWrite } from '@/core/api/useRecordWrite';
import { useWrite } from '@/core/api/useWrite';
import type { Carrier, CarrierPolicyVersion, CarrierReview, CarrierReviewBody } from './records';

/**
 * Query keys match by prefix: a filter on ['carriers', 'X'] also covers that carrier's policies,
 * and one on ['carriers'] covers everything here.
 */
export const carrierKeys = {
  all: ['carriers'] as const,
  detail: (carrier: string) => ['carriers', carrier] as const,
  policy: (carrier: string, policy: string, version: number | null) =>
    ['carriers', carrier, 'policy', policy, version] as const,
  // The review stands outside the carrier's detail prefix, so a filter on detail('X') doesn't
  // touch it.
  review: (carrier: string) => ['carriers', 'review', carrier] as const,
};

/**
 * Five minutes, for the list and for a carrier's page; the policy and review queries leave
 * staleTime to the client's default.
 */
const FRESH_MS = 300_000;

/**
 * The file addresses in files.ts start from this path as well, so a change here moves the
 * downloads too.
 */
export const carrierPath = (carrier: string) => apiPath`/api/v1/personal/carriers/${carrier}`;
const reviewPath = (carrier: string) => `${carrierPath(carrier)}/review`;

export const fetchCarriers = (signal?: AbortSignal) => fetchRows<Carrier>('/api/v1/personal/carriers', { signal });

export const fetchCarrier = async (carrier: string, signal?: AbortSignal) =>
  fetchOne<Carrier>(carrierPath(carrier), { signal });

/** Without a version, the current one. */
export async function fetchCarrierPolicy(
  carrier: string,
  policy: string,
  version: number | null,
  signal?: AbortSignal,
) {
  const path = carrierPath(carrier) + apiPath`/policies/${policy}` + query({ version });
  return fetchOne<CarrierPolicyVersion>(path, { signal });
}

export const useCarriers = () =>
  useQuery({ queryKey: carrierKeys.all, queryFn: ({ signal }) => fetchCarriers(signal), staleTime: FRESH_MS });

/**
 * An empty id keeps the query from running on its own, so a screen without its parameter doesn't
 * request a carrier with no name in the path.
 */
export const useCarrier = (carrier: string) =>
  useQuery({
    queryKey: carrierKeys.detail(carrier),
    queryFn: ({ signal }) => fetchCarrier(carrier, signal),
    staleTime: FRESH_MS,
    enabled: carrier !== '',
  });

/**
 * The version is part of the key, so version 2 and version 3 are cached apart. Null has an entry
 * of its own, even when it stands for the same text as a numbered version.
 */
export const useCarrierPolicy = (carrier: string, policy: string, version: number | null) =>
  useQuery({
    queryKey: carrierKeys.policy(carrier, policy, version),
    queryFn: ({ signal }) => fetchCarrierPolicy(carrier, policy, version, signal),
    enabled: carrier !== '' && policy !== '',
  });

/** Sent in the carrier's own company, which need not be the active one. */
export const useAcknowledgeCarrierPolicy = (carrier: string) =>
  useWrite(
    async (policy: string) =>
      apiFetch(apiPath`/api/v1/driver/policies/${policy}/acknowledge`, { method: 'POST', companyId: carrier }),
    carrierKeys.detail(carrier),
  );

export const useCarrierReview = (carrier: string) =>
  useQuery({
    queryKey: carrierKeys.review(carrier),
    queryFn: async ({ signal }) => fetchRecordOrNone<CarrierReview>(reviewPath(carrier), { signal }),
    enabled: carrier !== '',
  });

/**
 * The same PUT creates and changes a review, and it carries the whole body, not just the edited
 * fields.
 */
export const useSaveCarrierReview = (carrier: string) =>
  useRecordWrite(carrierKeys.review(carrier), (json: CarrierReviewBody) =>
    fetchOne<CarrierReview>(reviewPath(carrier), { method: 'PUT', json }),
  );

/**
 * The response is dropped and the write resolves to null, the value that stands for having no
 * review.
 */
export const useDeleteCarrierReview = (carrier: string) =>
  useRecordWrite<void, null>(carrierKeys.review(carrier), () =>
    apiFetch(reviewPath(carrier), { method: 'DELETE' }).then(() => null),
  );
