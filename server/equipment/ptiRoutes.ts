/*
 * Stores an owner's inspections of a unit with their photos, lists them, serves single photos and
 * deletes them. A new inspection needs at least one photo, and one with an odometer value also
 * adds a reading to the logbook. That reading is tied to the inspection by told_by and goes when
 * the inspection is deleted.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { RouteContext } from '../account/state';
import { clearable, day, readFields, text, whole } from '../http/fields';
import { filesNamed, sendFile, textsOf } from '../http/received';
import { invalid } from '../http/refusal';
import { found, latestFirst, type OfOne } from '../http/rows';
import { openLogbook, refuseFutureDay } from './logbook';
import type { Inspection } from './records';

const PATH = '/api/v1/personal/pti';

/**
 * Sends a path for each photo in place of the file. The path has to match the photo route below,
 * so change both together.
 */
const shown = ({ photos, ...inspection }: Inspection) => ({
  ...inspection,
  photos: photos.map(({ ulid }) => ({ ulid, download_path: `${PATH}/${inspection.ulid}/photos/${ulid}` })),
});

/** An owner's own inspections of a unit. */
export function ptiRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(PATH, async (request) => {
    const { book, own } = openLogbook(state, request).unitIn(request.query);
    return { data: latestFirst(own(book.inspections), ({ inspected_on }) => inspected_on).map(shown) };
  });

  app.post(PATH, async (request, reply) => {
    const fields = textsOf(request.form);
    const { book, equipable, addReading } = openLogbook(state, request).unitIn(fields);
    const given = readFields(fields, {
      inspected_on: day,
      odometer: clearable(whole()),
      notes: clearable(text({ max: 5000 })),
    });
    const { inspected_on, odometer = null, notes = null } = given;
    refuseFutureDay('inspected_on', inspected_on);
    const photos = filesNamed(request.form, /^photos\[\]$/).map(({ file }) => ({ ulid: randomUUID(), file }));
    // Comes before anything is stored, so a refused form leaves neither an inspection nor a
    // reading behind.
    if (photos.length === 0) throw invalid({ photos: ['Add at least one photo.'] });
    const inspection = { ulid: randomUUID(), equipable, inspected_on, odometer, notes, photos };
    book.inspections.unshift(inspection);
    // The reading may raise the truck's odometer, but a value below the current one does not lower
    // it.
    if (odometer !== null) addReading(odometer, inspected_on, 'pti', { told_by: inspection.ulid });
    return reply.code(201).send({ data: shown(inspection) });
  });

  app.get<{ Params: { ulid: string; photo: string } }>(`${PATH}/:ulid/photos/:photo`, async (request, reply) => {
    const { book, find } = openLogbook(state, request);
    const { photos } = find(book.inspections, request.params.ulid).row;
    // Searches only the photos of the inspection in the path, so a photo's ulid does not work
    // under another inspection.
    const photo = found(photos, request.params.photo);
    return sendFile(reply, photo.file);
  });

  app.delete<OfOne>(`${PATH}/:ulid`, async (request, reply) => {
    const { book, find } = openLogbook(state, request);
    const { row, log, remove } = find(book.inspections, request.params.ulid);
    remove();
    // If the inspection told 125400 and the highest reading left that counts is 125000, the truck
    // shows 125000 again.
    log.dropReading(row.ulid);
    return reply.code(204).send();
  });
}
