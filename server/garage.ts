/*
 * Holds each person's units and costs in memory and looks units up among them. A garage is made
 * the first time it is asked for and then handed out as the same object, so a change made to it is
 * there at the next call.
 */
import { costsFixture } from '@/demo/fixtures/costs';
import { demoTrailerFixture, demoTruckFixture } from '@/demo/fixtures/units';
import type { Person } from './people';
import type { ReceivedFile } from './received';
import { notFound } from './refusal';
import { kept, type State } from './state';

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
  /**
   * Null for a cost that is tied to no single unit.
   */
  equipable: { type: string; ulid: string } | null;
};

/** What one person owns, and what that costs. */
export type Garage = Record<UnitType, Unit[]> & { costs: Cost[] };

const garagesOf = kept(() => new Map<number, Garage>());

/**
 * Copied deeply, so that changes to a garage do not reach the fixtures.
 */
const sampleGarage = (): Garage =>
  structuredClone({ truck: [demoTruckFixture], trailer: [demoTrailerFixture], costs: costsFixture.data });

/** Only the owner-operator begins with units; everybody else adds the first one in the app. */
export function garageOf(state: State, { id, ownsEquipment }: Person): Garage {
  const garages = garagesOf(state);
  // An emptied garage is still found in the map, so the sample does not come back.
  const garage = garages.get(id) ?? (ownsEquipment ? sampleGarage() : { truck: [], trailer: [], costs: [] });
  garages.set(id, garage);
  return garage;
}

/**
 * Searches one person's garage only, so another person's ulid ends in the same refusal as an
 * unknown one.
 */
export function findUnit(garage: Garage, type: UnitType, ulid: string): Unit {
  const unit = garage[type].find((candidate) => candidate.ulid === ulid);
  if (!unit) throw notFound();
  return unit;
}
