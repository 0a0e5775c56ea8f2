/*
 * Checks the pure rules of an expense draft: what a reading may fill, and what a change of kind
 * keeps or clears. The table runs `withReading` on a draft and compares the result with that draft
 * plus the listed changes, so a field that changes without being listed fails the row. The last
 * two tests cover a form without business categories, and `inKind` by itself.
 */
import { businessCategoriesFor, OWN_EXPENSE_CATEGORIES } from '../own/categories';
import { type ExpenseDraft, inKind, newDraft, type Offer, withReading } from './expenseDraft';
import type { ReceiptFields } from './receiptScan';

const personal = OWN_EXPENSE_CATEGORIES;
/**
 * T1 is the only truck on offer, so a reading that names T9 must leave the unit alone.
 */
const own: Offer = { categories: { personal, business: businessCategoriesFor('owner') }, trucks: ['T1'] };
/**
 * Starts with both links set, so that a row can show whether they are kept or cleared.
 */
const linked = { ...newDraft('business', 'L1'), unit: 'R1' };

test.each<[string, ExpenseDraft, ReceiptFields, Partial<ExpenseDraft>]>([
  ['an amount gets two decimals', linked, { amount_cents: 42_000 }, { amount: '420.00' }],
  ['what is empty or no date changes nothing', linked, { amount_cents: 0, vendor: '', expense_date: '2026-02-30' }, {}],
  ['nor does what is not on offer', linked, { category: 'insurance', truck: 'T9' }, {}],
  ['a category of the same kind keeps the links', linked, { category: 'parking' }, { category: 'parking' }],
  [
    'a personal category clears the links and takes no truck',
    linked,
    { category: 'food', truck: 'T1' },
    { kind: 'personal', category: 'food', load: '', unit: '' },
  ],
  [
    'a business category switches back, with its truck',
    newDraft('personal'),
    { category: 'tires', truck: 'T1' },
    { kind: 'business', category: 'tires', unit: 'T1' },
  ],
  ['a category of both kinds switches nothing', newDraft('personal'), { category: 'other' }, { category: 'other' }],
  [
    'touched fields stay, also when they are empty again',
    { ...newDraft('business'), touched: ['amount', 'category', 'date', 'unit', 'vendor'] },
    { amount_cents: 1, category: 'food', expense_date: '2020-01-01', truck: 'T1', vendor: 'V', notes: 'N' },
    { notes: 'N' },
  ],
])('a reading: %s', (_, draft, fields, changes) => {
  expect(withReading(draft, fields, own)).toEqual({ ...draft, ...changes });
});

// With no business categories on offer, "fuel" fits no kind and the draft stays personal; the
// truck is then skipped too, as only a business draft takes one.
test('a reading never takes a company driver out of personal spending', () => {
  const draft = newDraft('personal');
  expect(withReading(draft, { category: 'fuel', truck: 'T1' }, { ...own, categories: { personal } })).toEqual(draft);
});

test('a change of kind keeps a category that both have, and the links do not come back', () => {
  // "fuel" is not a personal category, so the first one offered takes its place.
  expect(inKind(linked, 'personal', own).category).toBe('food');
  // "parking" exists in both kinds and survives the round trip, while L1 and R1 were emptied on
  // the way to personal.
  const back = inKind(inKind({ ...linked, category: 'parking' }, 'personal', own), 'business', own);
  expect(back).toMatchObject({ category: 'parking', load: '', unit: '' });
  expect(businessCategoriesFor('driver')).toEqual(['fuel', 'parking', 'tolls', 'lumper', 'maintenance', 'other']);
});
