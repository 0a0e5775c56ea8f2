/*
 * Serves the facility directory, the drivers' star reviews and their short tips, called notes.
 * Writes change the arrays that hang from facilitiesOf(state) in place, and later requests read
 * those same arrays. Items are looked up by ulid through one generic helper that asks for a
 * signed-in user before it searches. In the answers built here, reviews lose their author and
 * voters, while notes turn them into a count and flags about the reader.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { userUlid } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, flag, oneOf, optional, readFields, stars, text, whole } from '../http/fields';
import { page } from '../http/page';
import { forbidden, notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { facilitiesOf, type Note, type Review, summaryOf } from './facilities';
import { COMMUNITY, remove, reportsOf } from './members';
import { voteRoutes, votesOf } from './votes';

const FACILITY = `${COMMUNITY}/facilities/:ulid`;
const RECENT_REVIEWS = 10;

/** A phone's geocoder spells the state out. */
const STATE_NAMES: Record<string, string> = { IL: 'illinois', IN: 'indiana', NV: 'nevada', TX: 'texas' };

/**
 * Drops the author's ulid and the voter set, so readers can't tell who wrote a review.
 */
const anonymous = ({ by: _, voters: _voters, ...review }: Review) => review;

const shownNote = ({ by, voters, ...note }: Note, me: string) => ({
  ...note,
  helpful_count: voters.size,
  voted: voters.has(me),
  mine: by === me,
});

