/*
 * Issues weekly statements and shows them as of today. issueStatements picks the weeks that are
 * due and the expenses and advances to settle, has statementOf work out lines and totals, and puts
 * the result into the caller's list. statementNow adds status and payment at each reading and
 * leaves the stored statement alone. The list has to stay newest first and keep `settled` on its
 * entries, since the next run learns from them what is done.
 */
import { dateText, demoDateShift, periodLabel } from '@/demo/dates';
import type { CompanyExpense } from '../books/records';
import { centsOf, perMile, sumOf } from '../http/rows';
import { milesOf, payOf } from '../loads/loadMetrics';
import { settlementStatus, weekNumber } from '../loads/payWeek';
import type { Load } from '../loads/records';
import type { Advance } from '../office/advances';

const BLANK = { load: null, route: null, miles: null, rpm_cents: null, inline: null, note: null };

/** What the carrier keeps of the gross. */
export const dispatchFee = (gross_cents: number) => Math.round(gross_cents / 10);

function tripOf(load: Load) {
  const { load_number, stops } = load;
  // A cancelled load that still pays is marked tonu. The route joins the first and the last stop;
  // a load with one stop shows that place alone, without an arrow.
  const [amount_cents, miles] = [payOf(load), milesOf([load])];
  return {
    id: load_number,
    label: load_number,
    loads: 1,
    tonu: load.status === 'cancelled',
    amount_cents,
    miles,
    route: [stops[0], stops.slice(1).at(-1)].flatMap((stop) => (stop ? `${stop.city}, ${stop.state}` : [])).join(' → '),
    rpm_cents: perMile(amount_cents, miles),
  };
}

const fuelOf = (start: string, index: number) =>
  [
    { date: demoDateShift(start, -1), merchant: 'Red Barn Travel Plaza', place: 'Amarillo, TX', late_from: start },
    { date: demoDateShift(start, 3), merchant: 'Prairie Fuel Stop', place: 'Kearney, NE', late_from: null },
  ].map((purchase, place) => {
    // Fixed by the statement's index, not by chance: index 2 gives the first purchase 118.5 + 22 =
    // 140.5 gallons, 52,407 cents.
    const gallons = 118.5 + ((index * 11 + place * 17) % 30);
    return { ...purchase, gallons: gallons.toFixed(1), amount_cents: Math.round(gallons * 373) };
  });

/**
 * Issues what is missing for the weeks before this one. A statement settles that week's loads, and the approved expenses
 * and advances up to its end that none has settled yet. Once issued it stays as it is: whatever is approved later comes
 * with the next one.
 */
export function issueStatements(
  issued: IssuedStatement[],
  loads: Load[],
  expenses: CompanyExpense[],
  advances: Advance[],
) {
  // A week is open if it has a settlement status and is later than every issued one. A load that
  // turns up in an older week therefore gets no statement afterwards.
  const isOpen = (start: string) =>
    settlementStatus(start) !== null && issued.every(({ period_start }) => period_start < start);
  // The weeks come from the loads, so one without a load gets no statement, and its expenses wait
  // for the next that has one. They run oldest first, so an expense lands on the earliest new
  // statement it fits.
  const weeks = [...new Set(loads.flatMap(({ week_start }) => week_start ?? []))].filter(isOpen).sort();
  // At first the newest is DST1, which a sample notification opens. Later ones go on from the highest.
  const last = issued.length + weeks.length - 1;
  for (const [index, start] of weeks.entries()) {
    // The date has no lower bound, so an older expense that was approved late is still due.
    // `issued` is looked through anew each time, which leaves out what an earlier turn of this
    // loop has settled.
    const isDue = (ulid: string, date: string) =>
      date < demoDateShift(start, 7) && !issued.some(({ settled }) => settled.includes(ulid));
    const delivered = loads.filter(({ week_start }) => week_start === start);
    const paidBack = expenses.filter(({ ulid, expense_date }) => isDue(ulid, expense_date));
    const repaid = advances.filter(({ ulid, requested_at }) => isDue(ulid, dateText(new Date(requested_at))));
    // At the front, because payYear takes the first entry for the newest.
    issued.unshift(statementOf(start, last - index, delivered, paidBack, repaid));
  }
}

/** The Friday after the week. */
export const payDay = ({ period_end }: { period_end: string }) => demoDateShift(period_end, 6);

