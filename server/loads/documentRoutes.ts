/*
 * Takes in one paper or photo for a load. The load is looked up among those of the sender, then
 * the form's text fields are checked, then its file. Once all three have passed, the bytes are
 * kept in the run and a record with their address joins the load's documents. The bytes themselves
 * are fetched later through the route for received files, not through this one.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { DOCUMENT_TYPES, PHOTO_STAGES } from '@/media/documentTypes';
import type { RouteContext } from '../account/state';
import { number, oneOf, optional, readFields, text, whole } from '../http/fields';
import { fileOf, keepFile, textsOf } from '../http/received';
import { found, type OfOne } from '../http/rows';
import { originOf } from '../http/sampleAnswer';
import { loadsFor } from './loads';

/** The papers and photos of a load, with their bytes. */
export function documentRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post<OfOne>('/api/v1/driver/loads/:ulid/documents', async (request, reply) => {
    const load = found(loadsFor(state, request), request.params.ulid);
    const fields = readFields(textsOf(request.form), {
      type: oneOf(...DOCUMENT_TYPES),
      photo_stage: optional(oneOf(...PHOTO_STAGES)),
      title: optional(text()),
      stop_sequence: optional(whole({ min: 1 })),
      lat: optional(number({ min: -90, max: 90 })),
      lng: optional(number({ min: -180, max: 180 })),
      captured_at: optional(text({ pattern: /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/ })),
      accuracy_m: optional(whole()),
      address_line: optional(text()),
      city: optional(text()),
      county: optional(text()),
      state: optional(text()),
      capture_source: optional(oneOf('camera', 'gallery')),
    });
    // Throws a 422 before anything is stored if the file is absent, empty, larger than 15 MB or
    // neither a JPEG nor a PDF.
    const file = fileOf(request.form);
    const document = {
      ulid: randomUUID(),
      ...fields,
      original_name: file.name,
      url: originOf(request) + keepFile(state, file),
      uploaded_at: new Date().toISOString(),
      load_ulid: load.ulid,
    };
    // This is the load that loadsFor hands out, not a copy made for the answer, so the detail of
    // the load shows the document from now on.
    load.documents.push(document);
    return reply.code(201).send({ data: document });
  });
}
