/*
 * Keeps the record of finished services and repairs, adds up their cost and passes odometer values
 * on to the logbook. Each handler opens the logbook of the signed-in person and works on the rows
 * of one unit or of all units. A record with an odometer value also creates a reading that carries
 * the record's ulid in told_by, and deleting the record removes that reading again.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { RouteContext } from '../account/state';
import { clearable, day, oneOf, readFields, text, whole } from '../http/fields';
import { filesNamed, textsOf } from '../http/received';
import { latestFirst, type OfOne, sumOf } from '../http/rows';
import { openLogbook, refuseFutureDay } from './logbook';
import { type Maintenance, PLANNED_SERVICES } from './records';

const PATH = '/api/v1/personal/maintenance';

/**
 * Replaces each stored file with its name and type, so the content does not go out with the
 * record.
 */
const shown = ({ files, ...record }: Maintenance) => ({
  ...record,
  files: files.map(({ name, type }) => ({ original_name: name, mime: type })),
});

function spent(records: Maintenance[], year: number) {
  const sum = (some: Maintenance[]) => sumOf(some, ({ cost_cents }) => cost_cents);
  // Days begin with the year, so a text prefix is enough. With 12000 cents on 2024-05-02 and 8000
  // on 2023-11-30, the year 2024 gives year_cents 12000 and all_time_cents 20000.
  const inYear = records.filter(({ performed_on }) => performed_on.startsWith(`${year}-`));
  return { year_cents: sum(inYear), all_time_cents: sum(records) };
}

/** Services and repairs that were done, with their invoices. */
export function maintenanceRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(PATH, async (request) => {
    const { book, own } = openLogbook(state, request).unitIn(request.query);
    return { data: latestFirst(own(book.maintenance), ({ performed_on }) => performed_on).map(shown) };
  });

  app.get(`${PATH}/summary`, async (request) => {
    const { book, allUnits } = openLogbook(state, request);
    const { year } = readFields(request.query, { year: whole({ min: 1900 }) });
    const logs = allUnits();
    const units = logs.map(({ equipable, unit, own }) => ({
      ...equipable,
      unit_number: unit.unit_number,
      ...spent(own(book.maintenance), year),
    }));
    // Gathered unit by unit, so the fleet total matches the sum of the units listed, archived ones
    // included. Records of a unit that is no longer in the garage are not counted.
    const ofFleet = logs.flatMap(({ own }) => own(book.maintenance));
    return { units, fleet: spent(ofFleet, year) };
  });

  app.post(PATH, async (request, reply) => {
    const fields = textsOf(request.form);
    const { book, equipable, addReading } = openLogbook(state, request).unitIn(fields);
    const given = readFields(fields, {
      service_type: oneOf(...PLANNED_SERVICES, 'engine', 'repair', 'other'),
      performed_on: day,
      cost_cents: whole(),
      odometer: clearable(whole()),
      vendor: clearable(text()),
      notes: clearable(text({ max: 5000 })),
      next_due_on: clearable(day),
    });
    refuseFutureDay('performed_on', given.performed_on);
    const { odometer = null, vendor = null, notes = null, next_due_on = null } = given;
    const files = filesNamed(request.form, /^files\[\]$/).map(({ file }) => file);
    const optional = { odometer, vendor, notes, next_due_on, next_due_odometer: null };
    // The optional fields come after the given ones, so that a field left out is stored as null
    // and not as undefined.
    const record = { ulid: randomUUID(), equipable, ...given, ...optional, files };
    book.maintenance.unshift(record);
    // Only null means that no odometer was given; 0 is a reading like any other. Without told_by,
    // the reading would outlive its record.
    if (odometer !== null) addReading(odometer, record.performed_on, 'maintenance', { told_by: record.ulid });
    return reply.code(201).send({ data: shown(record) });
  });

  app.delete<OfOne>(`${PATH}/:ulid`, async (request, reply) => {
    const { book, find } = openLogbook(state, request);
    const { row, log, remove } = find(book.maintenance, request.params.ulid);
    remove();
    // Also works out the truck's odometer again, which may fall back to an earlier reading.
    log.dropReading(row.ulid);
    return reply.code(204).send();
  });
}
