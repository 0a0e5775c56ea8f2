/*
 * Keeps a service plan for each unit and works out on every request how near each service is. For
 * a plan entry, the latest known time the service was done is picked from maintenance records,
 * inspection papers in the wallet and the entry's own baseline. dueState compares that with today
 * and the unit's odometer. The due state is never stored in the plan, so a new record or reading
 * shows up without the plan being touched.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Person } from '../account/people';
import type { RouteContext } from '../account/state';
import { clearable, day, oneOf, readFields, whole } from '../http/fields';
import { invalid } from '../http/refusal';
import { latestFirst, type OfOne } from '../http/rows';
import { today } from '../http/today';
import { walletOf } from '../wallet/wallet';
import { dueState, mostUrgentFirst, type Point } from './dueState';
import { openLogbook, refuseFutureDay, type UnitLog } from './logbook';
import { PLANNED_SERVICES, type PlanEntry } from './records';

const PATH = '/api/v1/personal/service-schedules';

type DonePoint = Point & { source: 'maintenance' | 'baseline' | 'document' };

/** The entry with the changes of a request; what the request leaves out stays. */
function changed(entry: PlanEntry, body: unknown): PlanEntry {
  const changes = readFields(body, {
    interval_miles: clearable(whole({ min: 1 })),
    interval_days: clearable(whole({ min: 1 })),
    baseline_on: clearable(day),
    baseline_odometer: clearable(whole()),
  });
  // Works on a copy, so that a refusal below leaves the stored entry alone; the caller writes the
  // result back.
  const next = Object.assign({ ...entry }, changes);
  refuseFutureDay('baseline_on', next.baseline_on);
  if ((next.interval_days ?? 0) > 3650) throw invalid({ interval_days: ['The interval must not exceed 3650 days.'] });
  // Checked on the merged entry, not on the request. Clearing interval_miles is fine while
  // interval_days remains, but an entry with 25000 miles and no days cannot lose its miles.
  if (!next.interval_miles && !next.interval_days) throw invalid({ interval_days: ['An interval is required.'] });
  return next;
}

/** The service plan of each unit, with the due states worked out of its records, papers and readings. */
export function planRoutes(app: FastifyInstance, { state }: RouteContext) {
  function lastDone(entry: PlanEntry, { book, own, unit }: UnitLog, person: Person): DonePoint | undefined {
    const { service_type, baseline_on, baseline_odometer } = entry;
    const logged = own(book.maintenance).filter((record) => record.service_type === service_type);
    // Papers count for one service only: an annual inspection of this unit stands for a
    // dot_inspection that was done. For other services this list is empty.
    const papers = walletOf(state, person).filter(
      ({ type, equipable }) =>
        service_type === 'dot_inspection' && type === 'annual_inspection' && equipable?.ulid === unit.ulid,
    );
    const points: DonePoint[] = [
      ...logged.map(({ performed_on: on, odometer }) => ({ on, odometer, source: 'maintenance' as const })),
      ...papers.map(({ issued_at: on }) => ({ on, odometer: null, source: 'document' as const })),
      { on: baseline_on, odometer: baseline_odometer, source: 'baseline' },
    ];
    // A baseline with neither day nor odometer says nothing and is dropped. If no other point
    // exists, the result is undefined and last_done_source becomes null.
    const known = points.filter(({ on, odometer }) => on !== null || odometer !== null);
    // A service logged on 2024-03-01 wins over a baseline of 2024-01-15, whichever source comes
    // first in the list.
    return latestFirst(known, ({ on }) => on ?? '')[0];
  }

  function itemOf(entry: PlanEntry, log: UnitLog, person: Person) {
    const last = lastDone(entry, log, person);
    const due = dueState(entry, last, { on: today(), odometer: log.unit.odometer ?? null });
    return { ...entry, ...due, last_done_source: last?.source ?? null };
  }

  // Both filter and map make new arrays, so callers can sort the result in place without
  // reordering the stored plans.
  const itemsOf = (log: UnitLog, person: Person) => log.own(log.book.plans).map((entry) => itemOf(entry, log, person));

  app.get(PATH, async (request) => {
    const { person, unitIn } = openLogbook(state, request);
    const log = unitIn(request.query);
    // A trailer reports null for both odometer fields, even if readings were entered for it.
    const reading = log.equipable.type === 'truck' ? log.currentReading() : undefined;
    return {
      data: {
        current_odometer: reading?.odometer ?? null,
        odometer_as_of: reading?.recorded_on ?? null,
        items: itemsOf(log, person).sort(mostUrgentFirst),
      },
    };
  });

  app.get(`${PATH}/due`, async (request) => {
    const { person, allUnits } = openLogbook(state, request);
    const items = allUnits().flatMap((log) => {
      const unit = { ...log.equipable, unit_number: log.unit.unit_number };
      // Each item carries its unit, because the list mixes units once it is flattened. Archived
      // units add nothing.
      return log.unit.is_archived ? [] : itemsOf(log, person).map((item) => ({ ...item, unit }));
    });
    return { data: items.filter(({ status }) => status === 'overdue' || status === 'due_soon').sort(mostUrgentFirst) };
  });

  app.post(PATH, async (request, reply) => {
    const { person, book, unitIn } = openLogbook(state, request);
    const log = unitIn(request.body);
    const { service_type } = readFields(request.body, { service_type: oneOf(...PLANNED_SERVICES) });
    // A unit has at most one entry per service. The check covers this unit's rows alone, so
    // another unit may plan the same service.
    if (log.own(book.plans).some((entry) => entry.service_type === service_type)) {
      throw invalid({ service_type: ['This service is in the plan already.'] });
    }
    // Gives changed a full entry to start from, so a new entry passes the same checks as an edited
    // one: without an interval it is refused before it reaches the plan.
    const blank = { interval_miles: null, interval_days: null, baseline_on: null, baseline_odometer: null };
    const entry = changed({ ulid: randomUUID(), equipable: log.equipable, service_type, ...blank }, request.body);
    book.plans.unshift(entry);
    return reply.code(201).send({ data: itemOf(entry, log, person) });
  });

  app.put<OfOne>(`${PATH}/:ulid`, async (request) => {
    const { person, book, find } = openLogbook(state, request);
    const { row, log } = find(book.plans, request.params.ulid);
    // changed finishes its checks before Object.assign writes to the stored row. The row stays the
    // same object, with its ulid, unit and service.
    return { data: itemOf(Object.assign(row, changed(row, request.body)), log, person) };
  });

  app.delete<OfOne>(`${PATH}/:ulid`, async (request, reply) => {
    const { book, find } = openLogbook(state, request);
    find(book.plans, request.params.ulid).remove();
    return reply.code(204).send();
  });
}
