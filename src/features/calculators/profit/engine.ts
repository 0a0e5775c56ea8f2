/** What a week or a load earns, in cents. Each term is rounded by itself, so that the rows shown add up. */
import type { Verdict } from '@/kit';
import type { CalcProfile } from '../costs/profile';
import { forDays, round, roundDecimal, spread, toMonthly } from '../shared/round';

const WHOLE_BPS = 10_000;

/**
 * `allMiles` includes the loaded ones. Without `loadedMiles` they all count as loaded, and without
 * `loads` no cost per load is charged.
 */
type Period = { grossCents: number; allMiles: number; days: number; loadedMiles?: number; loads?: number };
type Run = { loadedMiles: number; deadheadMiles: number; days: number };
type Week = { rpmCents: number; loadedMiles: number; emptyMiles: number; loads: number; workingDays: number };
type Load = { rateCents: number; loadedMiles: number; emptyMiles: number; days: number } & Record<
  'extraPayCents' | 'tollsCents' | 'lumperCents' | 'parkingCents' | 'otherCents',
  number
>;

export type LoadAnalysis = ReturnType<typeof analyzeLoad>;

export const fuelCentsPerMile = (mpg: number, dieselCents: number): number =>
  mpg > 0 ? roundDecimal(dieselCents / mpg) : 0;

/**
 * The sum is rounded once, after both kinds of miles are added. An empty rate of 0 is kept as a
 * real rate; only an absent one gives way to the loaded rate.
 */
export const fuelCostCents = (profile: CalcProfile, loadedMiles: number, emptyMiles: number): number =>
  round(
    profile.fuelCentsPerMile * loadedMiles + (profile.fuelEmptyCentsPerMile ?? profile.fuelCentsPerMile) * emptyMiles,
  );

/** Prices loaded and empty miles alike from the pump, once both a price and a consumption are given. */
export function withFuelOverride(profile: CalcProfile, dieselCents: number | null, mpg: number | null): CalcProfile {
  // Null, 0 and NaN are all falsy, so each of them leaves the profile as it was, as does a
  // negative consumption. Otherwise 389 cents at 6.5 mpg replaces both rates with 60.
  if (!dieselCents || !mpg || mpg < 0) return profile;
  const rate = fuelCentsPerMile(mpg, dieselCents);
  return { ...profile, fuelCentsPerMile: rate, fuelEmptyCentsPerMile: rate };
}

export function computeExpenses(profile: CalcProfile, period: Period) {
  const { grossCents, allMiles, days, loadedMiles = allMiles, loads = 0 } = period;
  const fixedCents = forDays(profile.fixedWeeklyCents, days);
  // Miles beyond the loaded ones take the empty rate. The floor at 0 keeps a loaded figure larger
  // than the total from turning into negative fuel.
  const variableCents =
    round(profile.perMileCents * allMiles) +
    (profile.perLoadCents ?? 0) * loads +
    fuelCostCents(profile, loadedMiles, Math.max(0, allMiles - loadedMiles));
  const grossBpsCents = round((profile.grossBps * grossCents) / WHOLE_BPS);
  return { fixedCents, variableCents, grossBpsCents, totalCents: fixedCents + variableCents + grossBpsCents };
}

export function computePeriod(profile: CalcProfile, period: Run & { grossCents: number; loads: number }) {
  const { grossCents, days } = period;
  const allMiles = period.loadedMiles + period.deadheadMiles;
  const expenses = computeExpenses(profile, { ...period, allMiles });
  const netCents = grossCents - expenses.totalCents;
  // Averages over no miles or no days come out as 0, so callers need no check of their own before
  // dividing.
  return {
    ...expenses,
    allMiles,
    grossCents,
    netCents,
    profitPerDayCents: spread(netCents, days),
    profitPerMileCents: spread(netCents, allMiles),
    cpmAllCents: spread(expenses.totalCents, allMiles),
    expensesPctBps: spread(expenses.totalCents * WHOLE_BPS, grossCents),
  };
}

/**
 * `directCostCents` is the full cost without the fixed part. The break-even rate here spreads the
 * full cost of this very pay, its share of the gross included, whereas `rpmForNet` solves for the
 * rate at which the share itself changes.
 */
