/*
 * Turns fixed lists of makes, models, years and subdivisions into options whose value and label
 * are the same text. Models and body types are looked up with an own-property check, so that an
 * inherited name such as "toString" finds nothing. Make and model lists then pass through
 * `withCurrent`, which returns the shared list itself when there is nothing to add, so callers
 * must not change what they get.
 */
import type { ChoiceOption } from '@/kit';

/** What forms offer that ask for a vehicle or a place in North America. */

const optionsOf = (texts: readonly string[]): ChoiceOption[] => texts.map((text) => ({ value: text, label: text }));

export const US_STATES = optionsOf(
  (
    'AL AK AZ AR CA CO CT DE FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK OR ' +
    'PA RI SC SD TN TX UT VT VA WA WV WI WY DC'
  ).split(' '),
);

export const CA_PROVINCES = optionsOf('AB BC MB NB NL NS NT NU ON PE QC SK YT'.split(' '));

export const MX_STATES = optionsOf(
  (
    'AGU BCN BCS CAM CHP CHH CMX COA COL DUR GUA GRO HID JAL MEX MIC MOR NAY NLE OAX PUE QUE ROO SLP SIN SON TAB TAM ' +
    'TLA VER YUC ZAC'
  ).split(' '),
);

export const COUNTRIES = ['US', 'CA', 'MX'] as const;

/**
 * Each value is also a key of `MODELS_BY_MAKE`, letter for letter; a make renamed in only one of
 * them loses its models.
 */
export const TRUCK_MAKES = optionsOf([
  'Freightliner',
  'Peterbilt',
  'Kenworth',
  'Volvo',
  'International',
  'Mack',
  'Western Star',
]);

export const TRAILER_MAKES = optionsOf([
  'Great Dane',
  'Utility',
  'Wabash',
  'Hyundai',
  'Vanguard',
  'Stoughton',
  'Wilson',
  'MAC',
]);

/** Of trucks only. */
export const MODELS_BY_MAKE: Readonly<Record<string, readonly ChoiceOption[]>> = {
  Freightliner: optionsOf(['Cascadia', 'Columbia', 'Coronado', 'M2', 'Century']),
  Peterbilt: optionsOf(['579', '389', '567', '520', '337']),
  Kenworth: optionsOf(['T680', 'T880', 'W900', 'T800', 'T370']),
  Volvo: optionsOf(['VNL', 'VNR', 'VHD', 'VNX']),
  International: optionsOf(['LT', 'ProStar', 'LoneStar', 'HV', 'MV']),
  Mack: optionsOf(['Anthem', 'Pinnacle', 'Granite', 'MD']),
  'Western Star': optionsOf(['5700XE', '49X', '4900', '47X']),
};

export const COLORS = [
  'white',
  'black',
  'gray',
  'silver',
  'red',
  'blue',
  'green',
  'yellow',
  'orange',
  'brown',
  'other',
] as const;

const BODY_TYPES: Readonly<Record<string, readonly string[]>> = {
  trucks: ['sleeper', 'day_cab', 'dump', 'box', 'tow', 'cab_chassis', 'service_utility', 'flatbed', 'van', 'other'],
  trailers: [
    'dry_van',
    'reefer',
    'flatbed_semi',
    'lowboy',
    'drop_deck',
    'tank',
    'hopper_grain',
    'tag_trailer',
    'dump_semi',
    'other',
  ],
};

/** The body types of a marketplace category; none for a category that has none. */
export const bodyTypesForCategory = (slug: string): readonly string[] =>
  (Object.hasOwn(BODY_TYPES, slug) && BODY_TYPES[slug]) || [];

const OLDEST_YEAR = 1995;

/** Next year's models first. */
export function yearOptions(currentYear: number): ChoiceOption[] {
  const newest = currentYear + 1;
  // Both ends count, hence the + 1: 2026 gives 2027 - 1995 + 1 = 33. A current year of 1993 or
  // earlier leaves an empty list.
  const count = Math.max(0, newest - OLDEST_YEAR + 1);
  return optionsOf(Array.from({ length: count }, (_, index) => String(newest - index)));
}

/** A stored value that the list lacks comes first, so that it can stay chosen. */
const withCurrent = (options: readonly ChoiceOption[], current: string | null | undefined) =>
  !current || options.some(({ value }) => value === current) ? options : [...optionsOf([current]), ...options];

/**
 * The comparison is exact: a stored "volvo" isn't "Volvo" and is put in front as an option of its
 * own. An empty or missing value adds nothing.
 */
export const makeOptions = (forTrucks: boolean, current?: string | null): readonly ChoiceOption[] =>
  withCurrent(forTrucks ? TRUCK_MAKES : TRAILER_MAKES, current);

/** Null for a make whose models are not known: the form then takes any text. */
export function modelOptions(make: string, current?: string | null): readonly ChoiceOption[] | null {
  // A make without an entry gives `false` here and null below. A known make gives a list even for
  // an unlisted model: "R" for Mack makes five options.
  const models = Object.hasOwn(MODELS_BY_MAKE, make) && MODELS_BY_MAKE[make];
  return models ? withCurrent(models, current) : null;
}

export const countryDefaultMileageUnit = (country?: string | null): 'mi' | 'km' => (country === 'US' ? 'mi' : 'km');

export function subdivisionsForCountry(country?: string | null): readonly ChoiceOption[] {
  if (country === 'CA') return CA_PROVINCES;
  // Other countries, and a missing one, fall back to the US states, while
  // `countryDefaultMileageUnit` gives kilometres for the same input.
  return country === 'MX' ? MX_STATES : US_STATES;
}
