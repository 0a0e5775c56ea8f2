/*
 * Cuts a driver's statements into years and adds them up for the list of settlements and the tax
 * form. payYear makes the PayYear that the others take. There are two ways to place a statement:
 * settlementYear goes by the year of its week, taxSummary by that of its pay day, which is why the
 * latter starts from `all` and not from `statements`.
 */
import type { Person } from '../account/people';
import { homeOf } from '../account/sampleDriver';
import { perMile, sumOf } from '../http/rows';
import { presentYear } from '../http/today';
import { payDay, type Statement } from './statements';

type Amount = 'net_cents' | 'gross_cents' | 'deductions_cents' | 'loaded_miles' | 'days_on_road';

export const total = (statements: Statement[], member: Amount) => sumOf(statements, (statement) => statement[member]);
const paidOf = (statements: Statement[]) => statements.filter(({ paid_at }) => paid_at);
/**
 * The exact rest of paidOf, so paid and pending add up to the total.
 */
export const unpaidOf = (statements: Statement[]) => statements.filter(({ paid_at }) => !paid_at);

/** One year of a driver's statements, newest first. */
export type PayYear = { year: number; years: number[]; all: Statement[]; statements: Statement[] };

/** Without `asked` it is the newest statement's year. */
export function payYear(all: Statement[], asked?: number): PayYear {
  // An asked year without statements is kept and gives empty rows and sums of 0.
  const year = asked ?? all[0]?.week_year ?? presentYear();
  // The present year is offered even before it has a statement: in early 2027 with pay from 2026
  // this is 2027, 2026.
  const years = [...new Set([presentYear(), ...all.map(({ week_year }) => week_year)])];
  return { year, years, all, statements: all.filter(({ week_year }) => week_year === year) };
}

export const settlementYear = ({ year, years, statements }: PayYear) => ({
  year,
  years,
  rows: statements.map(({ ulid, week_number, week_label, days_on_road, number, net_cents, paid_at, status }) => ({
    ulid,
    week_number,
    period_label: week_label,
    days_on_road,
    number,
    net_cents,
    paid_at,
    status,
  })),
  totals: {
    net_cents: total(statements, 'net_cents'),
    rpm_cents: perMile(total(statements, 'gross_cents'), total(statements, 'loaded_miles')),
    paid_cents: total(paidOf(statements), 'net_cents'),
    pending_cents: total(unpaidOf(statements), 'net_cents'),
    days_on_road: total(statements, 'days_on_road'),
  },
});

/** A payment counts for the year in which it is made. */
export function taxSummary({ year, years, all }: PayYear, person: Person, isContractor: boolean) {
  // Goes by pay day and not paid_at, so pending pay is included. The week of 20 to 26 December
  // 2026 is paid on 1 January and counts in 2027.
  const ofYear = all.filter((statement) => payDay(statement).startsWith(String(year)));
  const paid = paidOf(ofYear);
  const box1_cents = total(paid, 'net_cents');
  const [begin, end] = [new Date(year, 0, 1).getTime(), new Date(year + 1, 0, 1).getTime()];
  // The share of the year gone by. A past year gives 1, so its projection is what was paid; the
  // floor of 0.01 keeps the division below from 0. At 0.25, a paid 1,000,000 projects to
  // 4,000,000.
  const elapsed = Math.min(1, Math.max(0.01, (Date.now() - begin) / (end - begin)));
  const { street, city, state, zip } = homeOf(person);
  const form = {
    payee: 'driver',
    statements: paid.length,
    box1_cents,
    pending_cents: total(unpaidOf(ofYear), 'net_cents'),
    projected_cents: Math.round(box1_cents / elapsed),
    business_name: null,
    name: person.name,
    tin_type: 'EIN',
    tin_last4: '4821',
    address: `${street}, ${city}, ${state} ${zip}`,
    w9_received_at: null,
    exempt: false,
    issues: ['no_w9'],
    items: paid.map(({ ulid, period_start, period_end, paid_at, net_cents }) => ({
      ulid,
      period_start,
      period_end,
      paid_at,
      net_cents,
    })),
  };
  // The form is handed out just to a contractor with at least one payment in the year; pending pay
  // alone gives no form.
  return {
    year,
    years,
    is_contractor: isContractor,
    employment_type: isContractor ? 'contractor_1099' : null,
    is_current: year === presentYear(),
    elapsed_share: elapsed.toFixed(3),
    threshold_cents: 60_000,
    ytd: { net_cents: box1_cents, statement_count: paid.length },
    forms: isContractor && paid.length > 0 ? [form] : [],
  };
}
