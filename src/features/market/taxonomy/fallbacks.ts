/*
 * Holds built-in lists of categories and regions in the same shape as the server's records, so
 * that callers can treat both alike. Two builders fill in what the equipment categories and the
 * service categories have in common, and the regions are derived from the vehicle catalog.
 * Everything is built once, when the module loads, and shared by its users, so the lists must not
 * be changed in place.
 */
import { bodyTypesForCategory, COUNTRIES, subdivisionsForCountry } from '@/core/catalog/vehicleCatalog';
import type { AttributeField, MarketCategory, MarketRegion } from './records';

/**
 * The list is flat: the parent's id is set, but the parent itself isn't in the list. The body
 * types are looked up by slug, so a changed slug can change them too.
 */
const equipment = (id: number, slug: string, name: string, fields: AttributeField[]): MarketCategory => ({
  id,
  parent_id: 1,
  slug,
  name,
  kind_scope: ['equipment_sale', 'equipment_rent', 'equipment_lease'],
  body_types: bodyTypesForCategory(slug),
  attribute_schema: fields,
});

/**
 * The single kind in `kind_scope` puts these under the services section and keeps them out of sale
 * and rent, which match on the equipment kinds.
 */
const service = (id: number, slug: string, name: string): MarketCategory => ({
  id,
  parent_id: 5,
  slug,
  name,
  kind_scope: ['service'],
  body_types: [],
  attribute_schema: [
    { key: 'coverage_states', label: 'Coverage states', type: 'string' },
    { key: 'years_in_business', label: 'Years in business', type: 'number' },
  ],
});

/** For before the server's first answer, and without signal. The ids are the server's. */
export const FALLBACK_CATEGORIES: MarketCategory[] = [
  equipment(2, 'trucks', 'Trucks', [
    { key: 'engine', label: 'Engine', type: 'string' },
    { key: 'transmission', label: 'Transmission', type: 'select', options: ['manual', 'automatic', 'amt'] },
    { key: 'sleeper', label: 'Sleeper', type: 'boolean' },
    { key: 'axles', label: 'Axles', type: 'number' },
  ]),
  equipment(3, 'trailers', 'Trailers', [
    { key: 'length_ft', label: 'Length (ft)', type: 'number' },
    { key: 'gvwr_lbs', label: 'GVWR (lbs)', type: 'number' },
  ]),
  equipment(4, 'parts', 'Parts', [
    { key: 'part_number', label: 'Part number', type: 'string' },
    { key: 'oem', label: 'OEM', type: 'boolean' },
  ]),
  service(6, 'dispatch', 'Dispatch'),
  service(7, 'factoring', 'Factoring'),
  service(8, 'insurance', 'Insurance'),
  service(9, 'eld', 'ELD'),
  service(10, 'repair', 'Repair'),
  service(11, 'cdl-school', 'CDL School'),
  service(12, 'permits', 'Permits'),
  service(13, 'accounting', 'Accounting'),
];

/**
 * A region is named by the same string that identifies its country, and each subdivision's `value`
 * becomes its `code`.
 */
export const FALLBACK_REGIONS: MarketRegion[] = COUNTRIES.map((country) => ({
  country,
  name: country,
  subdivisions: subdivisionsForCountry(country).map(({ value, label }) => ({ code: value, name: label })),
}));
