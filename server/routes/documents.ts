/*
 * Receives a document for a load as a form, keeps its bytes and lists it on the load; a second
 * route serves kept bytes by their key. The upload settles the caller, then the load, then the
 * fields, and then the file. Only after these checks is anything stored, so a refused upload
 * leaves neither bytes nor an entry behind.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { DOCUMENT_TYPES, PHOTO_STAGES } from '@/media/documentTypes';
import { number, oneOf, optional, readFields, text, whole } from '../fields';
import { findLoad } from '../loads';
import { filesNamed, findFile, keepFile, sendFile, textsOf } from '../received';
import { invalid, notFound } from '../refusal';
import { originOf } from '../sampleAnswer';
import { companyOf, signedIn } from '../signedIn';
import type { RouteContext } from '../state';

/** The papers and photos of a load, with their bytes. */
export function documentRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post<{ Params: { ulid: string } }>('/api/v1/driver/loads/:ulid/documents', async (request, reply) => {
    companyOf(signedIn(state, request), request);
    const load = findLoad(state, request.params.ulid);
    // `captured_at` needs a numeric offset: a time ending in 08:30:00-05:00 passes, the same time
    // ending in Z does not. Stops count from 1.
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
    // Only the first part named `file` is used; further ones are ignored.
    const [received] = filesNamed(request.form, /^file$/);
    if (!received) throw invalid({ file: ['The file field is required.'] });
    const document = {
      ulid: randomUUID(),
      ...fields,
      original_name: received.file.name,
      url: originOf(request) + keepFile(state, received.file),
      uploaded_at: new Date().toISOString(),
      load_ulid: load.ulid,
    };
    // The load is changed in place, with no separate save step.
    load.documents.push(document);
    return reply.code(201).send({ data: document });
  });

  app.get<{ Params: { key: string } }>('/files/received/:key', async ({ params }, reply) => {
    const file = findFile(state, params.key);
    if (!file) throw notFound();
    return sendFile(reply, file);
  });
}
