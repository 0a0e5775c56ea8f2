/*
 * Works out what a period earns and supplies the sample calculations and templates. `metricsOf`
 * holds the formula; `answerOf` wraps its result for one calculation, and `varianceOf` runs it on
 * two sets of inputs and compares them metric by metric. Only inputs are stored, so a change to
 * the rates also changes the results of calculations saved before.
 */
import { demoDateShift, demoWeekStart } from '@/demo/dates';
import type { Person } from '../account/people';
import { keptForEach } from '../http/kept';

type Inputs = {
  start: string;
  end: string;
  gross_cents: number;
  loaded_miles: number;
  empty_miles: number;
  working_days: number;
};

export type Saved = {
  ulid: string;
  name: string;
  kind: 'forecast' | 'actual';
  inputs: Inputs;
  /** The forecast of an actual. Its inputs are kept here, so the comparison outlasts it. */
  source?: { ulid: string; inputs: Inputs };
};

/** Sample rates in cents: only the real server prices a period with the owner's own costs. */
const RATES = { perMile: 92, perDay: 6500, loanPerDay: 7900, depreciationPerDay: 9400 };
const DAY_MS = 86_400_000;

function metricsOf({ start, end, gross_cents, loaded_miles, empty_miles }: Inputs) {
  // Both ends count: 1 to 7 March is 6 days apart, plus 1 makes 7. Dates without a time are parsed
  // as UTC, so a clock change can't produce a fraction of a day.
  const days = (Date.parse(end) - Date.parse(start)) / DAY_MS + 1;
  const total_miles = loaded_miles + empty_miles;
  // For CALC1: 640,000 less 2500 miles at 92 (230,000) and 7 days at 6500 (45,500) leaves 364,500.
  // Cash profit takes off another 55,300 for the loan and gives 309,200. Economic profit takes off
  // 65,800 for depreciation instead, not on top, and gives 298,700.
  const operating = gross_cents - total_miles * RATES.perMile - days * RATES.perDay;
  return {
    gross_cents,
    total_miles,
    operating_profit_cents: operating,
    cash_profit_cents: operating - days * RATES.loanPerDay,
    economic_profit_cents: operating - days * RATES.depreciationPerDay,
  };
}

export function answerOf({ inputs, source, ...saved }: Saved) {
  const { gross_cents, total_miles, ...profit } = metricsOf(inputs);
  // Thousandths of a cent per mile: 640,000 cents over 2500 miles give 256,000, or 2.56 dollars.
  // Without miles it is null, since the division would give no usable number.
  const milliPer = (miles: number) => (miles > 0 ? Math.round((gross_cents * 1000) / miles) : null);
  return {
    ...saved,
    source_ulid: source?.ulid ?? null,
    formula_version: 'v3',
    period_start: inputs.start,
    period_end: inputs.end,
    input_payload: inputs,
    result_payload: {
      gross_cents,
      profit,
      rpm: { all_miles_rpm_milli: milliPer(total_miles), loaded_rpm_milli: milliPer(inputs.loaded_miles) },
      fleet: { economic_cents: gross_cents - profit.economic_profit_cents },
    },
  };
}

export function varianceOf(plan: Inputs, outcome: Inputs) {
  const [planned, actual] = [metricsOf(plan), metricsOf(outcome)];
  return (Object.keys(planned) as (keyof typeof planned)[]).map((metric) => {
    const variance_amount = actual[metric] - planned[metric];
    // The absolute value keeps the sign right when a loss was planned: from -1000 to 500 is +150
    // percent, not -150. The percentage is rounded to one decimal, so 11,500 on 690,000 gives 1.7.
    // A planned zero has no percentage and gives null.
    const base = Math.abs(planned[metric]);
    return {
      metric,
      variance_amount,
      variance_percent: base ? Math.round((variance_amount * 1000) / base) / 10 : null,
    };
  });
}

function week(weeksOn: number, gross_cents: number, loaded_miles: number, empty_miles: number): Inputs {
  const start = demoWeekStart(weeksOn);
  return { start, end: demoDateShift(start, 6), gross_cents, loaded_miles, empty_miles, working_days: 5 };
}

function samples(): Saved[] {
  // Used twice, as the saved forecast CALC2 and as the source of CALC3, so the sample actual
  // refers to a forecast that is in the list.
  const produce = { ulid: 'CALC2', inputs: week(-2, 690_000, 2350, 250) };
  return [
    { ulid: 'CALC1', name: 'Dallas – Atlanta round', kind: 'forecast', inputs: week(0, 640_000, 2200, 300) },
    {
      ulid: 'CALC3',
      name: 'Produce week · Actual',
      kind: 'actual',
      inputs: week(-2, 701_500, 2410, 395),
      source: produce,
    },
    { ...produce, name: 'Produce week', kind: 'forecast' },
  ];
}

/** The newest first. */
export const calculationsOf = keptForEach((person: Person) => (person.ownsEquipment ? samples() : []));

const template = (key: string, name: string, description: string, costs: string[]) => ({
  key,
  name,
  description,
  recurring_costs: costs.map((category) => ({ category })),
});

export const TEMPLATES = [
  template('own_authority', 'Own authority', 'Your own truck and trailer, with insurance, permits and factoring.', [
    'truck_payment',
    'trailer_payment',
    'insurance',
    'registration',
    'factoring',
  ]),
  template('leased_on', 'Leased to a carrier', 'The carrier keeps a share of the gross and provides the trailer.', [
    'truck_payment',
    'insurance',
    'dispatch',
  ]),
  template('paid_off', 'Paid-off truck', 'No payment, and a larger reserve for repairs.', ['insurance', 'maintenance']),
];
