import type { TextKey, Translate } from '@/i18n/i18n';
import { parseAmount, parseDecimal, parseWhole } from '@/kit';
import { type FieldErrors, type Schema, shownInputs, type Values } from './schema';

function complaintAbout(type: string, text: string): TextKey | false {
  switch (type) {
    case 'month':
      return !/^\d{4}-(0[1-9]|1[0-2])$/.test(text) && 'application.form.monthInvalid';
    case 'count':
    case 'year':
      return parseWhole(text) === 'unreadable' && 'common.notWhole';
    case 'money':
      return parseAmount(text) === 'unreadable' && 'expenses.amountInvalid';
    case 'percent':
      return parseDecimal(text) === 'unreadable' && 'expenses.amountInvalid';
    default:
      return false;
  }
}

/** Typed numbers and months that are none. Everything else is for the server to judge. */
export function unreadableIn(schema: Schema, values: Values, t: Translate): FieldErrors {
  const errors: FieldErrors = {};
  for (const { key, type, value } of shownInputs(schema, values)) {
    const complaint = typeof value === 'string' && value !== '' && complaintAbout(type, value);
    if (complaint) errors[key] = t(complaint);
  }
  return errors;
}
