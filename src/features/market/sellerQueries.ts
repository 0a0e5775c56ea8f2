/*
 * Wraps the seller's calls in React Query hooks for the screens. Reads are cached under
 * marketKeys, and their signal is passed on so that an abandoned read can be aborted. Writes go
 * through useWrite; those that change a listing hand it the myListings key, while a boost names
 * none.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { marketKeys } from './keys';
import { pagedQuery } from './pages';
import { HOUR_MS } from './queries';
import type { PromotionTier } from './records';
import {
  archiveMyListing,
  boostMyListing,
  closeMyListing,
  createMyListing,
  deleteListingPhoto,
  fetchListingPlans,
  fetchMyListing,
  fetchMyListings,
  fetchMyMarketLeads,
  type ListingFile,
  renewMyListing,
  resumeMyListing,
  sortListingPhotos,
  submitMyListing,
  updateMyListing,
  uploadListingPhoto,
} from './sellerApi';
import type { CreateRequest, ListingAction, ListingInput, ListingStatus } from './sellerRecords';

/**
 * For these 15 seconds a cached answer counts as fresh, and mounting another reader sends no
 * request, except in useMyListing.
 */
const FRESH_MS = 15_000;

/**
 * The status is part of the key, so each filter keeps its own pages. No filter is filed as 'all',
 * which is no ListingStatus and can't clash with one; the request itself still gets null.
 */
export const useMyListings = (status: ListingStatus | null) =>
  useInfiniteQuery({
    ...pagedQuery([...marketKeys.myListings, status ?? 'all'], (cursor, signal) =>
      fetchMyListings(cursor, signal, status),
    ),
    staleTime: FRESH_MS,
  });

export const useMyListing = (ulid: string) =>
  useQuery({
    queryKey: marketKeys.myListing(ulid),
    queryFn: ({ signal }) => fetchMyListing(ulid, signal),
    staleTime: FRESH_MS,
    // An edit starts from it, and must not send old values back over newer ones.
    refetchOnMount: 'always',
    enabled: ulid !== '',
  });

export const useMyMarketLeads = () =>
  useInfiniteQuery({ ...pagedQuery(marketKeys.myLeads, fetchMyMarketLeads), staleTime: FRESH_MS });

/**
 * With no retries, a first failure reaches the screen at once.
 */
export const useListingPlans = () =>
  useQuery({
    queryKey: marketKeys.plans,
    queryFn: ({ signal }) => fetchListingPlans(signal),
    staleTime: HOUR_MS,
    retry: false,
  });

/**
 * The key arrives with the input and isn't made here, since a new one for each call would defeat
 * it.
 */
export const useCreateMyListing = () =>
  useWrite(
    ({ input, repeatKey }: CreateRequest) => createMyListing(input, undefined, repeatKey),
    marketKeys.myListings,
  );

export const useUpdateMyListing = (ulid: string) =>
  useWrite((input: ListingInput) => updateMyListing(ulid, input), marketKeys.myListings);

export const useBoostListing = () =>
  useWrite(({ ulid, tier }: { ulid: string; tier: PromotionTier }) => boostMyListing(ulid, tier));

/**
 * The Record type makes the compiler ask for an entry as soon as ListingAction gains a member.
 */
const ACTIONS: Record<ListingAction, (ulid: string) => Promise<unknown>> = {
  submit: submitMyListing,
  close: closeMyListing,
  resume: resumeMyListing,
  archive: archiveMyListing,
  renew: renewMyListing,
};

export const useMyListingAction = () =>
  useWrite(({ ulid, action }: { ulid: string; action: ListingAction }) => ACTIONS[action](ulid), marketKeys.myListings);

/**
 * Runs three hooks on each call, so it must itself be called like a hook: at the top of a
 * component and never under a condition.
 */
export const useListingPhotoMutations = (ulid: string) => ({
  upload: useWrite((file: ListingFile) => uploadListingPhoto(ulid, file), marketKeys.myListings),
  remove: useWrite((id: number) => deleteListingPhoto(ulid, id), marketKeys.myListings),
  sort: useWrite((order: number[]) => sortListingPhotos(ulid, order), marketKeys.myListings),
});
