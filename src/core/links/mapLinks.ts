import { settings } from '@/platform/settings';

/** In degrees, south and west negative. */
type Position = { lat: number; lng: number };

const { mapsUrl, mapsShortUrl } = settings;

/** With this many decimals, also where they are zeros. */
const withZeros = ({ lat, lng }: Position, decimals: number) => `${lat.toFixed(decimals)},${lng.toFixed(decimals)}`;
/** Without zeros at the end. With more than six decimals a number near zero would be written with an exponent. */
const withoutZeros = ({ lat, lng }: Position) => `${Number(lat.toFixed(6))},${Number(lng.toFixed(6))}`;

/** The way to a place that is known by its position, or else by its name. */
export const directionsLink = (to: Position | string): string =>
  `${mapsUrl}/maps/dir/?api=1&destination=${typeof to === 'string' ? encodeURIComponent(to) : withoutZeros(to)}`;

/** What the query finds, near the position where there is one. */
export const searchLink = (query: string, near?: Position | null): string =>
  `${mapsUrl}/maps/search/${encodeURIComponent(query)}${near ? `/@${withZeros(near, 5)},12z` : ''}`;

export const addressLink = (address: string): string =>
  `${mapsUrl}/maps/search/?api=1&query=${encodeURIComponent(address)}`;

/** Short enough for a text message. */
export const pinLink = (at: Position): string => `${mapsShortUrl}/?q=${withZeros(at, 6)}`;
