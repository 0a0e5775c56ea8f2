/*
 * Lists, adds, corrects and deletes odometer readings. After each change the truck's own odometer
 * has to be worked out again: the next time the logbook is opened, a value that differs from the
 * current reading is taken for one typed in by hand and written down as a correction.
 */
import type { FastifyInstance } from 'fastify';
import type { RouteContext } from '../account/state';
import { fuelLogsOf } from '../books/ownBooks';
import { day, readFields, whole } from '../http/fields';
import type { OfOne } from '../http/rows';
import { openLogbook, refuseFutureDay } from './logbook';

const PATH = '/api/v1/personal/odometer';

/** The mileage history of a unit. */
export function odometerRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(PATH, async (request) => ({ data: openLogbook(state, request).unitIn(request.query).readings() }));

  app.post(PATH, async (request, reply) => {
    const { addReading } = openLogbook(state, request).unitIn(request.body);
    const { odometer, recorded_on } = readFields(request.body, { odometer: whole(), recorded_on: day });
    refuseFutureDay('recorded_on', recorded_on);
    return reply.code(201).send({ data: addReading(odometer, recorded_on, 'manual') });
  });

  app.put<OfOne>(`${PATH}/:ulid`, async (request) => {
    const { person, book, find } = openLogbook(state, request);
    const { row, log } = find(book.readings, request.params.ulid);
    const { odometer } = readFields(request.body, { odometer: whole() });
    row.odometer = odometer;
    // Must follow the change to the row. With readings of 125000 and a later 152000 that is
    // corrected to 125200, the truck goes from 152000 to 125200.
    log.updateOdometer();
    // The service, inspection or fill-up that the reading came with has the same wrong number.
    const isTeller = ({ ulid }: { ulid: string }) => ulid === row.told_by;
    // A reading entered by hand has no told_by, so it matches no record here and no fill-up below.
    for (const record of [...book.maintenance, ...book.inspections].filter(isTeller)) record.odometer = odometer;
    for (const fillUp of fuelLogsOf(state, person).filter(isTeller)) fillUp.odometer_miles = odometer;
    return { data: row };
  });

  app.delete<OfOne>(`${PATH}/:ulid`, async (request, reply) => {
    const { book, find } = openLogbook(state, request);
    const { log, remove } = find(book.readings, request.params.ulid);
    remove();
    // With no readings left, a truck's odometer becomes null.
    log.updateOdometer();
    return reply.code(204).send();
  });
}
