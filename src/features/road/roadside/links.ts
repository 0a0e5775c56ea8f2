import { pinLink, searchLink } from '@/core/links/mapLinks';

type Coordinate = number | null | undefined;

/** A search on the map, around the position where it is known. */
export const mapsSearchUrl = (query: string, lat: Coordinate, lng: Coordinate): string =>
  searchLink(query, typeof lat === 'number' && typeof lng === 'number' ? { lat, lng } : null);

export const mapsPinUrl = (lat: number, lng: number): string => pinLink({ lat, lng });

export const smsUrl = (phone: string, body: string, platform: 'android' | 'ios'): string =>
  `sms:${phone.replace(/[^\d+]/g, '')}${platform === 'ios' ? '&' : '?'}body=${encodeURIComponent(body)}`;
