import { perMile, sumOf } from '../http/rows';
import type { LoadRecord, Stop } from './records';

type Ref = { load_ulid: string; load_number: string; stop_sequence: number; role: 'pickup' | 'delivery' };

/** The trip that a load is a leg of, as its legs stand now. */
export function tripOf({ trip }: Pick<LoadRecord, 'trip'>, loads: LoadRecord[]) {
  if (!trip) return null;
  const legs = loads.filter((load) => load.trip?.ulid === trip.ulid);
  const rate_cents = sumOf(legs, (leg) => leg.rate_cents);
  const total_miles = sumOf(legs, (leg) => Number(leg.total_miles ?? 0));
  return {
    ...trip,
    price_cents: rate_cents,
    rate_cents,
    total_miles,
    rpm_cents: perMile(rate_cents, total_miles),
    stops: joinStops(legs),
    loads: legs.map((leg) => ({
      ulid: leg.ulid,
      load_number: leg.load_number,
      status: leg.status,
      leg: leg.trip?.leg,
    })),
    documents: legs.flatMap(({ ulid, documents }) => documents.map((document) => ({ ...document, load_ulid: ulid }))),
  };
}

/** Where one leg ends and the next begins, the truck stops once: what holds for one of them holds for the stop. */
function joinStops(legs: LoadRecord[]): (Stop & { refs: Ref[] })[] {
  const stops: (Stop & { refs: Ref[] })[] = [];
  for (const { ulid, load_number, stops: own } of legs) {
    for (const stop of own) {
      const role = stop.type === 'pickup' ? 'pickup' : 'delivery';
      const ref: Ref = { load_ulid: ulid, load_number, stop_sequence: stop.sequence, role };
      const last = stops.at(-1);
      if (last && last.location_name === stop.location_name) {
        last.type = 'drop_hook';
        last.arrived_at ??= stop.arrived_at;
        last.departed_at ??= stop.departed_at;
        last.refs.push(ref);
      } else stops.push({ ...stop, sequence: stops.length + 1, refs: [ref] });
    }
  }
  return stops;
}
