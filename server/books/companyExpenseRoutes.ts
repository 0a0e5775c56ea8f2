/*
 * Serves what a signed-in driver lists, chooses from and enters as expenses paid for a company.
 * Requests are first reduced to a driver id and a company ulid, which both select the visible rows
 * and mark the new ones. The listing is registered by `spendingRoutes` through the callbacks given
 * here; the options and the entry form have handlers of their own. New rows join the list behind
 * `allCompanyExpenses`, where `decideExpense` later changes their status in place.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { membershipFor, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { assignmentOf } from '../equipment/companyTruckRoutes';
import { fleetOf } from '../equipment/fleet';
import { oneOf, optional, readFields, text } from '../http/fields';
import { textsOf } from '../http/received';
import { loadsFor } from '../loads/loads';
import type { Load } from '../loads/records';
import { allCompanyExpenses } from './companyExpenses';
import type { CompanyExpense } from './records';
import { NO_DETAILS, receiptOf, requireLinked, SPENDING_FIELDS, sentOnly, spendingRoutes } from './spending';

const PATH = '/api/v1/driver/expenses';
const CATEGORIES = 'fuel tolls parking lumper detention_paid maintenance insurance permits other'.split(' ');

/**
 * Company and driver id are taken out of the answer, and the receipt is reduced to a yes or no.
 * The stored `load_number` goes out under the name `load`.
 */
const shown = ({ receipt, company, driverId, load_number, ...expense }: CompanyExpense) => ({
  ...expense,
  load: load_number,
  has_receipt: receipt !== null,
});

/**
 * First and last stop make the route; a load with a single stop therefore shows its city twice,
 * and one without stops gets an empty text.
 */
const optionOf = ({ ulid, load_number, stops, delivered_on }: Load) => ({
  ulid,
  load_number,
  route: [stops[0]?.city, stops.at(-1)?.city].filter(Boolean).join(' → '),
  date: delivered_on ?? null,
});

/** What a company driver has paid for the carrier. */
export function companyExpenseRoutes(app: FastifyInstance, { state }: RouteContext) {
  const senderOf = (request: FastifyRequest) => {
    const person = signedIn(state, request);
    return { driverId: person.id, company: membershipFor(person, request)?.company.ulid ?? null };
  };

  // The form's choices and the check of a posted truck both come from this list, so a unit that is
  // offered is also accepted.
  const trucksFor = (request: FastifyRequest) =>
    fleetOf(senderOf(request).company ?? '').map(({ ulid, unit_number }) => ({ ulid, unit_number }));

  spendingRoutes<CompanyExpense>(app, {
    path: PATH,
    rowsOf: (request) => {
      const { driverId, company } = senderOf(request);
      // Both must match: after a change of company the earlier expenses no longer show, and those
      // sent under no company show while there is none.
      return allCompanyExpenses(state).filter((row) => row.driverId === driverId && row.company === company);
    },
    shown,
    statusOf: ({ status }) => status,
    truckOf: (request) => assignmentOf(state, request)?.truck.ulid,
  });

  app.get(`${PATH}/options`, async (request) => ({
    loads: senderOf(request).company ? loadsFor(state, request).map(optionOf) : [],
    trucks: trucksFor(request),
  }));

  app.post(PATH, async (request, reply) => {
    const sender = senderOf(request);
    const { load, truck, currency, ...fields } = readFields(textsOf(request.form), {
      ...SPENDING_FIELDS,
      category: oneOf(...CATEGORIES),
      currency: optional(text({ min: 3, max: 3 })),
      load: optional(text()),
      extraction_ulid: optional(text()),
      deductible_from_driver: optional(oneOf('0', '1')),
    });
    // Later spreads win. The sender, ulid and status follow the form's fields, so a form cannot
    // set them. Load and truck arrive as references but are stored as their numbers.
    const expense: CompanyExpense = {
      ...NO_DETAILS,
      ...sentOnly(fields),
      ...sender,
      ulid: randomUUID(),
      status: 'pending',
      currency: currency ?? 'USD',
      reject_reason: null,
      load_number: requireLinked(loadsFor(state, request), 'load', load)?.load_number ?? null,
      truck: requireLinked(trucksFor(request), 'truck', truck)?.unit_number ?? null,
      receipt: receiptOf(request),
      created_at: new Date().toISOString(),
    };
    // By now reading and linking have succeeded; a throw above leaves the list untouched. Adding
    // in front keeps the latest entry first.
    allCompanyExpenses(state).unshift(expense);
    return reply.code(201).send({ data: shown(expense) });
  });
}