function judge(payCents: number, fullCostCents: number, directCostCents: number, allMiles: number) {
  const [netFullCents, netMarginalCents] = [payCents - fullCostCents, payCents - directCostCents];
  const belowFullCost = netMarginalCents > 0 ? 'marginal' : 'skip';
  // Covering the full cost exactly is enough to take the load, but covering only the direct costs
  // exactly is not enough for marginal. With 500 of direct and 1000 of fixed costs, 1500 is taken,
  // 501 is marginal and 500 is skipped.
  const verdict: Exclude<Verdict, 'neutral'> = netFullCents >= 0 ? 'take_it' : belowFullCost;
  return {
    allMiles,
    netFullCents,
    netMarginalCents,
    rpmCents: spread(payCents, allMiles),
    breakevenRpmCents: spread(fullCostCents, allMiles),
    verdict,
  };
}

/**
 * Prices the run as a period with a single load, then judges it with and without its fixed costs.
 */
export function computeLoadVerdicts(profile: CalcProfile, { rateCents, ...run }: Run & { rateCents: number }) {
  const { totalCents, fixedCents, allMiles } = computePeriod(profile, { ...run, grossCents: rateCents, loads: 1 });
  const judged = judge(rateCents, totalCents, totalCents - fixedCents, allMiles);
  return {
    ...judged,
    fullCostExpensesCents: totalCents,
    marginalExpensesCents: totalCents - fixedCents,
    deltaPerMileCents: judged.rpmCents - judged.breakevenRpmCents,
  };
}

/** The rate per mile that leaves the target after the costs and the share of the gross; null where none can. */
export function rpmForNet(profile: CalcProfile, costCents: number, miles: number, targetCents: number): number | null {
  // The share grows with the rate, so the costs are divided by what is kept. For 560,500 cents,
  // 2300 miles and 9000 of 10,000 kept, the rate is 271.
  const keptBps = WHOLE_BPS - profile.grossBps;
  if (miles <= 0 || keptBps <= 0) return null;
  // One division of whole numbers: with a share such as 0.9 an exact half could come out just below it.
  return round(((costCents + targetCents) * WHOLE_BPS) / (miles * keptBps));
}

/** A week carries seven days of fixed costs; the working days only divide what is left. */
export function weekProjection(profile: CalcProfile, { rpmCents, loadedMiles, emptyMiles, loads, workingDays }: Week) {
  // The rate is paid on the empty miles too. It may hold a fraction of a cent, as 245.5 × 2000 =
  // 491,000 does, so the product is rounded before anything is built on it.
  const grossCents = roundDecimal(rpmCents * (loadedMiles + emptyMiles));
  const week = computePeriod(profile, { grossCents, loadedMiles, deadheadMiles: emptyMiles, days: 7, loads });
  const { allMiles, fixedCents, variableCents, netCents } = week;
  const fuelCents = fuelCostCents(profile, loadedMiles, emptyMiles);
  const perLoadCents = (profile.perLoadCents ?? 0) * loads;
  // The running costs per mile are what remains of the variable costs: 220,500 less 159,500 of
  // fuel and 15,000 for the loads is 46,000. This holds only while `computeExpenses` works out
  // fuel and loads in the same way as the lines above.
  return {
    grossCents,
    allMiles,
    fuelCents,
    fixedCents,
    perMileCents: variableCents - fuelCents - perLoadCents,
    perLoadCents,
    grossPctCents: week.grossBpsCents,
    totalCostCents: week.totalCents,
    netCents,
    monthlyNetCents: toMonthly(netCents),
    yearlyNetCents: netCents * 52,
    netPerDayCents: spread(netCents, workingDays),
    profitPerMileCents: week.profitPerMileCents,
    costPerMileCents: week.cpmAllCents,
    breakevenRpmCents: rpmForNet(profile, fixedCents + variableCents, allMiles, 0),
  };
}

/** Extra pay counts as the load's pay everywhere, also for the share of the gross. */
export function analyzeLoad(profile: CalcProfile, load: Load) {
  const { loadedMiles, emptyMiles: deadheadMiles, days } = load;
  const revenueCents = load.rateCents + load.extraPayCents;
  const run = computeLoadVerdicts(profile, { rateCents: revenueCents, loadedMiles, deadheadMiles, days });
  const extrasCents = load.tollsCents + load.lumperCents + load.parkingCents + load.otherCents;
  // Extras are added after the run is priced and count in both sums, since they are costs of this
  // load alone. The run's own verdict lacks them, so `judge` is called again on the new sums.
  const fullCostCents = run.fullCostExpensesCents + extrasCents;
  const marginalCostCents = run.marginalExpensesCents + extrasCents;
  return {
    ...judge(revenueCents, fullCostCents, marginalCostCents, run.allMiles),
    revenueCents,
    extrasCents,
    fullCostCents,
    marginalCostCents,
  };
}
