import type { Translate } from '@/i18n/i18n';
import { parseDate, parseWhole } from '@/kit';

/** What the forms for service, inspections and readings make of typed miles, days and dates. */

export function wholeOrNull(text: string): number | null {
  const value = parseWhole(text);
  return typeof value === 'number' ? value : null;
}

export const wholeError = (text: string, t: Translate) =>
  parseWhole(text) === 'unreadable' ? t('common.notWhole') : undefined;

/** An empty field is no error. */
export function dayError(text: string, t: Translate) {
  const day = text.trim();
  return day === '' || (day.length === 10 && parseDate(day)) ? undefined : t('expenses.dateInvalid');
}

/** For a form's `check`: nothing when no field has an error. */
export const ifAny = <Errors extends object>(errors: Errors) =>
  Object.values(errors).some(Boolean) ? errors : undefined;
