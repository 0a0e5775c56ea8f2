import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { keptCompanyAnswer } from '@/core/api/keptAnswers';
import { useWrite } from '@/core/api/useWrite';
import type { TrailerType } from '../records';
import type { Remaining } from '../service/records';

export type CompanyOdometer = {
  /** Null while nobody has entered a reading. */
  miles: number | null;
  /** `miles` is the last reading plus `load_miles`, those of the loads that were delivered since. */
  estimated: boolean;
  load_miles: number;
  as_of: string | null;
  /** "telematics" when a tracker in the truck reports it. */
  source: string;
};

export type CompanyService = Remaining & { ulid: string; title: string; status: 'overdue' | 'due_soon' | 'ok' };

type CompanyRepair = { ulid: string; description: string; completed_at: string; odometer_miles: number | null };

export type CompanyTruck = {
  /** In the carrier's fleet: an own truck that is leased on names it in `leased_to`. */
  ulid: string;
  unit_number: string;
  year: number | null;
  make: string | null;
  model: string | null;
  plate: string | null;
  plate_state: string | null;
  /** False when it is assigned for the current load only. */
  assigned_to_me: boolean;
  odometer: CompanyOdometer | null;
  /** The next one first; absent where the carrier doesn't show its plan. */
  service?: CompanyService[];
  maintenance: CompanyRepair[];
};

/** What the carrier has assigned to the driver. */
export type DriverEquipment = {
  truck: CompanyTruck | null;
  trailer: { ulid: string; unit_number: string; type: TrailerType } | null;
};

export const companyTruckKeys = { equipment: ['driver', 'equipment'] as const };

export async function fetchDriverEquipment(signal?: AbortSignal): Promise<DriverEquipment> {
  const answer = await apiFetch<Partial<DriverEquipment> | undefined>('/api/v1/driver/equipment', { signal });
  if (!answer) throw apiErrorFromResponse(500);
  return { truck: answer.truck ?? null, trailer: answer.trailer ?? null };
}

export const postOdometer = (odometer_miles: number) =>
  apiFetch('/api/v1/driver/equipment/odometer', { json: { odometer_miles } });

/** Kept on the phone: an inspection names the assigned truck, and is often filed in a yard without signal. */
export const useDriverEquipment = (enabled = true) =>
  useQuery({ ...keptCompanyAnswer(companyTruckKeys.equipment, fetchDriverEquipment), enabled });

export const useSubmitOdometer = () => useWrite(postOdometer, companyTruckKeys.equipment);
