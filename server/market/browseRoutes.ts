/*
 * Answers the reading side of the market: the mixed feed of listings and jobs, a single listing,
 * recommendations and company pages. Each route asks for a signed-in person, whose buyer record
 * supplies favourites, viewed listings and location. Opening a listing writes to that record, and
 * the recommendations later read it, so browsing changes what is recommended.
 */
import type { FastifyInstance } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { page } from '../http/page';
import { notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { groupOf } from './categories';
import { findCompany } from './companies';
import { JOBS, jobRowOf } from './jobs';
import { detailOf, type Listing, summaryOf } from './listing';
import { buyerOf, findListing, isOwn, type Location, MARKET, publishedListings, visibleListing } from './market';
import { find, isJob, readSearch, type Search } from './search';

const MOST_SIMILAR = 6;
const MOST_RECOMMENDED = 10;

/**
 * Compares top-level categories, so an engine part and a tyre are alike: both lie under parts. A
 * listing is never alike to itself.
 */
const isAlike = (one: Listing, other: Listing) =>
  one !== other && groupOf(one.category_id) === groupOf(other.category_id);

/**
 * Any mode other than state or near gives an empty search, which sets no limit on the place.
 */
function searchAround(location: Location): Search {
  if (location.mode === 'state') return { state: location.state };
  return location.mode === 'near' ? { lat: location.lat, lng: location.lng, radius: location.radius } : {};
}

/** The feed, one listing, the recommendations and a company's page. */
export function browseRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get<{ Querystring: { count?: string } }>(`${MARKET}/listings`, async (request) => {
    const { jobFavorites } = buyerOf(state, signedIn(state, request));
    // Listings and jobs go through one search together, so that the paging below runs over the
    // combined result.
    const found = find([...publishedListings(state), ...JOBS], readSearch(request.query));
    // With count=1 only the total is sent, without building a page.
    if (request.query.count === '1') return { total: found.length };
    const { data, next_cursor } = page(found, request.query);
    return { data: data.map((item) => (isJob(item) ? jobRowOf(item, jobFavorites) : summaryOf(item))), next_cursor };
  });

  app.get<OfOne>(`${MARKET}/listings/:ulid`, async (request) => {
    const person = signedIn(state, request);
    const listing = visibleListing(state, person, request.params.ulid);
    const { viewed, favorites } = buyerOf(state, person);
    // A view counts once for each person, and not at all for one's own listing. The viewed list
    // serves both as the memory for this and as the history for recommendations.
    if (!isOwn(listing, person) && !viewed.includes(listing.ulid)) {
      listing.views += 1;
      viewed.unshift(listing.ulid);
    }
    // A listing without a price counts as 0 here. For a listing at 50000, one at 48000 (gap 2000)
    // comes before one at 55000 (gap 5000).
    const priceGap = ({ price_cents }: Listing) => Math.abs((price_cents ?? 0) - (listing.price_cents ?? 0));
    const similar = publishedListings(state)
      .filter((other) => other.kind === listing.kind && isAlike(listing, other))
      .sort((a, b) => priceGap(a) - priceGap(b))
      .slice(0, MOST_SIMILAR);
    return {
      data: { ...detailOf(listing), favorited: favorites.includes(listing.ulid), similar: similar.map(summaryOf) },
    };
  });

  app.get(`${MARKET}/recommended`, async (request) => {
    const person = signedIn(state, request);
    const { viewed, favorites, location } = buyerOf(state, person);
    // Ulids that no longer lead to a listing are dropped. One that was both viewed and a favourite
    // appears twice, which does no harm to the lookups below.
    const history = [...viewed, ...favorites].flatMap((ulid) => findListing(state, ulid) ?? []);
    const nearby = find(publishedListings(state), searchAround(location)).filter((listing) => !isOwn(listing, person));
    // Keeps what shares a group with something in the history, but leaves out the listings that
    // are in it already.
    const liked = nearby.filter(
      (listing) => !history.includes(listing) && history.some((seen) => isAlike(seen, listing)),
    );
    const answer = (listings: Listing[], basis: string) => ({
      data: listings.slice(0, MOST_RECOMMENDED).map(summaryOf),
      basis,
    });
    // History comes first, then location. Without a match from history, a nationwide location
    // gives an empty answer, since it narrows nothing down.
    if (liked.length > 0) return answer(liked, 'history');
    return location.mode === 'nationwide' || nearby.length === 0 ? answer([], 'none') : answer(nearby, 'location');
  });

  app.get<OfOne>(`${MARKET}/companies/:ulid`, async (request) => {
    const { jobFavorites } = buyerOf(state, signedIn(state, request));
    const company = findCompany(request.params.ulid);
    if (!company) throw notFound();
    const listings = find(publishedListings(state), {})
      .filter(({ seller }) => seller.company_ulid === company.ulid)
      .map(summaryOf);
    const jobs = JOBS.filter((job) => job.company_ulid === company.ulid).map((job) => jobRowOf(job, jobFavorites));
    // The counts are taken from the very lists that are sent, so they can't differ from them.
    return { data: { ...company, listings_count: listings.length, jobs_count: jobs.length, listings, jobs } };
  });
}
