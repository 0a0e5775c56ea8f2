import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import type { UnitType } from '../records';
import { createPti, deletePti, fetchPti } from './api';
import { ptiKeys } from './keys';

export const usePtiInspections = (type: UnitType, ulid: string) =>
  useQuery({
    queryKey: ptiKeys.list(ulid),
    queryFn: ({ signal }) => fetchPti(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

/** A corrected form replaces what a lost answer hides; one that is discarded on its way deletes what has arrived. */
export const useCreatePti = (unitUlid: string) =>
  useRecordWriter(null, { create: createPti, remove: deletePti }, ptiKeys.list(unitUlid));

/** No screen shows it yet. */
export const useDeletePti = (unitUlid: string) => useWrite((ulid: string) => deletePti(ulid), ptiKeys.list(unitUlid));
