/*
 * Brings company expenses and own expenses to one shape, `LumperEntry`, so that the lumper screens
 * need not know which kind they show. The source picks the base path, and each address for an
 * entry, its PDF and its photo is built upon that.
 */
import { apiPath, authHeaders, protectedSource } from '@/core/api/address';
import type { BadgeTone } from '@/kit';
import { EXPENSES_PATH } from '../expenses/api';
import type { Expense, ExpenseSummary } from '../expenses/records';
import { PERSONAL_EXPENSES_PATH } from '../own/api';
import type { PersonalExpense } from '../own/records';

/** A lumper is an expense of that category: the company's for a company driver, an own one for everybody else. */
export type LumperSource = 'company' | 'personal';

/**
 * Every field is present: what a record leaves out becomes null, false or an empty string in
 * `entryOf`.
 */
export type LumperEntry = Required<Omit<Expense, 'category' | 'currency'>>;

/** `pending_cents` is still owed, `approved_cents` has been paid back. */
export type LumperSummary = ExpenseSummary;

/**
 * The form shows its chips in this order and looks up a text `lumper.method.…` for each, so a new
 * method needs a text too.
 */
export const LUMPER_PAYMENT_METHODS = ['comchek', 'efs', 'tchek', 'card', 'cash', 'other'] as const;

export const BASE_PATHS = { company: EXPENSES_PATH, personal: PERSONAL_EXPENSES_PATH };

export function entryOf(source: LumperSource, record: Expense | PersonalExpense): LumperEntry {
  // The same record is read through both types, because some fields exist on one kind only. For an
  // own record the status is derived: with `reimbursed_at` set it is `reimbursed`, otherwise
  // `waiting`.
  const own: Partial<PersonalExpense> = record;
  const { status = '', load = null, reject_reason = null }: Partial<Expense> = record;
  return {
    ulid: record.ulid,
    amount_cents: record.amount_cents,
    expense_date: record.expense_date,
    vendor: record.vendor ?? null,
    reference_number: record.reference_number ?? null,
    payment_method: record.payment_method ?? null,
    location_address: record.location_address ?? null,
    notes: record.notes,
    has_receipt: record.has_receipt ?? false,
    ...(source === 'company'
      ? { status, load, reject_reason }
      : {
          status: own.reimbursed_at ? 'reimbursed' : 'waiting',
          load: own.personal_load_label ?? null,
          reject_reason: null,
        }),
  };
}

/**
 * The first three are company statuses; the last two are those that `entryOf` derives for own
 * lumpers.
 */
const TONES: Record<string, BadgeTone> = {
  pending: 'warning',
  approved: 'success',
  rejected: 'danger',
  waiting: 'warning',
  reimbursed: 'success',
};

export const lumperStatusTone = (status: string): BadgeTone | undefined => TONES[status];

export const lumperPath = (source: LumperSource, ulid: string) => BASE_PATHS[source] + apiPath`/${ulid}`;

export const lumperPdfPath = (source: LumperSource, ulid: string) => `${lumperPath(source, ulid)}/pdf`;

/** An own lumper's photo is asked for without a company. */
export function lumperReceiptSource(source: LumperSource, ulid: string) {
  const photo = protectedSource(`${lumperPath(source, ulid)}/receipt`);
  // The spread comes first so that the new headers replace the photo's own.
  return source === 'company' ? photo : { ...photo, headers: authHeaders(null) };
}
