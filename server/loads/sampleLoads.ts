import { dateText, dayAt, demoDateShift, demoWeekStart, hoursAgo, now } from '@/demo/dates';
import { driverLoadsFixture, loadDetailsFixture } from '@/demo/fixtures/loads';
import { fileOrigin } from '@/demo/origin';
import { sampleAccount } from '../office/samples';
import { weekNumber } from './payWeek';
import type { Load, LoadRecord, Stop } from './records';

const PLACES = {
  Chicago: ['IL', 41.8781, -87.6298, 'Calumet Steel Service'],
  Joliet: ['IL', 41.525, -88.0817, 'Des Plaines Crossdock'],
  Indianapolis: ['IN', 39.7684, -86.1581, 'White River Metal Works'],
  Columbus: ['OH', 39.9612, -82.9988, 'Scioto Print Supply'],
  Nashville: ['TN', 36.1627, -86.7816, 'Cumberland Appliance DC'],
  Memphis: ['TN', 35.1495, -90.049, 'MEM4'],
  Dallas: ['TX', 32.7767, -96.797, 'Trinity Home Furnishings'],
  Reno: ['NV', 39.5296, -119.8138, 'Truckee Valley Produce'],
  'Salt Lake City': ['UT', 40.7608, -111.891, 'Wasatch Grocers DC'],
} as const;

type City = keyof typeof PLACES;

const positionOf = (city: string | null) => {
  const [, latitude, longitude] = PLACES[city as City] ?? [];
  return latitude && longitude ? { latitude, longitude } : {};
};

/** The sample stop that the facility directory has tips for. */
const facilityIn = (city: string | null) => (city === 'Reno' ? { facility_ulid: 'FAC3' } : {});

function stopIn(city: City, sequence: number, scheduled_at: string, isOver = false): Stop {
  const [state, latitude, longitude, location_name] = PLACES[city];
  const at = isOver ? scheduled_at : null;
  return {
    sequence,
    type: sequence === 1 ? 'pickup' : 'delivery',
    location_name,
    city,
    state,
    latitude,
    longitude,
    scheduled_at,
    scheduled_until: null,
    arrived_at: at,
    departed_at: at,
  };
}

const paper = (ulid: string, type: string, file: string, uploaded_at: string) => ({
  ulid,
  type,
  original_name: file,
  uploaded_at,
  url: `${fileOrigin}/files/${file}`,
});

/** Home shows these of the loads that are under way. */
const FIGURES: Record<string, { total_miles: number; rpm_cents: number }> = {
  CL1: { total_miles: 184, rpm_cents: 1076 },
  CL2: { total_miles: 518, rpm_cents: 473 },
};

/** Moves all times of a load by so many milliseconds. */
function movedBy(shift: number, load: LoadRecord): LoadRecord {
  const move = (_: string, value: unknown) =>
    typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value)
      ? new Date(Date.parse(value) + shift).toISOString()
      : value;
  return { ...load, ...JSON.parse(JSON.stringify({ stops: load.stops, documents: load.documents }), move) };
}

/** The sample truck has waited since this morning. When it is too early for that, its load's times move back. */
function inTheDock(load: LoadRecord): LoadRecord {
  const clock = load.stops.find(({ detention }) => detention?.running)?.detention;
  if (!clock) return load;
  const start = Date.now() - clock.elapsed_minutes * 60_000;
  return movedBy(Math.min(0, start - Date.parse(clock.clock_start)), load);
}

/**
 * The sample records count from today, so on some weekdays a load's stops lie outside the week that it belongs to. Then
 * they all move to its day of delivery there; none of them into the future.
 */
function inItsWeek(load: LoadRecord): LoadRecord {
  const { stops, week_start, delivered_on } = load;
  const last = stops.at(-1);
  if (!last || !week_start || !delivered_on) return load;
  const end = new Date(last.departed_at ?? String(last.scheduled_at));
  const date = dateText(end);
  if (week_start <= date && date < demoDateShift(week_start, 7)) return { ...load, delivered_on: date };
  const days = Math.round((Date.parse(delivered_on) - Date.parse(date)) / 86_400_000);
  const moved = new Date(end).setDate(end.getDate() + days);
  return movedBy(Math.min(moved, Date.parse(now)) - end.getTime(), load);
}

/** The loads that the sample records list, each with the details that they have of it. */
function knownLoads(): LoadRecord[] {
  const details: Record<string, Pick<LoadRecord, 'stops' | 'documents' | 'reference_numbers'>> = loadDetailsFixture;
  return driverLoadsFixture.data.map(({ origin, destination, ...row }) => {
    const ends = [origin, destination].flatMap((stop) => stop ?? []);
    const over = (stop: (typeof ends)[number]) => ({ arrived_at: stop.scheduled_at, departed_at: stop.scheduled_at });
    const load = { ...row, stops: ends.map((stop) => ({ ...stop, ...over(stop) })), ...details[row.ulid] };
    const sample = {
      ...FIGURES[row.ulid],
      ...load,
      stops: load.stops.map((stop) => ({ ...stop, ...positionOf(stop.city), ...facilityIn(stop.city) })),
    };
    return inTheDock(inItsWeek(sample));
  });
}

