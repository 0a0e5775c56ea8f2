import { numberFormat } from './formats';
import type { Typed } from './quantities';

export function formatCents(cents: number, currency = 'USD', locale?: string): string {
  // Adding 0 turns -0 into 0, which would read "-$0.00".
  return numberFormat(locale, { style: 'currency', currency }).format(Math.round(cents) / 100 + 0);
}

/** A dash stands for an amount that nobody knows. */
export const amountOrDash = (cents: number | null | undefined, locale: string): string =>
  cents == null ? '—' : formatCents(cents, 'USD', locale);

/** Typed dollars in whole cents: "$1,234.5" and "1 234,50" are both 123450. */
export function parseAmount(text: string): Typed {
  if (!text.trim()) return 'empty';
  const typed = text.replace(/[$\s]/g, '');
  // One comma before one or two last digits: the decimal comma that three of the app's languages write.
  const plain = /^\d*,\d{1,2}$/.test(typed) ? typed.replace(',', '.') : typed.replaceAll(',', '');
  const parts = /^(\d*)\.?(\d{0,2})$/.exec(plain);
  if (!plain || !parts) return 'unreadable';
  const [, dollars = '', fraction = ''] = parts;
  const cents = Number(dollars + fraction.padEnd(2, '0'));
  return Number.isSafeInteger(cents) ? cents : 'unreadable';
}

/** Null for an empty text as well as for one that is no amount: a form that may clear a value asks `parseAmount`. */
export function dollarsToCents(text: string): number | null {
  const cents = parseAmount(text);
  return typeof cents === 'number' ? cents : null;
}

/** The text that an amount field starts with. */
export function centsToDollarsInput(cents: number): string {
  const magnitude = Math.trunc(Math.abs(cents));
  const rest = magnitude % 100;
  const sign = cents < 0 && magnitude > 0 ? '-' : '';
  return `${sign}${Math.floor(magnitude / 100)}${rest ? `.${String(rest).padStart(2, '0')}` : ''}`;
}
