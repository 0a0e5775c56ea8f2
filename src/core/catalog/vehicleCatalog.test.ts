/*
 * Checks the catalog's choice lists: where a stored value lands, how far the years reach, and what
 * unknown makes, countries and categories get. Lists are compared with the exported constants or
 * by size, so a new state or truck body type changes a count here.
 */
import {
  bodyTypesForCategory,
  CA_PROVINCES,
  countryDefaultMileageUnit,
  MX_STATES,
  makeOptions,
  modelOptions,
  subdivisionsForCountry,
  TRUCK_MAKES,
  US_STATES,
  yearOptions,
} from './vehicleCatalog';

const valuesOf = (options: readonly { value: string }[] | null) => options?.map(({ value }) => value);

test('a stored make or model that is not listed comes first', () => {
  expect(valuesOf(makeOptions(true, 'Studebaker'))).toEqual(['Studebaker', ...(valuesOf(TRUCK_MAKES) ?? [])]);
  expect(makeOptions(true, 'Volvo')).toEqual(TRUCK_MAKES);
  expect(valuesOf(modelOptions('Mack', 'R'))).toEqual(['R', 'Anthem', 'Pinnacle', 'Granite', 'MD']);
});

// Keys are matched exactly: lower case fails, a trailer make has no models, and "constructor" must
// not be found on the object's prototype.
test.each(['volvo', 'Great Dane', 'constructor', ''])('the models of "%s" are not known', (make) => {
  expect(modelOptions(make, 'X')).toBeNull();
});

test('years run from the next one down to 1995', () => {
  const years = valuesOf(yearOptions(2026));
  expect([years?.length, years?.[0], years?.at(-1)]).toEqual([33, '2027', '1995']);
  expect(yearOptions(1993)).toEqual([]);
});

test('each country has its subdivisions and its way to measure', () => {
  // The set drops duplicates, so a code entered twice shows as a smaller count.
  expect([US_STATES, CA_PROVINCES, MX_STATES].map((options) => new Set(valuesOf(options)).size)).toEqual([51, 13, 32]);
  expect(['CA', 'MX', 'BR', null].map(subdivisionsForCountry)).toEqual([CA_PROVINCES, MX_STATES, US_STATES, US_STATES]);
  expect(['US', 'CA', undefined].map(countryDefaultMileageUnit)).toEqual(['mi', 'km', 'km']);
  expect([bodyTypesForCategory('trucks').length, bodyTypesForCategory('toString')]).toEqual([10, []]);
});
