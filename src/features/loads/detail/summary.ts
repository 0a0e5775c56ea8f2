import { directionsLink } from '@/core/links/mapLinks';
import type { Broker } from '@/features/community/reviews/records';
import { fallbackBroker } from '@/features/community/reviews/rules';
import { dotted, formatDate, joined } from '@/kit';
import { inDrivingOrder, loadRoute, townOf } from '../places';
import type { Load } from '../records';

/** The way of a load, or of the trip that it belongs to. */
export function routeText({ trip, stops }: Load): string | null {
  if (!trip) return loadRoute(stops);
  return trip.stops.flatMap(({ location_name }) => location_name || []).join(' → ') || null;
}

/** "May 3, 2026 – May 5, 2026"; one date when the load is picked up and delivered on the same day. */
export function dateRange({ stops }: Load, language: string): string | null {
  const inOrder = inDrivingOrder(stops);
  const [first, last] = [inOrder[0]?.scheduled_at, inOrder.at(-1)?.scheduled_at];
  if (!first) return null;
  const isOneDay = !last || last.slice(0, 10) === first.slice(0, 10);
  return (isOneDay ? [first] : [first, last]).map((date) => formatDate(date, language)).join(' – ');
}

export const unitText = ({ unit }: Load): string | null =>
  dotted(unit?.truck_unit_number, unit?.trailer_unit_number) || null;

/** A load without a broker's record may still name one; nothing else is known of it then. */
export function brokerOf({ broker, broker_or_carrier }: Load): Broker | null {
  const company = broker_or_carrier?.trim();
  return broker ?? (company ? fallbackBroker(company) : null);
}

/** The directions to where the truck goes next. */
export function wayToNextStop({ stops }: Load): string | null {
  const inOrder = inDrivingOrder(stops);
  const next = inOrder.find((stop) => !stop.departed_at) ?? inOrder.at(-1);
  if (!next) return null;
  const { latitude, longitude, location_name } = next;
  if (latitude != null && longitude != null) return directionsLink({ lat: latitude, lng: longitude });
  return directionsLink(joined([location_name, townOf(next)], ', '));
}
