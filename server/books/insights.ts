/*
 * Computes the yearly figures: income, expenses, rates per mile, allowance for days away and a
 * month-by-month view. The books and the spending are first narrowed to the year; `figuresOf` then
 * sums any part of it, once for the whole and once per month. Nothing is stored or changed.
 */
import { centsOf, perMile, sumOf } from '../http/rows';
import type { Books, Spent } from './records';
import { monthOf } from './spending';

/** 80 % of a sample daily rate of $80; a partial day counts three quarters. */
const DAY_CENTS = 6400;
/**
 * Costs in any other category count as variable.
 */
const FIXED = ['truck_payment', 'trailer_payment', 'insurance', 'permits_licenses', 'eld_software', 'phone'];

export function awayDaysIn({ awayDays }: Books, year: number) {
  const days = [...awayDays]
    .filter(([date]) => date.startsWith(`${year}-`))
    .map(([date, full_day]) => ({ date, full_day }))
    .sort((a, b) => a.date.localeCompare(b.date));
  const full_days = days.filter(({ full_day }) => full_day).length;
  const partial_days = days.length - full_days;
  // Four full days and one partial day make 6400 × 4.75 = 30,400 cents.
  return { days, per_diem: { amount_cents: DAY_CENTS * (full_days + 0.75 * partial_days), full_days, partial_days } };
}

type Unit = { ulid: string; unit_number: string };

/** The figures of a year, from what stands in the books. */
export function insightsOf(books: Books, spent: Spent[], units: Unit[], year: number) {
  const inYear = (date: string) => date.startsWith(`${year}-`);
  const loads = books.loads.filter((load) => inYear(load.load_date) && load.status === 'delivered');
  // A statement belongs to the year in which its period ends, even if it began in the one before.
  const statements = books.statements.filter((statement) => inYear(statement.period_end));
  const expenses = spent.filter((expense) => inYear(expense.expense_date));

  const figuresOf = (fits: (date: string) => boolean) => {
    const paid = statements.filter(({ period_end }) => fits(period_end));
    const hauled = loads.filter(({ load_date }) => fits(load_date));
    const statements_cents = sumOf(paid, (statement) => statement.gross_cents ?? statement.net_cents);
    const loads_cents = sumOf(hauled, (load) => load.rate_cents);
    // The choice depends on the whole year, not on the part asked for, so that months and year use
    // the same source. In a year with statements, a month without one shows a gross of 0 even if
    // loads were hauled.
    const gross_cents = statements.length > 0 ? statements_cents : loads_cents;
    const expenses_cents = centsOf(expenses.filter(({ expense_date }) => fits(expense_date)));
    return { gross_cents, expenses_cents, net_cents: gross_cents - expenses_cents, statements_cents, loads_cents };
  };

  const { gross_cents, expenses_cents } = figuresOf(inYear);
  // Miles are kept as text. Loads where they are missing, zero or unreadable drop out of both
  // miles and earnings, so the rate compares like with like.
  const measured = loads.filter(({ total_miles }) => Number(total_miles) > 0);
  const total_miles = sumOf(measured, (load) => Number(load.total_miles));
  // What those miles have earned: the statements lack the latest loads.
  const rpm = perMile(
    sumOf(measured, (load) => load.rate_cents),
    total_miles,
  );
  // All expenses of the year are set against the measured miles, including those of loads without
  // miles.
  const cpm = perMile(expenses_cents, total_miles);
  const fixed = centsOf(expenses.filter(({ category }) => FIXED.includes(category)));
  const categories = [...new Set(expenses.map(({ category }) => category))];
  const today = new Date();
  // The current year ends with the present month; any other year gets all twelve.
  const months = year === today.getFullYear() ? today.getMonth() + 1 : 12;

  // An expense that names both a truck and a trailer counts under each, so the units need not add
  // up to the total. The fixed share is null when nothing was spent.
  return {
    year,
    gross_cents,
    gross_source: statements.length > 0 ? 'statements' : 'loads',
    expenses_total_cents: expenses_cents,
    expenses_by_category: Object.fromEntries(
      categories.map((name) => [name, centsOf(expenses.filter(({ category }) => category === name))]),
    ),
    expenses_fixed_cents: fixed,
    expenses_variable_cents: expenses_cents - fixed,
    expenses_fixed_pct: expenses_cents > 0 ? Math.round((100 * fixed) / expenses_cents) : null,
    expenses_by_unit: units
      .map(({ ulid, unit_number }) => ({
        ulid,
        unit_number,
        expenses_cents: centsOf(expenses.filter(({ truck, trailer }) => truck === ulid || trailer === ulid)),
      }))
      .filter((unit) => unit.expenses_cents > 0),
    total_miles,
    rpm_cents: rpm,
    cpm_cents: cpm,
    rpm_vs_cpm_cents: rpm === null || cpm === null ? null : rpm - cpm,
    per_diem: awayDaysIn(books, year).per_diem,
    monthly: Array.from({ length: months }, (_, index) => ({
      month: index + 1,
      ...figuresOf((date) => monthOf(date) === index + 1),
    })),
  };
}
