/*
 * Takes in vehicle inspections as forms with photos and serves them back to the person who sent
 * them. A report is put together from the checked fields, the defects and the received files, then
 * placed at the front of the records kept for that person and company, from which the list, the
 * detail and the photo routes read. Filing one can also raise the odometer reading of the assigned
 * truck, which the truck's own routes share.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasRecords } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, oneOf, optional, readFields, text, whole } from '../http/fields';
import { page } from '../http/page';
import { filesNamed, sendFile, textsOf } from '../http/received';
import { invalid, notFound } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { assignmentOf, updateReading } from './companyTruckRoutes';
import { keptForEachCompany } from './employment';
import { garageOf } from './garage';
import { type Defect, type Dvir, sampleDvirs } from './sampleDvirs';

const reportsOf = keptForEachCompany((person) => (hasRecords(person) ? sampleDvirs(person) : []));

/** The defects of a form, whose fields are called `defects[0][area]` and so on. */
function readDefects(fields: Record<string, string>): Defect[] {
  const defects: Defect[] = [];
  // The indexes have to run from 0 without a gap, as the first one without an `area` field ends
  // the reading.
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
 * The list carries counts in place of the defects and leaves out the photos, which hold the files
 * themselves. Of three defects with one resolved, two count as open.
 */
const row = ({ defects, photos: _, ...inspection }: Dvir) => ({
  ...inspection,
  defect_count: defects.length,
  open_defect_count: defects.filter(({ resolved }) => !resolved).length,
});

/**
 * A photo is described by an address to fetch it from, so its `file` does not get into the JSON.
 */
const detail = (inspection: Dvir) => ({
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
export function dvirRoutes(app: FastifyInstance, { state }: RouteContext) {
  const own = (request: FastifyRequest) => reportsOf(state, request);
  const find = (request: FastifyRequest<OfOne>) => found(own(request), request.params.ulid);

  app.get('/api/v1/driver/dvirs', async (request) => page(own(request).map(row), request.query));

  app.get<OfOne>('/api/v1/driver/dvirs/:ulid', async (request) => detail(find(request)));

  app.get<{ Params: { ulid: string; id: string } }>('/api/v1/driver/dvirs/:ulid/photos/:id', async (request, reply) => {
    const { photos } = find(request);
    // Searched within one report of the sender's, so a photo's id has to be unique only there:
    // they are numbered from 1 in each report.
    const photo = photos.find(({ id }) => id === request.params.id);
    if (!photo) throw notFound();
    return sendFile(reply, photo.file);
  });

  app.post('/api/v1/driver/dvirs', async (request, reply) => {
    const reports = own(request);
    const fields = textsOf(request.form);
    const { truck, trailer, type, ...given } = readFields(fields, {
      truck: optional(text()),
      trailer: optional(text()),
      type: oneOf('pre_trip', 'post_trip'),
      condition: oneOf('satisfactory', 'defects_noted'),
      inspected_at: text(),
      odometer_miles: clearable(whole()),
    });
    // If both are named, the report is about the truck.
    const unit = truck ?? trailer;
    if (!unit) throw invalid({ truck: ['Name the truck or the trailer.'] });
    const unit_type = truck ? 'truck' : 'trailer';
    // A report names its unit by the id, or else by the number.
    const assigned = assignmentOf(state, request);
    // The assigned unit comes before those of the person's own garage. It may be missing, which is
    // why the search below allows for an empty candidate.
    const known = [assigned?.[unit_type], ...garageOf(state, signedIn(state, request))[unit_type]];
    // A field `defect_photos[3][]` gives its photos the zone 3, while those from
    // `inspection_photos[]` get a zone of null.
    const photos = filesNamed(request.form, /^(defect_photos\[\w+\]|inspection_photos)\[\]$/);
    // A unit known by its ulid is stored under its number, and anything else as it was sent. The
    // defects are checked while this object is built, so a refused form leaves no report behind.
    const inspection = {
      ulid: randomUUID(),
      unit_type,
      unit: known.find((candidate) => candidate?.ulid === unit)?.unit_number ?? unit,
      inspection_type: type,
      created_at: new Date().toISOString(),
      notes: null,
      ...given,
      odometer_miles: given.odometer_miles ?? null,
      defects: readDefects(fields),
      photos: photos.map(({ field, file }, index) => ({
        id: String(index + 1),
        zone: /^defect_photos\[(\w+)\]/.exec(field)?.[1] ?? null,
        file,
      })),
    };
    // The newest report goes first, and the list is paged in this order.
    reports.unshift(inspection);
    // The reading belongs to the assigned truck, so a report on a unit with another number must
    // not move it. `updateReading` passes over a lower number and a truck with a tracker, but the
    // report keeps the miles it was given.
    if (assigned && inspection.unit === assigned.truck.unit_number && inspection.odometer_miles !== null)
      updateReading(assigned.reading, inspection.odometer_miles);
    return reply.code(201).send(detail(inspection));
  });
}
