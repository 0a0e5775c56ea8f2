/*
 * Checks the path from stored settings to the prices on screen: loading and repair, pricing of the
 * chosen units, then ranking and labelling of the lines. The settings tests go through the `kv`
 * store itself, which is why the key is removed after each test. Pricing gets its time as an
 * argument, so results don't depend on the day of the run.
 */
import { cost } from '@/features/equipment/costs/costs.testing';
import type { Trailer } from '@/features/equipment/records';
import { truck } from '@/features/equipment/units.testing';
import { t } from '@/i18n/i18n';
import { kv } from '@/platform/storage/kv';
import {
  type CalcExpense,
  type CalcSettings,
  defaultCalcSettings,
  fixedMonthlyTotalCents,
  loadCalcSettings,
} from './calcSettings';
import { costLabel, rankedLines } from './fixedLines';
import { type Equipment, equipmentFixedWeeklyCents, priceEquipment, type SourcedLine } from './profile';

const expense = (kind: CalcExpense['kind'], amount: number, label = ''): CalcExpense => ({
  id: kind,
  label,
  kind,
  amount,
});
const settings = (fields: Partial<CalcSettings>) => ({ ...defaultCalcSettings(), ...fields });
/**
 * 52,000 a month is 52,000 × 12 / 52 = 12,000 a week, the trailer payment that later tests expect.
 */
const trailer = (ulid: string): Trailer => ({
  ...truck({ ulid, loan_monthly_payment_cents: 52_000 }),
  trailer_type: 'reefer',
});
/**
 * Months count from 0, so 2 is March.
 */
const now = new Date(2026, 2, 7, 12).getTime();
const nothing: Equipment = { trucks: [], trailers: [], summary: undefined, rows: undefined };

afterEach(() => kv.remove('calc.settings.v2'));

// Entries that are no objects go before positions are counted, so the third one becomes
// `expense-0`. An unknown kind turns weekly, a negative amount 0, and 12.6 rounds to 13. The empty
// trailer choice must survive, since it means no trailer, while the number 4 is no text and
// becomes null.
test('stored settings are repaired field by field', () => {
  const expenses = [null, 7, { kind: 'daily', amount: -3 }, { id: '', label: 'Scale', kind: 'per_load', amount: 12.6 }];
  kv.set('calc.settings.v2', JSON.stringify({ expenses, selectedTruckUlid: 4, selectedTrailerUlid: '', old: 1 }));
  expect(loadCalcSettings()).toEqual({
    expenses: [
      { id: 'expense-0', label: '', kind: 'weekly', amount: 0 },
      { id: 'expense-1', label: 'Scale', kind: 'per_load', amount: 13 },
    ],
    selectedTruckUlid: null,
    selectedTrailerUlid: '',
  });
});

test.each(['', '{"expenses":', 'null', '{"expenses":{}}'])('%j is read as the defaults', (stored) => {
  kv.set('calc.settings.v2', stored);
  expect(loadCalcSettings()).toEqual(defaultCalcSettings());
});

// 50 a month is 11.54 a week, rounded to 12, so two make 24; rounding their sum would give 23. On
// the way back 40,000 becomes 9,231 a week and then 40,001.
test('each monthly expense is rounded alone', () => {
  const twice = settings({ expenses: [expense('monthly', 50), expense('monthly', 50)] });
  expect(priceEquipment(twice, nothing, now).profile.fixedWeeklyCents).toBe(24);
  expect(fixedMonthlyTotalCents(settings({ expenses: [expense('monthly', 40_000)] }))).toBe(40_001);
});

// A unit that is gone falls back to the first one, but an empty trailer choice does not.
test.each([
  [{}, 'ET1', 'ER1'],
  [{ selectedTruckUlid: 'ET2', selectedTrailerUlid: 'ER2' }, 'ET2', 'ER2'],
  [{ selectedTruckUlid: 'gone', selectedTrailerUlid: 'gone' }, 'ET1', 'ER1'],
  [{ selectedTrailerUlid: '' }, 'ET1', undefined],
])('the choice %j prices %s with %s', (choice, ...ulids) => {
  const units = { trucks: [truck(), truck({ ulid: 'ET2' })], trailers: [trailer('ER1'), trailer('ER2')] };
  const priced = priceEquipment(settings(choice), { ...nothing, ...units }, now);
  expect([priced.truck?.ulid, priced.trailer?.ulid]).toEqual(ulids);
});

