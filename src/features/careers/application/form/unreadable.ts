/*
 * Judges typed texts by their field's type on the way to the server. `unreadableIn` walks the
 * shown inputs and returns a message under the key of each one that doesn't parse, while
 * `withPlainNumbers` rewrites those that do. Both use the parsers in `NUMBERS`, so a number is
 * read the same way when it is checked and when it is sent.
 */
import type { TextKey, Translate } from '@/i18n/i18n';
import { parseAmount, parseDecimal, parseWhole, type Typed } from '@/kit';
import { followRows } from './rowIds';
import { type FieldErrors, rowsOf, type Schema, type SchemaField, shownInputs, type Values } from './schema';

/**
 * Only a number is divided, so 12550 gives 125.5; other results, such as 'unreadable', pass
 * through unchanged.
 */
function parseDollars(text: string): Typed {
  const cents = parseAmount(text);
  return typeof cents === 'number' ? cents / 100 : cents;
}

type NumberType = { parse: (text: string) => Typed; complaint: TextKey };

const NUMBERS = new Map<string, NumberType>([
  ['count', { parse: parseWhole, complaint: 'common.notWhole' }],
  ['year', { parse: parseWhole, complaint: 'common.notWhole' }],
  ['money', { parse: parseDollars, complaint: 'expenses.amountInvalid' }],
  ['percent', { parse: parseDecimal, complaint: 'expenses.amountInvalid' }],
]);

/**
 * False means no complaint, which is also the answer for a type that is neither a month nor in
 * `NUMBERS`. For a month, "2024-13" and "2024-1" are refused and "2024-01" passes.
 */
function complaintAbout(type: string, text: string): TextKey | false {
  if (type === 'month') return !/^\d{4}-(0[1-9]|1[0-2])$/.test(text) && 'application.form.monthInvalid';
  const number = NUMBERS.get(type);
  return number?.parse(text) === 'unreadable' && number.complaint;
}

/** Typed numbers and months that are none. The server judges everything else, also what is still as it was `loaded`. */
export function unreadableIn(schema: Schema, values: Values, t: Translate, loaded: Values = {}): FieldErrors {
  const errors: FieldErrors = {};
  const texts = Object.fromEntries(shownInputs(schema, loaded).map(({ key, value }) => [key, String(value)]));
  // Moves the loaded texts to where their rows stand now. With row 0 removed, the text under
  // "jobs.1.year" is compared as "jobs.0.year".
  const before = followRows(texts, schema.groups, loaded, values);
  for (const { key, type, value } of shownInputs(schema, values)) {
    const complaint = typeof value === 'string' && value !== '' && value !== before[key] && complaintAbout(type, value);
    if (complaint) errors[key] = t(complaint);
  }
  return errors;
}

function plainIn(fields: SchemaField[], row: Values): Values {
  const plain = { ...row };
  for (const { key, type } of fields) {
    const value = row[key];
    const typed = typeof value === 'string' && NUMBERS.get(type)?.parse(value);
    // A text that gives no number stays as typed, which a draft may well contain.
    if (typeof typed === 'number') plain[key] = String(typed);
  }
  return plain;
}

/** The values to send: still texts, but "900.000" miles go as "900000", which no server takes for 900. */
export const withPlainNumbers = ({ fields, groups }: Schema, values: Values): Values => ({
  ...plainIn(fields, values),
  ...Object.fromEntries(
    groups.map((group) => [group.key, rowsOf(values[group.key]).map((row) => plainIn(group.fields, row))]),
  ),
});
