import { isRecord } from '@/core/api/json';
import type { MarketFeedFilters } from '../filters';

/** Where the marketplace searches. A radius is in miles, and a state is one of the US. */
export type MarketLocation =
  | { mode: 'nationwide' }
  | { mode: 'near'; lat: number; lng: number; label: string; radius: number }
  | { mode: 'state'; state: string; label: string };

export const NATIONWIDE: MarketLocation = { mode: 'nationwide' };

export const MARKET_RADII = [25, 50, 100, 250, 500];

/** The radius in force, or the one that a search around the user would start with. */
export const radiusOf = (location: MarketLocation): number => (location.mode === 'near' ? location.radius : 100);

/** What the phone or the server has kept; anything that names no place is the whole country. */
export function readLocation(kept: unknown): MarketLocation {
  if (!isRecord(kept)) return NATIONWIDE;
  const isNear = kept.mode === 'near' && typeof kept.lat === 'number' && typeof kept.lng === 'number';
  const isState = kept.mode === 'state' && typeof kept.state === 'string';
  return isNear || isState ? (kept as MarketLocation) : NATIONWIDE;
}

export function locationFilters(location: MarketLocation): MarketFeedFilters {
  if (location.mode === 'near') return { lat: location.lat, lng: location.lng, radius: location.radius };
  return location.mode === 'state' ? { country: 'US', state: location.state } : {};
}

/** The one rule for feeds and counts: the saved place holds unless the filter names another. */
export const withLocation = (filters: MarketFeedFilters, location: MarketLocation): MarketFeedFilters =>
  filters.country || filters.state || filters.city ? filters : { ...filters, ...locationFilters(location) };

export function locationLabel(location: MarketLocation, nationwide: string): string {
  if (location.mode === 'near') return `${location.label} · ${location.radius} mi`;
  return location.mode === 'state' ? location.label : nationwide;
}
