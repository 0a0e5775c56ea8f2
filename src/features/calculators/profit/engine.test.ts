/*
 * Pins the arithmetic of the profit calculator to the cent, first through the engine's functions
 * and then through `priceForm` with text as a user would type it. The cases share one full profile
 * and one without any costs, which lets a test switch on just the term it is about. Many inputs
 * sit exactly on a half or on the edge of a verdict, so a change in rounding or comparison shows
 * up as a failure.
 */
import type { CalcProfile } from '../costs/profile';
import { analyzeLoad, computeLoadVerdicts, computePeriod, rpmForNet, weekProjection, withFuelOverride } from './engine';
import { loadProfitForm, priceForm } from './profitForm';

const profile: CalcProfile = {
  fixedWeeklyCents: 140_000,
  perMileCents: 20,
  grossBps: 1000,
  perLoadCents: 5000,
  fuelCentsPerMile: 70,
  fuelEmptyCentsPerMile: 65,
};
/**
 * It leaves out both optional fields, so it also exercises their defaults.
 */
const free: CalcProfile = { fixedWeeklyCents: 0, perMileCents: 0, grossBps: 0, fuelCentsPerMile: 0 };
const week = { rpmCents: 250, loadedMiles: 2000, emptyMiles: 300, loads: 3, workingDays: 5 };
const noExtras = { extraPayCents: 0, tollsCents: 0, lumperCents: 0, parkingCents: 0, otherCents: 0 };

test('a typical week', () => {
  // The gross is 250 × 2300. Fuel is 70 × 2000 + 65 × 300 = 159,500. Break-even is 360,500 of
  // costs without the share, over 2300 miles at 90% kept: 174, below the 182 of cost per mile,
  // because the share shrinks with the gross.
  expect(weekProjection(profile, week)).toEqual({
    grossCents: 575_000,
    allMiles: 2300,
    fixedCents: 140_000,
    perMileCents: 46_000,
    perLoadCents: 15_000,
    fuelCents: 159_500,
    grossPctCents: 57_500,
    totalCostCents: 418_000,
    netCents: 157_000,
    monthlyNetCents: 680_333,
    yearlyNetCents: 8_164_000,
    netPerDayCents: 31_400,
    profitPerMileCents: 68,
    costPerMileCents: 182,
    breakevenRpmCents: 174,
  });
});

test('one load, whose extra pay bears the share of the gross too', () => {
  const extras = { extraPayCents: 10_000, tollsCents: 3000, lumperCents: 4000, parkingCents: 700, otherCents: 300 };
  // Two of seven days carry 40,000 of the fixed costs, and the 10% share is taken from 190,000 and
  // not from the bare rate. With 16,000 for the miles, 5,000 for the load, 55,500 of fuel and
  // 8,000 of extras, the full cost is 143,500.
  expect(analyzeLoad(profile, { rateCents: 180_000, loadedMiles: 700, emptyMiles: 100, days: 2, ...extras })).toEqual({
    allMiles: 800,
    revenueCents: 190_000,
    extrasCents: 8000,
    fullCostCents: 143_500,
    marginalCostCents: 103_500,
    netFullCents: 46_500,
    netMarginalCents: 86_500,
    rpmCents: 238,
    breakevenRpmCents: 179,
    verdict: 'take_it',
  });
});

test.each([
  [1500, 'take_it'],
  [1499, 'marginal'],
  [501, 'marginal'],
  [500, 'skip'],
])('%d cents against 500 of its own costs and 1000 of fixed ones: %s', (rateCents, verdict) => {
  // One day of 7000 a week is 1000 of fixed costs, and the tolls are the 500 of direct ones.
  // Without miles both rates per mile are 0, so the verdict must come from the amounts.
  const load = { ...noExtras, rateCents, loadedMiles: 0, emptyMiles: 0, days: 1, tollsCents: 500 };
  const analysis = analyzeLoad({ ...free, fixedWeeklyCents: 7000 }, load);
  expect(analysis).toMatchObject({ verdict, rpmCents: 0, breakevenRpmCents: 0 });
});

