/*
 * Makes up the books and fuel logs an equipment owner starts with. Dates count back from today,
 * and most rows are generated from a week number, so a week's load and its statement agree on
 * carrier and gross. Amounts follow fixed arithmetic instead of chance. Rows are built anew on
 * each call, so that changing one person's books leaves another's alone.
 */
import { day, demoWeekStart } from '@/demo/dates';
import { personalLoadsFixture } from '@/demo/fixtures/books';
import { demoTrailerFixture, demoTruckFixture } from '@/demo/fixtures/units';
import { fileOrigin } from '@/demo/origin';
import type { Person } from '../account/people';
import type { Books, FuelLog, OwnExpense, OwnLoad, OwnStatement } from './records';
import { NO_DETAILS } from './spending';

/** A year of an owner-operator's work, counted back from today. */
const WEEKS = Array.from({ length: 52 }, (_, index) => index + 1);
/**
 * Days ago, about a month apart: 7, 37, 68 and so on up to 341.
 */
const MONTHS = Array.from({ length: 12 }, (_, index) => 7 + Math.round(30.4 * index));
const CITIES = ['Dallas, TX', 'Atlanta, GA', 'Chicago, IL', 'Denver, CO', 'Phoenix, AZ'];
/**
 * The repeated name gives that carrier two weeks out of three.
 */
const CARRIERS = ['Gray Heron Logistics', 'Gray Heron Logistics', 'Haulboard Exchange'];

/** Differs from week to week, and is the same at every start. */
const wobble = (week: number) => (week * 37) % 11;
/**
 * `wobble` runs from 0 to 10, so the gross lies between $4,300 and $5,750. Week 1: 37 % 11 = 4,
 * hence 430,000 + 58,000 = 488,000 cents.
 */
const grossOf = (week: number) => 430_000 + 14_500 * wobble(week);
/**
 * The remainder wraps round to the start of the list, so any week finds a name.
 */
const inTurn = (names: string[], week: number) => names[week % names.length] ?? '';

/**
 * Weeks count backwards, so week + 1 is the earlier one and a load starts where the previous one
 * ended: week 2 goes from Denver to Chicago, week 1 from Chicago to Atlanta.
 */
const loadOf = (week: number): OwnLoad => ({
  ulid: `DLW${week}`,
  load_date: day(-7 * week),
  origin: inTurn(CITIES, week + 1),
  destination: inTurn(CITIES, week),
  broker_or_carrier: inTurn(CARRIERS, week),
  rate_cents: grossOf(week),
  total_miles: String(1850 + 48 * wobble(week)),
  deadhead_miles: '90',
  status: 'delivered',
  notes: null,
});

/**
 * The period covers seven days, both ends included. The gross divides by ten, so cents stay whole:
 * week 1 has 48,800 in deductions and 439,200 net. The manual statements fall on the weeks of the
 * third carrier.
 */
const statementOf = (week: number): OwnStatement => ({
  ulid: `DS${week}`,
  period_start: day(-7 * week - 6),
  period_end: day(-7 * week),
  employer_name: inTurn(CARRIERS, week),
  gross_cents: grossOf(week),
  deductions_cents: grossOf(week) / 10,
  net_cents: (grossOf(week) * 9) / 10,
  source: week % 3 === 2 ? 'manual' : 'linked',
  files: [{ url: `${fileOrigin}/files/statement.pdf` }],
});

type Sample = [daysAgo: number, category: string, cents: number, more?: Partial<OwnExpense>];

const truck = demoTruckFixture.ulid;
const trailer = demoTrailerFixture.ulid;

/**
 * Without `reimbursedAgo` the expense is still owed, so `spentBy` counts it; with it, the expense
 * drops out there.
 */
const lumper = (vendor: string, reference_number: string, reimbursedAgo?: number) => ({
  vendor,
  reference_number,
  payment_method: 'efs',
  location_address: '2200 Logistics Pkwy, Atlanta, GA',
  reimbursed_at: reimbursedAgo ? `${day(-reimbursedAgo)}T15:00:00Z` : null,
  receipt: 'sample' as const,
});

/**
 * The position in this list becomes the ulid, `DE1` for the first. A row put in between renames
 * all that follow.
 */
