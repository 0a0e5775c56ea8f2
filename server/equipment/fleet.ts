/*
 * Holds a fixed list of trucks for each of two companies and looks it up by the company's ulid; a
 * company without a list gets an empty array. The lists are built once, when the module loads, so
 * callers for the same company share one array.
 */
import { bluebird, northline } from '../account/people';
import { sampleAccount } from '../office/samples';

type Vehicle = [year: number, make: string, model: string, plate: string];

const truck = (ulid: string, unit_number: string, driver: string | null, [year, make, model, plate]: Vehicle) => ({
  ulid,
  unit_number,
  year,
  make,
  model,
  plate,
  driverId: driver === null ? null : sampleAccount(driver).id,
});

/**
 * Keyed by company ulid. A null driver leaves driverId null, and the same driver may appear in
 * both fleets, as "two" does.
 */
const FLEETS = {
  [northline.ulid]: [
    truck('DT1', '2478', 'driver', [2022, 'Volvo', 'VNL 860', 'P1093472']),
    truck('DT3', '2481', 'two', [2021, 'Freightliner', 'Cascadia', 'P1093475']),
    truck('DT4', '2490', 'secure', [2024, 'Volvo', 'VNL 860', 'P1104418']),
    truck('DT5', '2455', null, [2019, 'Freightliner', 'Cascadia', 'P1067203']),
    truck('DT6', '2467', null, [2020, 'Kenworth', 'T680', 'P1071930']),
    truck('DT7', '2502', null, [2026, 'Volvo', 'VNL 860', 'P1120056']),
  ],
  [bluebird.ulid]: [truck('DT2', '114', 'two', [2023, 'Kenworth', 'T680', 'H4821HY'])],
};

/** A carrier's trucks, each with whoever drives it. */
export const fleetOf = (company: string) => FLEETS[company] ?? [];

export type CompanyTruck = ReturnType<typeof truck>;
