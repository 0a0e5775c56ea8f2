import type { TextKey } from '@/i18n/i18n';
import { parseDate } from '@/kit';

/** The text that says what is wrong with a typed date. Whoever wrote "2026-02-30" has kept to the format. */
export function checkDate(text: string): TextKey | false {
  if (!/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/.test(text)) return 'expenses.dateInvalid';
  return parseDate(text) === null && 'common.noSuchDay';
}

const AMERICAN = /^(\d\d?)\/(\d\d?)\/(\d{4})$/;

/** A date as the app stores it, also from one written the American way; any other text as it is. */
export function asStored(typed: string): string {
  const text = typed.trim();
  const [, month = '', day = '', year] = AMERICAN.exec(text) ?? [];
  const date = year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : text;
  return checkDate(date) === 'expenses.dateInvalid' ? typed : date;
}
