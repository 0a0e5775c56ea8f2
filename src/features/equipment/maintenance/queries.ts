import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import type { UnitType } from '../records';
import { createMaintenance, deleteMaintenance, fetchMaintenance, fetchMaintenanceSummary } from './api';

const summaries = ['maintenance', 'summary'] as const;

export const maintenanceKeys = {
  list: (ulid: string) => ['maintenance', 'list', ulid] as const,
  summary: (year: number) => [...summaries, year] as const,
};

export const useMaintenanceRecords = (type: UnitType, ulid: string) =>
  useQuery({
    queryKey: maintenanceKeys.list(ulid),
    queryFn: ({ signal }) => fetchMaintenance(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

/** No screen shows it yet. */
export const useMaintenanceSummary = (year: number) =>
  useQuery({
    queryKey: maintenanceKeys.summary(year),
    queryFn: ({ signal }) => fetchMaintenanceSummary(year, signal),
    staleTime: 60_000,
  });

const touchedBy = (unitUlid: string) => [maintenanceKeys.list(unitUlid), summaries];

/** A corrected form replaces what a lost answer hides; one that is discarded on its way deletes what has arrived. */
export const useCreateMaintenance = (unitUlid: string) =>
  useRecordWriter(null, { create: createMaintenance, remove: deleteMaintenance }, ...touchedBy(unitUlid));

/** No screen shows it yet. */
export const useDeleteMaintenance = (unitUlid: string) =>
  useWrite((ulid: string) => deleteMaintenance(ulid), ...touchedBy(unitUlid));
