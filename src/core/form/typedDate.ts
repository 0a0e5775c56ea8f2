import type { TextKey } from '@/i18n/i18n';
import { parseDate } from '@/kit';

/** The text that says what is wrong with a typed date. Whoever wrote "2026-02-30" has kept to the format. */
export function checkDate(text: string): TextKey | false {
  if (!/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/.test(text)) return 'expenses.dateInvalid';
  return parseDate(text) === null && 'common.noSuchDay';
}
