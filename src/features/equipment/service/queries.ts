/*
 * Reads and changes a unit's service plan through TanStack Query. The reads are cached under
 * `serviceScheduleKeys`, while the hooks that add, update or remove an entry hand their request
 * and `SERVICE_ROOTS` to `useWrite`. Adding goes through a `recordWriter` first, which is given
 * both a create and an update request. `useInvalidateService` marks the same roots stale without a
 * write.
 */
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useWrite } from '@/core/api/useWrite';
import { recordWriter } from '@/core/form/recordWriter';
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
    // The key holds the ulid alone, so `type` steers the request but doesn't separate cache
    // entries.
    queryFn: ({ signal }) => fetchServiceSchedule(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

/**
 * Takes the same options as the lists do, so a list and a unit's own screen share one cache entry.
 */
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

type NewService = { serviceType: SchedulableService; change: ServiceScheduleChange };

/**
 * `updateServiceSchedule` takes no service type, so the type can be set in `create` alone.
 */
const serviceWriter = (type: UnitType, unitUlid: string, serviceType: SchedulableService) =>
  recordWriter<ServiceScheduleChange>(null, {
    create: (change, repeatKey) => addServiceSchedule(type, unitUlid, serviceType, change, repeatKey),
    // Hands back the ulid it was given, so the writer still knows its record after an update.
    update: async ({ ulid, body }) => {
      await updateServiceSchedule(ulid, body);
      return { ulid };
    },
  });

/** An entry of the plan can't be changed into that of another service, so each service has a writer of its own. */
export function useAddServiceSchedule(type: UnitType, ulid: string) {
  // Held in state so that the map outlives a render: a second write of "brakes" meets the writer
  // of the first, with whatever that one remembers.
  const [writers] = useState(() => new Map<SchedulableService, ReturnType<typeof serviceWriter>>());
  return useWrite(
    async ({ serviceType, change }: NewService) => {
      const write = writers.get(serviceType) ?? serviceWriter(type, ulid, serviceType);
      writers.set(serviceType, write);
      await write(change);
    },
    ...SERVICE_ROOTS,
  );
}

export const useRemoveServiceSchedule = () => useWrite(removeServiceSchedule, ...SERVICE_ROOTS);

/** No screen shows it yet. */
export function useInvalidateService(): () => void {
  const client = useQueryClient();
  return () => {
    // Not awaited: the caller gets control back at once, and refetches run on their own.
    for (const queryKey of SERVICE_ROOTS) void client.invalidateQueries({ queryKey });
  };
}
