/*
 * Turns the values of a facility record into what a badge or caption shows. Values outside the
 * known ones get a fallback: a neutral tone, a dash or the text for other categories.
 */
import { hasText, type Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';

type Value = string | null | undefined;

const TONES = new Map<Value, BadgeTone>([
  ['yes', 'success'],
  ['limited', 'warning'],
  ['no', 'danger'],
]);

export const parkingTone = (value: Value): BadgeTone => TONES.get(value) ?? 'neutral';

export function parkingLabel(value: Value, t: Translate): string {
  // A null value gives the key `facilities.parking.null`, which ends as the dash unless a text of
  // that name exists.
  const key = `facilities.parking.${value}`;
  return hasText(key) ? t(key) : '—';
}

export function categoryLabel(category: Value, t: Translate): string {
  if (!category) return '';
  const key = `facilities.category.${category}`;
  return t(hasText(key) ? key : 'facilities.category.other');
}

/** With a point in every language. */
export const formatRating = (rating: number | null | undefined): string => rating?.toFixed(1) ?? '—';
