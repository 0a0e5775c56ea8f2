/*
 * Keeps the recurring costs of a person's garage and sums them for each unit, for the business and
 * for the fleet. A cost is stored as it was entered; its weekly and monthly figures are derived
 * from a yearly amount at each request. The unit a cost is tied to decides which sum it enters,
 * and one without a unit belongs to the business. Rows booked for depreciation lie in the same
 * list and are summed alike.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, day, flag, oneOf, optional, readFields, text, whole } from '../http/fields';
import { invalid } from '../http/refusal';
import { found, type OfOne, sumOf } from '../http/rows';
import { type Cost, type Garage, garageOf, namedUnit } from './garage';

const TIMES_A_YEAR: Record<string, number> = { weekly: 52, monthly: 12, quarterly: 4, annual: 1 };

/** A yearly amount with two dates pays for the days between them, both included: many premiums are for half a year. */
function aYear({ amount, frequency, starts_on, ends_on }: Cost): number {
  // Costs other than yearly ones ignore their dates here. A weekly 1,000 makes 52,000 a year.
  if (frequency !== 'annual' || !starts_on || !ends_on) return amount * (TIMES_A_YEAR[frequency] ?? 0);
  // The added 1 counts the last day too, and keeps a cost that starts and ends on the same day
  // from dividing by zero. From 2026-01-01 to 2026-07-01 is 182 days, so 52,000 becomes about
  // 104,286 a year.
  return (amount * 365) / ((Date.parse(ends_on) - Date.parse(starts_on)) / 86_400_000 + 1);
}

/**
 * Rates by the mile, by the day or by the gross have no fixed weekly amount, so they show null and
 * not 0.
 */
const shown = (cost: Cost) => {
  const isFixed = cost.measure === 'fixed_cents';
  return {
    ...cost,
    weekly_cents: isFixed ? Math.round(aYear(cost) / 52) : null,
    monthly_cents: isFixed ? Math.round(aYear(cost) / 12) : null,
  };
};

/** Leaves out what is measured by the day: for each unit the app adds that by itself. */
function bucketOf(costs: Cost[]) {
  const sum = (measure: string, amountOf: (cost: Cost) => number) =>
    sumOf(
      costs.filter((cost) => cost.active && cost.measure === measure),
      amountOf,
    );
  // Stays unrounded until the whole sum is known, so that the rounding of single costs does not
  // add up.
  const fixed = sum('fixed_cents', aYear);
  return {
    fixed_weekly_cents: Math.round(fixed / 52),
    fixed_monthly_cents: Math.round(fixed / 12),
    per_mile_cents: sum('per_mile_cents', ({ amount }) => amount),
    gross_bps: sum('gross_bps', ({ amount }) => amount),
  };
}

/** An archived unit costs nothing. */
function summaryOf(garage: Garage) {
  // Called without a unit it finds the costs of the business: their `equipable` is null, so both
  // sides of the comparison are undefined.
  const costsOf = (unit?: string) => garage.costs.filter(({ equipable }) => equipable?.ulid === unit);
  const inUse = (['truck', 'trailer'] as const).flatMap((type) =>
    garage[type].filter((unit) => !unit.is_archived).map(({ ulid, unit_number }) => ({ type, ulid, unit_number })),
  );
  // The fleet is summed from the costs themselves and not from the rounded unit figures, so it may
  // differ from their total by a cent or so.
  return {
    units: inUse.map((unit) => ({ ...unit, ...bucketOf(costsOf(unit.ulid)) })),
    business: bucketOf(costsOf()),
    fleet: bucketOf([...costsOf(), ...inUse.flatMap(({ ulid }) => costsOf(ulid))]),
  };
}

function readCost(garage: Garage, body: unknown) {
  const { equipable_type, ...given } = readFields(body, {
    category: text(),
    label: clearable(text()),
    measure: oneOf('fixed_cents', 'gross_bps', 'per_mile_cents', 'per_calendar_day'),
    amount: whole(),
    frequency: oneOf('weekly', 'monthly', 'quarterly', 'annual'),
    active: flag,
    starts_on: clearable(day),
    ends_on: clearable(day),
    equipable_type: optional(oneOf('truck', 'trailer')),
  });
  // Both days are texts like 2026-01-01, which sort as text in the order of time. The same day
  // twice is allowed.
  if (given.starts_on && given.ends_on && given.ends_on < given.starts_on) {
    throw invalid({ ends_on: ['The last day must not be before the first.'] });
  }
  // The unit is looked up in the person's own garage, so a cost cannot be tied to someone else's
  // truck.
  return { ...given, equipable: equipable_type ? namedUnit(garage, body) : null };
}

/** The recurring costs of an owner-operator's units and business. */
export function costRoutes(app: FastifyInstance, { state }: RouteContext) {
  const path = '/api/v1/personal/costs';
  const garageFor = (request: FastifyRequest) => garageOf(state, signedIn(state, request));
  const find = ({ costs }: Garage, { params }: FastifyRequest<OfOne>) => found(costs, params.ulid);

  app.get(path, async (request) => ({ data: garageFor(request).costs.map(shown) }));
  app.get(`${path}/summary`, async (request) => summaryOf(garageFor(request)));

  app.post(path, async (request, reply) => {
    const garage = garageFor(request);
    const cost = { ulid: randomUUID(), ...readCost(garage, request.body) };
    garage.costs.push(cost);
    return reply.code(201).send({ data: shown(cost) });
  });

  app.put<OfOne>(`${path}/:ulid`, async (request) => {
    const garage = garageFor(request);
    // Finding the cost and reading the body both happen before `Object.assign` runs, so a refused
    // body leaves the stored cost as it was. The ulid stays, as the body's fields do not include
    // it.
    return { data: shown(Object.assign(find(garage, request), readCost(garage, request.body))) };
  });

  app.delete<OfOne>(`${path}/:ulid`, async (request, reply) => {
    const garage = garageFor(request);
    const gone = find(garage, request);
    garage.costs = garage.costs.filter((cost) => cost !== gone);
    return reply.code(204).send();
  });
}
