/*
 * Checks how attribute keys find their section and how a listing becomes labelled rows, with
 * English texts. One listing is used for the sections and then for the key specs drawn from them.
 */
import { t } from '@/i18n/i18n';
import type { ListingDetail } from '../records';
import { attributeSection } from './attributeSections';
import { keySpecs, specSections } from './specs';

// "Transmission" shows that capitals do not matter. "rear_axle_ratio" fits both the powertrain and
// the chassis, and the earlier one wins.
test.each([
  ['fuel_type', 'engine'],
  ['Transmission', 'powertrain'],
  ['rear_axle_ratio', 'powertrain'],
  ['gvwr_lbs', 'chassis'],
  ['sleeper', 'interior'],
  ['length_ft', 'general'],
])('%s belongs to %s', (key, section) => expect(attributeSection(key)).toBe(section));

test('what is stated is sorted into sections, and the first six key specs follow them', () => {
  // Mixes values that count with values that do not: 0 and false must give rows, while null and an
  // empty string must give none. The attribute without a key is sorted by its label, "Axles".
  const listing: ListingDetail = {
    ulid: 'T',
    kind: 'equipment_sale',
    year: 2019,
    make: 'Mack',
    model: 'MD',
    body_type: 'box',
    mileage: 0,
    condition: 'used',
    had_accident: false,
    sold_by_owner: null,
    attributes: [
      { key: 'transmission', label: 'Gears', value: 'amt' },
      { key: 'engine', value: 'MP8' },
      { key: 'apu', label: 'APU', value: false },
      { label: 'Axles', value: 0 },
      { key: 'fuel_type', value: '' },
      { key: 'seats', value: null },
    ],
  };
  const sections = specSections(listing, t, 'en');
  expect(
    sections.map(({ label, rows }) => `${label}: ${rows.map((row) => `${row.label} ${row.value}`).join(', ')}`),
  ).toEqual([
    'General: Year 2019, Make Mack, Model MD, Body type Box, Mileage 0 mi, Condition Used',
    'Engine: engine MP8',
    'Powertrain: Gears AMT',
    'Chassis: Axles 0',
    'Interior & cab: APU No',
    'Additional: Accident No',
  ]);
  expect(
    specSections({ ...listing, kind: 'service' }, t, 'en').flatMap(({ rows }) => rows.map(({ key }) => key)),
  ).toEqual(expect.not.arrayContaining(['year', 'make', 'mileage', 'condition', 'had_accident']));
  // General gives five of the six, as model is no key spec. Engine comes next and fills the last
  // place, so transmission is left out.
  expect(keySpecs(sections).map(({ key }) => key)).toEqual([
    'year',
    'make',
    'body_type',
    'mileage',
    'condition',
    'engine',
  ]);
});
