/*
 * Turns the body of a create or replace request into checked listing fields. Single fields are
 * read first, and then come the rules that join several: the category must accept the kind, the
 * state must belong to the country, and the attributes must fit the category's schema. Each failed
 * rule throws an error keyed by the field, so nothing half-checked is returned.
 */
import { isRecord } from '@/core/api/json';
import { MARKETPLACE_CONDITIONS, MARKETPLACE_PRICE_PERIODS, MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import { COLORS, COUNTRIES } from '@/core/catalog/vehicleCatalog';
import { flag, number, oneOf, orNull, readFields, text, whole } from '../http/fields';
import { invalid } from '../http/refusal';
import { presentYear } from '../http/today';
import { type Category, findCategory } from './categories';
import type { ListingFields } from './listing';
import { countryOf, hasState } from './places';

/** Only the category's own fields are kept; the app also sends those of a category that was chosen before. */
function readAttributes(given: unknown, { attribute_schema }: Category): ListingFields['attributes'] {
  const attributes: ListingFields['attributes'] = {};
  for (const { key, label, type, options = [] } of attribute_schema) {
    const value = isRecord(given) ? given[key] : undefined;
    // Empty values count as unstated and are left out of the result. False and 0 are not in this
    // test, so they are kept.
    if (value === undefined || value === null || value === '') continue;
    // Numbers may arrive as text with thousands separators: "1,500" becomes 1500, while "long"
    // becomes NaN and is refused below.
    const read = type === 'number' ? Number(String(value).replaceAll(',', '')) : value;
    // All four checks are computed and the attribute's type picks one. `Number.isFinite` converts
    // nothing, so a text value gives false there without harm.
    const isValid = {
      boolean: typeof read === 'boolean',
      number: Number.isFinite(read),
      select: options.includes(String(read)),
      string: typeof read === 'string',
    }[type];
    // Stops at the first bad attribute, so an answer names one at a time.
    if (!isValid) throw invalid({ [`attributes.${key}`]: [`The ${label} field is not valid.`] });
    attributes[key] = read as string | number | boolean;
  }
  return attributes;
}

/** The body that creates a listing or replaces its fields. */
export function readListing(body: unknown): ListingFields {
  // `country` and `description` are split off because both may be null here and get a substitute
  // below. The latest year allowed is worked out on each call and reaches one year ahead, for next
  // year's models.
  const { country, description, ...fields } = readFields(body, {
    kind: oneOf(...MARKETPLACE_SELL_KINDS),
    category_id: whole(),
    title: text({ min: 3, max: 120 }),
    description: orNull(text({ max: 5000 })),
    price_cents: orNull(whole()),
    price_period: orNull(oneOf(...MARKETPLACE_PRICE_PERIODS)),
    year: orNull(number({ min: 1950, max: presentYear() + 1 })),
    make: orNull(text({ max: 60 })),
    model: orNull(text({ max: 60 })),
    body_type: orNull(text()),
    mileage: orNull(whole()),
    mileage_unit: orNull(oneOf('mi', 'km')),
    vin: orNull(text({ max: 17 })),
    condition: orNull(oneOf(...MARKETPLACE_CONDITIONS)),
    tech_condition: orNull(oneOf('excellent', 'good', 'fair', 'needs_repair', 'not_running')),
    color: orNull(oneOf(...COLORS)),
    had_accident: orNull(flag),
    sold_by_owner: orNull(flag),
    country: orNull(oneOf(...COUNTRIES)),
    city: text({ max: 80 }),
    state: text(),
    contact_phone: orNull(text({ max: 30 })),
    allow_calls: flag,
  });
  const category = findCategory(fields.category_id);
  // An unknown id gives undefined here, so it is refused in the same way as a category that does
  // not take this kind.
  if (!category?.kind_scope.includes(fields.kind)) {
    throw invalid({ category_id: ['This category does not take listings of this type.'] });
  }
  // A service comes without a country.
  const land = country ?? countryOf(fields.state);
  // Catches a state that belongs to no known country as well as a pair that does not match, such
  // as CA with TX.
  if (!land || !hasState(land, fields.state)) throw invalid({ state: ['The state field is not valid.'] });
  // A body type that the category does not know becomes null and is not refused, unlike a bad
  // attribute. Attributes come from the raw body because checking them needs the category, which
  // is known only after the first read.
  return {
    ...fields,
    country: land,
    description: description ?? '',
    body_type: category.body_types.find((type) => type === fields.body_type) ?? null,
    attributes: readAttributes(isRecord(body) ? body.attributes : null, category),
  };
}
