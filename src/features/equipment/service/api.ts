/*
 * Reads, adds, updates and removes entries of service plans over HTTP. Answers are turned into the
 * app's own shape with defaults for what is absent, and changes are put under the server's field
 * names by onTheWire.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { createEntry } from '@/core/api/records';
import type { UnitType } from '../records';
import type { DueService, SchedulableService, ServiceItem, ServiceSchedule, ServiceScheduleChange } from './records';

const PATH = '/api/v1/personal/service-schedules';
const entryPath = (ulid: string) => apiPath`/api/v1/personal/service-schedules/${ulid}`;

type Plan = { current_odometer?: number | null; odometer_as_of?: string | null; items?: ServiceItem[] };

export async function fetchServiceSchedule(
  type: UnitType,
  ulid: string,
  signal?: AbortSignal,
): Promise<ServiceSchedule> {
  const path = PATH + query({ equipable_type: type, equipable: ulid });
  const answer = await apiFetch<{ data?: Plan | null } | undefined>(path, { signal });
  // No answer at all is raised as a server error, so that it can't pass for a plan without
  // services. An answer with empty data does count as an empty plan.
  if (!answer) throw apiErrorFromResponse(500);
  return {
    currentOdometer: answer.data?.current_odometer ?? null,
    odometerAsOf: answer.data?.odometer_as_of ?? null,
    items: answer.data?.items ?? [],
  };
}

export const fetchServiceDue = async (signal?: AbortSignal): Promise<DueService[]> =>
  (await apiFetch<{ data?: DueService[] } | undefined>(`${PATH}/due`, { signal }))?.data ?? [];

/** JSON leaves out the members that weren't given. */
const onTheWire = (change: ServiceScheduleChange) => ({
  interval_miles: change.intervalMiles,
  interval_days: change.intervalDays,
  baseline_on: change.baselineOn,
  baseline_odometer: change.baselineOdometer,
});

/**
 * Unlike undefined, null stays in the JSON: an emptied day interval goes out as interval_days
 * null.
 */
export const updateServiceSchedule = async (ulid: string, change: ServiceScheduleChange) =>
  apiFetch(entryPath(ulid), { method: 'PUT', json: onTheWire(change) });

export const addServiceSchedule = (
  type: UnitType,
  ulid: string,
  serviceType: SchedulableService,
  change: ServiceScheduleChange,
  repeatKey: string,
) => {
  const json = { equipable_type: type, equipable: ulid, service_type: serviceType, ...onTheWire(change) };
  // The repeatKey identifies the entry across attempts, so that sending it again after a lost
  // answer need not make a second one.
  return createEntry(PATH, { json }, repeatKey);
};

export const removeServiceSchedule = async (ulid: string) => apiFetch(entryPath(ulid), { method: 'DELETE' });
