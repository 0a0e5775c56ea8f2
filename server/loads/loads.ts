import type { FastifyRequest } from 'fastify';
import { dateText, demoWeekStart } from '@/demo/dates';
import { loadBrokerFixture } from '@/demo/fixtures/loads';
import { membershipFor, signedIn } from '../account/signedIn';
import type { State } from '../account/state';
import { kept } from '../http/kept';
import { page } from '../http/page';
import { invalid } from '../http/refusal';
import { found } from '../http/rows';
import { sampleAccount } from '../office/samples';
import { clockAt, startClock, stopClock } from './detention';
import { ownLoads } from './ownLoads';
import { settlementStatus, weekNumber } from './payWeek';
import type { Load, Stop } from './records';
import { sampleLoads } from './sampleLoads';
import { tripOf } from './trips';

type StopAction = 'arrived' | 'departed' | 'delivered';

const CLOSED = ['delivered', 'completed', 'cancelled', 'rejected'];

/** Of all companies and drivers, the open ones first. */
export const allLoads = kept(sampleLoads);

/** The company of each report of damage or a wrong seal. One is there at every start. */
export const exceptionCompanies = kept(() => [sampleAccount('driver').company]);

/** The loads that the request's company has given to its sender; without a company, those of the sender's own books. */
export function loadsFor(state: State, request: FastifyRequest): Load[] {
  const person = signedIn(state, request);
  const company = membershipFor(person, request)?.company.ulid;
  if (!company) return ownLoads(state, person);
  return allLoads(state).filter((load) => load.driverId === person.id && load.company === company);
}

export const isClosed = ({ status }: Load) => CLOSED.includes(status);

/** The record that the screens show. All companies of the samples have the same broker; an own load names its own. */
export const loadDetail = (loads: Load[], ulid: string) => ({
  broker: loadBrokerFixture,
  ...found(asTheyStand(loads), ulid),
});

/** One page of the list. Its rows name only the ends of the way, and write some of the numbers as texts. */
export function loadList(loads: Load[], query: unknown) {
  const { data, ...cursors } = page(asTheyStand(loads), query);
  const rows = data.map((load) => ({
    ...load,
    origin: load.stops[0] ?? null,
    destination: load.stops.slice(1).at(-1) ?? null,
    stops: [],
    documents: [],
    ...(load.weight_lbs !== undefined && { weight_lbs: String(load.weight_lbs) }),
    ...(load.total_miles !== undefined && { total_miles: String(load.total_miles) }),
  }));
  return { current_week_start: demoWeekStart(), data: rows, ...cursors };
}

/** With the clocks of trucks that are waiting, the trips and the settlements as of this moment. */
function asTheyStand(loads: Load[]) {
  const current = loads.map((load) => ({
    ...load,
    stops: load.stops.map((stop) => (stop.detention ? { ...stop, detention: clockAt(stop.detention) } : stop)),
  }));
  return current.map(({ company, driverId: _, ...load }) => {
    const status = load.week_start ? settlementStatus(load.week_start) : null;
    // An own load is on no carrier's settlement: its statement comes from the driver's own books.
    return { ...load, trip: tripOf(load, current), statement: company ? status && { status } : load.statement };
  });
}

export function findStop({ stops }: Load, sequence: number): Stop {
  const stop = stops.find((candidate) => candidate.sequence === sequence);
  if (!stop) throw invalid({ stop_sequence: ['The load has no such stop.'] });
  return stop;
}

/** What the driver reports about the way: arrived at a stop, departed from it, or the load delivered. */
export function takeStep(load: Load, action: StopAction, sequence: number | undefined) {
  if (isClosed(load)) throw invalid({ action: ['This load is closed already.'] });
  const now = new Date();
  if (action === 'delivered') return close(load, now);
  if (sequence === undefined) throw invalid({ stop_sequence: ['The stop sequence field is required.'] });
  const stop = findStop(load, sequence);
  if (stop[`${action}_at`]) throw invalid({ action: [`You have already ${action} at stop ${sequence}.`] });
  const isLast = stop === load.stops.at(-1);
  if (action === 'arrived') {
    stop.arrived_at = now.toISOString();
    stop.detention = startClock(now);
    load.status = sequence === 1 ? 'at_pickup' : isLast ? 'at_delivery' : 'at_stop';
    load.next_action = `${isLast ? 'deliver' : 'depart'}_stop_${sequence}`;
    return;
  }
  leave(stop, now);
  load.status = 'in_transit';
  load.next_action = isLast ? `deliver_stop_${sequence}` : `arrive_stop_${sequence + 1}`;
}

function leave(stop: Stop, now: Date) {
  stop.departed_at ??= now.toISOString();
  if (stop.detention) stop.detention = stopClock(stop.detention, now);
}

/** The load counts in the week of its delivery. */
function close(load: Load, now: Date) {
  const last = load.stops.at(-1);
  if (last) {
    last.arrived_at ??= now.toISOString();
    leave(last, now);
  }
  const week_start = demoWeekStart();
  load.status = 'delivered';
  load.next_action = null;
  load.delivered_on = dateText(now);
  load.week_start = week_start;
  load.week_number = weekNumber(week_start);
}
