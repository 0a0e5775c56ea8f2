/*
 * Turns the raw values of listings and jobs into the words, amounts and badge tones that the
 * screens show. The functions are pure: the translator and the language are passed in, so a label
 * follows the language of whoever renders it. Two habits run through them: an unknown value is
 * shown as it came or gets a fallback, and a missing one mostly gives null, so that the caller can
 * leave the line out.
 */
import { bodyTypesForCategory } from '@/core/catalog/vehicleCatalog';
import { hasText, type TextKey, type Translate, textOr } from '@/i18n/i18n';
import { type BadgeTone, formatCents, formatMiles, joined, numberFormat } from '@/kit';
import type { JobRow, ListingKind, ListingSummary, MarketItem, Optional } from './records';
import type { ListingStatus } from './sellerRecords';
import type { AttributeField, MarketCategory } from './taxonomy/records';

/**
 * The set removes types that trucks and trailers share, and keeps the order of first appearance.
 */
export const BODY_TYPES = [...new Set(['trucks', 'trailers'].flatMap(bodyTypesForCategory))];

export const isJobRow = (item: MarketItem): item is JobRow => item.kind === 'job';
/**
 * The exact opposite of isJobRow: a kind that the app doesn't know counts as a listing, not as a
 * job.
 */
export const isListingSummary = (item: MarketItem): item is ListingSummary => item.kind !== 'job';
/**
 * Covers sale, rent and lease by their common prefix. A missing kind gives false.
 */
export const isEquipment = (item: { kind?: string | null }): boolean => item.kind?.startsWith('equipment_') ?? false;

/** A value that the texts don't know is shown as it came. */
const labelIn = (table: string) => (value: string, t: Translate) => textOr(`market.${table}.${value}`, value, t);

/**
 * Each of these looks in its own table of texts: "used" is sought under market.condition.used, and
 * "rebuilt", which has no text there, comes back as "rebuilt".
 */
export const conditionLabel = labelIn('condition');
export const techConditionLabel = labelIn('techCondition');
export const countryLabel = labelIn('country');
export const colorLabel = labelIn('color');
export const attributeOptionLabel = labelIn('attrOption');
export const bodyTypeLabel = labelIn('bodyType');
export const listingStatusLabel = labelIn('status');
export const segmentLabel = labelIn('segment');

/**
 * The Record type makes the compiler ask for a text as soon as a kind is added to ListingKind.
 */
const KINDS: Record<ListingKind, TextKey> = {
  equipment_sale: 'market.kind.sale',
  equipment_rent: 'market.kind.rent',
  equipment_lease: 'market.kind.lease',
  service: 'market.segment.services',
  job: 'market.segment.jobs',
};

/** A kind that this version doesn't know passes for a sale. */
export const kindLabel = (kind: ListingKind, t: Translate): string => t(KINDS[kind] ?? KINDS.equipment_sale);

/**
 * An empty name falls through to the slug as well, which ?? would not do.
 */
export const categoryLabel = (category: MarketCategory): string => category.name || category.slug || '';
export const attributeFieldLabel = (field: Optional<AttributeField>): string => field.label || field.key || '';

/**
 * Statuses that aren't listed get the neutral tone.
 */
const STATUS_TONES: Partial<Record<ListingStatus, BadgeTone>> = {
  pending_review: 'info',
  published: 'success',
  rejected: 'danger',
  expired: 'warning',
};

export const listingStatusTone = (status: ListingStatus): BadgeTone => STATUS_TONES[status] ?? 'neutral';

/**
 * Anything but "km", a missing unit included, counts as miles.
 */
export const mileageUnitLabel = (unit: string | null | undefined, t: Translate): string =>
  t(unit === 'km' ? 'market.mileageUnit.km' : 'market.mileageUnit.mi');

export function mileageLabel(
  { mileage, mileage_unit }: Pick<ListingSummary, 'mileage' | 'mileage_unit'>,
  t: Translate,
  language: string,
): string | null {
  // Only a missing value is left out; a mileage of 0 is still shown.
  if (mileage == null) return null;
  return mileage_unit === 'km'
    ? `${numberFormat(language).format(mileage)} ${mileageUnitLabel('km', t)}`
    : formatMiles(mileage, language);
}

export function pricePeriodSuffix(period: string | null | undefined, t: Translate): string | undefined {
  // The key is built from raw data, so it is checked before it is translated. A period without a
  // text gives undefined, and the price then stands without a suffix.
  const key = `market.pricePeriod.${period}`;
  return hasText(key) ? t(key) : undefined;
}

/** A price in words. No screen shows it yet. */
export const listingPriceLabel = (
  cents: number | null | undefined,
  period: string | null | undefined,
  t: Translate,
  language: string,
): string =>
  cents == null
    ? t('market.priceOnRequest')
    : formatCents(cents, 'USD', language) + (pricePeriodSuffix(period, t) ?? '');

/** "$0.70–$0.85 /mi" or "20–25 %"; null for a job that names no pay. */
export function jobPayLabel(
  { pay_min_cents, pay_max_cents, pay_unit }: JobRow,
  t: Translate,
  locale: string,
): string | null {
  // Drops missing bounds but keeps 0, which is a real lower bound. For percentages 1250 becomes
  // "12.5" and 2500 "25"; all other units are read as cents.
  const bounds = [pay_min_cents, pay_max_cents]
    .filter((bound) => bound != null)
    .map((bound) => (pay_unit === 'percent' ? String(Math.round(bound) / 100) : formatCents(bound, 'USD', locale)));
  if (bounds.length === 0) return null;
  // A unit without a text, such as "per_day", still has to tell what the amount is for.
  const unit = pay_unit && labelIn('payUnit')(pay_unit, t).replace(/^per_/, '/');
  // The set merges bounds that read the same, so 7000 and 7000 give "$70.00" once. It compares the
  // finished texts, not the numbers.
  return joined([[...new Set(bounds)].join('–'), unit], ' ');
}

type Place = Optional<{ city: string; state: string; country: string }>;

/**
 * With nothing to join the result is an empty string, which becomes null so that callers need just
 * one test.
 */
export const listingLocation = ({ city, state }: Place): string | null => joined([city, state], ', ') || null;

export const listingLocationWithCountry = ({ city, state, country }: Place, t: Translate): string | null =>
  joined([city, state, country && countryLabel(country, t)], ', ') || null;

export function listingPhotos({ photos, cover_url }: ListingSummary): string[] {
  // Hands out the listing's own array, not a copy, so callers must not change it. An empty array
  // falls through to the cover.
  if (photos?.length) return photos;
  return cover_url ? [cover_url] : [];
}
