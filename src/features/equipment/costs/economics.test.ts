/*
 * Checks the cost figures of a unit against small tables of rows, records and summaries. The
 * shared rows below are combined case by case, and a fixed `now` decides whether a payment still
 * runs. Amounts are in cents, chosen so that each row leaves its own trace in the totals.
 */
import { cost } from './costs.testing';
import {
  isPaymentActive,
  missingAnnualCosts,
  type PricedUnit,
  unitEconContribution,
  unitFixedLines,
} from './economics';

/**
 * Months count from 0, so 2 is March. In local time this is a minute before midnight, still within
 * a payoff day that lasts until 23:59:59.
 */
const lateOn7March = new Date(2026, 2, 7, 23, 59).getTime();
/**
 * 52000 a month is 52000 × 12 / 52 = 12000 a week.
 */
const onLoan: PricedUnit = { ownership: 'loan', loan_monthly_payment_cents: 52_000 };
const weeklyLoss = cost({ category: 'depreciation', weekly_cents: 3000 });
const lossPerMile = cost({ category: 'depreciation', measure: 'per_mile_cents', amount: 20 });
/**
 * Comes to 700 a week, and is added from the rows because the summary doesn't hold costs per day.
 */
const lossPerDay = cost({ category: 'depreciation', measure: 'per_calendar_day', amount: 100 });
const reserve = cost({ category: 'maintenance', measure: 'per_mile_cents', amount: 8 });
const lease = cost({ category: 'trailer_lease', weekly_cents: 9000 });

// Ownership is looked at for trucks alone, so an owned trailer still pays. A payoff date that
// can't be read sets no end.
test.each([
  [{ ownership: 'owned' }, true, false],
  [{ ownership: 'owned' }, false, true],
  [{ loan_monthly_payment_cents: 0 }, true, false],
  [{ loan_payoff_on: '2026-03-07' }, true, true],
  [{ loan_payoff_on: '2026-03-06' }, true, false],
  [{ loan_payoff_on: 'soon' }, true, true],
] as const)('late on 7 March the payment of %j (a truck: %s) counts: %s', (fields, isTruck, counts) => {
  expect(isPaymentActive({ ...onLoan, ...fields }, isTruck, lateOn7March)).toBe(counts);
});

// The two pairs are the summary and the expected result, each as weekly and per-mile cents. Beside
// a payment, 3000 − 3000 + 12000 gives 12000 a week and 25 − 20 gives 5 a mile. A monthly payment
// of 2 rounds to 0 a week, so the unit isn't financed and its depreciation stays. A maintenance
// rate of 0 on the record still replaces the row: 10 − 8 = 2.
test.each([
  ['nothing at all', {}, [], null, [0, 0]],
  ['the payment on the record', onLoan, [], [500, 0], [12_500, 0]],
  ['a payment row in its place', onLoan, [lease, weeklyLoss], [12_000, 0], [9000, 0]],
  ['a payment row that is switched off', onLoan, [{ ...lease, active: false }], [0, 0], [12_000, 0]],
  ['depreciation of a paid unit', {}, [weeklyLoss, lossPerMile, lossPerDay], [3000, 20], [3700, 20]],
  ['no depreciation beside a payment', onLoan, [weeklyLoss, lossPerMile, lossPerDay], [3000, 25], [12_000, 5]],
  ['the whole payment without a summary', onLoan, [weeklyLoss, lossPerMile], null, [12_000, 0]],
  ['a payment too small for a week', { loan_monthly_payment_cents: 2 }, [weeklyLoss], [3000, 0], [3000, 0]],
  ['a maintenance row', { maintenance_per_mile_cents: null }, [reserve], [0, 10], [0, 10]],
  ['the truck’s own maintenance rate in its place', { maintenance_per_mile_cents: 0 }, [reserve], [0, 10], [0, 2]],
])('a truck’s costs: %s', (_, unit, rows, summary, [fixedWeeklyCents, perMileCents]) => {
  const bucket = summary && { fixed_weekly_cents: summary[0] ?? 0, per_mile_cents: summary[1] ?? 0 };
  expect(unitEconContribution({ bucket, rows, unit, isTruck: true, now: lateOn7March })).toEqual({
    fixedWeeklyCents,
    perMileCents,
  });
});

// The payment is 1000 × 12 / 52, rounded to 231, and parking is 100 × 7. Depreciation gives way to
// the payment, the reserve is per mile, and the last row is inactive.
test('the weekly lines begin with the payment and leave out what doesn’t count by the week', () => {
  const parking = cost({ label: 'Parking', measure: 'per_calendar_day', amount: 100 });
  const rows = [weeklyLoss, reserve, parking, cost({ weekly_cents: 50, active: false })];
  expect(
    unitFixedLines({ rows, unit: { loan_monthly_payment_cents: 1000 }, isTruck: false, now: lateOn7March }),
  ).toEqual([
    { category: 'trailer_payment', label: null, weeklyCents: 231 },
    { category: 'other', label: 'Parking', weeklyCents: 700 },
  ]);
});

// "Airport" contains "irp" and "shutter" contains "hut", but the patterns ask for whole words
// there. One label can cover two costs, and a trailer is never asked for hut_2290.
test.each([
  [{ label: 'IRP and insurance' }, true, ['hut_2290']],
  [{ label: 'Airport parking, shutter' }, true, ['registration', 'insurance', 'hut_2290']],
  [{ label: 'HUT tax' }, true, ['registration', 'insurance']],
  [{ category: 'insurance' }, false, ['registration']],
  [{ category: 'insurance', active: false }, false, ['registration', 'insurance']],
])('with %j (a truck: %s) these yearly costs are missing: %j', (row, isTruck, missing) => {
  expect(missingAnnualCosts([row], isTruck)).toEqual(missing);
});
