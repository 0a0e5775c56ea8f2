/** A category of the marketplace, with those below it. */
export type MarketCategory = { id: number; slug: string; children?: MarketCategory[] | null };

/** An offer as the lists show it. */
export type ListingSummary = {
  ulid: string;
  /** "service" for services. */
  kind: string;
  title?: string | null;
  city?: string | null;
  state?: string | null;
};

export type MarketFeedPage = { data: ListingSummary[]; next_cursor?: string | null };

/** What narrows the feed. Null or absent is no restriction. */
export type MarketFeedFilters = {
  kind?: string | null;
  categoryId?: number | null;
  /** The centre of the search, in degrees. */
  lat?: number | null;
  lng?: number | null;
  /** In miles. */
  radius?: number | null;
  sort?: 'newest' | 'distance' | null;
};
