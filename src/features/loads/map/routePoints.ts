import { townOf } from '../places';
import type { LoadStop } from '../records';

/** One stop on the map, in degrees. */
export type RoutePoint = { lat: number; lng: number; label: string; sub: string | null };

/** The stops whose position is known, in their order. */
export const routePoints = (stops: readonly LoadStop[]): RoutePoint[] =>
  stops.flatMap((stop) => {
    const { latitude: lat, longitude: lng, location_name } = stop;
    if (!isDegrees(lat) || !isDegrees(lng)) return [];
    return { lat, lng, label: location_name ?? '', sub: townOf(stop) || null };
  });

const isDegrees = (value: unknown): value is number => Number.isFinite(value);
