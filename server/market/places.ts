/*
 * Knows a short list of cities with their coordinates and answers three questions from it: which
 * state and country a city belongs to, how far a place is from a point, and which regions exist.
 * Distances work for unlisted towns as well, because pointOf falls back to a city of the same
 * state. The state codes come from the vehicle catalog, and only their names are kept here.
 */
import { COUNTRIES, subdivisionsForCountry } from '@/core/catalog/vehicleCatalog';

/**
 * The city may be any text, unlike City, which admits listed names only.
 */
export type Place = { city: string; state: string; country: string };
type Point = { lat: number; lng: number };

/**
 * State code, latitude, longitude. The order matters: the first city of a state stands for its
 * unlisted towns, as Dallas does for TX, and the samples pick their cities by position.
 */
const CITIES = {
  Dallas: ['TX', 32.78, -96.8],
  Chicago: ['IL', 41.88, -87.63],
  Atlanta: ['GA', 33.75, -84.39],
  'Fort Worth': ['TX', 32.76, -97.33],
  Indianapolis: ['IN', 39.77, -86.16],
  Memphis: ['TN', 35.15, -90.05],
  Houston: ['TX', 29.76, -95.37],
  Joliet: ['IL', 41.53, -88.08],
  Columbus: ['OH', 39.96, -83],
  Fontana: ['CA', 34.09, -117.44],
  Phoenix: ['AZ', 33.45, -112.07],
  Denver: ['CO', 39.74, -104.99],
  Tampa: ['FL', 27.95, -82.46],
  Gary: ['IN', 41.59, -87.35],
  'Kansas City': ['MO', 39.1, -94.58],
  'Oklahoma City': ['OK', 35.47, -97.52],
  Harrisburg: ['PA', 40.27, -76.88],
  Laredo: ['TX', 27.53, -99.48],
  Portland: ['OR', 45.52, -122.68],
  Charlotte: ['NC', 35.23, -80.84],
  'Salt Lake City': ['UT', 40.76, -111.89],
  Mississauga: ['ON', 43.59, -79.64],
  Monterrey: ['NLE', 25.69, -100.32],
} as const;

export type City = keyof typeof CITIES;
export const CITY_NAMES = Object.keys(CITIES) as City[];

export const hasState = (country: string, state: string) =>
  subdivisionsForCountry(country).some(({ value }) => value === state);

/**
 * The first country that has the code wins; an unknown code gives undefined.
 */
export const countryOf = (state: string) => COUNTRIES.find((country) => hasState(country, state));

export function placeOf(city: City): Place {
  const [state] = CITIES[city];
  return { city, state, country: countryOf(state) ?? 'US' };
}

/** There is no map here: a town that the list lacks lies at the first listed city of its state. */
function pointOf({ city, state }: Place): Point | undefined {
  // Only the state's code is compared, in its exact case; the country plays no part.
  const inState = CITY_NAMES.filter((name) => CITIES[name][0] === state);
  // The city's case is ignored. Austin in TX isn't listed and so lies at Dallas; a state without a
  // listed city gives undefined.
  const name = inState.find((known) => known.toLowerCase() === city.toLowerCase()) ?? inState[0];
  return name && { lat: CITIES[name][1], lng: CITIES[name][2] };
}

const EARTH_RADIUS_MILES = 3959;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** As the crow flies; infinite for a place that can't be found. */
export function milesBetween(from: Point, place: Place): number {
  const to = pointOf(place);
  // Infinity lies beyond any finite radius and sorts last among distances.
  if (!to) return Number.POSITIVE_INFINITY;
  // The haversine formula, with the angles turned from degrees to radians. Dallas to Fort Worth,
  // 0.02 degrees of latitude and 0.53 of longitude apart, comes to about 31 miles.
  const half = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const chord =
    half(to.lat - from.lat) + Math.cos(radians(from.lat)) * Math.cos(radians(to.lat)) * half(to.lng - from.lng);
  return 2 * EARTH_RADIUS_MILES * Math.asin(Math.sqrt(chord));
}

/** Each country, and then its states in the order in which `subdivisionsForCountry` gives their codes. */
const NAMES = {
  US: 'United States|Alabama|Alaska|Arizona|Arkansas|California|Colorado|Connecticut|Delaware|Florida|Georgia|Hawaii|Idaho|Illinois|Indiana|Iowa|Kansas|Kentucky|Louisiana|Maine|Maryland|Massachusetts|Michigan|Minnesota|Mississippi|Missouri|Montana|Nebraska|Nevada|New Hampshire|New Jersey|New Mexico|New York|North Carolina|North Dakota|Ohio|Oklahoma|Oregon|Pennsylvania|Rhode Island|South Carolina|South Dakota|Tennessee|Texas|Utah|Vermont|Virginia|Washington|West Virginia|Wisconsin|Wyoming|District of Columbia',
  CA: 'Canada|Alberta|British Columbia|Manitoba|New Brunswick|Newfoundland and Labrador|Nova Scotia|Northwest Territories|Nunavut|Ontario|Prince Edward Island|Quebec|Saskatchewan|Yukon',
  MX: 'Mexico|Aguascalientes|Baja California|Baja California Sur|Campeche|Chiapas|Chihuahua|Ciudad de México|Coahuila|Colima|Durango|Guanajuato|Guerrero|Hidalgo|Jalisco|Estado de México|Michoacán|Morelos|Nayarit|Nuevo León|Oaxaca|Puebla|Querétaro|Quintana Roo|San Luis Potosí|Sinaloa|Sonora|Tabasco|Tamaulipas|Tlaxcala|Veracruz|Yucatán|Zacatecas',
};

/**
 * Built once, when the module loads.
 */
export const REGIONS = COUNTRIES.map((country) => {
  const [name, ...names] = NAMES[country].split('|');
  // Names and codes are matched by position alone. A code added or moved in the catalog needs the
  // same change in NAMES, or the names after it shift to the wrong codes.
  const subdivisions = subdivisionsForCountry(country).map(({ value }, index) => ({ code: value, name: names[index] }));
  return { country, name, subdivisions };
});
