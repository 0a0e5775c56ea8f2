import { inEnglish, type TextKey, type Translate } from '@/i18n/i18n';
import { amountOrDash, formatDate } from '@/kit';
import { nameOf } from '../texts';
import type { LumperEntry } from './entries';

/** The rows of a lumper's receipt, without those that are empty. */
export function detailsOf(lumper: LumperEntry, t: Translate, language: string) {
  const rows: [TextKey, string | null][] = [
    ['lumper.date', formatDate(lumper.expense_date, language)],
    ['lumper.bol', lumper.reference_number],
    ['expenses.load', lumper.load],
    ['lumper.company', lumper.vendor],
    ['lumper.paidWith', lumper.payment_method && nameOf('lumper.method', lumper.payment_method, t)],
    ['lumper.location', lumper.location_address],
    ['expenses.notes', lumper.notes],
    ['lumper.receiptId', lumper.ulid],
  ];
  return rows.flatMap(([key, value]) => (value ? [{ label: t(key), value }] : []));
}

/** The same as a message to the broker who pays it back. */
export const receiptText = (lumper: LumperEntry): string =>
  [
    inEnglish('lumper.summaryTitle', { amount: amountOrDash(lumper.amount_cents, 'en') }),
    ...detailsOf(lumper, inEnglish, 'en').map(({ label, value }) => `${label}: ${value}`),
  ].join('\n');
