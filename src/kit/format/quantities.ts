import type { Translate } from '@/i18n/i18n';
import { numberFormat } from './formats';

/** What a typed text holds. Only `'empty'` may clear a stored value; `'unreadable'` is an error to show. */
export type Typed = number | 'empty' | 'unreadable';

/** Typed miles, gallons or percentages: "1,234" and "1 234" are whole numbers, "12,5" is twelve and a half. */
export function parseQuantity(text: string): Typed {
  const typed = text.replace(/\s/g, '');
  if (!typed) return 'empty';
  const isGrouped = /^[1-9]\d{0,2}(,\d{3})+(\.|$)/.test(typed);
  const plain = isGrouped ? typed.replaceAll(',', '') : typed.replace(',', '.');
  const value = /^(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : Number.NaN;
  return Number.isFinite(value) ? value : 'unreadable';
}

/** Typed whole miles or days. "15.000" is unreadable: it may mean fifteen as well as fifteen thousand. */
export function parseWhole(text: string): Typed {
  const value = parseQuantity(text);
  if (typeof value !== 'number') return value;
  return Number.isSafeInteger(value) && value === Number(text.replace(/\D/g, '')) ? value : 'unreadable';
}

export function formatMiles(miles: number | null | undefined, locale?: string): string {
  return miles == null ? '—' : `${numberFormat(locale).format(miles)} mi`;
}

/** Miles that were driven or lie ahead, with the language's own unit; `formatMiles` writes "mi" in every language. */
export const distanceText = (miles: number, t: Translate, language: string): string =>
  `${numberFormat(language).format(miles)} ${t('home.mi')}`;
