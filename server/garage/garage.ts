/*
 * Gives each person a garage of their own for one run of the server and finds units in it. The
 * garage is made on first use and kept by person id; a new run starts with fresh ones.
 */
import { costsFixture } from '@/demo/fixtures/costs';
import { demoTrailerFixture, demoTruckFixture } from '@/demo/fixtures/units';
import type { Person } from '../accounts/people';
import { keptForEach } from '../http/kept';
import type { ReceivedFile } from '../http/received';
import { notFound } from '../http/refusal';

/**
 * These names are also the keys of the garage, which lets a lookup pick its list by type.
 */
export type UnitType = 'truck' | 'trailer';

export type Unit = {
  ulid: string;
  unit_number: string;
  is_archived: boolean;
  has_photo: boolean;
  photo?: ReceivedFile;
};

export type Cost = {
  ulid: string;
  measure: string;
  amount: number;
  frequency: string;
  active: boolean;
  equipable: { type: string; ulid: string } | null;
};

/** What one person owns, and what that costs. */
export type Garage = Record<UnitType, Unit[]> & { costs: Cost[] };

/**
 * Without the deep copy, changes would stay in the fixtures and outlast a reset.
 */
const sampleGarage = (): Garage =>
  structuredClone({ truck: [demoTruckFixture], trailer: [demoTrailerFixture], costs: costsFixture.data });

/** Only the owner-operator begins with units; everybody else adds the first one in the app. */
export const garageOf = keptForEach(
  ({ ownsEquipment }: Person): Garage => (ownsEquipment ? sampleGarage() : { truck: [], trailer: [], costs: [] }),
);

/**
 * Archived units are found as well; a caller that wants none has to check.
 */
export function findUnit(garage: Garage, type: UnitType, ulid: string): Unit {
  const unit = garage[type].find((candidate) => candidate.ulid === ulid);
  if (!unit) throw notFound();
  return unit;
}