test('each term is rounded alone, and halves go up', () => {
  // 4/7 of a cent and half a cent: their sum would round to 1.
  const run = { rateCents: 50, loadedMiles: 1, deadheadMiles: 0, days: 1 };
  const costs = { ...free, fixedWeeklyCents: 4, grossBps: 100 };
  expect(computeLoadVerdicts(costs, run)).toMatchObject({ fullCostExpensesCents: 2, deltaPerMileCents: 48 });
  // A net of -5 over two days is -2.5, which goes up to -2 and not away from zero to -3.
  const loss = weekProjection({ ...free, fixedWeeklyCents: 5 }, { ...week, rpmCents: 0, workingDays: 2 });
  expect(loss).toMatchObject({ netPerDayCents: -2, profitPerMileCents: 0 });
});

test('without a rate for empty miles the loaded one holds', () => {
  const period = { grossCents: 9000, loadedMiles: 40, deadheadMiles: 10, days: 0, loads: 2 };
  const priced = computePeriod({ ...free, fuelCentsPerMile: 60 }, period);
  expect(priced).toMatchObject({ totalCents: 3000, expensesPctBps: 3333, profitPerDayCents: 0 });
});

test.each([
  [1000, 560_500, 2300, 271],
  // Exactly 187.5, which a division by 1 - 0.18 misses.
  [1800, 307_500, 2000, 188],
  [10_000, 100, 2300, null],
  [0, 100, 0, null],
])('keeping all but %d bps, %d cents over %d miles need %s a mile', (grossBps, cents, miles, rate) => {
  // The 100 moves from the costs to the target, which shows that the two are simply added.
  expect(rpmForNet({ ...free, grossBps }, cents - 100, miles, 100)).toBe(rate);
});

test.each([
  [389, 6.5, [60, 60]],
  // Exactly 42.5.
  [374, 8.8, [43, 43]],
  [0, 6.5, [70, 65]],
  [389, 0, [70, 65]],
  [389, Number.NaN, [70, 65]],
  [null, 6.5, [70, 65]],
])('diesel at %s and %s mpg price the miles at %j', (diesel, mpg, rates) => {
  const { fuelCentsPerMile, fuelEmptyCentsPerMile } = withFuelOverride(profile, diesel, mpg);
  expect([fuelCentsPerMile, fuelEmptyCentsPerMile]).toEqual(rates);
});

const typedWeek = { rpm: '2.50', loadedMiles: '2,000', emptyMiles: '300', loads: '3' };
// The rows cover how text becomes numbers: a comma or a point may group thousands in miles, yet in
// a price it marks decimals, so "2,455" is 245.5 cents. An empty field counts as 0, an unreadable
// one voids the result, and 0 days are priced as 1.
test.each([
  [
    { ...typedWeek, targetNet: '$2,000' },
    { week: { netCents: 157_000, targetRpmCents: 271 }, load: null },
  ],
  [{ ...typedWeek, workingDays: '' }, { week: { netCents: 157_000, netPerDayCents: 0, targetRpmCents: null } }],
  [{ ...typedWeek, emptyMiles: '12.5' }, { week: null }],
  [{ ...typedWeek, emptyMiles: '1.400' }, { week: { allMiles: 3400 } }],
  [{ ...typedWeek, rpm: '2,455', emptyMiles: '' }, { week: { grossCents: 491_000 } }],
  [{ ...typedWeek, diesel: '3.899', mpg: '6,5' }, { week: { fuelCents: 138_000 } }],
  [{ ...typedWeek, diesel: '3.89.9', mpg: '6,5' }, { week: null }],
  [{ ...typedWeek, rpm: '0' }, { week: null }],
  [{ extraPay: '100', loadLoaded: '700' }, { load: null }],
  [{ rate: '900', loadLoaded: '700', days: '2.5' }, { load: null }],
  [
    { rate: '900', loadLoaded: '1', extraPay: '16', tolls: '1', lumper: '2', parking: '4', other: '8' },
    { load: { revenueCents: 91_600, extrasCents: 1500 } },
  ],
  [{ rate: '900', loadEmpty: '100', days: '0' }, { load: { days: 1, fullCostCents: 42_500 } }],
])('the form %j', (typed, priced) => {
  expect(priceForm({ ...loadProfitForm(), ...typed }, profile)).toMatchObject(priced);
});
