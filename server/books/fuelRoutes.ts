/*
 * Keeps a person's fill-ups and works out mileage and cost from them. Miles are not stored:
 * `withMiles` derives them from neighbouring odometer readings whenever logs are sent out, so a
 * late entry also corrects the one after it. A new fill-up may pass its reading on to the truck's
 * logbook as well.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { garageOf, onlyTruck } from '../equipment/garage';
import { openLogbook } from '../equipment/logbook';
import { clearable, day, number, readFields, text, whole } from '../http/fields';
import { textsOf } from '../http/received';
import { centsOf, latestFirst, sumOf } from '../http/rows';
import { booksOf, fuelLogsOf } from './ownBooks';
import type { FuelLog } from './records';
import { receiptOf, requireLinked } from './spending';

const PATH = '/api/v1/personal/fuel-logs';

const tenths = (value: number) => Math.round(value * 10) / 10;

/** No tank lasts longer. */
const MOST_MILES = 5000;

/** Each fill-up with the miles since the one before it, where both have a reading that can be right. */
function withMiles(logs: FuelLog[]) {
  // Sorted latest first, the fill-up before this one stands at the next index. The oldest has none
  // and so gets no miles.
  return latestFirst(logs, (log) => log.filled_at).map(({ receipt, ...log }, index, all) => {
    const before = all[index + 1]?.odometer_miles;
    const driven = log.odometer_miles != null && before != null ? log.odometer_miles - before : 0;
    // A reading that runs backwards or jumps too far counts as 0 miles. With 805 miles on 118.4
    // gallons, mpg is 6.799, shown as 6.8.
    const miles = driven > 0 && driven < MOST_MILES ? driven : 0;
    return { ...log, has_receipt: receipt !== null, miles, mpg: miles > 0 ? tenths(miles / log.gallons) : null };
  });
}

export function fuelRoutes(app: FastifyInstance, { state }: RouteContext) {
  const logsFor = (request: FastifyRequest) => fuelLogsOf(state, signedIn(state, request));

  app.get(PATH, async (request) => {
    const data = withMiles(logsFor(request));
    // Averages use the fill-ups with known miles, for miles and gallons alike; the totals below
    // take in all of them. Without any miles both averages are null, which also avoids dividing by
    // zero.
    const measured = data.filter((log) => log.miles > 0);
    const miles = sumOf(measured, (log) => log.miles);
    const stats = {
      avg_mpg: miles ? tenths(miles / sumOf(measured, (log) => log.gallons)) : null,
      cost_per_mile_cents: miles ? Math.round(centsOf(measured) / miles) : null,
      total_gallons: tenths(sumOf(data, (log) => log.gallons)),
      total_amount_cents: centsOf(data),
    };
    return { data, stats };
  });

  app.post(PATH, async (request, reply) => {
    const logs = logsFor(request);
    const {
      odometer_miles = null,
      location = null,
      ...fields
    } = readFields(textsOf(request.form), {
      filled_at: day,
      gallons: number({ min: 0.001 }),
      amount_cents: whole({ min: 1 }),
      odometer_miles: clearable(number({ min: 0 })),
      location: clearable(text()),
      personal_load: clearable(text()),
    });
    const person = signedIn(state, request);
    // Called for its check alone; the load it finds is not used.
    requireLinked(booksOf(state, person).loads, 'personal_load', fields.personal_load);
    const truck = onlyTruck(garageOf(state, person))?.ulid ?? null;
    const ulid = randomUUID();
    // A missing reading or one of 0 stays out of the logbook. The logbook gets whole miles, the
    // fill-up keeps the figure as entered, and `told_by` ties the two together, which is why the
    // ulid is made first.
    if (truck && odometer_miles) {
      const { addReading } = openLogbook(state, request).unitIn({ equipable_type: 'truck', equipable: truck });
      addReading(Math.round(odometer_miles), fields.filled_at, 'fuel', { told_by: ulid });
    }
    logs.unshift({ ulid, ...fields, odometer_miles, location, truck, receipt: receiptOf(request) });
    // The new row is looked up by ulid because a backdated fill-up need not sort first.
    return reply.code(201).send({ data: withMiles(logs).find((log) => log.ulid === ulid) });
  });
}
