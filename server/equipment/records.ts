import type { ReceivedFile } from '../http/received';
import type { UnitType } from './garage';

export type OfUnit = { ulid: string; equipable: { type: UnitType; ulid: string } };

export type Maintenance = OfUnit & {
  service_type: string;
  performed_on: string;
  odometer: number | null;
  vendor: string | null;
  cost_cents: number;
  notes: string | null;
  next_due_on: string | null;
  next_due_odometer: number | null;
  files: ReceivedFile[];
};

export type Inspection = OfUnit & {
  inspected_on: string;
  odometer: number | null;
  notes: string | null;
  photos: { ulid: string; file: ReceivedFile }[];
};

export type Reading = OfUnit & {
  recorded_on: string;
  odometer: number;
  source: 'manual' | 'pti' | 'fuel' | 'maintenance';
  /** The fill-up, service or inspection that told it. */
  told_by?: string;
  /** Typed into the truck's own record: it holds, whatever was read before. */
  corrects?: boolean;
};

export type PlanEntry = OfUnit & {
  service_type: string;
  interval_miles: number | null;
  interval_days: number | null;
  baseline_on: string | null;
  baseline_odometer: number | null;
};

/** What one person has written down about their units. In each list, what was entered last stands first. */
export type Logbook = {
  maintenance: Maintenance[];
  inspections: Inspection[];
  readings: Reading[];
  plans: PlanEntry[];
};

export const PLANNED_SERVICES = [
  'oil_change',
  'brakes',
  'tires',
  'fuel_filter',
  'air_filter',
  'grease',
  'coolant',
  'dpf',
  'alignment',
  'transmission',
  'dot_inspection',
];
