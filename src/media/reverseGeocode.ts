import { joined } from '@/kit';
import { describePlace } from '@/platform/device/position';
import { withTimeLimit } from '@/platform/timeLimit';

export type PlaceFields = {
  addressLine?: string;
  city?: string;
  county?: string;
  /** A state or province. */
  region?: string;
};

const ADDRESS_MS = 6_000;

/** The address of a point, or null when there is none to be had in time. Never fails. */
export async function reverseGeocode(lat: number, lng: number): Promise<PlaceFields | null> {
  const place = await withTimeLimit(describePlace(lat, lng), ADDRESS_MS);
  if (!place) return null;
  const addressLine = joined([place.streetNumber, place.street], ' ').trim() || place.name;
  const fields: PlaceFields = {
    ...(addressLine && { addressLine }),
    ...(place.city && { city: place.city }),
    ...(place.subregion && { county: place.subregion }),
    ...(place.region && { region: place.region }),
  };
  return Object.keys(fields).length > 0 ? fields : null;
}
