/*
 * Takes a driver's accident report as a form, checks its fields and photos, and answers 201 with
 * the report under a new ulid. Form values arrive as text, so yes/no answers are '0' or '1' and
 * nested records are JSON strings. Nothing is written to the state here.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { membershipFor, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { number, oneOf, optional, readFields, text, whole } from '../http/fields';
import { filesNamed, textsOf } from '../http/received';
import { invalid } from '../http/refusal';

const yesOrNo = oneOf('0', '1');

/**
 * The length check sits inside the try as well, so whatever it throws ends in the same refusal as
 * broken JSON.
 */
function json(value: unknown): unknown {
  try {
    return JSON.parse(text({ max: 20_000 })(value));
  } catch {
    throw invalid({ witnesses: ['The other party and the witnesses come as JSON.'] });
  }
}

/** Accident reports. The office hears of them; the driver's app reads none back. */
export function accidentRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post('/api/v1/driver/accidents', async (request, reply) => {
    membershipFor(signedIn(state, request), request);
    const fields = textsOf(request.form);
    const report = readFields(fields, {
      occurred_at: text(),
      description: text({ max: 5000 }),
      location_description: optional(text()),
      lat: optional(number({ min: -90, max: 90 })),
      lng: optional(number({ min: -180, max: 180 })),
      injuries: whole(),
      fatalities: whole(),
      tow_away: yesOrNo,
      hazmat_release: yesOrNo,
      citation_issued: yesOrNo,
      insurer_notified: yesOrNo,
      other_party: json,
      witnesses: json,
    });
    // Photos and kinds pair up by position, counted from zero: the third `photos[]` file needs
    // `photo_kinds[2]`.
    const photos = filesNamed(request.form, /^photos\[\]$/).map(({ file }, index) => {
      const kind = fields[`photo_kinds[${index}]`];
      if (!kind) throw invalid({ photo_kinds: ['Every photo needs its kind.'] });
      return { kind, name: file.name, size: file.bytes.length };
    });
    return reply.code(201).send({ data: { ulid: randomUUID(), ...report, photos } });
  });
}
