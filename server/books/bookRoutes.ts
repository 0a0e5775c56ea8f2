/*
 * Serves the loads and expenses that a person keeps in their own books. A handler goes from the
 * token to the person and from there to that person's books, so a row of somebody else's isn't
 * found. Creating an expense is handled here, because its categories and links belong to these
 * books; `spendingRoutes` is given callbacks for the rest of that path.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { garageOf, onlyTruck } from '../equipment/garage';
import { clearable, day, flag, number, oneOf, readFields, text, whole } from '../http/fields';
import { page } from '../http/page';
import { textsOf } from '../http/received';
import { found, latestFirst, type OfOne } from '../http/rows';
import { addOwnExpense, booksOf, routeOf } from './ownBooks';
import type { OwnExpense } from './records';
import { receiptOf, requireLinked, SPENDING_FIELDS, sentOnly, spendingRoutes } from './spending';

const LOADS = '/api/v1/personal/loads';
const EXPENSES = '/api/v1/personal/expenses';
/**
 * The text is split at each single space, so a doubled space would add an empty category.
 */
const CATEGORIES = [
  ...'fuel truck_payment trailer_payment maintenance repairs tires insurance permits_licenses ifta_tax'.split(' '),
  ...'factoring_fee dispatch_fee eld_software tolls lumper parking washout food phone other'.split(' '),
];

function readLoad(body: unknown) {
  // The mileages are checked as numbers but kept as text: 300 becomes '300' and 0 becomes '0'.
  // Only a missing or cleared one becomes null.
  const { total_miles, deadhead_miles, ...load } = readFields(body, {
    load_date: day,
    origin: clearable(text()),
    destination: clearable(text()),
    broker_or_carrier: clearable(text()),
    rate_cents: whole(),
    total_miles: clearable(number({ min: 0 })),
    deadhead_miles: clearable(number({ min: 0 })),
    status: oneOf('delivered', 'planned', 'cancelled'),
    notes: clearable(text({ max: 5000 })),
  });
  // The order matters: fields that were sent must come after the nulls to replace them.
  return {
    // What isn't sent is empty.
    ...{ origin: null, destination: null, broker_or_carrier: null, notes: null },
    ...sentOnly(load),
    total_miles: total_miles?.toString() ?? null,
    deadhead_miles: deadhead_miles?.toString() ?? null,
  };
}

/** The loads and expenses of an owner-operator's own books. */
export function bookRoutes(app: FastifyInstance, { state }: RouteContext) {
  const booksFor = (request: FastifyRequest) => booksOf(state, signedIn(state, request));

  // The receipt itself is left out of the answer, which only says whether there is one. The
  // request is needed to look up the load's label in the sender's own books.
  const shown = ({ receipt, ...expense }: OwnExpense, request: FastifyRequest) => {
    const load = booksFor(request).loads.find(({ ulid }) => ulid === expense.personal_load);
    return { ...expense, has_receipt: receipt !== null, personal_load_label: load ? routeOf(load) : null };
  };

  app.get(LOADS, async (request) =>
    page(
      latestFirst(booksFor(request).loads, (load) => load.load_date),
      request.query,
    ),
  );

  app.post(LOADS, async (request, reply) => {
    const { loads } = booksFor(request);
    const load = { ulid: randomUUID(), ...readLoad(request.body) };
    loads.unshift(load);
    return reply.code(201).send({ data: load });
  });

  spendingRoutes<OwnExpense>(app, {
    path: EXPENSES,
    rowsOf: (request) => booksFor(request).expenses,
    shown,
    // The status isn't stored but follows from `reimbursed_at`, so the two can't disagree.
    statusOf: ({ reimbursed_at }) => (reimbursed_at ? 'approved' : 'pending'),
    truckOf: (request) => onlyTruck(garageOf(state, signedIn(state, request)))?.ulid,
  });

  app.post(EXPENSES, async (request, reply) => {
    const person = signedIn(state, request);
    // An expense with a photo comes as a form, one without may come as JSON. Both pass the same
    // rules.
    const fields = readFields(request.form.length > 0 ? textsOf(request.form) : request.body, {
      ...SPENDING_FIELDS,
      category: oneOf(...CATEGORIES),
      personal_load: clearable(text()),
      trailer: clearable(text()),
    });
    const garage = garageOf(state, person);
    // All links are checked before anything is added, so a refused expense leaves the books as
    // they were. A trailer's id given as `truck` is refused too.
    requireLinked(booksOf(state, person).loads, 'personal_load', fields.personal_load);
    requireLinked(garage.truck, 'truck', fields.truck);
    requireLinked(garage.trailer, 'trailer', fields.trailer);
    const expense = addOwnExpense(state, person, { ...sentOnly(fields), receipt: receiptOf(request) });
    return reply.code(201).send({ data: shown(expense, request) });
  });

  app.post<OfOne>(`${EXPENSES}/:ulid/reimbursed`, async (request) => {
    const expense = found(booksFor(request).expenses, request.params.ulid);
    const { reimbursed } = readFields(request.body, { reimbursed: flag });
    // Sending true again moves the time to now; false clears it and makes the expense pending
    // again.
    expense.reimbursed_at = reimbursed ? new Date().toISOString() : null;
    return { data: shown(expense, request) };
  });
}
