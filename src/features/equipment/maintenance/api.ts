/*
 * Talks to the server about maintenance entries: reads those of one unit, creates one with its
 * invoices, deletes one and reads the yearly and all-time spending. Callers use camel-case input,
 * which is turned into the server's field names here, while rows come back with those names
 * unchanged. Money is in cents in both directions.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fileParts, textParts } from '@/core/api/formParts';
import { createEntry, fetchRows } from '@/core/api/records';
import type { PreparedFile } from '@/media/prepare';
import type { UnitRef } from '@/wallet/records';
import type { UnitType } from '../records';
import type { ServiceType } from './serviceTypes';

/** One service or repair that was done on a unit. */
export type MaintenanceRecord = {
  ulid: string;
  equipable: UnitRef;
  service_type: ServiceType;
  performed_on: string;
  odometer: number | null;
  vendor: string | null;
  /**
   * May be missing in a row that is read, although a new entry must bring a number.
   */
  cost_cents: number | null;
  notes: string | null;
  next_due_on: string | null;
  /**
   * Only ever read here: the input for a new entry has no counterpart.
   */
  next_due_odometer: number | null;
  /** The invoices. */
  files: unknown[];
};

export type MaintenanceInput = {
  equipableType: UnitType;
  equipableUlid: string;
  serviceType: ServiceType;
  performedOn: string;
  /**
   * Cents, not dollars: a typed $1,480.00 arrives here as 148000.
   */
  costCents: number;
  odometer: number | null;
  vendor: string | null;
  notes: string | null;
  nextDueOn: string | null;
  files: PreparedFile[];
};

type Spent = { year_cents: number; all_time_cents: number };
type MaintenanceSummary = { units: (UnitRef & Spent & { unit_number: string })[]; fleet: Spent };

const PATH = '/api/v1/personal/maintenance';

export const fetchMaintenance = (type: UnitType, ulid: string, signal?: AbortSignal) =>
  fetchRows<MaintenanceRecord>(PATH + query({ equipable_type: type, equipable: ulid }), { signal });

export function createMaintenance(input: MaintenanceInput, repeatKey: string) {
  // A null value yields no part at all, whereas zero is sent. An entry with odometer 0 and no
  // vendor carries odometer=0 and nothing for the vendor.
  const texts = textParts({
    equipable_type: input.equipableType,
    equipable: input.equipableUlid,
    service_type: input.serviceType,
    performed_on: input.performedOn,
    cost_cents: input.costCents,
    odometer: input.odometer,
    vendor: input.vendor,
    notes: input.notes,
    next_due_on: input.nextDueOn,
  });
  // Files travel as parts of the same form as the texts, so the entry and its invoices arrive in
  // one request.
  return createEntry(PATH, { form: [...texts, ...fileParts('files[]', input.files)] }, repeatKey);
}

export const deleteMaintenance = async (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/maintenance/${ulid}`, { method: 'DELETE', signal });

export const fetchMaintenanceSummary = (year: number, signal?: AbortSignal) =>
  apiFetch<MaintenanceSummary>(`${PATH}/summary${query({ year })}`, { signal });

/** No screen shows it yet. */
export const unitMaintenance = (summary: MaintenanceSummary | undefined, ulid: string) =>
  summary?.units.find((unit) => unit.ulid === ulid) ?? null;
