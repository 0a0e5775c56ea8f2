/*
 * Keeps the ids of saved listings and saved jobs on the buyer record and serves them as pages,
 * newest saved first. `heart` registers the save and remove route for either list, and the two
 * differ in how they check that the item exists. As ids are stored and not copies, each read looks
 * the records up again and shows their present state.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { page } from '../http/page';
import { notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { findJob, jobRowOf } from './jobs';
import { isPublished, summaryOf } from './listing';
import { buyerOf, findListing, MARKET, visibleListing } from './market';

/** Saved listings and saved jobs. Saving twice, or removing what is not saved, changes nothing. */
export function favoriteRoutes(app: FastifyInstance, { state }: RouteContext) {
  const buyer = (request: FastifyRequest) => buyerOf(state, signedIn(state, request));

  // `exists` may report a missing item in two ways: `findJob` returns undefined, which is turned
  // into a refusal below, while `visibleListing` throws by itself.
  function heart(url: string, list: 'favorites' | 'jobFavorites', exists: (request: FastifyRequest<OfOne>) => unknown) {
    app.route<OfOne>({
      method: ['POST', 'DELETE'],
      url,
      handler: async (request) => {
        const saved = buyer(request);
        const { ulid } = request.params;
        const favorited = request.method === 'POST';
        // Removing skips the check, so a listing that has since left the market can still be taken
        // off the list.
        if (favorited && !exists(request)) throw notFound();
        // Dropping the id before putting it in front prevents duplicates: with A and B saved,
        // saving B again gives B, A.
        const others = saved[list].filter((other) => other !== ulid);
        saved[list] = favorited ? [ulid, ...others] : others;
        return { favorited };
      },
    });
  }

  heart(`${MARKET}/listings/:ulid/favorite`, 'favorites', (request) =>
    visibleListing(state, signedIn(state, request), request.params.ulid),
  );
  heart('/api/v1/personal/jobs/:ulid/favorite', 'jobFavorites', ({ params }) => findJob(params.ulid));

  app.get(`${MARKET}/favorites`, async (request) => {
    // `findListing` ignores the status, so a closed listing stays in the list and is marked
    // unavailable. An id without a listing is dropped by the empty array.
    const listings = buyer(request).favorites.flatMap((ulid) => findListing(state, ulid) ?? []);
    const { data, next_cursor } = page(listings, request.query);
    return {
      data: data.map((listing) => ({ listing: summaryOf(listing), available: isPublished(listing) })),
      next_cursor,
    };
  });

  app.get(`${MARKET}/favorites/count`, async (request) => {
    // These numbers count the stored ids without looking the records up.
    const { favorites, jobFavorites } = buyer(request);
    return { listings: favorites.length, jobs: jobFavorites.length, total: favorites.length + jobFavorites.length };
  });

  app.get('/api/v1/personal/job-favorites', async (request) => {
    const { jobFavorites } = buyer(request);
    const jobs = jobFavorites.flatMap((ulid) => findJob(ulid) ?? []);
    return page(
      jobs.map((job) => jobRowOf(job, jobFavorites)),
      request.query,
    );
  });
}
