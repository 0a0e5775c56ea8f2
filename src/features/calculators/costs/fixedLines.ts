import { type TextKey, type Translate, textOr } from '@/i18n/i18n';
import type { SourcedLine } from './profile';

/** Up to a dollar a week is what rounding leaves over, and no cost of its own. */
const ROUNDING_CENTS = 100;

/** These win over a row's own label. */
const CATEGORY_LABELS = new Map<string, TextKey>([
  ['other_fixed', 'profit.fixedCosts.other'],
  ['registration', 'wallet.type.registration'],
  ['insurance', 'wallet.type.insurance'],
  ['hut_2290', 'wallet.type.hut_2290'],
  ['truck_payment', 'personal.category.truck_payment'],
  ['trailer_payment', 'personal.category.trailer_payment'],
]);

/** The largest first, with a line for the part of the total that no other names. */
export function rankedLines(lines: SourcedLine[], totalWeeklyCents: number): SourcedLine[] {
  const unnamedCents = lines.reduce((rest, line) => rest - line.weeklyCents, totalWeeklyCents);
  const remainder: SourcedLine[] =
    unnamedCents > ROUNDING_CENTS
      ? [{ category: 'other_fixed', label: null, weeklyCents: unnamedCents, source: 'personal' }]
      : [];
  return [...lines, ...remainder].sort((a, b) => b.weeklyCents - a.weeklyCents);
}

export function costLabel(category: string, label: string | null, t: Translate): string {
  const key = CATEGORY_LABELS.get(category);
  if (key) return t(key);
  return label || textOr(`personal.category.${category}`, category.replaceAll('_', ' '), t);
}
