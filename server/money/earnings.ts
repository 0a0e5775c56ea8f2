/*
 * Turns a year of statements into the driver's overview: totals, deductions by kind, profit and
 * loss, advice and pay still to come. earningsOf takes the PayYear, gets the deductions from
 * deductionsOf and, for a contractor, hands those that count as costs to profitAndLoss. Nothing is
 * stored here. The statements must come newest first, since adviceFor compares the first four with
 * the next four.
 */
import { perMile, sumOf } from '../http/rows';
import type { Statement } from './statements';
import { type PayYear, total, unpaidOf } from './years';

/**
 * A whole of 0 or less gives 0, so a year without gross or a negative earlier net needs no case of
 * its own.
 */
const percent = (part: number, whole: number) => (whole > 0 ? Math.round((100 * part) / whole) : 0);
const centsOf = (lines: { cents: number }[]) => sumOf(lines, ({ cents }) => cents);

function deductionsOf(statements: Statement[], miles: number) {
  const items = statements.flatMap(({ items }) => items).filter(({ section }) => section === 'deductions');
  // A key stands once however many weeks have it. Its amounts are negative on the statements, so
  // their sum is turned round: -1,200 in each of 3 weeks gives 3,600.
  return [...new Set(items.map(({ id }) => id))]
    .map((key) => {
      const cents = -sumOf(items, ({ id, amount_cents }) => (id === key ? amount_cents : 0));
      // Paying back an advance is no cost: the driver has had the money.
      const operating = key !== 'advance';
      const share_pct = percent(cents, total(statements, 'deductions_cents'));
      return { key, cents, share_pct, per_mile_cents: operating ? perMile(cents, miles) : null, operating };
    })
    .sort((a, b) => b.cents - a.cents);
}

/** The truck is the company's: all that the driver has to pay is what the settlements deduct. */
function profitAndLoss(statements: Statement[], deducted: { key: string; cents: number }[], miles: number) {
  const revenue = total(statements, 'gross_cents');
  // The caller leaves advances out of `deducted`: gross 500,000, costs 100,000 and an advance of
  // 30,000 give a profit of 400,000 and a margin of 80.
  const profit = revenue - centsOf(deducted);
  return {
    revenue_basis: 'gross',
    revenue_cents: revenue,
    gross_cents: null,
    carrier_fee_cents: null,
    groups: [{ group: 'settlement', cents: centsOf(deducted) }],
    expenses: deducted.map(({ key, cents }) => ({ group: 'settlement', key, cents })),
    depreciation_missing: false,
    profit_cents: profit,
    margin_pct: percent(profit, revenue),
    profit_per_mile_cents: perMile(profit, miles),
    payments_cents: 0,
    cash_after_cents: profit,
  };
}

function adviceFor(statements: Statement[], fuel?: { cents: number; per_mile_cents: number | null }) {
  const [recent, before] = [total(statements.slice(0, 4), 'net_cents'), total(statements.slice(4, 8), 'net_cents')];
  // The key tells the direction, so pct has no sign: 440,000 after 400,000 gives 10, with an
  // average of 110,000.
  const trend = { pct: percent(Math.abs(recent - before), before), avg_cents: Math.round(recent / 4) };
  const count = statements.filter(({ net_cents }) => net_cents < 0).length;
  // Advice that doesn't apply is false or undefined here, and the filter at the end drops it.
  return [
    statements.length >= 8 && {
      ...(recent >= before ? { key: 'net_up', tone: 'good' } : { key: 'net_down', tone: 'warn' }),
      params: trend,
    },
    fuel && {
      key: 'fuel_share',
      tone: 'info',
      params: { pct: percent(fuel.cents, total(statements, 'gross_cents')), per_mile_cents: fuel.per_mile_cents },
    },
    count > 0 && { key: 'negative_weeks', tone: 'warn', params: { count } },
  ].filter(Boolean);
}

const brief = ({ ulid, week_number, week_label, period_start, paid_at, ...pay }: Statement) => {
  const { gross_cents, deductions_cents, net_cents } = pay;
  return { ulid, week_number, week_label, period_start, paid_at, gross_cents, deductions_cents, net_cents };
};

type Week = { trips: number; gross_cents: number };

/** The year's overview, added up from its statements. What was delivered this week is on none yet. */
export function earningsOf({ year, years, all, statements }: PayYear, thisWeek: Week, isContractor: boolean) {
  const miles = total(statements, 'loaded_miles');
  const deductions = deductionsOf(statements, miles);
  const costs = deductions.filter(({ operating }) => operating);
  // Taken from all years, as pay of the old year can still be waiting in the new one.
  const waiting = unpaidOf(all);
  // The weeks go out oldest first. map has made a new array, so reverse leaves the statements
  // newest first for adviceFor.
  return {
    year,
    years,
    totals: {
      count: statements.length,
      net_cents: total(statements, 'net_cents'),
      gross_cents: total(statements, 'gross_cents'),
      deductions_cents: total(statements, 'deductions_cents'),
      loaded_miles: miles,
      rpm_cents: perMile(total(statements, 'gross_cents'), miles),
      cost_per_mile_cents: perMile(centsOf(costs), miles),
    },
    weeks: statements.map(brief).reverse(),
    deductions,
    owner_costs: null,
    pnl: isContractor ? profitAndLoss(statements, costs, miles) : null,
    advice: adviceFor(
      statements,
      deductions.find(({ key }) => key === 'fuel'),
    ),
    awaiting_payout: { count: waiting.length, net_cents: total(waiting, 'net_cents') },
    unsettled: { count: thisWeek.trips, gross_cents: thisWeek.gross_cents },
    last_statement: all[0] ? brief(all[0]) : null,
  };
}
