/*
 * Turns a listing into labelled text rows, grouped by section. specRows gathers the fixed fields
 * and the seller's free attributes into one flat list, specSections splits that list by section,
 * and keySpecs picks the first few rows from the result. The order made in specRows therefore
 * carries through to both cards on the page.
 */
import type { TextKey, Translate } from '@/i18n/i18n';
import { numberFormat } from '@/kit';
import {
  attributeFieldLabel,
  attributeOptionLabel,
  bodyTypeLabel,
  colorLabel,
  conditionLabel,
  mileageUnitLabel,
  techConditionLabel,
} from '../labels';
import type { ListingDetail } from '../records';
import {
  ATTRIBUTE_SECTIONS,
  type AttributeSection,
  attributeSection,
  attributeSectionLabel,
} from './attributeSections';

export type ListingSpecRow = { key: string; label: string; value: string; section: AttributeSection };
export type ListingSpecSection = { id: AttributeSection; label: string; rows: ListingSpecRow[] };

/** What may stand in the grid at the top. Its order is that of the sections. */
const KEY_SPEC_KEYS = [
  'year',
  'mileage',
  'body_type',
  'make',
  'condition',
  'transmission',
  'engine',
  'axle_config',
  'fuel_type',
];

/**
 * With more than six candidates, those in later sections fall away.
 */
const MOST_KEY_SPECS = 6;

/**
 * The value is finished text, or something empty when the seller has said nothing.
 */
type Field = [key: string, label: TextKey, value: string | null | undefined];

/** Everything that the seller has stated. "No" and 0 are statements too. */
function specRows(listing: ListingDetail, t: Translate, language: string): ListingSpecRow[] {
  // An unanswered question stays null and gives no row, while false becomes the word for "no".
  const yesOrNo = (flag: boolean | null | undefined) =>
    flag == null ? null : t(flag ? 'market.detail.yes' : 'market.detail.no');
  // Drops null, undefined and empty text alike. Numbers must be turned into text before they come
  // here, since a bare 0 would be dropped too.
  const rowsIn = (section: AttributeSection, fields: Field[]) =>
    fields.flatMap(([key, label, value]) => (value ? { key, label: t(label), value, section } : []));

  // A service may still hold the truck that its seller had typed before choosing the kind.
  const offer: Partial<ListingDetail> = listing.kind === 'service' ? {} : listing;
  // For a service all of these are undefined, so the fixed rows vanish. The attributes below are
  // read from listing itself and stay.
  const { body_type, condition, color, tech_condition, mileage, mileage_unit } = offer;
  // Tests for null and not for falseness, so a mileage of 0 becomes "0 mi" and is shown.
  const distance =
    mileage == null ? null : `${numberFormat(language).format(mileage)} ${mileageUnitLabel(mileage_unit, t)}`;
  const general = rowsIn('general', [
    ['year', 'market.detail.year', offer.year?.toString()],
    ['make', 'market.detail.make', offer.make],
    ['model', 'market.detail.model', offer.model],
    ['body_type', 'market.detail.fieldBodyType', body_type && bodyTypeLabel(body_type, t)],
    ['mileage', 'market.detail.mileage', distance],
    ['condition', 'market.detail.condition', condition && conditionLabel(condition, t)],
    ['vin', 'equipment.fields.vin', offer.vin],
  ]);
  // A number 0 becomes the text "0" and is kept; null becomes empty text and gives no row.
  // Booleans go through yesOrNo, so false is kept as well.
  const attributes = (listing.attributes ?? []).flatMap(({ value: given, ...field }) => {
    // The label stands in for a missing key, so { label: 'Axles' } is still sorted, into the
    // chassis.
    const key = field.key || field.label || '';
    const value = typeof given === 'boolean' ? yesOrNo(given) : attributeOptionLabel(String(given ?? ''), t);
    return value ? { key, label: attributeFieldLabel(field), value, section: attributeSection(key) } : [];
  });
  const additional = rowsIn('additional', [
    ['color', 'market.detail.fieldColor', color && colorLabel(color, t)],
    ['tech_condition', 'market.detail.fieldTechCondition', tech_condition && techConditionLabel(tech_condition, t)],
    ['had_accident', 'market.detail.fieldAccident', yesOrNo(offer.had_accident)],
    ['sold_by_owner', 'market.detail.fieldOwnerSale', yesOrNo(offer.sold_by_owner)],
  ]);
  // Within a section, rows keep this order: fixed general fields come before attributes that were
  // sorted into general.
  return [...general, ...attributes, ...additional];
}

/**
 * Filtering keeps the order of the rows, and a section without rows is dropped along with its
 * heading.
 */
export function specSections(listing: ListingDetail, t: Translate, language: string): ListingSpecSection[] {
  const all = specRows(listing, t, language);
  return ATTRIBUTE_SECTIONS.map((id) => ({
    id,
    label: attributeSectionLabel(id, t),
    rows: all.filter(({ section }) => section === id),
  })).filter(({ rows }) => rows.length > 0);
}

/**
 * Follows the order of the sections, not that of KEY_SPEC_KEYS. Keys must match exactly: an
 * attribute keyed "Transmission" lands in the powertrain but is no key spec.
 */
export const keySpecs = (sections: ListingSpecSection[]): ListingSpecRow[] =>
  sections
    .flatMap(({ rows }) => rows)
    .filter(({ key }) => KEY_SPEC_KEYS.includes(key))
    .slice(0, MOST_KEY_SPECS);
