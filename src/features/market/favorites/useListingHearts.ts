import { useMorePages } from '../pages';
import type { MarketItem } from '../records';
import { favoriteUlidSet, useMarketFavorites, useToggleMarketFavorite } from './queries';

/** The hearts of the listings in a list. Unless it reads `all` pages, it knows the latest favourites only. */
export function useListingHearts(pages: 'all' | 'loaded') {
  const favorites = useMarketFavorites();
  useMorePages(favorites, pages === 'all');
  const { mutate } = useToggleMarketFavorite();
  const saved = favoriteUlidSet(favorites.data);
  return {
    isFavorite: (ulid: string) => saved.has(ulid),
    /** `favorited` is the state before the tap. */
    toggle: (listing: MarketItem, favorited: boolean) => {
      if (listing.ulid) mutate({ listing, favorited });
    },
  };
}
