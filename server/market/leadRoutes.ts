/*
 * Records that a buyer asked about a listing and lets the seller read those requests. A POST
 * checks the listing, the body and the rate before it changes anything, then opens a chat if there
 * is a message, stores the lead and notifies the seller. The lead list lives in the market state
 * shared by all people, so the GET picks out the leads whose listing belongs to the caller.
 */
import type { FastifyInstance } from 'fastify';
import { signedIn } from '../account/signedIn';
import { findPerson, type RouteContext } from '../account/state';
import { messageSeller } from '../chats/marketChats';
import { oneOf, readFields, text } from '../http/fields';
import { limit } from '../http/limit';
import { page } from '../http/page';
import { refused } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { notify } from '../notifications/notices';
import { phoneOf, summaryOf } from './listing';
import { findListing, isOwn, MARKET, marketOf, visibleListing } from './market';

/**
 * Counted per buyer over all listings, because the key passed to `limit` holds the buyer's id and
 * no listing.
 */
const LEADS_PER_MINUTE = 10;

/** A buyer calls or writes; the seller reads who did. */
export function leadRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post<OfOne>(`${MARKET}/listings/:ulid/leads`, async (request, reply) => {
    const buyer = signedIn(state, request);
    const listing = visibleListing(state, buyer, request.params.ulid);
    if (isOwn(listing, buyer)) throw refused('own_listing', 'This is your own listing.');
    const { type } = readFields(request.body, { type: oneOf('phone_reveal', 'callback', 'message') });
    // The text is asked for when the type is `message`; with the other types it is not read and
    // the lead stores null.
    const message = type === 'message' ? readFields(request.body, { message: text({ max: 2000 }) }).message : null;
    // Placed after the checks, so a refused body does not count towards the limit, and before the
    // chat, the lead and the notice, so that a buyer over the limit causes none of them.
    limit(state, `lead ${buyer.id}`, LEADS_PER_MINUTE);
    if (message) {
      const { ulid, title, cover_url } = summaryOf(listing);
      const seller = { id: listing.seller.personId, name: listing.seller.name };
      messageSeller(state, buyer, { kind: 'listing', ulid, title, cover_url, seller }, message);
    }

    const { leads } = marketOf(state);
    const created_at = new Date().toISOString();
    // Adding at the front keeps the list newest first. The id is the length before the insertion
    // plus one, so with four leads stored the next is 5; this relies on leads never being removed.
    leads.unshift({
      id: leads.length + 1,
      listingUlid: listing.ulid,
      type,
      buyer: buyer.name,
      message,
      created_at,
      unread: true,
    });
    // A seller without an account has a null `personId`: the lead is stored but nobody is
    // notified.
    const seller = findPerson(state, listing.seller.personId ?? undefined);
    if (seller) notify(state, seller, 'marketplace_lead', 'Someone asked about your listing', listing.title);
    return reply.code(201).send({ phone: type === 'phone_reveal' ? phoneOf(listing) : null });
  });

  app.get(`${MARKET}/my/leads`, async (request) => {
    const seller = signedIn(state, request);
    // A lead whose listing cannot be found is left out. Leads have a numeric id, so each gets a
    // string `ulid` for `page` to work with.
    const own = marketOf(state).leads.flatMap((lead) => {
      const listing = findListing(state, lead.listingUlid);
      return listing && isOwn(listing, seller) ? [{ ulid: String(lead.id), lead, listing }] : [];
    });
    const { data, next_cursor } = page(own, request.query);
    // The rows are copied before the loop below clears `unread`; in the other order the seller
    // would never see a lead as new. Leads on later pages keep their mark until their page is
    // read.
    const rows = data.map(({ lead: { listingUlid, ...lead }, listing }) => ({
      ...lead,
      listing_ulid: listingUlid,
      listing_title: listing.title,
    }));
    // The app has no call that marks a lead as read: it is new until it has been handed out once.
    for (const { lead } of data) lead.unread = false;
    return { data: rows, next_cursor };
  });
}
