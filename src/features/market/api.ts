/*
 * Sends the marketplace and job favorite requests and gives their answers a shape that callers can
 * use. Paths grow from MARKET, with identifiers encoded by apiPath. Paged lists go through
 * fetchListOrNone, which turns an answer without rows into an empty list, while counts,
 * recommendations and job filters are read raw and get their defaults here. Nothing is kept
 * between calls: the caller holds the cursor and, for nearly every request, may pass a signal to
 * abort it.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchListOrNone, fetchRows } from '@/core/api/records';
import { reportContent } from '@/features/community/forum/reports';
import { feedQuery, type MarketFeedFilters } from './filters';
import type {
  CompanyPage,
  FavoriteEntry,
  JobFilterOptions,
  JobRow,
  ListingDetail,
  MarketFeedPage,
  MarketLeadInput,
  MarketLeadResult,
  MarketPage,
  Optional,
  RecommendedListings,
} from './records';
import type { MarketCategory, MarketRegion } from './taxonomy/records';

export const MARKET = '/api/v1/marketplace';

/**
 * The total is unknown on purpose, so that the compiler demands a runtime check before it is used
 * as a number.
 */
type Total = { total?: unknown } | undefined;

/**
 * Only the identifier passes through the apiPath template, so its slashes are escaped while those
 * of MARKET stay.
 */
const listingPath = (ulid: string) => MARKET + apiPath`/listings/${ulid}`;

/**
 * An empty cursor becomes null and is left out of the address, which asks for the first page.
 */
export const fetchPage = <Row>(path: string, cursor?: string | null, signal?: AbortSignal) =>
  fetchListOrNone<MarketPage<Row>>(path + query({ cursor: cursor || null }), { signal });

export const fetchMarketFeed = (filters: MarketFeedFilters, cursor?: string | null, signal?: AbortSignal) =>
  fetchListOrNone<MarketFeedPage>(`${MARKET}/listings${feedQuery(filters, cursor)}`, { signal });

/** How many items pass a filter; null when the server doesn't say. */
export async function fetchMarketCount(filters: MarketFeedFilters, signal?: AbortSignal): Promise<number | null> {
  // The query already starts with a question mark when a filter is set, so count joins it with an
  // ampersand: ?kind=service gives ?kind=service&count=1, and no filter gives ?count=1.
  const narrowed = feedQuery(filters);
  const answer = await apiFetch<Total>(`${MARKET}/listings${narrowed}${narrowed ? '&' : '?'}count=1`, { signal });
  // A total of 0 is a real answer and stays 0; a missing one, or one sent as text, gives null.
  return typeof answer?.total === 'number' ? answer.total : null;
}

export const fetchMarketListing = (ulid: string, signal?: AbortSignal) =>
  fetchData<ListingDetail>(listingPath(ulid), { signal });

export const createMarketLead = (ulid: string, input: MarketLeadInput, signal?: AbortSignal) =>
  apiFetch<MarketLeadResult | undefined>(`${listingPath(ulid)}/leads`, {
    json: input,
    signal,
    // The buyer has written nothing, so a failure needn't say that it may have arrived.
    again: input.type === 'phone_reveal' ? 'read' : undefined,
  });

/**
 * An empty reason is falsy and spreads to nothing, so the body then has no reason key at all.
 */
export const reportMarketListing = (ulid: string, reason?: string, signal?: AbortSignal) =>
  reportContent({ type: 'listing', ulid, ...(reason && { reason }) }, signal);

export const addMarketFavorite = (ulid: string, signal?: AbortSignal) =>
  apiFetch(`${listingPath(ulid)}/favorite`, { method: 'POST', signal });

/**
 * Shares its path with addMarketFavorite; the method alone tells the two apart.
 */
export const removeMarketFavorite = (ulid: string, signal?: AbortSignal) =>
  apiFetch(`${listingPath(ulid)}/favorite`, { method: 'DELETE', signal });

export const fetchMarketFavorites = (cursor?: string | null, signal?: AbortSignal) =>
  fetchPage<FavoriteEntry>(`${MARKET}/favorites`, cursor, signal);

export async function fetchFavoritesCount(signal?: AbortSignal): Promise<number> {
  const answer = await apiFetch<Total>(`${MARKET}/favorites/count`, { signal });
  // Falls back to 0 rather than null, so callers always have a number to show.
  return typeof answer?.total === 'number' ? answer.total : 0;
}

/**
 * Takes no signal, so a caller can't abort the change once it is sent.
 */
export const setJobFavorite = (ulid: string, on: boolean) =>
  apiFetch(apiPath`/api/v1/personal/jobs/${ulid}/favorite`, { method: on ? 'POST' : 'DELETE' });

export const fetchJobFavorites = (cursor?: string | null, signal?: AbortSignal) =>
  fetchPage<JobRow>('/api/v1/personal/job-favorites', cursor, signal);

export async function fetchRecommended(signal?: AbortSignal): Promise<RecommendedListings> {
  const answer = await apiFetch<Optional<RecommendedListings> | undefined>(`${MARKET}/recommended`, { signal });
  // The two parts are checked apart: rows that aren't an array become an empty list, and a missing
  // basis becomes 'none', even if the other part is fine.
  return { data: Array.isArray(answer?.data) ? answer.data : [], basis: answer?.basis ?? 'none' };
}

export const fetchCompanyPage = (ulid: string, signal?: AbortSignal) =>
  fetchData<CompanyPage>(MARKET + apiPath`/companies/${ulid}`, { signal });

/** The server sends the lists bare or under `data`. */
export async function fetchJobFilterOptions(signal?: AbortSignal): Promise<Optional<JobFilterOptions>> {
  type Answer = Optional<JobFilterOptions & { data: Optional<JobFilterOptions> }> | undefined;
  const answer = await apiFetch<Answer>(`${MARKET}/job-filters`, { signal });
  // The wrapped form is tried first, then the bare one; an answer without a body gives an empty
  // object.
  return answer?.data ?? answer ?? {};
}

/** The tree of categories, with its names in this language. */
export const fetchMarketCategories = (language: string, signal?: AbortSignal) =>
  fetchRows<MarketCategory>(`${MARKET}/categories`, { headers: { 'Accept-Language': language }, signal });

/**
 * Unlike the categories, these are asked for without a language header.
 */
export const fetchMarketRegions = (signal?: AbortSignal) => fetchRows<MarketRegion>(`${MARKET}/regions`, { signal });
