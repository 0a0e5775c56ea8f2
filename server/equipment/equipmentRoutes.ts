/*
 * Registers the same set of endpoints twice, once for trucks and once for trailers, with the kind
 * choosing the path, the field rules and the list in the garage. A handler finds the signed-in
 * person's garage, looks up the unit there and changes that stored object in place. This relies on
 * garageOf returning the same object on repeated calls for one person. Fields are read before
 * anything is written, so a refused body leaves the garage as it was. Stored photos are kept out
 * of the unit data and sent by their own route.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { fuelLogsOf } from '../books/ownBooks';
import { clearable, day, oneOf, optional, readFields, text, whole } from '../http/fields';
import { page } from '../http/page';
import { fileOf, sendFile } from '../http/received';
import { notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { type Cost, findUnit, garageOf, type Unit, type UnitType } from './garage';

const number = clearable(whole());
const date = clearable(day);
const words = clearable(text());

const SHARED = {
  unit_number: text({ max: 50 }),
  year: clearable(whole({ min: 1900 })),
  make: words,
  model: words,
  // The letters I, O and Q would be taken for digits, so no vehicle has them.
  vin: clearable(text({ max: 17, pattern: /^[A-HJ-NPR-Z\d]+$/i })),
  plate: clearable(text({ max: 20 })),
  plate_state: clearable(text({ pattern: /^[A-Z]{2}$/ })),
  purchase_price_cents: number,
  purchase_date: date,
  loan_balance_cents: number,
  loan_monthly_payment_cents: number,
  loan_apr_bps: number,
  loan_payoff_on: date,
  lienholder: words,
};

const FIELDS = {
  truck: {
    ...SHARED,
    ownership: optional(oneOf('owned', 'loan', 'lease', 'rent')),
    odometer: number,
    fuel_loaded_per_mile_cents: number,
    fuel_empty_per_mile_cents: number,
    maintenance_per_mile_cents: number,
  },
  trailer: { ...SHARED, trailer_type: optional(oneOf('dry_van', 'reefer', 'flatbed', 'stepdeck', 'other')) },
};

/**
 * What a new unit starts with where null would not do. A value in the request replaces it, because
 * it is spread in before the request's fields.
 */
const FRESH = {
  truck: { ownership: 'owned', leased_to: null },
  trailer: { trailer_type: 'dry_van' },
};

const readUnit = (type: UnitType, body: unknown) =>
  type === 'truck' ? readFields(body, FIELDS.truck) : readFields(body, FIELDS.trailer);

/**
 * Drops the stored file, so that clients learn from has_photo whether there is one to fetch.
 */
const shown = ({ photo: _, ...unit }: Unit) => unit;

/** An owner-operator's trucks and trailers. */
export function equipmentRoutes(app: FastifyInstance, { state }: RouteContext) {
  const garageFor = (request: FastifyRequest) => garageOf(state, signedIn(state, request));

  const addKind = (type: UnitType) => {
    const list = `/api/v1/personal/${type}s`;
    const unitOf = (request: FastifyRequest<OfOne>) => findUnit(garageFor(request), type, request.params.ulid);

    app.get(list, async (request) => {
      // Just the exact text "1" asks for archived units. A missing parameter or any other value
      // lists those still in use.
      const archived = isRecord(request.query) && request.query.archived === '1';
      const units = garageFor(request)[type].filter((unit) => unit.is_archived === archived);
      return page(units.map(shown), request.query);
    });

    app.post(list, async (request, reply) => {
      const garage = garageFor(request);
      // Later spreads win: null for each field of the kind, then the defaults, then what was sent.
      // The id, status and flags come last, so a body cannot set them.
      const blank = Object.fromEntries(Object.keys(FIELDS[type]).map((field) => [field, null]));
      const unit = {
        ...blank,
        ...FRESH[type],
        ...readUnit(type, request.body),
        ulid: randomUUID(),
        status: 'active',
        has_photo: false,
        is_archived: false,
      };
      garage[type].push(unit);
      // The fuel that was entered before can only have been for this first truck.
      if (type === 'truck' && garage.truck.length === 1) {
        // A fill-up that already names a truck keeps it. The count above includes archived trucks,
        // so adding a second truck after archiving the first assigns nothing.
        for (const fillUp of fuelLogsOf(state, signedIn(state, request))) fillUp.truck ??= unit.ulid;
      }
      return reply.code(201).send({ data: unit });
    });

    app.get<OfOne>(`${list}/:ulid`, async (request) => ({ data: shown(unitOf(request)) }));

    // The body is read before Object.assign runs, so a refused field changes nothing in the stored
    // unit.
    app.put<OfOne>(`${list}/:ulid`, async (request) => ({
      data: shown(Object.assign(unitOf(request), readUnit(type, request.body))),
    }));

    app.delete<OfOne>(`${list}/:ulid`, async (request, reply) => {
      const garage = garageFor(request);
      const gone = unitOf(request);
      garage[type] = garage[type].filter((unit) => unit !== gone);
      // A cost whose equipable is null belongs to no unit: its undefined ulid never equals the
      // deleted one, so it stays.
      const stays = ({ equipable }: Pick<Cost, 'equipable'>) => equipable?.ulid !== gone.ulid;
      garage.costs = garage.costs.filter(stays);
      garage.handovers = garage.handovers.filter(stays);
      garage.depreciation = garage.depreciation.filter(stays);
      return reply.code(204).send();
    });

    for (const [action, is_archived] of [['archive', true] as const, ['unarchive', false] as const]) {
      app.post<OfOne>(`${list}/:ulid/${action}`, async (request) => ({
        data: shown(Object.assign(unitOf(request), { is_archived })),
      }));
    }

    app.post<OfOne>(`${list}/:ulid/photo`, async (request) => {
      const unit = unitOf(request);
      // Both are set together, since has_photo is the one sign of a photo that shown lets through.
      // A second upload replaces the first.
      return { data: shown(Object.assign(unit, { photo: fileOf(request.form), has_photo: true })) };
    });

    app.get<OfOne>(`${list}/:ulid/photo`, async (request, reply) => {
      const { photo } = unitOf(request);
      if (!photo) throw notFound();
      return sendFile(reply, photo);
    });
  };

  addKind('truck');
  addKind('trailer');
}
