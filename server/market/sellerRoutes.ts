/*
 * Lets a signed-in seller list, create, read, edit and archive listings and move them through
 * their statuses. Submitting a draft or rejected listing starts a timer that publishes it; from
 * there it can be closed, resumed, renewed or boosted. Routes for a single listing share one
 * wrapper, which finds it among the seller's own, lets the route check and change it in place, and
 * answers with the result. Stored listings are changed directly, so status checks come before the
 * changes they guard.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Person } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { oneOf, optional, readFields } from '../http/fields';
import type { Run } from '../http/kept';
import { limit } from '../http/limit';
import { page } from '../http/page';
import { refused } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { notify } from '../notifications/notices';
import { DAYS_PUBLISHED, inDays, type Listing, newListing, STATUSES, type Status, sellerOf, TIERS } from './listing';
import { readListing } from './listingInput';
import { buyerOf, isOwn, MARKET, marketOf, ownListing } from './market';

export const OWN = `${MARKET}/my/listings`;

/** The sample moderator accepts everything, after this long. */
const REVIEW_MS = 3000;
const BOOSTS_PER_MINUTE = 3;

/**
 * Throws instead of returning a result, so call it before changing anything. what completes the
 * sentence the seller reads, as in "can't be paused now".
 */
export function requireStatus(listing: Listing, allowed: readonly Status[], what: string) {
  if (!allowed.includes(listing.status)) throw refused('wrong_status', `This listing can't be ${what} now.`);
}

export const NOT_ARCHIVED = STATUSES.filter((status) => status !== 'archived');

/**
 * Both dates start afresh from today; days left over from an earlier period aren't added. The new
 * published_at also moves the listing up wherever the newest come first.
 */
const publish = (listing: Listing) =>
  Object.assign(listing, { status: 'published', published_at: inDays(0), expires_at: inDays(DAYS_PUBLISHED) });

/** Holds on to the present `run`: after a reset `state` has another one, in which this listing doesn't exist. */
function review({ run }: Run, listing: Listing, seller: Person) {
  // The note from an earlier rejection goes, as it no longer applies to what is being submitted.
  Object.assign(listing, { status: 'pending_review', reject_note: null });
  // Not awaited, so the request is answered while the listing is still pending_review. With ref:
  // false the timer doesn't keep the process alive.
  void wait(REVIEW_MS, null, { ref: false }).then(() => {
    // The seller may have archived the listing during the wait. Without this check the timer would
    // publish it again.
    if (listing.status !== 'pending_review') return;
    publish(listing);
    notify({ run }, seller, 'marketplace_listing_published', 'Your listing is published', listing.title);
  });
}

/** A seller's own listings and their way from draft to archive. */
export function sellerRoutes(app: FastifyInstance, { state }: RouteContext) {
  // Takes seller and views out of the record; views returns as views_count and within stats.
  function recordOf({ seller: _, views, ...listing }: Listing) {
    // Phone reveals are leads too, but are counted apart: of 5 leads with 2 reveals, responses is
    // 3, phone_reveals 2 and leads_count 5.
    const leads = marketOf(state).leads.filter(({ listingUlid }) => listingUlid === listing.ulid);
    const phone_reveals = leads.filter(({ type }) => type === 'phone_reveal').length;
    // Favorites are kept with each buyer, so the count has to go through all people.
    const favorites = state.people.filter((person) => buyerOf(state, person).favorites.includes(listing.ulid)).length;
    const stats = { views, favorites, responses: leads.length - phone_reveals, phone_reveals };
    return { ...listing, stats, views_count: views, leads_count: leads.length };
  }

  /** A route that works on one own listing and answers with it. */
  const onListing =
    (work: (listing: Listing, request: FastifyRequest, seller: Person) => void) =>
    async (request: FastifyRequest<OfOne>) => {
      const seller = signedIn(state, request);
      const listing = ownListing(state, seller, request.params.ulid);
      // work refuses by throwing, which skips the answer. It must be synchronous: a promise
      // wouldn't be awaited, and the record below could be built before the change.
      work(listing, request, seller);
      return { data: recordOf(listing) };
    };

  app.get(OWN, async (request) => {
    const seller = signedIn(state, request);
    const { status } = readFields(request.query, { status: optional(oneOf(...STATUSES)) });
    const all = marketOf(state).listings.filter((listing) => isOwn(listing, seller));
    const inStatus = (wanted: Status) => all.filter((listing) => listing.status === wanted);
    const { data, next_cursor } = page(status ? inStatus(status) : all, request.query);
    // Counted over all of the seller's listings, not the page or the chosen status. A status
    // without listings gets 0.
    const counts = Object.fromEntries(STATUSES.map((each) => [each, inStatus(each).length]));
    return { data: data.map(recordOf), next_cursor, counts: { all: all.length, ...counts } };
  });

  app.post(OWN, async (request, reply) => {
    // The body is read before anything is stored, so refused input leaves no listing behind.
    const listing = newListing(randomUUID(), sellerOf(signedIn(state, request)), readListing(request.body));
    // Put in front, because the list route keeps the order of this array.
    marketOf(state).listings.unshift(listing);
    return reply.code(201).send({ data: recordOf(listing) });
  });

  app.get<OfOne>(
    `${OWN}/:ulid`,
    onListing(() => {}),
  );

  app.put<OfOne>(
    `${OWN}/:ulid`,
    onListing((listing, { body }) => {
      requireStatus(listing, NOT_ARCHIVED, 'changed');
      Object.assign(listing, readListing(body));
    }),
  );

  app.delete<OfOne>(
    `${OWN}/:ulid`,
    onListing((listing) => {
      // The listing stays in the list as archived and is still counted there. Its promotion ends
      // with it. Archiving twice does no harm, so no status is required.
      Object.assign(listing, { status: 'archived', promotion: null, promotion_ends_at: null });
    }),
  );

  app.post<OfOne>(
    `${OWN}/:ulid/submit`,
    onListing((listing, _, seller) => {
      requireStatus(listing, ['draft', 'rejected'], 'sent for review');
      review(state, listing, seller);
    }),
  );

  app.post<OfOne>(
    `${OWN}/:ulid/close`,
    onListing((listing) => {
      requireStatus(listing, ['published'], 'paused');
      // The dates stay as they are, so resuming continues the old period and the time spent closed
      // is not made up for.
      listing.status = 'closed';
    }),
  );

  app.post<OfOne>(
    `${OWN}/:ulid/resume`,
    onListing((listing) => {
      requireStatus(listing, ['closed'], 'resumed');
      listing.status = 'published';
    }),
  );

  app.post<OfOne>(
    `${OWN}/:ulid/renew`,
    onListing((listing) => {
      // Unlike resume, this also brings back an expired listing, and it starts a new period.
      requireStatus(listing, ['published', 'expired', 'closed'], 'renewed');
      publish(listing);
    }),
  );

  // Only a request: the placement would begin once somebody has called the seller.
  app.post<OfOne>(
    `${OWN}/:ulid/boost`,
    onListing((listing, { body }, seller) => {
      readFields(body, { tier: oneOf(...TIERS) });
      requireStatus(listing, ['published'], 'boosted');
      // Comes last, so that a wrong tier or status doesn't use up one of the three requests. The
      // key names the seller, not the listing, so all of a seller's listings share the limit.
      limit(state, `boost ${seller.id}`, BOOSTS_PER_MINUTE);
    }),
  );
}