/** With its payment as of today. */
export function statementNow({ settled: _, ...issued }: IssuedStatement) {
  // Asked at each reading, so a statement becomes paid as the calendar moves on. `settled` serves
  // the issuing and has been taken off the answer.
  const status = settlementStatus(issued.period_start);
  const paid_at = status === 'paid' ? payDay(issued) : null;
  const payouts = paid_at && issued.net_cents > 0 ? [{ date: paid_at, amount_cents: issued.net_cents }] : [];
  return { ...issued, status, paid_at, payouts };
}

function statementOf(
  period_start: string,
  index: number,
  loads: Load[],
  paidBack: CompanyExpense[],
  repaid: Advance[],
) {
  const period_end = demoDateShift(period_start, 6);
  const week_number = weekNumber(period_start);
  // The year that has the week's Thursday, as for the number.
  const week_year = Number(demoDateShift(period_start, 4).slice(0, 4));
  // Loads without pay get no line and count neither in the miles nor in paid_loads.
  const trips = loads.filter((load) => payOf(load) > 0).map(tripOf);
  const gross_cents = sumOf(trips, (trip) => trip.amount_cents);
  const loaded_miles = sumOf(trips, (trip) => trip.miles);
  const fuel_purchases = loaded_miles > 0 ? fuelOf(period_start, index) : [];

  // An amount of 0 gives an empty list, so the spread below adds no line. That holds for -0 too,
  // which a negated empty sum gives.
  const line = (section: string, id: string, description: string, amount_cents: number, more: object = {}) =>
    amount_cents === 0 ? [] : [{ ...BLANK, id, section, description, amount_cents, ...more }];
  // Deductions must be negative here, as net_cents is the plain sum. Advances share one line under
  // the id `advance`, which deductionsOf looks for, while an expense has its own line under its
  // ulid.
  const items = [
    ...trips.flatMap(({ id, route, amount_cents, miles, rpm_cents }) =>
      line('earnings', id, `Load ${id}`, amount_cents, { load: id, route, miles, rpm_cents }),
    ),
    ...line('deductions', 'fuel', 'Fuel', -sumOf(fuel_purchases, (fuel) => fuel.amount_cents), {
      inline: '2 fill-ups',
    }),
    ...line('deductions', 'dispatch', 'Dispatch fee', -dispatchFee(gross_cents), { inline: '10% of gross' }),
    ...line('deductions', 'insurance', 'Insurance', -16_000, { inline: 'Weekly', note: 'Occupational accident' }),
    ...line('deductions', 'eld', 'ELD', -1_200),
    ...line('deductions', 'advance', 'Advance repayment', -centsOf(repaid)),
    ...paidBack.flatMap(({ ulid, category, amount_cents, load_number }) =>
      line('reimbursements', ulid, `${category[0]?.toUpperCase()}${category.slice(1)}`, amount_cents, {
        load: load_number,
      }),
    ),
    ...line('adjustments', 'bonus', 'Clean inspection bonus', index % 8 === 0 ? 10_000 : 0),
    ...line('adjustments', 'correction', 'Mileage correction', index % 16 === 0 ? -3_850 : 0),
  ];
  const total = (section: string) => sumOf(items, (item) => (item.section === section ? item.amount_cents : 0));
  const net_cents = sumOf(items, (item) => item.amount_cents);

  // days_on_road takes 450 miles for a day and rounds up, so 1,803 miles make 5. `settled` names
  // the expenses and advances used here, which keeps isDue from taking them again.
  return {
    ulid: `DST${index + 1}`,
    number: `DR-${week_year}-W${week_number}`,
    week_number,
    week_year,
    period_start,
    period_end,
    week_label: periodLabel(period_start, period_end),
    net_cents,
    gross_cents,
    deductions_cents: -total('deductions'),
    reimbursements_cents: total('reimbursements'),
    loaded_miles,
    rpm_cents: perMile(gross_cents, loaded_miles),
    days_on_road: Math.ceil(loaded_miles / 450),
    paid_loads: trips.length,
    trips,
    items,
    fuel_purchases,
    settled: [...paidBack, ...repaid].map(({ ulid }) => ulid),
  };
}

/**
 * The stored form, with `settled` but without status or payment. Statement is what the routes work
 * with.
 */
export type IssuedStatement = ReturnType<typeof statementOf>;
export type Statement = ReturnType<typeof statementNow>;