/** The directory, with each driver's one review of a facility, and the tips. */
export function facilityRoutes(app: FastifyInstance, { state }: RouteContext) {
  const me = (request: FastifyRequest) => userUlid(signedIn(state, request));
  // The result of signedIn goes unused here: the call stands first so that a request is checked
  // for a user before it can learn whether an item exists.
  function find<Item extends { ulid: string }>(items: Item[], request: FastifyRequest<OfOne>): Item {
    signedIn(state, request);
    const item = items.find(({ ulid }) => ulid === request.params.ulid);
    if (!item) throw notFound();
    return item;
  }
  const findFacility = (request: FastifyRequest<OfOne>) => find(facilitiesOf(state), request);
  const findReview = (request: FastifyRequest<OfOne>) =>
    find(
      facilitiesOf(state).flatMap(({ reviews }) => reviews),
      request,
    );
  const findNote = (request: FastifyRequest<OfOne>) =>
    find(
      facilitiesOf(state).flatMap(({ notes }) => notes),
      request,
    );

  app.get(`${COMMUNITY}/facilities`, async (request) => {
    signedIn(state, request);
    const asked = readFields(request.query, { state: optional(text()), code: optional(text()), q: optional(text()) });
    // A filter that was not sent stays undefined through the optional call, and the tests below
    // then let every facility pass.
    const [region, code, q] = [asked.state, asked.code, asked.q].map((value) => value?.toLowerCase());
    // A region matches the stored code or its spelled-out name: for a facility in TX, both "tx"
    // and "Texas" fit. The name is looked up with the code as stored, so the keys of STATE_NAMES
    // must be in the same capitals. The three filters must all hold.
    const found = facilitiesOf(state).filter(
      (one) =>
        (!region || [one.state?.toLowerCase(), STATE_NAMES[one.state ?? '']].includes(region)) &&
        (!code || one.facility_code?.toLowerCase() === code) &&
        (!q || `${one.name} ${one.facility_code ?? ''}`.toLowerCase().includes(q)),
    );
    return page(found.map(summaryOf), request.query);
  });

  app.get<OfOne>(FACILITY, async (request) => {
    const facility = findFacility(request);
    const mine = facility.reviews.find(({ by }) => by === me(request));
    return {
      ...summaryOf(facility),
      my_review: mine ? anonymous(mine) : null,
      reviews: facility.reviews.map(anonymous),
    };
  });

  app.put<OfOne>(`${FACILITY}/review`, async (request) => {
    const { reviews } = findFacility(request);
    // The body replaces the whole review: a field left out falls back to its default here and
    // doesn't keep the value of the earlier review. Only the rating has no default.
    const {
      parking = null,
      overnight = false,
      restroom = false,
      wait_minutes = null,
      text: comment = null,
      rating,
    } = readFields(request.body, {
      rating: stars,
      parking: clearable(oneOf('yes', 'limited', 'no')),
      overnight: optional(flag),
      restroom: optional(flag),
      wait_minutes: clearable(whole()),
      text: clearable(text({ max: 2000 })),
    });
    const earlier = reviews.find(({ by }) => by === me(request));
    // An edited review keeps its ulid, author and voters, so votes and addresses that use the ulid
    // survive. The creation time is new, which moves it up among the recent ones.
    const review: Review = {
      ...(earlier ?? { ulid: randomUUID(), by: me(request), voters: new Set() }),
      rating,
      parking,
      overnight,
      restroom,
      wait_minutes,
      text: comment,
      created_at: new Date().toISOString(),
    };
    // Without an earlier review this compares with undefined and removes nothing. Together with
    // the unshift it keeps one review per driver and facility, the latest written in front.
    remove(reviews, (other) => other === earlier);
    reviews.unshift(review);
    return anonymous(review);
  });

  app.delete<OfOne>(`${FACILITY}/review`, async (request, reply) => {
    remove(findFacility(request).reviews, ({ by }) => by === me(request));
    return reply.code(204).send();
  });

  app.get(`${COMMUNITY}/reviews/recent`, async (request) => {
    const reader = me(request);
    // The votes are taken from the full review, because the anonymous copy no longer has its
    // voters.
    const rows = facilitiesOf(state).flatMap(({ ulid: facility_ulid, name: facility_name, reviews }) =>
      reviews.map((review) => ({ ...anonymous(review), ...votesOf(review, reader), facility_ulid, facility_name })),
    );
    rows.sort((one, other) => other.created_at.localeCompare(one.created_at));
    // Reviews without text are dropped before the cut, so bare star ratings don't use up any of
    // the ten places.
    return { data: rows.filter((row) => row.text).slice(0, RECENT_REVIEWS) };
  });

  voteRoutes(app, state, `${COMMUNITY}/reviews`, findReview);

  app.post<OfOne>(`${COMMUNITY}/reviews/:ulid/report`, async (request, reply) => {
    // Looking the review up first means that an unknown ulid is refused before anything is added
    // to the reports.
    const { ulid } = findReview(request);
    const { reason } = readFields(request.body, { reason: clearable(text({ max: 1000 })) });
    reportsOf(state).push({ type: 'review', ulid, reason, by: me(request) });
    return reply.code(201).send({ message: 'Report received.' });
  });

  app.get<OfOne>(`${FACILITY}/notes`, async (request) => ({
    data: findFacility(request).notes.map((note) => shownNote(note, me(request))),
  }));

  app.post<OfOne>(`${FACILITY}/notes`, async (request, reply) => {
    const { notes } = findFacility(request);
    const kind = oneOf('entrance', 'parking', 'docks', 'check_in', 'hours', 'other');
    const given = readFields(request.body, { kind, body: text({ min: 3, max: 500 }) });
    const note = { ...given, ulid: randomUUID(), by: me(request), voters: new Set<string>() };
    notes.push(note);
    return reply.code(201).send({ data: shownNote(note, note.by) });
  });

  app.post<OfOne>(`${COMMUNITY}/notes/:ulid/helpful`, async (request) => {
    const note = findNote(request);
    if (note.by === me(request)) throw forbidden('You cannot mark your own tip.');
    // Works as a switch: delete returns true when the reader had voted, and that takes the vote
    // back. Otherwise the vote is added. A count of 4 goes to 5 on the first call and back to 4 on
    // the second.
    if (!note.voters.delete(me(request))) note.voters.add(me(request));
    return { data: shownNote(note, me(request)) };
  });

  app.delete<OfOne>(`${COMMUNITY}/notes/:ulid`, async (request, reply) => {
    const note = findNote(request);
    if (note.by !== me(request)) throw forbidden();
    // The address names just the note, not its facility, so every facility's list is gone through.
    // Comparing by identity removes this very object.
    for (const { notes } of facilitiesOf(state)) remove(notes, (other) => other === note);
    return reply.code(204).send();
  });
}
