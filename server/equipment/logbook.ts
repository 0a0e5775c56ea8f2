import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import { dateText } from '@/demo/dates';
import type { Person } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { State } from '../account/state';
import { day, oneOf, readFields, text } from '../http/fields';
import { keptForEach } from '../http/kept';
import { invalid } from '../http/refusal';
import { found, latestFirst } from '../http/rows';
import { today } from '../http/today';
import { findUnit, garageOf, type Unit, type UnitType } from './garage';
import type { Logbook, OfUnit, Reading } from './records';
import { sampleLogbook } from './sampleLogbook';

export const logbookOf = keptForEach(
  ({ ownsEquipment }: Person): Logbook =>
    ownsEquipment ? sampleLogbook() : { maintenance: [], inspections: [], readings: [], plans: [] },
);

/** For the day of something that has been done. A phone east of the server may be a day ahead of it. */
export function refuseFutureDay(field: string, value: string | null | undefined): void {
  const tomorrow = dateText(new Date(Date.now() + 86_400_000));
  if (value && day(value) > tomorrow) throw invalid({ [field]: ['The date must not be in the future.'] });
}

/** One unit with all that is written down about it. */
function unitLog(book: Logbook, type: UnitType, unit: Unit & { odometer?: number | null }) {
  const equipable = { type, ulid: unit.ulid };
  const own = <Row extends OfUnit>(rows: Row[]) => rows.filter((row) => row.equipable.ulid === unit.ulid);
  const readings = () => latestFirst(own(book.readings), ({ recorded_on }) => recorded_on);

  /** The reading that the truck's odometer shows: the highest, since a lower one that came later was misread. */
  function currentReading(): Reading | undefined {
    const all = readings();
    // What was read before a correction counts no more.
    const correction = all.findIndex(({ corrects }) => corrects);
    const since = correction < 0 ? all : all.slice(0, correction + 1);
    const highest = Math.max(...since.map(({ odometer }) => odometer));
    return since.find(({ odometer }) => odometer === highest);
  }

  function updateOdometer() {
    if (type === 'truck') unit.odometer = currentReading()?.odometer ?? null;
  }

  function addReading(odometer: number, recorded_on: string, source: Reading['source'], more?: Partial<Reading>) {
    const reading: Reading = { ulid: randomUUID(), equipable, recorded_on, odometer, source, ...more };
    book.readings.unshift(reading);
    updateOdometer();
    return reading;
  }

  /** A reading that was told by a record goes with it. */
  function dropReading(record: string) {
    book.readings = book.readings.filter(({ told_by }) => told_by !== record);
    updateOdometer();
  }

  // An odometer that was typed into the truck's own record counts as a reading too.
  if (unit.odometer != null && unit.odometer !== currentReading()?.odometer) {
    // The correction must not be dated before the latest reading, or that one would still count.
    const [latest] = readings();
    const recorded_on = latest && latest.recorded_on > today() ? latest.recorded_on : today();
    addReading(unit.odometer, recorded_on, 'manual', { corrects: true });
  }
  return { book, unit, equipable, own, readings, currentReading, addReading, dropReading, updateOdometer };
}

export type UnitLog = ReturnType<typeof unitLog>;

/** The logbook of whoever sent the request. */
export function openLogbook(state: State, request: FastifyRequest) {
  const person = signedIn(state, request);
  const book = logbookOf(state, person);
  const garage = garageOf(state, person);
  const logOf = (type: UnitType, ulid: string) => unitLog(book, type, findUnit(garage, type, ulid));
  return {
    person,
    book,
    allUnits: () =>
      (['truck', 'trailer'] as const).flatMap((type) => garage[type].map((unit) => unitLog(book, type, unit))),
    /** The unit that a query, a body or a form names. */
    unitIn(fields: unknown) {
      const named = readFields(fields, { equipable_type: oneOf('truck', 'trailer'), equipable: text() });
      return logOf(named.equipable_type, named.equipable);
    },
    find<Row extends OfUnit>(rows: Row[], ulid: string) {
      const row = found(rows, ulid);
      const log = logOf(row.equipable.type, row.equipable.ulid);
      return { row, log, remove: () => void rows.splice(rows.indexOf(row), 1) };
    },
  };
}
