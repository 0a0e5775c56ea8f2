/*
 * Makes up a weekly statement from one number, `ago`. tripsOf and fuelOf derive loads and fill-ups
 * from it by remainders, not by chance, so a given `ago` has the same loads and amounts on each
 * call, while dates and payment follow today. sampleStatement turns these into signed lines and
 * adds up net, deductions and reimbursements from the lines, so the two agree.
 */
import { day, demoDateShift, demoWeekStart, periodLabel } from '@/demo/dates';
import { sumOf } from '../http/rows';

/**
 * Each route begins where the one before it ends, and the last leads back to the first, so
 * neighbouring entries make one tour.
 */
const ROUTES = [
  ['Dallas, TX → Denver, CO', 794],
  ['Denver, CO → Omaha, NE', 541],
  ['Omaha, NE → Chicago, IL', 468],
  ['Chicago, IL → Memphis, TN', 533],
  ['Memphis, TN → Dallas, TX', 452],
] as const;

/**
 * Gives a line its full set of keys. It is spread first so that `more` can replace the nulls.
 */
const BLANK = { load: null, route: null, miles: null, rpm_cents: null, inline: null, note: null };
const WEEK_MS = 7 * 86_400_000;

/**
 * Without miles there is no rate, hence null and not 0.
 */
export const perMile = (cents: number, miles: number) => (miles > 0 ? Math.round(cents / miles) : null);

function tripsOf(ago: number) {
  // One week of the year was spent in the shop.
  const count = ago === 9 ? 0 : 3 + (ago % 3 === 1 ? 1 : 0);
  const trips = Array.from({ length: count }, (_, place) => {
    // The remainder keeps the index inside the list, so the fallback only serves the types. For
    // ago 1 and place 0 this is Denver to Omaha: 541 miles at 239 cents, 129,299 in all, as
    // L-8000455994.
    const [route, miles] = ROUTES[(ago + place) % ROUTES.length] ?? ROUTES[0];
    const rpm_cents = 232 + ((ago * 7 + place * 13) % 55);
    const label = `L-8000455${999 - ago * 5 - place}`;
    return { id: label, label, route, loads: 1, tonu: false, amount_cents: miles * rpm_cents, miles, rpm_cents };
  });
  if (ago % 6 !== 0) return trips;
  // A week has five numbers to itself. The trips take at most the first four, so this one, the
  // fifth, can't meet theirs.
  const label = `L-8000455${995 - ago * 5}`;
  const unused = { route: 'Tulsa, OK → Wichita, KS', loads: 1, tonu: true, miles: 0, rpm_cents: null };
  return [...trips, { id: label, label, amount_cents: 15_000, ...unused }];
}

const fuelOf = (start: string, ago: number) =>
  [
    { date: demoDateShift(start, -1), merchant: 'Red Barn Travel Plaza', place: 'Amarillo, TX', late_from: start },
    { date: demoDateShift(start, 3), merchant: 'Prairie Fuel Stop', place: 'Kearney, NE', late_from: null },
  ].map((purchase, place) => {
    // From 118.5 to 147.5 gallons. For ago 0 the first purchase is 118.5 at 373 cents, 44,200.5,
    // rounded to 44,201.
    const gallons = 118.5 + ((ago * 11 + place * 17) % 30);
    return { ...purchase, gallons: gallons.toFixed(1), amount_cents: Math.round(gallons * 373) };
  });

/** The statement of the week that ended `ago` weeks before the last one. */
export function sampleStatement(ago: number) {
  const period_start = demoWeekStart(-1 - ago);
  const period_end = demoDateShift(period_start, 6);
  const week_year = Number(period_end.slice(0, 4));
  // Whole weeks from 1 January to the end of the period, counted from 1. Both times are UTC, so no
  // clock change shifts them: 2026-01-10 is 9 days on, which gives week 2.
  const week_number = Math.floor((Date.parse(period_end) - Date.UTC(week_year, 0, 1)) / WEEK_MS) + 1;
  const trips = tripsOf(ago);
  const fuel_purchases = trips.length > 0 ? fuelOf(period_start, ago) : [];
  const gross_cents = sumOf(trips, (trip) => trip.amount_cents);
  const loaded_miles = sumOf(trips, (trip) => trip.miles);

  const line = (section: string, id: string, description: string, amount_cents: number, more: object = {}) =>
    amount_cents === 0 ? [] : [{ ...BLANK, id, section, description, amount_cents, ...more }];
  const items = [
    ...trips.flatMap(({ id, route, amount_cents, miles, rpm_cents }) =>
      line('earnings', id, `Load ${id}`, amount_cents, { load: id, route, miles, rpm_cents }),
    ),
    ...line('deductions', 'fuel', 'Fuel', -sumOf(fuel_purchases, (fuel) => fuel.amount_cents), {
      inline: '2 fill-ups',
    }),
    ...line('deductions', 'dispatch', 'Dispatch fee', -Math.round(gross_cents / 10), { inline: '10% of gross' }),
    ...line('deductions', 'insurance', 'Insurance', -16_000, { inline: 'Weekly', note: 'Occupational accident' }),
    ...line('deductions', 'eld', 'ELD', -1_200),
    ...line('deductions', 'advance', 'Advance repayment', ago % 12 === 2 ? -30_000 : 0),
    ...line('reimbursements', 'lumper', 'Lumper', ago % 4 === 0 ? 12_500 : 0, { load: trips[0]?.label }),
    ...line('adjustments', 'bonus', 'Clean inspection bonus', ago % 8 === 0 ? 10_000 : 0),
    ...line('adjustments', 'correction', 'Mileage correction', ago % 16 === 0 ? -3_850 : 0),
  ];
  const total = (section: string) => sumOf(items, (item) => (item.section === section ? item.amount_cents : 0));
  // Deductions are negative lines, so the plain sum is the net. For ago 9, a week without trips,
  // it is -16,000 and -1,200, or -17,200.
  const net_cents = sumOf(items, (item) => item.amount_cents);
  const payday = demoDateShift(period_end, 6);
  // The last week (ago 0) counts as unpaid whatever the day; older ones are paid once their pay
  // day has come.
  const paid_at = ago > 0 && payday <= day(0) ? payday : null;

  return {
    ulid: `DST${ago + 1}`,
    number: `DR-${week_year}-W${week_number}`,
    week_number,
    week_year,
    period_start,
    period_end,
    week_label: periodLabel(period_start, period_end),
    status: paid_at ? 'paid' : 'approved',
    paid_at,
    net_cents,
    gross_cents,
    deductions_cents: -total('deductions'),
    reimbursements_cents: total('reimbursements'),
    loaded_miles,
    rpm_cents: perMile(gross_cents, loaded_miles),
    days_on_road: trips.length > 0 ? trips.length + 1 : 0,
    paid_loads: trips.length,
    trips,
    items,
    fuel_purchases,
    payouts: paid_at && net_cents > 0 ? [{ date: paid_at, amount_cents: net_cents }] : [],
  };
}

export type Statement = ReturnType<typeof sampleStatement>;
