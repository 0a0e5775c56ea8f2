/**
 * How typed numbers are read, everywhere in the app. Some drivers write a decimal comma and some keypads have only a
 * point, so both marks mean the same; what a field holds decides what the digits after a mark are.
 */

/** What a typed text holds. Only `'empty'` may clear a stored value; `'unreadable'` is an error to show. */
export type Typed = number | 'empty' | 'unreadable';

/** "512900", or groups of three: "512.900", "512,900", "512 900" and "512'900". */
const WHOLE = /^(\d+|[1-9]\d{0,2}([.,\s'’])\d{3}(\2\d{3})*)$/;

const numberIn = (digits: string): Typed => (Number(digits) <= Number.MAX_SAFE_INTEGER ? Number(digits) : 'unreadable');

/** Miles on an odometer, days, pounds, pieces: what has no decimals. */
export function parseWhole(text: string): Typed {
  const typed = text.trim();
  if (!typed) return 'empty';
  return WHOLE.test(typed) ? numberIn(typed.replace(/\D/g, '')) : 'unreadable';
}

/** In hundredths. One or two digits after the last mark are decimals, three are a group of thousands. */
function parseHundredths(text: string): Typed {
  const [, whole = '', decimals] = /^(.*?)(?:[.,](\d{0,2}))?$/.exec(text.trim()) ?? [];
  const isReadable = whole ? WHOLE.test(whole) : decimals !== undefined;
  return isReadable ? numberIn(whole.replace(/\D/g, '') + (decimals ?? '').padEnd(2, '0')) : 'unreadable';
}

/** Dollars, in cents: "$1,234.50" and "1.234,5" are both 123450. */
export const parseAmount = (text: string): Typed => (text.trim() ? parseHundredths(text.replaceAll('$', '')) : 'empty');

/** What may have decimals and thousands, such as the miles of a load or the length of a trailer: "1,452.5". */
export function parseMeasure(text: string): Typed {
  // In hundredths a lone "." would be 0, and an empty text unreadable.
  const hundredths = /\d/.test(text) ? parseHundredths(text) : parseWhole(text);
  return typeof hundredths === 'number' ? hundredths / 100 : hundredths;
}

/** Gallons, and miles per gallon. Nobody means thousands here: "42,512" is what a pump shows as 42.512. */
export function parseDecimal(text: string): Typed {
  const typed = text.trim();
  if (!typed) return 'empty';
  return /^(\d+[.,]?\d*|[.,]\d+)$/.test(typed) ? numberIn(typed.replace(',', '.')) : 'unreadable';
}

/** A price per gallon or mile in cents, or hundredths of a percent: "3.899" is 389.9. Where whole ones are kept, round. */
export function parseRate(text: string): Typed {
  if (!text.trim()) return 'empty';
  const value = parseDecimal(text.replace(/[$%]/g, ''));
  // 8.075 × 100 comes out just under its half.
  return typeof value === 'number' ? Number((value * 100).toFixed(6)) : 'unreadable';
}

/** The typed value, or what stands for one that is empty or unreadable. */
export const typedOr = <Otherwise>(typed: Typed, otherwise: Otherwise): number | Otherwise =>
  typeof typed === 'number' ? typed : otherwise;

/** Null for an empty text as well as for one that is no amount: a form that may clear a value asks `parseAmount`. */
export const dollarsToCents = (text: string): number | null => typedOr(parseAmount(text), null);
