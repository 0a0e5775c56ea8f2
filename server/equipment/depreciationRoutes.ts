/*
 * Keeps the depreciation profiles of a person's units and turns each into ordinary cost rows in
 * the same garage, so the cost summary counts them without knowing about profiles. Creating or
 * changing a profile books its rows anew, and deleting it removes them. The rows are tied to their
 * profile by their ulids, which begin with the profile's own.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, flag, oneOf, readFields, whole } from '../http/fields';
import { invalid } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { type Garage, garageOf, namedUnit } from './garage';

function readProfile(garage: Garage, body: unknown) {
  // At least 1, because the months and the miles later divide the loss of value.
  const count = whole({ min: 1 });
  // Looks at the method before it has been checked, since it decides which numbers must be given.
  // With `hybrid` the months and the reserve are required and the lifetime miles may stay empty.
  // An unknown method requires none of them, but is then refused itself.
  const neededBy = (...methods: unknown[]) =>
    isRecord(body) && methods.includes(body.method) ? count : clearable(count);
  const profile = readFields(body, {
    method: oneOf('straight_line', 'per_mile', 'hybrid', 'manual_reserve'),
    purchase_price_cents: whole(),
    residual_value_cents: whole(),
    useful_life_months: neededBy('straight_line', 'hybrid'),
    lifetime_miles: neededBy('per_mile'),
    reserve_cpm_cents: neededBy('hybrid', 'manual_reserve'),
    include_in_economic: flag,
  });
  // Keeps the loss from being negative. Equal values are allowed and simply leave nothing to
  // spread.
  if (profile.residual_value_cents > profile.purchase_price_cents) {
    throw invalid({ residual_value_cents: ['The residual value must not be more than the purchase price.'] });
  }
  return { ...profile, equipable: namedUnit(garage, body) };
}

/**
 * The dash ends the profile's ulid, so the rows of another one that merely begins alike are not
 * caught.
 */
const withoutCostsOf = ({ costs }: Garage, profile: string) =>
  costs.filter(({ ulid }) => !ulid.startsWith(`${profile}-`));

/** A profile reaches the unit's figures as cost rows: one by the month, one by the mile, or both. */
function bookCosts(garage: Garage, profile: ReturnType<typeof readProfile> & { ulid: string }) {
  const { ulid, method, equipable, useful_life_months: months, lifetime_miles: miles } = profile;
  const loss = profile.purchase_price_cents - profile.residual_value_cents;
  // A loss of 600,000 over 60 months makes 10,000 a month. For methods that do not charge by time
  // the amount is 0, which drops the row below.
  const aMonth = months && (method === 'straight_line' || method === 'hybrid') ? loss / months : 0;
  const reserve = method === 'straight_line' ? 0 : (profile.reserve_cpm_cents ?? 0);
  // With `per_mile` a loss of 600,000 over 100,000 miles makes 6 a mile; `hybrid` and
  // `manual_reserve` take the rate that was entered.
  const aMile = miles && method === 'per_mile' ? loss / miles : reserve;
  // A profile left out of the economic figures still gets its rows, but inactive ones, which the
  // sums pass over.
  const row = { category: 'depreciation', label: 'Depreciation', active: profile.include_in_economic, equipable };
  // The frequency of the row by the mile has no effect on the sums, where only fixed amounts are
  // spread over the year.
  const rows = [
    { ...row, ulid: `${ulid}-time`, measure: 'fixed_cents', frequency: 'monthly', amount: Math.round(aMonth) },
    { ...row, ulid: `${ulid}-miles`, measure: 'per_mile_cents', frequency: 'weekly', amount: Math.round(aMile) },
  ];
  // Earlier rows go first, so booking again replaces them and does not double them. After a change
  // from `hybrid` to `per_mile` the monthly row is gone, as its amount is now 0.
  garage.costs = [...withoutCostsOf(garage, ulid), ...rows.filter(({ amount }) => amount > 0)];
}

/** How a unit's loss of value is charged. */
export function depreciationRoutes(app: FastifyInstance, { state }: RouteContext) {
  const path = '/api/v1/personal/depreciation';
  const garageFor = (request: FastifyRequest) => garageOf(state, signedIn(state, request));

  app.get(path, async (request) => {
    const garage = garageFor(request);
    const { ulid } = namedUnit(garage, request.query);
    return { data: garage.depreciation.filter(({ equipable }) => equipable.ulid === ulid) };
  });

  app.post(path, async (request, reply) => {
    const garage = garageFor(request);
    const profile = { ulid: randomUUID(), ...readProfile(garage, request.body) };
    garage.depreciation.push(profile);
    bookCosts(garage, profile);
    return reply.code(201).send({ data: profile });
  });

  app.put<OfOne>(`${path}/:ulid`, async (request) => {
    const garage = garageFor(request);
    // A body that is refused throws before anything is assigned. The profile keeps its ulid, by
    // which `bookCosts` finds the rows to replace.
    const profile = Object.assign(found(garage.depreciation, request.params.ulid), readProfile(garage, request.body));
    bookCosts(garage, profile);
    return { data: profile };
  });

  app.delete<OfOne>(`${path}/:ulid`, async (request, reply) => {
    const garage = garageFor(request);
    const gone = found(garage.depreciation, request.params.ulid);
    garage.depreciation = garage.depreciation.filter((profile) => profile !== gone);
    // The rows have to go with the profile, or the unit would go on being charged for it.
    garage.costs = withoutCostsOf(garage, gone.ulid);
    return reply.code(204).send();
  });
}
