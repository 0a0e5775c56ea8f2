/*
 * Lets a seller add, remove and reorder the photos of a listing and set or clear its video. Each
 * handler gets its listing from listingOf first, then checks the input, and changes the listing
 * only after that. The stored addresses begin with fileOrigin, which the hook in marketRoutes
 * replaces in the answers.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { fileOrigin } from '@/demo/origin';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { number, oneOf, optional, readFields, text } from '../http/fields';
import { formFile } from '../http/form';
import { filesNamed, keepFile, textsOf } from '../http/received';
import { invalid, notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import type { Listing, Photo } from './listing';
import { marketOf, ownListing } from './market';
import { NOT_ARCHIVED, OWN, requireStatus } from './sellerRoutes';

const MOST_PHOTOS = 40;
const LARGEST_VIDEO = 200 * 1024 * 1024;
/**
 * The slash after the host is part of the rule: subdomains pass, but a longer host that merely
 * begins with one of these names does not.
 */
const VIDEO_SITES = /^https?:\/\/([a-z0-9-]+\.)*(youtube\.com|youtu\.be|vimeo\.com)\//i;

/**
 * Numbers the photos 0, 1, 2 and so on in the order given. After the middle one of three is
 * deleted, the sorts 0 and 2 become 0 and 1. It copies the photos instead of changing them.
 */
function arrange(listing: Listing, photos: Photo[]) {
  listing.photos = photos.map((photo, sort) => ({ ...photo, sort }));
}

/** The photos and the video of an own listing. */
export function mediaRoutes(app: FastifyInstance, { state }: RouteContext) {
  // Each handler calls this before it looks at the body, so that a refusal here leaves the listing
  // as it was.
  function listingOf(request: FastifyRequest<OfOne>) {
    const listing = ownListing(state, signedIn(state, request), request.params.ulid);
    requireStatus(listing, NOT_ARCHIVED, 'changed');
    return listing;
  }

  function uploadedVideo({ form }: FastifyRequest): Listing['video'] {
    const file = formFile(form, 'video');
    // A missing file has no type, so it gets the same answer as a file of the wrong type or an
    // empty one.
    if (file?.type !== 'video/mp4' || file.bytes.length === 0)
      throw invalid({ video: ['The video must be an mp4 file.'] });
    if (file.bytes.length > LARGEST_VIDEO) throw invalid({ video: ['The video must not be larger than 200 MB.'] });
    // The duration is read before keepFile runs, so that a refused duration leaves no file behind.
    const { duration_seconds = null } = readFields(textsOf(form), {
      duration_seconds: optional(number({ min: 0, max: 300 })),
    });
    return { provider: 'upload', url: fileOrigin + keepFile(state, file), poster_url: null, duration_seconds };
  }

  const linkedVideo = ({ body }: FastifyRequest): Listing['video'] => ({
    ...readFields(body, { provider: oneOf('youtube', 'vimeo'), url: text({ pattern: VIDEO_SITES }) }),
    poster_url: null,
    duration_seconds: null,
  });

  app.post<OfOne>(`${OWN}/:ulid/photos`, async (request, reply) => {
    const listing = listingOf(request);
    const file = filesNamed(request.form, /^photo$/)[0]?.file;
    if (file?.type !== 'image/jpeg') throw invalid({ photo: ['The photo must be a JPEG picture.'] });
    // With 39 photos one more is accepted; with 40 it is refused.
    if (listing.photos.length >= MOST_PHOTOS)
      throw invalid({ photo: [`A listing takes ${MOST_PHOTOS} photos at most.`] });
    const market = marketOf(state);
    // The counter only goes up, so a number isn't given out again after its photo is deleted.
    market.lastPhotoId += 1;
    // The length is the next free sort because arrange keeps the sorts without gaps.
    const photo = { id: market.lastPhotoId, url: fileOrigin + keepFile(state, file), sort: listing.photos.length };
    listing.photos.push(photo);
    return reply.code(201).send({ data: photo });
  });

  app.delete<{ Params: { ulid: string; id: string } }>(`${OWN}/:ulid/photos/:id`, async (request, reply) => {
    const listing = listingOf(request);
    // The id in the path is text, hence the conversion before comparing.
    const others = listing.photos.filter(({ id }) => String(id) !== request.params.id);
    // Equal lengths mean that no photo had this id.
    if (others.length === listing.photos.length) throw notFound();
    arrange(listing, others);
    return reply.code(204).send();
  });

  app.post<OfOne>(`${OWN}/:ulid/photos/sort`, async (request) => {
    const listing = listingOf(request);
    const order: unknown[] = isRecord(request.body) && Array.isArray(request.body.order) ? request.body.order : [];
    // Equal length and every id present together rule out repeats: for photos 1, 2 and 3, the
    // order 3, 3, 1 lacks 2. Ids sent as text don't match. A listing without photos accepts an
    // empty order.
    if (order.length !== listing.photos.length || !listing.photos.every(({ id }) => order.includes(id))) {
      throw invalid({ order: ['The order must name every photo of the listing once.'] });
    }
    arrange(
      listing,
      [...listing.photos].sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id)),
    );
    return { data: listing.photos };
  });

  app.post<OfOne>(`${OWN}/:ulid/video`, async (request, reply) => {
    const listing = listingOf(request);
    // A multipart request carries the file itself, any other body a link; either one replaces the
    // video that was there.
    listing.video = request.isMultipart() ? uploadedVideo(request) : linkedVideo(request);
    return reply.code(201).send({ data: listing.video });
  });

  app.delete<OfOne>(`${OWN}/:ulid/video`, async (request, reply) => {
    listingOf(request).video = null;
    return reply.code(204).send();
  });
}
