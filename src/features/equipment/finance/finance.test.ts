/*
 * Checks the way from a record to the editor's draft and back to the body of a save, and the
 * figures shown in the loan row and the cost caption. The helpers start from the shared test truck
 * and lay a row's own values over it, so a row names only what matters to it. The functions under
 * test are called directly, without rendering.
 */
import { t } from '@/i18n/i18n';
import type { OwnUnit, Truck } from '../records';
import { truck } from '../units.testing';
import {
  type EconomicsDraft,
  economicsBody,
  economicsDraft,
  economicsMistakes,
  economicsUpdate,
} from './economicsDraft';
import { costCaption, loanOf } from './figures';

const own = (fields?: Partial<Truck>): OwnUnit => ({ type: 'truck', unit: truck(fields) });
/**
 * Typed values are texts as the fields hold them, unlike the numbers that `own` takes.
 */
const draft = (typed: Partial<EconomicsDraft>) => ({ ...economicsDraft(own()), ...typed });
const body = (typed: Partial<EconomicsDraft>) => economicsBody(draft(typed), own());

test.each([
  ['loan', ''],
  ['owned', 'loan_balance_cents loan_monthly_payment_cents loan_apr_bps loan_payoff_on lienholder'],
  ['lease', 'purchase_price_cents purchase_date loan_balance_cents loan_apr_bps'],
  ['rent', 'purchase_price_cents purchase_date loan_balance_cents loan_apr_bps'],
] as const)('saving a truck as %s clears: %s', (ownership, cleared) => {
  const sent = Object.entries(body({ ownership }));
  // Compares one joined string, so the names in a row must stand in the order of the body's keys.
  expect(sent.flatMap(([name, value]) => (value === null ? name : [])).join(' ')).toBe(cleared);
  // What isn't cleared must survive the trip through text: 25,000 cents become '250.00' and then
  // 25,000 again.
  expect(truck({ ownership })).toMatchObject(Object.fromEntries(sent.filter(([, value]) => value !== null)));
});

test('a trailer is saved like a loan, without an ownership', () => {
  // The unit says 'owned' on purpose: if the draft read that for a trailer, balance and rate would
  // be cleared.
  const trailer: OwnUnit = { type: 'trailer', unit: { ...truck({ ownership: 'owned' }), trailer_type: 'reefer' } };
  const sent = economicsBody(economicsDraft(trailer), trailer);
  expect(sent).toMatchObject({ loan_balance_cents: 25_000, loan_apr_bps: 750 });
  expect(sent).not.toHaveProperty('ownership');
});

// A weekly 10,000 becomes 10,000 * 52 / 12, rounded to 43,333, but only for a lease; a loan
// ignores `billed`. A rate of 8.075 is 807.5 hundredths and rounds up to 808.
test.each([
  [{ ownership: 'lease', billed: 'per_week' }, { loan_monthly_payment_cents: 43_333 }],
  [{ ownership: 'loan', billed: 'per_week' }, { loan_monthly_payment_cents: 10_000 }],
  [{ loan_apr_bps: '7,5 %' }, { loan_apr_bps: 750 }],
  [{ loan_apr_bps: '8.075' }, { loan_apr_bps: 808 }],
  [{ loan_apr_bps: ' ' }, { loan_apr_bps: null }],
] as const)('%j is sent as %j', (typed, sent) => {
  expect(body(typed)).toMatchObject(sent);
});

// Each row gives the record at opening, what was typed, the latest record and the fields expected
// in the body. An emptied rate turns 750 into null, which counts as a change and wins over the
// newer 800. An untouched ownership is no change, so the newer 'loan' decides which fields are
// kept.
test.each<[string, Partial<Truck>, Partial<EconomicsDraft>, Partial<Truck>, Partial<Truck>]>([
  ['a stored 0 stays', { loan_apr_bps: 0 }, { lienholder: 'A' }, { loan_apr_bps: 0 }, { loan_apr_bps: 0 }],
  ['an emptied field clears', {}, { loan_apr_bps: '' }, { loan_apr_bps: 800 }, { loan_apr_bps: null }],
  [
    'paying off clears a newer balance',
    {},
    { ownership: 'owned' },
    { loan_balance_cents: 1 },
    { loan_balance_cents: null },
  ],
  [
    'a loan that was entered elsewhere stays',
    { ownership: 'owned' },
    { purchase_price_cents: '5' },
    {},
    { ownership: 'loan', loan_balance_cents: 25_000, purchase_price_cents: 500 },
  ],
])('%s', (_, opened, typed, latest, sent) => {
  expect(economicsUpdate({ ...economicsDraft(own(opened)), ...typed }, own(opened), own(latest))).toMatchObject(sent);
});

test('what can’t be read is a mistake, but only in a field that is shown', () => {
  // In the order of the checks, since the found names are compared as a list. Ownership 'owned'
  // hides all three fields, so the same texts then pass.
  const typed = { loan_balance_cents: '12.3456', loan_apr_bps: 'low', loan_payoff_on: '2027-02-30' };
  expect(Object.keys(economicsMistakes(draft(typed), t) ?? {})).toEqual(Object.keys(typed));
  expect(economicsMistakes(draft({ ...typed, ownership: 'owned' }), t)).toBeUndefined();
});

// A balance above the price counts as 0 percent paid, not as a negative share.
test.each([
  [{}, { paymentCents: 10_000, paidPct: 75 }],
  [{ loan_balance_cents: 200_000 }, { paymentCents: 10_000, paidPct: 0 }],
  [
    { ownership: 'lease', loan_monthly_payment_cents: 0, loan_balance_cents: null },
    { paymentCents: 0, paidPct: null },
  ],
  [{ ownership: 'rent' }, null],
] as const)('the loan row of %j', (fields, row) => {
  expect(loanOf(own(fields))).toEqual(row);
});

// Without a rate for empty miles the loaded one stands in, so 10 + 60 + 15 gives a single 0.85. A
// rate for empty miles alone is left out of the caption.
test.each([
  [10, { fuel_loaded_per_mile_cents: 60, maintenance_per_mile_cents: 15 }, '$0.00/wk fixed · $0.85/mi variable'],
  [10, { fuel_empty_per_mile_cents: 50 }, '$0.00/wk fixed · $0.10/mi variable'],
  [
    0,
    { fuel_loaded_per_mile_cents: 60, fuel_empty_per_mile_cents: 50 },
    '$0.00/wk fixed · variable $0.60/mi loaded · $0.50/mi empty',
  ],
  [0, {}, null],
])('the caption for %s cents a mile and %j', (perMileCents, rates, caption) => {
  expect(costCaption({ fixedWeeklyCents: 0, perMileCents }, rates, t, 'en')).toBe(caption);
});