/** Two loads driven as one run: the second is picked up where the first is delivered. */
function tripLoads(): LoadRecord[] {
  const trip = { ulid: 'CT1', number: '20418', currency: 'USD', deadhead_miles: 18, legs_count: 2 };
  const leg = (number: 1 | 2, rate_cents: number, miles: number, commodity: string, stops: Stop[]): LoadRecord => ({
    ulid: `CL${5 + number}`,
    load_number: `L-800045623${number}`,
    status: 'assigned',
    next_action: 'arrive_stop_1',
    rate_cents,
    total_miles: miles,
    currency: 'USD',
    commodity,
    weight_lbs: 27000,
    reference_numbers: [`PO-88${number}`],
    trip: { ...trip, leg: number },
    unit: { truck_unit_number: '2478', trailer_unit_number: 'V53120' },
    stops,
    documents: [paper(`CD-RC${number}`, 'rate_confirmation', 'statement.pdf', dayAt(0, 6))],
  });
  return [
    leg(1, 60000, 182, 'Auto parts', [stopIn('Joliet', 1, dayAt(2, 7)), stopIn('Indianapolis', 2, dayAt(2, 13))]),
    leg(2, 70000, 175, 'Copper coils', [stopIn('Indianapolis', 1, dayAt(2, 14)), stopIn('Columbus', 2, dayAt(3, 8))]),
  ];
}

/** The last one first: each begins where the one before it ended. */
const LANES = [
  ['Salt Lake City', 'Dallas', 1260],
  ['Chicago', 'Salt Lake City', 1400],
  ['Reno', 'Chicago', 1920],
  ['Dallas', 'Reno', 1660],
] as const;

/** When the clock here shows a full hour on a day. */
const timeOn = (date: string, hour: number) => new Date(`${date}T${String(hour).padStart(2, '0')}:00`).toISOString();

/** What a driver gets who comes for a load that is then called off. */
const CALLED_OFF_CENTS = 15_000;

/** One load a week for a little more than a year; every ninth was called off. */
const pastLoads = (): LoadRecord[] =>
  Array.from({ length: 53 }, (_, index) => {
    const [from, to, miles] = LANES[index % LANES.length] ?? LANES[0];
    const week_start = demoWeekStart(-1 - index);
    const delivered_on = demoDateShift(week_start, 5);
    const isCancelled = index % 9 === 8;
    const rate_cents = miles * (262 + (index % 7) * 6);
    const total_miles = isCancelled ? 0 : miles;
    return {
      ulid: `CH${index + 1}`,
      load_number: `L-80004${54000 - index * 17}`,
      status: isCancelled ? 'cancelled' : 'completed',
      next_action: null,
      rate_cents,
      currency: 'USD',
      commodity: 'General freight',
      weight_lbs: 30000,
      reference_numbers: [],
      total_miles,
      deadhead_miles: 12 + (index % 5) * 9,
      ...(isCancelled ? { pay_cents: CALLED_OFF_CENTS } : { rpm_cents: Math.round(rate_cents / miles) }),
      week_start,
      week_number: weekNumber(week_start),
      delivered_on,
      stops: [
        stopIn(from, 1, timeOn(demoDateShift(delivered_on, -3), 8), !isCancelled),
        stopIn(to, 2, timeOn(delivered_on, 14), !isCancelled),
      ],
      documents: isCancelled ? [] : [paper(`CH${index + 1}-POD`, 'pod', 'pod-columbus.jpg', timeOn(delivered_on, 15))],
    };
  });

const onTheRoad = (ulid: string, load_number: string, total_miles: number, stops: Stop[]): LoadRecord => ({
  ulid,
  load_number,
  total_miles,
  rate_cents: total_miles * 270,
  currency: 'USD',
  commodity: 'General freight',
  weight_lbs: 30000,
  status: 'in_transit',
  next_action: `${stops.at(-1)?.arrived_at ? 'deliver' : 'arrive'}_stop_${stops.length}`,
  reference_numbers: [],
  stops,
  documents: [],
});

/** All loads of the sample company's drivers, the open ones first. */
export function sampleLoads(): Load[] {
  const known = knownLoads().map((load) =>
    load.status === 'cancelled' ? { ...load, pay_cents: CALLED_OFF_CENTS } : load,
  );
  const of = (name: string, loads: LoadRecord[]) => {
    const { id: driverId, company } = sampleAccount(name);
    return structuredClone(loads).map((load) => ({ ...load, driverId, company }));
  };
  return [
    ...of('driver', [...known.slice(0, 2), ...tripLoads(), ...known.slice(2), ...pastLoads()]),
    ...of('two', [
      onTheRoad('CL8', 'L-8000456240', 685, [
        stopIn('Chicago', 1, hoursAgo(30), true),
        stopIn('Nashville', 2, hoursAgo(9), true),
        { ...stopIn('Memphis', 3, hoursAgo(1)), arrived_at: hoursAgo(1.25) },
      ]),
    ]),
    ...of('secure', [
      onTheRoad('CL9', 'L-8000456244', 518, [
        stopIn('Salt Lake City', 1, hoursAgo(5), true),
        stopIn('Reno', 2, hoursAgo(-5)),
      ]),
    ]),
  ];
}
