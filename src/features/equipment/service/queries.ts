import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import type { UnitType } from '../records';
import {
  addServiceSchedule,
  fetchServiceDue,
  fetchServiceSchedule,
  removeServiceSchedule,
  updateServiceSchedule,
} from './api';
import { SERVICE_ROOTS, serviceScheduleKeys } from './keys';
import type { SchedulableService, ServiceScheduleChange } from './records';

/** For `useQueries`, where a list reads the plan of each of its units. */
export const serviceScheduleQuery = (type: UnitType, ulid: string) =>
  queryOptions({
    queryKey: serviceScheduleKeys.unit(ulid),
    queryFn: ({ signal }) => fetchServiceSchedule(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

export const useServiceSchedule = (type: UnitType, ulid: string) => useQuery(serviceScheduleQuery(type, ulid));

/** No screen shows it yet. */
export const useServiceDue = (enabled = true) =>
  useQuery({
    queryKey: serviceScheduleKeys.due,
    queryFn: ({ signal }) => fetchServiceDue(signal),
    staleTime: 60_000,
    enabled,
  });

export const useUpdateServiceSchedule = () =>
  useWrite(
    ({ ulid, change }: { ulid: string; change: ServiceScheduleChange }) => updateServiceSchedule(ulid, change),
    ...SERVICE_ROOTS,
  );

export const useAddServiceSchedule = (type: UnitType, ulid: string) =>
  useRecordWriter(
    null,
    {
      create: (
        { serviceType, change }: { serviceType: SchedulableService; change: ServiceScheduleChange },
        repeatKey,
      ) => addServiceSchedule(type, ulid, serviceType, change, repeatKey),
      // An entry of the plan can't change its service.
      remove: removeServiceSchedule,
    },
    ...SERVICE_ROOTS,
  );

export const useRemoveServiceSchedule = () => useWrite(removeServiceSchedule, ...SERVICE_ROOTS);

/** No screen shows it yet. */
export function useInvalidateService(): () => void {
  const client = useQueryClient();
  return () => {
    for (const queryKey of SERVICE_ROOTS) void client.invalidateQueries({ queryKey });
  };
}
