import { type InfiniteData, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { patchRow, prependRow, removeRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { showFailure } from '@/core/form/failures';
import {
  addMarketFavorite,
  fetchFavoritesCount,
  fetchJobFavorites,
  fetchMarketFavorites,
  removeMarketFavorite,
  setJobFavorite,
} from '../api';
import { marketKeys } from '../keys';
import { pagedQuery, rowsOf } from '../pages';
import type { FavoriteEntry, ListingDetail, MarketItem, MarketPage } from '../records';

export const useMarketFavorites = () => useInfiniteQuery(pagedQuery(marketKeys.favorites, fetchMarketFavorites));

export const useJobFavorites = () =>
  useInfiniteQuery({ ...pagedQuery(marketKeys.jobFavorites, fetchJobFavorites), staleTime: 15_000 });

/** Saved listings and jobs together; 0 until the server has told. */
export const useFavoritesCount = (): number =>
  useQuery({ queryKey: marketKeys.favoritesCount, queryFn: ({ signal }) => fetchFavoritesCount(signal), retry: false })
    .data ?? 0;

/** The feed doesn't say which listings are saved: screens look them up here. */
export const favoriteUlidSet = (favorites: InfiniteData<MarketPage<FavoriteEntry>> | undefined): Set<string> =>
  new Set(rowsOf(favorites).flatMap(({ listing }) => listing?.ulid || []));

/** `favorited` is the state before the tap. */
type HeartTap = { listing: MarketItem; favorited: boolean };

/** A listing's heart: the favourites and the listing's own page change at once. */
export function useToggleMarketFavorite() {
  return useRowChange({
    send: ({ listing, favorited }: HeartTap) => (favorited ? removeMarketFavorite : addMarketFavorite)(listing.ulid),
    wish: ({ listing, favorited }) => [`heart ${listing.ulid}`, !favorited],
    atOnce: ({ listing, favorited }) => [
      favorited
        ? removeRow([marketKeys.favorites], listing.ulid, 'listing')
        : prependRow([marketKeys.favorites], listing.ulid, { listing, available: true }, 'listing'),
      patchRow<ListingDetail>([marketKeys.detail(listing.ulid)], listing.ulid, () => ({ favorited: !favorited })),
    ],
    refresh: () => [marketKeys.favorites, marketKeys.favoritesCount],
    onError: showFailure,
  });
}

type Job = { ulid: string; favorited?: boolean | null };

/** A job's heart: what was tapped on this screen holds over what the job's record says. */
export function useJobFavoriteToggle() {
  const [tapped, setTapped] = useState<ReadonlyMap<string, boolean>>(new Map());
  const show = (ulid: string, on: boolean) => setTapped((before) => new Map(before).set(ulid, on));
  const { mutate } = useRowChange({
    send: ({ ulid, on }: { ulid: string; on: boolean }) => setJobFavorite(ulid, on),
    wish: ({ ulid, on }) => [`heart ${ulid}`, on],
    // So that the lists below this screen agree when the user goes back to them.
    atOnce: ({ ulid, on }) => patchRow<Job>([marketKeys.all], ulid, () => ({ favorited: on })),
    refresh: ({ ulid }) => [marketKeys.jobFavorites, marketKeys.favoritesCount, ['jobs', 'detail', ulid]],
    onError: (error, { ulid, on }) => {
      show(ulid, !on);
      showFailure(error);
    },
  });

  const isFavorite = (job: Job) => tapped.get(job.ulid) ?? Boolean(job.favorited);
  const toggle = (job: Job) => {
    if (!job.ulid) return;
    const on = !isFavorite(job);
    show(job.ulid, on);
    mutate({ ulid: job.ulid, on });
  };
  return { isFavorite, toggle };
}

/** What a job's card wants to know of its heart. */
export const jobHeart = ({ isFavorite, toggle }: ReturnType<typeof useJobFavoriteToggle>, job: Job) => ({
  favorited: isFavorite(job),
  onToggleFavorite: () => toggle(job),
});
