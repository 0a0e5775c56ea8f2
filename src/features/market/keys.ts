import type { MarketFeedFilters } from './filters';

/** Filters that ask the server for the same share one entry: the sort "newest" is never sent, and left out here too. */
const restrictionsOf = (filters: MarketFeedFilters) =>
  Object.fromEntries(
    Object.entries(filters).filter(
      ([name, value]) => value != null && value !== '' && !(name === 'sort' && value === 'newest'),
    ),
  );

export const marketKeys = {
  all: ['market'] as const,
  feed: (filters: MarketFeedFilters) => ['market', 'feed', restrictionsOf(filters)] as const,
  detail: (ulid: string) => ['market', 'detail', ulid] as const,
  favorites: ['market', 'favorites'] as const,
  favoritesCount: ['market', 'favorites-count'] as const,
  jobFavorites: ['market', 'job-favorites'] as const,
  recommended: ['market', 'recommended'] as const,
  company: (ulid: string) => ['market', 'company', ulid] as const,
  jobFilters: ['market', 'job-filters'] as const,
  location: ['market', 'location'] as const,
  plans: ['market', 'plans'] as const,
  /** Whoever invalidates it refreshes the lists of every status and each single listing. */
  myListings: ['market', 'my-listings'] as const,
  myListing: (ulid: string) => ['market', 'my-listings', ulid] as const,
  myLeads: ['market', 'my-leads'] as const,
};

export const marketTaxonomyKeys = {
  categories: (language: string) => ['market', 'categories', language] as const,
  regions: ['market', 'regions'] as const,
};
