/*
 * Builds the sample logbook for one truck and one trailer, from fixtures and from entries written
 * here. Fixture rows gain the unit they belong to, and two helpers fill the fields an entry leaves
 * out with null or a default. Readings from the fixture are matched to their inspections once, on
 * loading, and copied for each logbook. The unit references are shared by the entries of every
 * logbook, so they must not be changed in place.
 */
import { day } from '@/demo/dates';
import { odometerFixture, ptiFixture } from '@/demo/fixtures/inspections';
import { maintenanceFixture } from '@/demo/fixtures/maintenance';
import { demoTrailerFixture, demoTruckFixture } from '@/demo/fixtures/units';
import { sampleFile } from '../wallet/wallet';
import type { Logbook, Maintenance, OfUnit, PlanEntry, Reading } from './records';

/**
 * Without "as const" the type would widen to string and no longer fit the unit type that the
 * records ask for.
 */
const truck = { type: 'truck', ulid: demoTruckFixture.ulid } as const;
const trailer = { type: 'trailer', ulid: demoTrailerFixture.ulid } as const;

/**
 * Only the service type must be given; the helpers below supply the rest.
 */
type Given<Row> = Partial<Row> & { service_type: string };

/**
 * An interval left at null is not part of the plan: SS6 goes by miles alone, SS5 by days alone.
 * The given fields come last so that they win over the nulls.
 */
const planned = (ulid: string, equipable: OfUnit['equipable'], given: Given<PlanEntry>): PlanEntry => ({
  ulid,
  equipable,
  interval_miles: null,
  interval_days: null,
  baseline_on: null,
  baseline_odometer: null,
  ...given,
});

/**
 * Stands for work on the truck unless the given fields name another unit, as MR5 does with the
 * trailer. The cost is in cents, so 235500 is 2,355.00.
 */
const done = (ulid: string, performed_on: string, cost_cents: number, given: Given<Maintenance>): Maintenance => ({
  ulid,
  equipable: truck,
  performed_on,
  cost_cents,
  odometer: null,
  vendor: 'Caprock Truck Service',
  notes: null,
  next_due_on: null,
  next_due_odometer: null,
  files: [],
  ...given,
});

/** A reading that came with an inspection names it, so that a correction reaches both. */
const readings = odometerFixture.data.map(({ source, odometer, ...reading }): Reading => {
  // The exact odometer figure is the only link between the two fixtures. A reading that finds no
  // inspection with its figure becomes a manual one and names no origin, so changing a figure in
  // one fixture alone breaks the tie.
  const inspection = ptiFixture.data.find((candidate) => source === 'pti' && candidate.odometer === odometer);
  return {
    ...reading,
    odometer,
    equipable: truck,
    source: inspection ? 'pti' : 'manual',
    ...(inspection && { told_by: inspection.ulid }),
  };
});

/** The truck's plan has a service in each state: tires overdue, lube due soon, a fuel filter never done. */
export const sampleLogbook = (): Logbook => ({
  maintenance: [
    ...maintenanceFixture.data.map((record) => ({
      ...record,
      equipable: truck,
      // Between the readings of the fill-ups before and after it, or the odometer would have run backwards.
      ...(record.ulid === 'MR2' && { odometer: 510_000, next_due_odometer: 525_000 }),
    })),
    done('MR3', day(-84), 9500, { service_type: 'grease', odometer: 498000 }),
    done('MR4', day(-150), 235500, { service_type: 'repair', odometer: 471200, notes: 'Turbo actuator replaced.' }),
    done('MR5', day(-55), 86000, { service_type: 'brakes', equipable: trailer }),
  ],
  inspections: ptiFixture.data.map((inspection) => ({
    ...inspection,
    equipable: truck,
    photos: [{ ulid: `${inspection.ulid}-1`, file: sampleFile('photo.jpg') }],
  })),
  readings: [
    {
      ulid: 'OD4',
      equipable: truck,
      recorded_on: day(-2),
      odometer: demoTruckFixture.odometer,
      source: 'fuel',
      told_by: 'DFU1',
    },
    ...readings.map((reading) => ({ ...reading })),
  ],
  plans: [
    planned('SS1', truck, { service_type: 'oil_change', interval_miles: 15000, interval_days: 180 }),
    planned('SS2', truck, { service_type: 'brakes', interval_miles: 25000, interval_days: 90 }),
    planned('SS3', truck, {
      service_type: 'tires',
      interval_miles: 25000,
      interval_days: 90,
      baseline_on: day(-95),
      baseline_odometer: 486000,
    }),
    planned('SS4', truck, { service_type: 'fuel_filter', interval_miles: 30000, interval_days: 365 }),
    planned('SS5', truck, { service_type: 'dot_inspection', interval_days: 365 }),
    planned('SS6', truck, { service_type: 'grease', interval_miles: 15000 }),
    planned('SS7', trailer, { service_type: 'brakes', interval_days: 180 }),
    planned('SS8', trailer, { service_type: 'dot_inspection', interval_days: 365, baseline_on: day(-352) }),
  ],
});
