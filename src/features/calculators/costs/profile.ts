import { type Cost, type CostSummary, costsOfUnit, unitCosts } from '@/features/equipment/costs/costRecords';
import {
  type AnnualCost,
  type FixedCostLine,
  isPaymentActive,
  missingAnnualCosts,
  type PricedUnit,
  unitEconContribution,
  unitFixedLines,
} from '@/features/equipment/costs/economics';
import type { Trailer, Truck, Unit, UnitType } from '@/features/equipment/records';
import { toWeekly } from '../shared/round';
import {
  type CalcSettings,
  fixedWeeklyTotalCents,
  grossBpsTotal,
  hasAnyCosts,
  isFixed,
  perLoadTotalCents,
  perMileTotalCents,
  weeklyCentsOf,
} from './calcSettings';

/** What running the business costs, in cents. */
export type CalcProfile = {
  fixedWeeklyCents: number;
  /** Without fuel. */
  perMileCents: number;
  /** The share of the gross, in hundredths of a per cent. */
  grossBps: number;
  perLoadCents?: number;
  /** Of a loaded mile. */
  fuelCentsPerMile: number;
  /** The loaded rate holds where there is none. */
  fuelEmptyCentsPerMile?: number;
};

export type SourcedLine = FixedCostLine & { source: UnitType | 'personal' };
export type MissingCosts = Record<UnitType, AnnualCost[]>;

/** What the server knows; the summary and the rows are absent until they have been read. */
export type Equipment = {
  trucks: Truck[];
  trailers: Trailer[];
  summary: CostSummary | undefined;
  rows: Cost[] | undefined;
};

export function truckRates(truck: Truck | null) {
  const loaded = truck?.fuel_loaded_per_mile_cents ?? 0;
  return {
    fuelLoadedCentsPerMile: loaded,
    fuelEmptyCentsPerMile: truck?.fuel_empty_per_mile_cents ?? loaded,
    maintenanceCentsPerMile: truck?.maintenance_per_mile_cents ?? 0,
  };
}

export function profileFromSettings(
  settings: CalcSettings,
  unitsWeeklyCents = 0,
  rates = truckRates(null),
  unitsPerMileCents = 0,
): Required<CalcProfile> {
  return {
    fixedWeeklyCents: fixedWeeklyTotalCents(settings) + unitsWeeklyCents,
    perMileCents: rates.maintenanceCentsPerMile + perMileTotalCents(settings) + unitsPerMileCents,
    grossBps: grossBpsTotal(settings),
    perLoadCents: perLoadTotalCents(settings),
    fuelCentsPerMile: rates.fuelLoadedCentsPerMile,
    fuelEmptyCentsPerMile: rates.fuelEmptyCentsPerMile,
  };
}

/** The weekly payments of the units that are still being paid for. No screen shows it yet. */
export const equipmentFixedWeeklyCents = (units: PricedUnit[], now: number): number =>
  units
    .filter((unit) => isPaymentActive(unit, true, now))
    .reduce((total, unit) => total + toWeekly(unit.loan_monthly_payment_cents ?? 0), 0);

/** A choice that is gone, or was another account's, falls back to the first unit. */
const chosen = <Kind extends Unit>(units: Kind[], ulid: string | null): Kind | null =>
  units.find((unit) => unit.ulid === ulid) ?? units[0] ?? null;

function priceUnit(source: UnitType, unit: Unit | null, { summary, rows }: Equipment, now: number) {
  if (!unit) return { fixedWeeklyCents: 0, perMileCents: 0, lines: [], missing: [] };
  const own = { unit, isTruck: source === 'truck', rows: costsOfUnit(rows ?? [], unit.ulid), now };
  return {
    ...unitEconContribution({ ...own, bucket: unitCosts(summary, unit.ulid) }),
    lines: unitFixedLines(own).map((line): SourcedLine => ({ ...line, source })),
    missing: rows ? missingAnnualCosts(own.rows, own.isTruck) : [],
  };
}

/** Joins the phone's settings with the server's figures for the units in use. */
export function priceEquipment(settings: CalcSettings, equipment: Equipment, now: number) {
  const truck = chosen(equipment.trucks, settings.selectedTruckUlid);
  const trailer = settings.selectedTrailerUlid === '' ? null : chosen(equipment.trailers, settings.selectedTrailerUlid);
  const [ofTruck, ofTrailer] = [
    priceUnit('truck', truck, equipment, now),
    priceUnit('trailer', trailer, equipment, now),
  ];
  const unitsWeeklyCents = ofTruck.fixedWeeklyCents + ofTrailer.fixedWeeklyCents;
  const unitsPerMileCents = ofTruck.perMileCents + ofTrailer.perMileCents;
  const profile = profileFromSettings(settings, unitsWeeklyCents, truckRates(truck), unitsPerMileCents);
  const ownLines = settings.expenses.filter(isFixed).map(
    (expense): SourcedLine => ({
      category: 'custom',
      label: expense.label || null,
      weeklyCents: weeklyCentsOf(expense),
      source: 'personal',
    }),
  );
  const missing: MissingCosts = { truck: ofTruck.missing, trailer: ofTrailer.missing };
  return {
    profile,
    truck,
    trailer,
    unitsWeeklyCents,
    hasCosts: hasAnyCosts(settings) || unitsWeeklyCents > 0 || profile.perMileCents > 0,
    hasFuel: profile.fuelCentsPerMile > 0,
    fixedLines: [...ofTruck.lines, ...ofTrailer.lines, ...ownLines],
    missing,
  };
}