const EXPENSES: Sample[] = [
  [1, 'fuel', 39_400, { personal_load: 'DL2', truck, vendor: 'Crossroads Diesel', receipt: 'sample' }],
  [1, 'food', 3200],
  [2, 'lumper', 21_000, { ...lumper('Dockside Unloading', '771045'), personal_load: 'DL2' }],
  // The sample bank has these three, too: the first as a likely duplicate, the others as filed already.
  [2, 'maintenance', 18_500, { truck, vendor: 'Caprock Truck Service', notes: 'Alternator belt' }],
  [5, 'tolls', 4725, { vendor: 'Turnpike Authority' }],
  [12, 'phone', 8900, { vendor: 'Open Road Wireless' }],
  [28, 'lumper', 16_500, { ...lumper('Prime Freight Handlers', '769310', 14), personal_load: 'DLW4' }],
  [91, 'lumper', 27_500, lumper('Gateway Lumpers', '760228', 70)],
  [95, 'tires', 238_000, { truck, vendor: 'Big Sky Tire' }],
  [130, 'repairs', 164_000, { trailer, vendor: 'Route 66 Truck Service' }],
  // The fuel of the last two weeks stands in the fuel log, the other services in the logbook.
  ...WEEKS.slice(1).map((week): Sample => [7 * week, 'fuel', 112_000 + 3100 * wobble(week), { truck }]),
  // The monthly costs that stand with the units.
  ...MONTHS.flatMap((daysAgo): Sample[] => [
    [daysAgo, 'truck_payment', 185_000, { truck }],
    [daysAgo, 'trailer_payment', 55_000, { trailer }],
    [daysAgo, 'insurance', 65_000],
  ]),
];

/**
 * `more` comes last so that a sample can replace the nulls above it.
 */
const expenseOf = ([daysAgo, category, amount_cents, more]: Sample, index: number): OwnExpense => ({
  ...NO_DETAILS,
  personal_load: null,
  truck: null,
  trailer: null,
  reimbursed_at: null,
  ulid: `DE${index + 1}`,
  category,
  amount_cents,
  expense_date: day(-daysAgo),
  ...more,
});

/** Four whole days of each week, and the day of coming home. */
const awayIn = (week: number) => [0, 1, 2, 3, 4].map((days): [string, boolean] => [day(-7 * week - days), days > 0]);

/** The load that was delivered last counts in this week, also on a Sunday. */
const latestLoads = (): OwnLoad[] =>
  personalLoadsFixture.data.map((load) =>
    load.load_date < demoWeekStart() ? { ...load, load_date: demoWeekStart() } : { ...load },
  );

/**
 * The days away reach at most four days back from a week's own date, so weeks never overlap and no
 * date in the map is overwritten.
 */
export const sampleBooks = (): Books => ({
  loads: [...latestLoads(), ...WEEKS.map(loadOf)],
  expenses: EXPENSES.map(expenseOf),
  statements: WEEKS.map(statementOf),
  awayDays: new Map(WEEKS.flatMap(awayIn)),
});

/**
 * `milesAgo` is how far the odometer stood below its present reading, so it grows with age. The
 * gaps of 805, 866 and 731 miles are what the fuel log turns into mpg; the oldest entry has no
 * earlier one to measure from.
 */
const FILLS: [daysAgo: number, gallons: number, cents: number, milesAgo: number, location: string][] = [
  [2, 118.4, 47_200, 0, 'Red Barn Travel Plaza, Amarillo'],
  [5, 131.2, 50_890, 805, 'Prairie Fuel Stop, Joplin'],
  [9, 104.9, 41_120, 1671, 'Crossroads Diesel, Effingham'],
  [13, 126, 48_760, 2402, 'Red Barn Travel Plaza, Gary'],
];

/**
 * Whoever owns no equipment starts with an empty log. The latest fill-up is `DFU1` and carries the
 * truck's present reading.
 */
export const sampleFuelLogs = ({ ownsEquipment }: Person): FuelLog[] =>
  (ownsEquipment ? FILLS : []).map(([daysAgo, gallons, amount_cents, milesAgo, location], index) => ({
    ulid: `DFU${index + 1}`,
    filled_at: day(-daysAgo),
    gallons,
    amount_cents,
    odometer_miles: demoTruckFixture.odometer - milesAgo,
    location,
    truck,
    receipt: null,
  }));