test('the profile counts the payment once, no depreciation beside it, the truck’s own rate, and days times seven', () => {
  const bucket = { fixed_weekly_cents: 29_000, fixed_monthly_cents: 0, per_mile_cents: 11, gross_bps: 0 };
  const rates = { fuel_loaded_per_mile_cents: 60, maintenance_per_mile_cents: 15 };
  const equipment: Equipment = {
    trucks: [truck({ loan_monthly_payment_cents: 195_000, ...rates })],
    trailers: [trailer('ER1')],
    summary: {
      units: [{ ...bucket, type: 'truck', ulid: 'ET1', unit_number: '801' }],
      business: bucket,
      fleet: bucket,
    },
    rows: [
      cost({ category: 'insurance', weekly_cents: 20_000 }),
      cost({ category: 'depreciation', weekly_cents: 9000 }),
      cost({ category: 'maintenance', measure: 'per_mile_cents', amount: 8 }),
      cost({ category: 'tires', measure: 'per_mile_cents', amount: 3 }),
      cost({ category: 'parking', measure: 'per_calendar_day', amount: 1000 }),
      cost({ category: 'registration', weekly_cents: 999, equipable: null }),
    ],
  };
  const expenses = [
    expense('monthly', 100_000, 'Cargo'),
    expense('per_mile', 2),
    expense('per_load', 9),
    expense('gross_pct', 825),
  ];
  const priced = priceEquipment(settings({ expenses }), equipment, now);
  // The payment is 195,000 × 12 / 52 = 45,000, parking 1,000 × 7, and the monthly expense 23,077.
  // The truck's maintenance rate of 15 replaces the row's 8, then tires add 3 and the personal
  // expense 2. No empty rate is set, so the loaded 60 serves for both.
  expect(priced.profile).toEqual({
    fixedWeeklyCents: 45_000 + 20_000 + 7000 + 12_000 + 23_077,
    perMileCents: 15 + 3 + 2,
    grossBps: 825,
    perLoadCents: 9,
    fuelCentsPerMile: 60,
    fuelEmptyCentsPerMile: 60,
  });
  // Pricing keeps the order truck, trailer, personal; sorting by size is left to `rankedLines`.
  expect(priced.fixedLines.map(({ source, category, weeklyCents }) => `${source} ${category} ${weeklyCents}`)).toEqual([
    'truck truck_payment 45000',
    'truck insurance 20000',
    'truck parking 7000',
    'trailer trailer_payment 12000',
    'personal custom 23077',
  ]);
  // The registration row has no unit, so it neither adds its 999 nor counts as the truck's. While
  // the rows are undefined nothing is reported as missing.
  expect(priced.missing).toEqual({ truck: ['registration', 'hut_2290'], trailer: ['registration', 'insurance'] });
  expect(priceEquipment(settings({}), { ...equipment, rows: undefined }, now).missing).toEqual({
    truck: [],
    trailer: [],
  });
});

// A rate of 0 is a rate, and must not fall back to the loaded 60.
test.each([45, 0])('a truck’s own rate of %d for empty miles holds', (rate) => {
  const trucks = [truck({ fuel_loaded_per_mile_cents: 60, fuel_empty_per_mile_cents: rate })];
  expect(priceEquipment(settings({}), { ...nothing, trucks }, now).profile.fuelEmptyCentsPerMile).toBe(rate);
});

test('the smallest expense counts as a cost', () => {
  expect(priceEquipment(settings({}), nothing, now).hasCosts).toBe(false);
  expect(priceEquipment(settings({ expenses: [expense('gross_pct', 1)] }), nothing, now).hasCosts).toBe(true);
});

// The first truck adds 2,308 and the trailer 12,000; the owned truck and the one past its payoff
// date add nothing.
test('only units that are still being paid for add their payment', () => {
  const units = [truck(), truck({ ownership: 'owned' }), truck({ loan_payoff_on: '2020-01-01' }), trailer('ER1')];
  expect(equipmentFixedWeeklyCents(units, now)).toBe(2308 + 12_000);
});

// The lines sum to 302. A total of 403 leaves 101, just enough for a line of its own, which the
// stable sort puts after its equals `b` and `c`. 402 leaves exactly 100 and adds none, nor does a
// negative rest.
test.each([
  [403, ['b', 'c', 'other_fixed', 'a']],
  [402, ['b', 'c', 'a']],
  [0, ['b', 'c', 'a']],
])('of a total of %d the lines are %j', (total, order) => {
  const line = (category: string, weeklyCents: number): SourcedLine => ({
    category,
    label: null,
    weeklyCents,
    source: 'truck',
  });
  const ranked = rankedLines([line('a', 100), line('b', 101), line('c', 101)], total);
  expect(ranked.map(({ category }) => category)).toEqual(order);
});

// In turn: a fixed category name beats the label, a label beats the translated category, an empty
// label counts as none, and an untranslated category is shown with spaces for underscores.
test.each([
  ['insurance', 'Cargo', 'Insurance'],
  ['fuel', 'Reefer', 'Reefer'],
  ['fuel', '', 'Fuel'],
  ['yard_rent_share', null, 'yard rent share'],
])('a line of %s labelled %j reads %s', (category, label, text) => {
  expect(costLabel(category, label, t)).toBe(text);
});
