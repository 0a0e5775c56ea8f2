/*
 * Serves star reviews of brokers and places, with an optional text and photo. All subjects share
 * one list, in which a combined key of type and id tells them apart. Reading filters by that key
 * and works out the average, the count and the reader's own rating. Posting removes the driver's
 * earlier review of the same subject before it adds the new one.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { reviewsFixture } from '@/demo/fixtures/community';
import { loadBrokerFixture } from '@/demo/fixtures/loads';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, oneOf, readFields, stars, text } from '../http/fields';
import { kept } from '../http/kept';
import { filesNamed, keepFile, textsOf } from '../http/received';
import { originOf } from '../http/sampleAnswer';
import { average } from './facilities';
import { COMMUNITY, memberOf, remove } from './members';

type Review = {
  ulid: string;
  /**
   * Type and id joined by a colon, as in "place:12", so a broker and a place with the same id
   * don't mix.
   */
  subject: string;
  /**
   * The ulid of the author, or null for the sample reviews, which therefore never count as the
   * reader's own.
   */
  by: string | null;
  author: string;
  rating: number;
  text: string | null;
  photo: string | null;
  created_at: string;
};

const SUBJECT = { subject_type: oneOf('broker', 'place'), subject_id: text() };

const reviewsOf = kept((): Review[] =>
  reviewsFixture.data.reviews.map((review) => ({
    ...review,
    subject: `broker:${loadBrokerFixture.mc_number}`,
    by: null,
    photo: null,
  })),
);

/**
 * Replaces the author's ulid with a flag and completes the photo's path with the origin of the
 * request. Without a photo the address stays null.
 */
const shown = ({ subject: _, by, photo, ...review }: Review, me: string, origin: string) => ({
  ...review,
  photo_url: photo && origin + photo,
  mine: by === me,
});

/** Reviews of brokers and places. A driver's new one replaces their earlier one. */
export function reviewRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(`${COMMUNITY}/reviews`, async (request) => {
    const me = memberOf(signedIn(state, request));
    const { subject_type, subject_id } = readFields(request.query, SUBJECT);
    const reviews = reviewsOf(state)
      .filter(({ subject }) => subject === `${subject_type}:${subject_id}`)
      .map((review) => shown(review, me.ulid, originOf(request)));
    // Posting leaves at most one review per driver and subject, so the first match is the only
    // one.
    const my_rating = reviews.find(({ mine }) => mine)?.rating ?? null;
    return {
      data: { rating: average(reviews.map(({ rating }) => rating)), count: reviews.length, reviews, my_rating },
    };
  });

  app.post(`${COMMUNITY}/reviews`, async (request, reply) => {
    const me = memberOf(signedIn(state, request));
    // A form with a photo arrives as multipart, and its text fields are then checked by the same
    // rules as a plain body.
    const body = request.isMultipart() ? textsOf(request.form) : request.body;
    const given = readFields(body, { ...SUBJECT, rating: stars, text: clearable(text({ max: 2000 })) });
    const [photo] = filesNamed(request.form, /^photo$/);
    // Built after the fields are checked, so a refused request stores no photo. A new review
    // without a photo doesn't take over the earlier one's.
    const review: Review = {
      ulid: randomUUID(),
      subject: `${given.subject_type}:${given.subject_id}`,
      by: me.ulid,
      author: me.name,
      rating: given.rating,
      text: given.text ?? null,
      photo: photo ? keepFile(state, photo.file) : null,
      created_at: new Date().toISOString(),
    };
    remove(reviewsOf(state), ({ subject, by }) => subject === review.subject && by === me.ulid);
    reviewsOf(state).unshift(review);
    return reply.code(201).send({ data: shown(review, me.ulid, originOf(request)) });
  });
}
