/*
 * Lists, records and deletes the handovers kept in the signed-in person's garage. A new one
 * arrives as a form: its text fields name the unit and describe the handover and its items, while
 * the photos are stored separately and kept as download paths. The record is added only after
 * every part has been read.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { day, oneOf, orNull, readFields, text, whole } from '../http/fields';
import { filesNamed, keepFile, textsOf } from '../http/received';
import { found, type OfOne } from '../http/rows';
import { garageOf, namedUnit } from './garage';

/** The fields "items[0][name]" and so on, item by item. */
function readItems(texts: Record<string, string>) {
  // The index only groups fields. Items keep the order in which their index first appears, so
  // indexes 5 and 2 give two items, 5 first.
  const items = new Map<string, Record<string, string>>();
  for (const [name, value] of Object.entries(texts)) {
    // "items[0][name]" gives index "0" and field "name". A name of another shape gives neither and
    // is passed over, so the form's other fields do no harm here.
    const [, index, field] = /^items\[(\d+)\]\[(\w+)\]$/.exec(name) ?? [];
    if (index && field) items.set(index, { ...items.get(index), [field]: value });
  }
  return [...items.values()].map((item) => ({
    ulid: randomUUID(),
    ...readFields(item, {
      name: text(),
      serial_number: orNull(text()),
      inventory_no: orNull(text()),
      cost_cents: orNull(whole()),
      condition: oneOf('new', 'used', 'damaged'),
    }),
  }));
}

/** Who was given a unit, in what state and with what equipment. */
export function handoverRoutes(app: FastifyInstance, { state }: RouteContext) {
  const path = '/api/v1/personal/handovers';
  const garageFor = (request: FastifyRequest) => garageOf(state, signedIn(state, request));

  app.get(path, async (request) => {
    const garage = garageFor(request);
    const { ulid } = namedUnit(garage, request.query);
    const handovers = garage.handovers.filter(({ equipable }) => equipable.ulid === ulid);
    // Newest first. toSorted makes a new array, so the stored order stays as it is.
    return { data: handovers.toSorted((a, b) => b.handed_on.localeCompare(a.handed_on)) };
  });

  app.post(path, async (request, reply) => {
    const garage = garageFor(request);
    const texts = textsOf(request.form);
    // The properties are worked out from top to bottom. The photos come last, so a refused unit,
    // field or item stops the request before keepFile has stored a file.
    const handover = {
      ulid: randomUUID(),
      equipable: namedUnit(garage, texts),
      ...readFields(texts, {
        driver_name: text(),
        handed_on: day,
        odometer: orNull(whole()),
        notes: orNull(text({ max: 2000 })),
      }),
      items: readItems(texts),
      photos: filesNamed(request.form, /^photos\[\]$/).map(({ file }) => ({
        ulid: randomUUID(),
        download_path: keepFile(state, file),
      })),
    };
    garage.handovers.push(handover);
    return reply.code(201).send({ data: handover });
  });

  app.delete<OfOne>(`${path}/:ulid`, async (request, reply) => {
    const garage = garageFor(request);
    const gone = found(garage.handovers, request.params.ulid);
    garage.handovers = garage.handovers.filter((handover) => handover !== gone);
    return reply.code(204).send();
  });
}
