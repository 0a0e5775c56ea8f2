/*
 * Serves the yearly side of an owner-operator's books: insights, days away from home and tax
 * packages. Insights and away days are worked out per request for the year in the query, or the
 * present one. Away days are written straight into the signed-in person's books, where the reads
 * find them. An ordered package needs no background job: its status follows from the time of the
 * order whenever it is read.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { thisYear } from '@/demo/dates';
import { taxPackageFixture } from '@/demo/fixtures/books';
import type { Person } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { garageOf } from '../equipment/garage';
import { day, flag, optional, readFields, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { page } from '../http/page';
import { invalid } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { sendSample } from '../http/sampleAnswer';
import { presentYear } from '../http/today';
import { awayDaysIn, insightsOf } from './insights';
import { booksOf, spentBy } from './ownBooks';

const AWAY_DAYS = '/api/v1/personal/away-days';
const PACKAGES = '/api/v1/personal/tax-packages';
const BUILDING_MS = 2000;

/**
 * `orderedAt` is in milliseconds since the epoch. The sample order has 0, which makes it finished
 * from the start.
 */
type Order = { ulid: string; year: number; orderedAt: number };

const ordersOf = keptForEach(({ ownsEquipment }: Person): Order[] =>
  ownsEquipment ? [{ ulid: taxPackageFixture.ulid, year: thisYear - 2, orderedAt: 0 }] : [],
);

/**
 * An order read 1500 ms after it was placed is still 'processing'; from 2000 ms on it shows the
 * fixture's finished package. `order` is spread last, so its own ulid and year replace those of
 * the fixture.
 */
const packageOf = ({ orderedAt, ...order }: Order) =>
  Date.now() - orderedAt < BUILDING_MS ? { ...order, status: 'processing' } : { ...taxPackageFixture, ...order };

const yearOf = ({ query }: FastifyRequest) => readFields(query, { year: optional(whole()) }).year ?? presentYear();

/**
 * A missing field, a value that is no list and an empty list get the same refusal, under the
 * field's own name.
 */
function listIn(body: unknown, name: string): unknown[] {
  const list = isRecord(body) ? body[name] : null;
  if (!Array.isArray(list) || list.length === 0) throw invalid({ [name]: [`The ${name} field is required.`] });
  return list;
}

/** An owner-operator's year: its figures, the days away from home, and the package for the accountant. */
export function yearRoutes(app: FastifyInstance, { state }: RouteContext) {
  const booksFor = (request: FastifyRequest) => booksOf(state, signedIn(state, request));
  const ordersFor = (request: FastifyRequest) => ordersOf(state, signedIn(state, request));

  app.get('/api/v1/personal/insights', async (request) => {
    const person = signedIn(state, request);
    const { truck, trailer } = garageOf(state, person);
    return insightsOf(booksFor(request), spentBy(state, person), [...truck, ...trailer], yearOf(request));
  });

  app.get(AWAY_DAYS, async (request) => awayDaysIn(booksFor(request), yearOf(request)));

  app.post(AWAY_DAYS, async (request, reply) => {
    const { awayDays } = booksFor(request);
    // All entries are read before the first is stored, so one bad date leaves the away days as
    // they were. If a date is listed twice, the later `full_day` holds.
    const days = listIn(request.body, 'days').map((entry) => readFields(entry, { date: day, full_day: flag }));
    for (const { date, full_day } of days) awayDays.set(date, full_day);
    return reply.code(204).send();
  });

  app.delete(AWAY_DAYS, async (request, reply) => {
    const { awayDays } = booksFor(request);
    // The list holds bare dates. Each is wrapped in an object because `readFields` checks named
    // fields.
    const days = listIn(request.body, 'dates').map((date) => readFields({ date }, { date: day }));
    for (const { date } of days) awayDays.delete(date);
    return reply.code(204).send();
  });

  app.get(PACKAGES, async (request, reply) =>
    sendSample(request, reply, page(ordersFor(request).map(packageOf), request.query)),
  );

  app.post(PACKAGES, async (request, reply) => {
    const orders = ordersFor(request);
    const { year } = readFields(request.body, { year: whole({ min: 2000 }) });
    // The present year may be ordered, although it is not over; only later ones are refused.
    if (year > presentYear()) throw invalid({ year: ['That year has not begun yet.'] });
    const ulid = randomUUID();
    orders.unshift({ ulid, year, orderedAt: Date.now() });
    // The answer to the order says 'pending'. Reads work out the status anew and say 'processing'
    // until the building time has passed.
    return reply.code(201).send({ ulid, year, status: 'pending' });
  });

  app.get<OfOne>(`${PACKAGES}/:ulid`, async (request, reply) =>
    sendSample(request, reply, packageOf(found(ordersFor(request), request.params.ulid))),
  );
}
