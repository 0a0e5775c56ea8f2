/*
 * Carries a seller's requests about their own listings to the server. A single listing's calls
 * build on pathOf, and through it on MY_LISTINGS; leads and plans hang from MARKET directly. Reads
 * unwrap the answer with fetchData, fetchListOrNone or fetchPage, or by hand for the plans, while
 * writes hand back what apiFetch or uploadFile gives. Nothing is kept here between calls, so
 * caching and refreshing are left to the callers.
 */
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchListOrNone } from '@/core/api/records';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { uploadFile } from '@/core/api/upload';
import { fetchPage, MARKET } from './api';
import { formQuery } from './filters';
import type { PromotionTier } from './records';
import type {
  ListingInput,
  ListingPlan,
  ListingStatus,
  ListingVideoLink,
  MarketLead,
  MyListing,
  MyListingsPage,
} from './sellerRecords';

/** A photo or a video on the phone. */
export type ListingFile = { uri: string; name: string; mimeType: string };

const MY_LISTINGS = `${MARKET}/my/listings`;

const pathOf = (ulid: string) => MY_LISTINGS + apiPath`/${ulid}`;

/**
 * The cursor and the signal come first, as in fetchMyMarketLeads, because the paged queries call
 * with those two; the status is added last.
 */
export const fetchMyListings = (cursor?: string | null, signal?: AbortSignal, status?: ListingStatus | null) =>
  fetchListOrNone<MyListingsPage>(MY_LISTINGS + formQuery({ status, cursor }), { signal });

export const fetchMyListing = (ulid: string, signal?: AbortSignal) => fetchData<MyListing>(pathOf(ulid), { signal });

/**
 * The repeat key belongs to one attempt at creating: a retry has to bring the same key, or it may
 * leave a second listing.
 */
export const createMyListing = (input: ListingInput, signal?: AbortSignal, repeatKey?: string) =>
  fetchData<MyListing>(MY_LISTINGS, { json: input, signal, repeatKey });

export const updateMyListing = (ulid: string, input: ListingInput, signal?: AbortSignal) =>
  apiFetch(pathOf(ulid), { method: 'PUT', json: input, signal });

/**
 * Makes the call for one change of state: step('close') gives a function that posts to the
 * listing's path plus "/close", without a body.
 */
const step = (name: string) => (ulid: string, signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/${name}`, { method: 'POST', signal });

export const submitMyListing = step('submit');
export const closeMyListing = step('close');
export const renewMyListing = step('renew');
export const resumeMyListing = step('resume');

/**
 * Archiving has no path of its own but is a DELETE of the listing; the signature matches those
 * made by step, so the two kinds can share a table.
 */
export const archiveMyListing = (ulid: string, signal?: AbortSignal) =>
  apiFetch(pathOf(ulid), { method: 'DELETE', signal });

/** Only asks for the placement: nothing is charged. */
export const boostMyListing = (ulid: string, tier: PromotionTier, signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/boost`, { json: { tier }, signal });

/**
 * Takes one photo a request, and swaps the usual time limit for the one meant for files.
 */
export const uploadListingPhoto = async (ulid: string, file: ListingFile, signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/photos`, {
    form: [{ name: 'photo', file }],
    signal,
    timeoutMs: FILES_TIMEOUT_MS,
  });

export const deleteListingPhoto = (ulid: string, id: number, signal?: AbortSignal) =>
  apiFetch(pathOf(ulid) + apiPath`/photos/${id}`, { method: 'DELETE', signal });

export const sortListingPhotos = (ulid: string, order: number[], signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/photos/sort`, { json: { order }, signal });

/** Sent straight from its file, for as long as it makes progress: a form would hold all of it in memory. */
export const uploadListingVideo = (ulid: string, file: ListingFile, seconds?: number | null) =>
  uploadFile(`${pathOf(ulid)}/video`, {
    file: { field: 'video', ...file },
    fields: seconds == null ? [] : [['duration_seconds', String(seconds)]],
  });

export const setListingVideoLink = (ulid: string, link: ListingVideoLink, signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/video`, { json: link, signal });

export const deleteListingVideo = (ulid: string, signal?: AbortSignal) =>
  apiFetch(`${pathOf(ulid)}/video`, { method: 'DELETE', signal });

export const fetchMyMarketLeads = (cursor?: string | null, signal?: AbortSignal) =>
  fetchPage<MarketLead>(`${MARKET}/my/leads`, cursor, signal);

export async function fetchListingPlans(signal?: AbortSignal): Promise<ListingPlan[]> {
  const answer = await apiFetch<{ data?: ListingPlan[] | null } | undefined>(`${MARKET}/plans`, { signal });
  // An empty answer, a null `data` or one that is no array gives an empty list, but a failed
  // request still rejects.
  return Array.isArray(answer?.data) ? answer.data : [];
}
