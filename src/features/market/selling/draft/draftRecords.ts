import { MARKETPLACE_CONDITIONS, MARKETPLACE_PRICE_PERIODS, MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import { COUNTRIES } from '@/core/catalog/vehicleCatalog';
import { centsToDollarsInput, dollarsToCents, parseAmount, parseMeasure, parseWhole, typedOr } from '@/kit';
import { isEquipment } from '../../labels';
import { type ListingSummary, TECH_CONDITIONS } from '../../records';
import type { ListingInput, MyListing } from '../../sellerRecords';
import { attributeSchemaOf, bodyTypesOf, categoryById, findCategory } from '../../taxonomy/lookups';
import type { AttributeField, MarketCategory } from '../../taxonomy/records';
import { hasPeriod } from './draftRules';
import { EMPTY_DRAFT, type ListingDraft, type Tri } from './listingDraft';

/** From the server's record to a draft, and from a draft to what the server and the cards take. */

const among = <T>(choices: readonly T[], value: unknown): T | null =>
  choices.find((choice) => choice === value) ?? null;

const boolToTri = (value: boolean | null | undefined): Tri => (value == null ? 'unspecified' : value ? 'yes' : 'no');
const triToBool = (value: Tri) => (value === 'unspecified' ? null : value === 'yes');

export const draftFromListing = (listing: MyListing): ListingDraft => ({
  ...EMPTY_DRAFT,
  kind: among(MARKETPLACE_SELL_KINDS, listing.kind),
  categoryId: listing.category_id ?? null,
  title: listing.title ?? '',
  description: listing.description ?? '',
  priceInput: listing.price_cents == null ? '' : centsToDollarsInput(listing.price_cents),
  pricePeriod: among(MARKETPLACE_PRICE_PERIODS, listing.price_period),
  year: String(listing.year ?? ''),
  make: listing.make ?? '',
  model: listing.model ?? '',
  bodyType: listing.body_type ?? null,
  mileage: String(listing.mileage ?? ''),
  mileageUnit: listing.mileage_unit === 'km' ? 'km' : 'mi',
  vin: listing.vin ?? '',
  condition: among(MARKETPLACE_CONDITIONS, listing.condition),
  techCondition: among(TECH_CONDITIONS, listing.tech_condition),
  color: listing.color ?? null,
  hadAccident: boolToTri(listing.had_accident),
  soldByOwner: boolToTri(listing.sold_by_owner),
  country: among(COUNTRIES, listing.country) ?? 'US',
  city: listing.city ?? '',
  state: listing.state ?? null,
  contactPhone: listing.contact_phone ?? '',
  allowCalls: listing.allow_calls ?? true,
  attributes: Object.fromEntries(
    Object.entries(listing.attributes ?? {})
      .filter(([, value]) => value != null)
      .map(([key, value]) => [key, typeof value === 'boolean' ? value : String(value)]),
  ),
});

const wholeIn = (text: string): number | null => typedOr(parseWhole(text), null);

/**
 * Numbers are sent as texts too, but "33.000" pounds as "33000", which no server takes for 33. One that nobody has
 * touched goes back as it came: the server's "13.125" are no thousands.
 */
function attributesIn(draft: ListingDraft, schema: AttributeField[], opened: ListingDraft): ListingInput['attributes'] {
  const isNumber = (name: string) => schema.some(({ key, type }) => key === name && type === 'number');
  const plain = Object.entries(draft.attributes).map(([key, value]) => {
    if (typeof value !== 'string' || value === opened.attributes[key]) return [key, value];
    return [key, isNumber(key) ? String(typedOr(parseMeasure(value), '')) : value.trim()];
  });
  return plain.length > 0 ? Object.fromEntries(plain) : null;
}

/** The typed numbers that can't be read, of those that the wizard shows: a service has no mileage to mend. */
export function unreadableFields(draft: ListingDraft, category: MarketCategory | undefined, opened = EMPTY_DRAFT) {
  const isMileageBad = isEquipment(draft) && parseWhole(draft.mileage) === 'unreadable';
  const specs = attributeSchemaOf(category).filter(
    ({ key, type }) =>
      type === 'number' &&
      draft.attributes[key] !== opened.attributes[key] &&
      parseMeasure(String(draft.attributes[key] ?? '')) === 'unreadable',
  );
  return [
    ...(isMileageBad ? (['mileage'] as const) : []),
    ...(parseAmount(draft.priceInput) === 'unreadable' ? (['priceInput'] as const) : []),
    ...specs.map(({ key }) => `attributes.${key}` as const),
  ];
}

/** What only equipment has. */
const NO_VEHICLE = {
  year: '',
  make: '',
  model: '',
  vin: '',
  mileage: '',
  bodyType: null,
  condition: null,
  techCondition: null,
  color: null,
  hadAccident: 'unspecified',
  soldByOwner: 'unspecified',
} satisfies Partial<ListingDraft>;

/**
 * The draft with what its kind and category ask for. The rest stays in the wizard, for a seller who changes back, but
 * is no part of this listing: a service would tell everybody the VIN of a truck.
 */
function ownFields(draft: ListingDraft, categories: MarketCategory[]): ListingDraft {
  const category = categoryById(categories, draft.categoryId);
  const bodyTypes = category ? bodyTypesOf(category) : [draft.bodyType];
  const own = attributeSchemaOf(category).map(({ key }) => key);
  // One that no category knows came from the server, and goes back as it was.
  const isForeign = (name: string) =>
    !own.includes(name) &&
    findCategory(categories, (other) => attributeSchemaOf(other).some(({ key }) => key === name));
  return {
    ...draft,
    ...(isEquipment(draft)
      ? { bodyType: bodyTypes.includes(draft.bodyType ?? '') ? draft.bodyType : null }
      : NO_VEHICLE),
    attributes: Object.fromEntries(Object.entries(draft.attributes).filter(([name]) => !isForeign(name))),
  };
}

/**
 * Null for a draft that can't be sent: without kind or category, or with a number that can't be read. An edited
 * listing's draft comes with the one that it was `opened` with.
 */
export function buildInput(
  entered: ListingDraft,
  categories: MarketCategory[],
  opened = EMPTY_DRAFT,
): ListingInput | null {
  const draft = ownFields(entered, categories);
  const { kind, categoryId } = draft;
  const category = categoryById(categories, categoryId);
  if (kind === null || categoryId === null || unreadableFields(draft, category, opened).length > 0) return null;
  const forEquipment = <T>(value: T) => (isEquipment(draft) ? value : null);
  return {
    kind,
    category_id: categoryId,
    title: draft.title.trim(),
    description: draft.description.trim(),
    price_cents: dollarsToCents(draft.priceInput),
    price_period: hasPeriod(kind) ? draft.pricePeriod : null,
    year: wholeIn(draft.year),
    make: draft.make.trim() || null,
    model: draft.model.trim() || null,
    body_type: draft.bodyType,
    mileage: wholeIn(draft.mileage),
    mileage_unit: forEquipment(draft.mileageUnit),
    vin: draft.vin.trim() || null,
    condition: draft.condition,
    tech_condition: draft.techCondition,
    color: draft.color,
    had_accident: triToBool(draft.hadAccident),
    sold_by_owner: triToBool(draft.soldByOwner),
    country: forEquipment(draft.country),
    city: draft.city.trim() || null,
    state: draft.state,
    attributes: attributesIn(draft, attributeSchemaOf(category), opened),
    contact_phone: (draft.allowCalls && draft.contactPhone.trim()) || null,
    allow_calls: draft.allowCalls,
  };
}

/** The draft as a card of the lists would get it. */
export function previewOf(entered: ListingDraft, categories: MarketCategory[]): ListingSummary {
  const draft = ownFields(entered, categories);
  return {
    ulid: 'preview',
    kind: draft.kind ?? 'equipment_sale',
    title: draft.title.trim(),
    price_cents: dollarsToCents(draft.priceInput),
    price_period: draft.pricePeriod,
    year: wholeIn(draft.year) || null,
    make: draft.make.trim() || null,
    model: draft.model.trim() || null,
    city: draft.city.trim() || null,
    body_type: draft.bodyType,
    mileage: wholeIn(draft.mileage) || null,
    mileage_unit: draft.mileageUnit,
    condition: draft.condition,
    state: draft.state,
    excerpt: draft.description.trim().slice(0, 140) || null,
    published_at: new Date().toISOString(),
  };
}
