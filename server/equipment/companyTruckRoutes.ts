import type { FastifyInstance } from 'fastify';
import { dateText, day, dayAt, now } from '@/demo/dates';
import { type Membership, northline, type Person } from '../account/people';
import type { RouteContext } from '../account/state';
import { readFields, whole } from '../http/fields';
import { invalid, notFound } from '../http/refusal';
import { today } from '../http/today';
import { milesOf } from '../loads/loadMetrics';
import { isClosed, loadsFor } from '../loads/loads';
import type { Load } from '../loads/records';
import { dueState, mostUrgentFirst } from './dueState';
import { drivesFor, keptForEachCompany } from './employment';
import { fleetOf } from './fleet';

const PATH = '/api/v1/driver/equipment';

/** Title, interval in miles and in days, and how many days ago and at which odometer it was last done. */
const PLAN = [
  ['PM service (oil and filters)', 25000, 180, 130, 259900],
  ['Tire rotation', 40000, null, 190, 241800],
  ['Annual DOT inspection', null, 365, 221, null],
] as const;

const REPAIRS = [
  { ulid: 'CR1', description: 'Left headlight replaced', completed_at: day(-9), odometer_miles: 280150 },
  { ulid: 'CR2', description: 'Air leak at the red gladhand fixed', completed_at: day(-47), odometer_miles: null },
  { ulid: 'CR3', description: 'PM service (oil and filters)', completed_at: day(-130), odometer_miles: 259900 },
];

/** At the first sample carrier the driver reports the odometer; at the other one a tracker in the truck does. */
function sampleAssignment({ id }: Person, { company }: Membership) {
  const assigned = fleetOf(company.ulid).find(({ driverId }) => driverId === id);
  if (!assigned) return null;
  const { driverId: _, ...truck } = assigned;
  const reading =
    company.ulid === northline.ulid
      ? { miles: 282600, at: dayAt(-1, 6), source: 'driver' }
      : { miles: 281900, at: now, source: 'telematics' };
  const trailer = truck.unit_number === '2478' ? { ulid: 'DR1', unit_number: 'V53120', type: 'dry_van' } : null;
  return { truck, trailer, reading };
}

/** What the company of the request has assigned to its sender. */
export const assignmentOf = keptForEachCompany((person, membership) =>
  drivesFor(membership) ? sampleAssignment(person, membership) : null,
);

/** What the loads delivered since a moment have put on the truck. */
const milesSince = (loads: Load[], at: string) =>
  milesOf(loads.filter((load) => isClosed(load) && (load.stops.at(-1)?.departed_at ?? '') >= at));

/** A lower number than before was misread, and a truck with a tracker reports its own. */
export function updateReading(reading: { miles: number; at: string; source: string }, miles: number) {
  if (reading.source === 'telematics' || miles < reading.miles) return;
  Object.assign(reading, { miles, at: new Date().toISOString() });
}

const serviceAt = (odometer: number) =>
  PLAN.map(([title, interval_miles, interval_days, daysAgo, doneAt], index) => {
    const entry = { interval_miles, interval_days };
    const last = { on: day(-daysAgo), odometer: doneAt };
    const { status, progress, miles_left, days_left } = dueState(entry, last, { on: today(), odometer });
    return { ulid: `PM${index + 1}`, title, status, progress, miles_left, days_left };
  }).sort(mostUrgentFirst);

/** A company driver's assigned truck and trailer. */
export function companyTruckRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get(PATH, async (request) => {
    const assignment = assignmentOf(state, request);
    if (!assignment) return { truck: null, trailer: null };
    const { truck, trailer, reading } = assignment;
    const { source, at } = reading;
    const load_miles = source === 'telematics' ? 0 : milesSince(loadsFor(state, request), at);
    const miles = reading.miles + load_miles;
    const odometer = { miles, load_miles, estimated: load_miles > 0, as_of: dateText(new Date(at)), source };
    return {
      truck: {
        ...truck,
        plate_state: 'IL',
        assigned_to_me: true,
        odometer,
        service: serviceAt(miles),
        maintenance: REPAIRS,
      },
      trailer,
    };
  });

  app.post(`${PATH}/odometer`, async (request, reply) => {
    const reading = assignmentOf(state, request)?.reading;
    if (!reading) throw notFound('No truck is assigned to you.');
    const { odometer_miles: miles } = readFields(request.body, { odometer_miles: whole({ min: 1 }) });
    const refuse = (reason: string) => invalid({ odometer_miles: [reason] });
    if (reading.source === 'telematics') throw refuse('The truck’s tracker reports its odometer.');
    if (miles < reading.miles) throw refuse(`The last reading was ${reading.miles.toLocaleString('en-US')} mi.`);
    updateReading(reading, miles);
    return reply.code(204).send();
  });
}
