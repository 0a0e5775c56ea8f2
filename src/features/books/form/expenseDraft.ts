import type { PickedImage } from '@/media/picked';
import { isoDay, isValidDate } from '../days';
import type { SpendingInput } from '../spending';
import type { ReceiptFields } from './receiptScan';
import { centsIn } from './typed';

export type ExpenseKind = 'business' | 'personal';

/** The fields that a reading can fill. */
export type Fillable = { amount: string; category: string; date: string; unit: string; vendor: string; notes: string };

/** What an expense form holds. `load` and `unit` are ulids, empty for none. */
export type ExpenseDraft = Fillable & {
  /** The one that approves it, as the form was opened; null for the own books. */
  company: string | null;
  kind: ExpenseKind;
  load: string;
  receipt: PickedImage | null;
  /** What the user has changed by hand, and no reading may change any more. */
  touched: (keyof Fillable)[];
};

/** What a form offers: the categories of each kind that it can be in, and the ulids of its trucks. */
export type Offer = { categories: Partial<Record<ExpenseKind, string[]>>; trucks: string[] };

export const newDraft = (kind: ExpenseKind, load = ''): ExpenseDraft => ({
  kind,
  category: kind === 'personal' ? 'food' : 'fuel',
  date: isoDay(),
  load,
  company: null,
  amount: '',
  unit: '',
  vendor: '',
  notes: '',
  receipt: null,
  touched: [],
});

/** Personal spending belongs to no load and no unit. */
export function inKind(draft: ExpenseDraft, kind: ExpenseKind, { categories }: Offer): ExpenseDraft {
  const offered = categories[kind] ?? [];
  const category = offered.includes(draft.category) ? draft.category : (offered[0] ?? draft.category);
  return { ...draft, kind, category, ...(kind === 'personal' && { load: '', unit: '' }) };
}

/** The draft with a reading in its untouched fields. A category of the other kind switches the form to that kind. */
export function withReading(draft: ExpenseDraft, fields: ReceiptFields, offer: Offer): ExpenseDraft {
  const { amount_cents, expense_date, vendor, notes, category, truck } = fields;
  const isFree = (name: keyof Fillable) => !draft.touched.includes(name);
  let filled = { ...draft };
  if (amount_cents && isFree('amount')) filled.amount = (amount_cents / 100).toFixed(2);
  if (expense_date && isValidDate(expense_date) && isFree('date')) filled.date = expense_date;
  if (vendor && isFree('vendor')) filled.vendor = vendor;
  if (notes && isFree('notes')) filled.notes = notes;
  if (category && isFree('category')) {
    const kinds = [draft.kind, 'business', 'personal'] as const;
    const kind = kinds.find((candidate) => offer.categories[candidate]?.includes(category));
    if (kind) filled = { ...inKind(filled, kind, offer), category };
  }
  if (truck && filled.kind === 'business' && isFree('unit') && offer.trucks.includes(truck)) filled.unit = truck;
  return filled;
}

export const spendingIn = ({ category, amount, date, vendor, notes, receipt }: ExpenseDraft): SpendingInput => ({
  category,
  amountCents: centsIn(amount),
  expenseDate: date,
  vendor,
  notes,
  receipt,
});
