/*
 * Puts together the sample garage: trucks, trailers, costs, handovers with a photo each, and an
 * empty depreciation list. The units are constants, so their dates are reckoned once, when the
 * module loads, while the yearly costs get theirs on each call. The deep copy at the end lets a
 * caller change its garage without touching the fixtures or the next caller's garage.
 */
import { day } from '@/demo/dates';
import { costsFixture } from '@/demo/fixtures/costs';
import { handoversFixture } from '@/demo/fixtures/inspections';
import { demoTrailerFixture, demoTruckFixture, truckRef } from '@/demo/fixtures/units';

const truck = {
  ...demoTruckFixture,
  loan_payoff_on: day(1520),
  fuel_loaded_per_mile_cents: 58,
  fuel_empty_per_mile_cents: 49,
  maintenance_per_mile_cents: 8,
};

/**
 * Rests on no fixture, so it has none of the per-mile rates or loan fields of the other truck.
 */
const soldTruck = {
  ulid: 'ET0',
  unit_number: '614',
  year: 2014,
  make: 'Kenworth',
  model: 'T680',
  vin: '1XKYDP9X5EJ390614',
  status: 'sold',
  ownership: 'owned',
  odometer: 1_083_400,
  has_photo: false,
  is_archived: true,
};

/**
 * What is not named here keeps the fixture's value. The ulid has to be replaced, or both trailers
 * would answer to the same one.
 */
const dryVan = {
  ...demoTrailerFixture,
  ulid: 'ER2',
  unit_number: '5318',
  year: 2018,
  make: 'Wabash',
  model: 'DuraPlate',
  vin: '1JJV532D4JL053180',
  plate: '092 C417',
  status: 'in_shop',
  trailer_type: 'dry_van',
  purchase_price_cents: 1_850_000,
  purchase_date: day(-700),
};

/**
 * Amounts are in cents. Both ends counted, the term is 100 + 1 + 264 = 365 days.
 */
const yearly = (ulid: string, category: string, label: string, amount: number) => ({
  ulid,
  category,
  label,
  amount,
  measure: 'fixed_cents',
  frequency: 'annual',
  active: true,
  equipable: truckRef,
  // Not from January to December, which is 366 days in a leap year.
  starts_on: day(-100),
  ends_on: day(264),
});

/** What the sample owner-operator begins with. */
export const sampleGarage = () =>
  structuredClone({
    truck: [truck, soldTruck],
    trailer: [demoTrailerFixture, dryVan],
    costs: [
      // The truck’s own record tells what its maintenance costs a mile.
      ...costsFixture.data.filter(({ category }) => category !== 'maintenance'),
      yearly('EC6', 'registration', 'Registration', 195_000),
      yearly('EC7', 'hut_2290', 'HUT 2290', 55_000),
    ],
    handovers: handoversFixture.data.map((handover) => ({
      ...handover,
      photos: [{ ulid: `${handover.ulid}-1`, download_path: '/files/photo.jpg' }],
    })),
    depreciation: [],
  });
