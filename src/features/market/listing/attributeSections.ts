/*
 * Sorts a listing's free attributes into sections by words found in their keys, and names the
 * sections.
 */
import type { Translate } from '@/i18n/i18n';

/**
 * This order is also the order on the page, since specSections walks through the array.
 */
export const ATTRIBUTE_SECTIONS = ['general', 'engine', 'powertrain', 'chassis', 'interior', 'additional'] as const;
export type AttributeSection = (typeof ATTRIBUTE_SECTIONS)[number];

/** The first that fits decides: a rear axle's ratio belongs to the powertrain. */
const KEYWORDS: [AttributeSection, RegExp][] = [
  ['engine', /engine|horsepower|hp|displacement|torque|fuel|emission|egr|dpf/],
  ['powertrain', /transmission|gear|clutch|drive|differential|ratio|pto/],
  ['chassis', /axle|suspension|wheelbase|brake|tire|tyre|wheel|gvwr|chassis|frame/],
  ['interior', /sleeper|cab|interior|seat|apu|bunk|fridge|cruise|bed/],
];

/**
 * Words match anywhere in the lower-cased key. "length_ft" meets none and becomes general;
 * "additional" is never returned.
 */
export const attributeSection = (key: string): AttributeSection =>
  KEYWORDS.find(([, words]) => words.test(key.toLowerCase()))?.[0] ?? 'general';

export const attributeSectionLabel = (section: AttributeSection, t: Translate): string =>
  t(`market.detail.section.${section}`);
