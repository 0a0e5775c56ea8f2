/*
 * Binds the odometer requests to React Query: one hook reads a unit's readings, the others change
 * them and hand useWrite the SERVICE_ROOTS keys next to their request.
 */
import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { ptiKeys } from '../pti/keys';
import type { UnitType } from '../records';
import { SERVICE_ROOTS } from '../service/keys';
import { deleteOdometerReading, fetchMileage, recordOdometer, updateOdometerReading } from './readings';

/**
 * The cache key holds the ulid but not the type, so a ulid must always come with the same type. An
 * empty ulid keeps the query from running.
 */
export const useMileageHistory = (type: UnitType, ulid: string) =>
  useQuery({
    queryKey: ptiKeys.mileage(ulid),
    queryFn: ({ signal }) => fetchMileage(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

export const useRecordOdometer = (type: UnitType, ulid: string) =>
  useWrite(
    ({ odometer, recordedOn }: { odometer: number; recordedOn: string }) =>
      recordOdometer(type, ulid, odometer, recordedOn),
    ...SERVICE_ROOTS,
  );

/** The fill-up or the service that told the reading is corrected with it. */
export const useFixOdometerReading = () =>
  useWrite(
    ({ ulid, odometer }: { ulid: string; odometer: number }) => updateOdometerReading(ulid, odometer),
    ...SERVICE_ROOTS,
    ['fuel'],
    ['maintenance'],
  );

export const useDeleteOdometerReading = () => useWrite(deleteOdometerReading, ...SERVICE_ROOTS);
