/*
 * Serves a driver's vehicle inspections: the list, one in detail, a single photo, and the form
 * that files a new one. Inspections are kept in one list per person, and each read starts from the
 * signed-in person's own list, so somebody else's ulid gets the same not-found answer as an
 * unknown one. A new inspection goes to the front of that list and is answered in the shape of the
 * detail route.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { companyOf, signedIn } from '../accounts/signedIn';
import type { RouteContext } from '../accounts/state';
import { clearable, oneOf, optional, readFields, text, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { page } from '../http/page';
import { filesNamed, type ReceivedFile, sendFile, textsOf } from '../http/received';
import { invalid, notFound } from '../http/refusal';

type Defect = { area: string; description: string; severity: string; resolved: boolean };
type Photo = { id: string; zone: string | null; file: ReceivedFile };
type Inspection = { ulid: string; defects: Defect[]; photos: Photo[] };

type One = { Params: { ulid: string } };

const inspectionsOf = keptForEach((): Inspection[] => []);

/** The defects of a form, whose fields are called `defects[0][area]` and so on. */
function readDefects(fields: Record<string, string>): Defect[] {
  const defects: Defect[] = [];
  // Stops at the first index without an `area`, so the numbering must run from 0 without gaps: of
  // defects 0 and 2, just 0 is read.
  for (let index = 0; `defects[${index}][area]` in fields; index += 1) {
    const member = (name: string) => fields[`defects[${index}][${name}]`];
    const given = { area: member('area'), description: member('description'), severity: member('severity') };
    defects.push({
      ...readFields(given, { area: text(), description: text({ max: 5000 }), severity: oneOf('minor', 'major') }),
      resolved: false,
    });
  }
  return defects;
}

/**
 * Taking `photos` out of the spread keeps the received files out of the answer. `detail` builds on
 * this and puts its own list of photos back.
 */
const row = ({ defects, photos: _, ...inspection }: Inspection) => ({
  ...inspection,
  defect_count: defects.length,
  open_defect_count: defects.filter(({ resolved }) => !resolved).length,
});

/**
 * Each photo goes out as a URL that leads back to the photo route below, which looks for the same
 * ulid and id.
 */
const detail = (inspection: Inspection) => ({
  ...row(inspection),
  defects: inspection.defects,
  photos: inspection.photos.map(({ id, zone, file }) => ({
    id,
    zone,
    url: `/api/v1/driver/dvirs/${inspection.ulid}/photos/${id}`,
    original_name: file.name,
  })),
});

/** Pre-trip and post-trip inspections. */
export function inspectionRoutes(app: FastifyInstance, { state }: RouteContext) {
  const own = (request: FastifyRequest) => inspectionsOf(state, signedIn(state, request));
  // Throws instead of returning undefined, so the handlers can use the result without a check.
  const find = (request: FastifyRequest<One>) => {
    const inspection = own(request).find(({ ulid }) => ulid === request.params.ulid);
    if (!inspection) throw notFound();
    return inspection;
  };

  app.get('/api/v1/driver/dvirs', async (request) => page(own(request).map(row), request.query));

  app.get<One>('/api/v1/driver/dvirs/:ulid', async (request) => detail(find(request)));

  app.get<{ Params: { ulid: string; id: string } }>('/api/v1/driver/dvirs/:ulid/photos/:id', async (request, reply) => {
    const { photos } = find(request);
    const photo = photos.find(({ id }) => id === request.params.id);
    if (!photo) throw notFound();
    return sendFile(reply, photo.file);
  });

  app.post('/api/v1/driver/dvirs', async (request, reply) => {
    const person = signedIn(state, request);
    companyOf(person, request);
    const fields = textsOf(request.form);
    const { truck, trailer, type, ...given } = readFields(fields, {
      truck: optional(text()),
      trailer: optional(text()),
      type: oneOf('pre_trip', 'post_trip'),
      condition: oneOf('satisfactory', 'defects_noted'),
      inspected_at: text(),
      odometer_miles: clearable(whole()),
    });
    // The truck wins if both are named: truck "12" with trailer "7" is filed as unit "12" of type
    // truck.
    const unit = truck ?? trailer;
    if (!unit) throw invalid({ truck: ['Name the truck or the trailer.'] });
    const photos = filesNamed(request.form, /^(defect_photos\[\w+\]|inspection_photos)\[\]$/);
    // Photo ids count from 1 within each inspection, so they mean nothing without its ulid. The
    // zone comes from the field name: `defect_photos[front][]` gives "front", and
    // `inspection_photos[]` gives null. A defect refused by `readDefects` ends the request here,
    // before anything is stored.
    const inspection = {
      ulid: randomUUID(),
      unit_type: truck ? 'truck' : 'trailer',
      unit,
      inspection_type: type,
      created_at: new Date().toISOString(),
      notes: null,
      ...given,
      defects: readDefects(fields),
      photos: photos.map(({ field, file }, index) => ({
        id: String(index + 1),
        zone: /^defect_photos\[(\w+)\]/.exec(field)?.[1] ?? null,
        file,
      })),
    };
    inspectionsOf(state, person).unshift(inspection);
    return reply.code(201).send(detail(inspection));
  });
}
